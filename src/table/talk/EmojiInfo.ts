const IDS: readonly number[] = [1, 2, 3, 4, 5, 6, 7, 8, 9, 11, 12, 14, 15, 16];

/** The emoji of the table chat. */
export class EmojiInfo {
  getShowEmojiIds(): number[] {
    return [...IDS];
  }

  isSupportEmojiById(id: number): boolean {
    return IDS.includes(id);
  }
}

declare module '../../core/context' {
  interface Context {
    emojiInfo: EmojiInfo;
  }
}
