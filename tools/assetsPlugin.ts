import type { Plugin } from 'vite';
import { buildAssets } from './steps';

const SOURCES = /\/(src\/resources\/(art|audio)|tools\/assets)\//;

/** Draws pictures anew when their drawing changed, then reloads the page. */
export function assetsPlugin(): Plugin {
  return {
    name: 'assets',
    apply: 'serve',
    async configureServer(server) {
      await buildAssets();
      let running: Promise<void> | undefined;
      let changedAgain = false;
      const rebuild = async () => {
        do {
          changedAgain = false;
          await buildAssets().catch((error) => server.config.logger.error(String(error)));
        } while (changedAgain);
        running = undefined;
        server.ws.send({ type: 'full-reload' });
      };
      server.watcher.on('all', (_, file) => {
        if (!SOURCES.test(file.replaceAll('\\', '/'))) return;
        if (running) changedAgain = true;
        else running = rebuild();
      });
    },
  };
}
