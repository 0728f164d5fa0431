/*
 * Runs `LangManager` against the app's own `Language` table, so a change to those texts can break
 * what is expected here: known keys give their text or list, unusable ones an empty text.
 */
import { beforeEach, expect, it } from 'vitest';
import { g } from '../context';
import { loggers } from '../files/logging';
import { LangManager } from './LangManager';
import type { TextKey } from './textKeys';

const lang = new LangManager();

// `getContent` logs a key that it can't find through `g.log`, so the loggers have to be in place
// first.
beforeEach(() => {
  Object.assign(g, loggers(false));
});

it('finds texts and lists', () => {
  expect(lang.getContent('common.quitRoomLable')).toBe('KELUAR ');
  expect(lang.getContent('table.chatQuickReplyItems')).toHaveLength(8);
  expect(lang.getContent('help.tableOdd').map((rows) => rows.map(({ odd }) => odd).join(' '))).toEqual([
    '1/2',
    '2 1',
    '3 2 2 1',
    '3 1',
    '3',
    '7 6 5 4 3 2',
  ]);
});

it.each([
  'common.confirm_id',
  'common.confirm_chs',
  'common',
  'confirm',
  'islamnewyear.IslamNewYearParying',
  'common.no',
  '',
])('gives an empty text for "%s"', (key) => {
  expect(lang.getContent(key as TextKey)).toBe('');
});
