import { Component } from '../../engine';
import type { Activity } from './ActCenterInfo';

/** The right side of the activity center for one activity, made when it is first chosen. */
export abstract class ActivityPanel extends Component {
  /** Fetches what the panel has to know and goes on then. */
  loadData(then: () => void): void {
    then();
  }

  abstract setData(activity: Activity): void;
}

/** The room that a panel has, around its middle. */
export const PANEL = { width: 618, height: 466 };
