import { WindowView } from '../../shell/windows/WindowView';

/** Who is playing which version of the app, and whose app it is. */
export class AboutView extends WindowView {}

declare module '../../shell/windows/Windows' {
  interface Windows {
    AboutView: undefined;
  }
}
