// Stands in for the drawing library in tests without a browser (see vite.config.ts): the same library as one file,
// which loads four times faster, with canvases and fonts of its own, so that texts have their real size.
import { readFileSync } from 'node:fs';
import { createCanvas, GlobalFonts } from '@napi-rs/canvas';
import './navigator.js';
import { DOMAdapter } from '../../node_modules/pixi.js/dist/pixi.mjs';

const FONTS = new URL('../../src/resources/art/fonts/', import.meta.url);

GlobalFonts.register(readFileSync(new URL('changa-one-400.woff2', FONTS)), 'Changa One');
GlobalFonts.register(readFileSync(new URL('nunito-700.woff2', FONTS)), 'Nunito');
GlobalFonts.register(readFileSync(new URL('nunito-800.woff2', FONTS)), 'Nunito');

const Context = createCanvas(1, 1).getContext('2d').constructor;

DOMAdapter.set({
  createCanvas: (width, height) => createCanvas(width || 1, height || 1),
  getCanvasRenderingContext2D: () => Context,
  getWebGLRenderingContext: () => null,
  getNavigator: () => navigator,
  getBaseUrl: () => '',
  getFontFaceSet: () => null,
  fetch: () => Promise.reject(new Error('There is no web in a test')),
  parseXML: () => null,
});

export * from '../../node_modules/pixi.js/dist/pixi.mjs';
