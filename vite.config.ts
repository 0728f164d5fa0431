import { resolve } from 'node:path';
import { defineConfig } from 'vitest/config';
import { readConfig } from './config/readConfig.ts';
import { FIRST_CODE, firstScreen } from './tools/firstScreen.ts';
import { leanDrawing } from './tools/leanDrawing.ts';
import { licences } from './tools/licences.ts';
import { shownTexts } from './tools/shownTexts.ts';

const { client, server } = readConfig();
// With the operator's own address as host, so that it names itself as the place for sockets.
const operator = { target: `http://${server.host}:${server.port}`, changeOrigin: true };

export default defineConfig({
  plugins: [leanDrawing, shownTexts, firstScreen(client.packageName), licences],
  define: { __CLIENT_CONFIG__: JSON.stringify(client) },
  base: './',
  publicDir: 'generated/public',
  build: {
    // iPhones that get no newer system
    target: ['es2022', 'safari15'],
    assetsDir: 'code',
    chunkSizeWarningLimit: 1000,
    reportCompressedSize: false,
    rolldownOptions: {
      output: {
        // Windows find their component by its class name.
        keepNames: true,
        codeSplitting: {
          // What every start needs comes in two files at once instead of in eighty, one after the other.
          groups: [
            { name: 'engine', tags: ['$initial'], test: /pixi\.js|src.engine/, priority: 1 },
            { name: 'app', test: FIRST_CODE },
            {
              name: 'lobby',
              test: /scenes.Lobby|prefabs.(PrizeView|LevelUpView|ActCenterView|SceneLoading)|lobby.icons/,
            },
            { name: 'table', test: /scenes.LudraGame|spine.(LudraStartAnim|WinHeadLightAnim)/ },
          ],
        },
      },
    },
  },
  server: {
    proxy: { '/api': operator, '/update': operator },
    watch: { ignored: ['**/dist/**', '**/shots/**', '**/.cache/**'] },
  },
  test: {
    // Only failed tests tell what the console said.
    silent: 'passed-only',
    projects: [
      {
        extends: true,
        resolve: { alias: [{ find: /^pixi\.js.*/, replacement: resolve('tests/harness/pixi.js') }] },
        test: {
          name: 'app',
          include: ['{src,server,config,tools}/**/*.test.ts', 'tests/*.test.ts', 'tests/app/**/*.test.ts'],
          // Players' days begin seven hours before those of the usual server.
          env: { TZ: 'Asia/Jakarta' },
          // The first test of a file also compiles the whole app.
          testTimeout: 180_000,
          hookTimeout: 180_000,
        },
      },
      {
        extends: true,
        test: {
          name: 'browser',
          include: ['tests/browser/**/*.test.ts'],
          globalSetup: 'tests/browser/setup.ts',
          testTimeout: 300_000,
          hookTimeout: 180_000,
          // Afterwards, so that the browsers have the machine to themselves.
          sequence: { groupOrder: 1 },
        },
      },
    ],
  },
});
