/*
 * Starts the app and opens the debug log on two prepared errors, one of several lines.
 */
import { g } from '../../src/core/context';
import { startApp } from '../../src/start/startApp';

export const at = 0.8;

export function show(): void {
  startApp();
  g.errList = ['date: 01-05 12:00:00\nfile: code/main.js\nline: 17\nerror: x is not a function', 'second'];
  g.ui.showDebugLog();
}
