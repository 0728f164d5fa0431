import { g } from '../core/context';
import { Component } from '../engine';
import { startApp } from './startApp';

/** Stands in the first scene and in the lobby: whichever opens first starts the app. */
export class AppStart extends Component {
  override onLoad(): void {
    if (!g.gameApp) startApp();
  }
}
