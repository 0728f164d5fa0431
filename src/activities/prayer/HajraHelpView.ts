import type { Label } from '../../engine';
import { WindowView } from '../../shell/windows/WindowView';

/** The rules of an event. */
export class HajraHelpView extends WindowView<{ string: string }> {
  constructor(private readonly rules: Label) {
    super();
  }

  override setParams({ string }: { string: string }): void {
    if (string) this.rules.text = string;
  }

  onYesBtnClick(): void {
    this.frame.onCloseClick();
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    HajraHelpView: { string: string };
  }
}
