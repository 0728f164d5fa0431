/** The emoji of the table chat. */
export class EmojiInfo {
  init(): void {}
}

declare module '../core/context' {
  interface Context {
    emojiInfo: EmojiInfo;
  }
}
