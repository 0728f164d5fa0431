import type { LongList } from '../../shell/lists/LongList';
import { WindowView } from '../../shell/windows/WindowView';

export interface LuckyCode {
  code: string;
}

/** The codes with which the player takes part. */
export class LuckyFadaMyCode extends WindowView<{ data: { numList: string[] } }> {
  constructor(private readonly codes: LongList<LuckyCode>) {
    super();
  }

  override setParams({ data }: { data: { numList: string[] } }): void {
    this.codes.show(data.numList.map((code) => ({ code })));
  }
}

declare module '../../shell/windows/Windows' {
  interface Windows {
    LuckyFadaMyCode: { data: { numList: string[] } };
  }
}
