import { g } from '../../core/context';
import type { Node } from '../../engine';
import { rotateTo } from '../../engine';
import { WindowView } from '../../shell/windows/WindowView';

/** A way to pay, explained under its heading. */
export interface HelpSection {
  arrow: Node;
  steps: Node;
}

const TURN = 0.2;

/** How to pay, step by step; one way at a time. */
export class FadaHelpView extends WindowView {
  constructor(private readonly sections: readonly HelpSection[]) {
    super();
  }

  override onLoad(): void {
    const first = this.sections.at(g.user.enableLocalPay ? -1 : 0);
    for (const section of this.sections) this.fold(section, section !== first, 0);
  }

  toggle(tapped: HelpSection): void {
    for (const section of this.sections) this.fold(section, section !== tapped || tapped.steps.active, TURN);
  }

  private fold({ arrow, steps }: HelpSection, isFolded: boolean, seconds: number): void {
    steps.active = !isFolded;
    arrow.stopAllActions();
    arrow.run(rotateTo(seconds, isFolded ? -90 : 0));
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    FadaHelpView: undefined;
  }
}
