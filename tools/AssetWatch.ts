import type { Plugin } from 'vite';
import { buildAssets } from './steps';

const SOURCES = /\/(src\/resources\/(art|audio)|tools\/assets)\//;

/** Draws pictures anew when their drawing changed, then reloads the page. */
export class AssetWatch {
  private running?: Promise<void>;
  private changedAgain = false;

  readonly plugin: Plugin = {
    name: 'assets',
    apply: 'serve',
    configureServer: async (server) => {
      await this.rebuild();
      server.watcher.on('all', (_, file) => {
        if (!SOURCES.test(file.replaceAll('\\', '/'))) return;
        if (this.running) this.changedAgain = true;
        else void this.rebuild().then(() => server.ws.send({ type: 'full-reload' }));
      });
    },
  };

  /** Once every change noticed so far is in the pictures. */
  async settled(): Promise<void> {
    await this.running;
  }

  private rebuild(): Promise<void> {
    this.running = this.buildUntilQuiet().finally(() => {
      this.running = undefined;
    });
    return this.running;
  }

  /** A drawing that is broken for a while leaves the last pictures in place. */
  private async buildUntilQuiet(): Promise<void> {
    do {
      this.changedAgain = false;
      await buildAssets().catch((error: Error) => console.error(error.message));
    } while (this.changedAgain);
  }
}
