import { defineConfig } from 'vite';
import { readConfig } from './config/readConfig.ts';

export default defineConfig({
  define: { __CLIENT_CONFIG__: JSON.stringify(readConfig().client) },
});
