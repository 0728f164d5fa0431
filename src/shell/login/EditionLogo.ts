import { g } from '../../core/context';
import { Component } from '../../engine';
import { picture } from '../../kit';

/** The running edition's own name over the door. */
export class EditionLogo extends Component {
  override onLoad(): void {
    this.node.addChild(picture(this.path()).node);
  }

  private path(): string {
    const { edition } = g.packageConf;
    return edition && edition !== 'ludra' ? `login/logo-${edition}` : 'login/logo';
  }
}
