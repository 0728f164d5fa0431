/** What the help pages show for each game. */
export class HelpInfo {}

declare module '../core/context' {
  interface Context {
    helpInfo: HelpInfo;
  }
}
