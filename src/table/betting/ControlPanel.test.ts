import { beforeAll, beforeEach, describe, expect, test } from 'vitest';
import { tapAt } from '../../../tests/harness/fingers';
import { openGameLink } from '../../../tests/harness/openGameLink';
import { startApp } from '../../../tests/harness/startApp';
import type { World } from '../../../tests/harness/World';
import { g } from '../../core/context';
import { SocketBeanEvent, TableBeanEvent } from '../../core/events';
import { Button, director, Node } from '../../engine';
import type { ControlPanel } from './ControlPanel';
import { controlPanel } from './controlPanelView';
import type { TurnOffer } from './turnChoices';

let app: World;
let panel: ControlPanel;
let sent: string[];

beforeAll(async () => {
  app = await startApp();
  await app.signIn();
  await app.run(3);
  await openGameLink(app);
});

beforeEach(() => {
  director.root.removeAllChildren();
  director.frame(0);
  sent = [];
  g.tableRoad.visit.nextTurn = undefined;
  const actions = {
    check: () => sent.push('check'),
    call: (amount: number) => sent.push(`call ${amount}`),
    raise: (amount: number) => sent.push(`raise ${amount}`),
    fold: () => sent.push('fold'),
  };
  panel = controlPanel(actions, {
    acted: () => sent.push('clock stops'),
    hesitated: () => sent.push('he thinks'),
    isStillAsked: () => true,
  });
  director.root.addChild(new Node({ x: 480, y: 320, children: [panel] }));
  panel.setTable({ minBuyIn: 1000, quickBuyIn: 5000 });
  panel.setSeatChips(10_000);
  panel.setPotValue(1000);
  panel.setAutoCallValue(200);
});

const turn = (change: Partial<TurnOffer> = {}): TurnOffer => ({
  minBet: 400,
  maxBet: 10_000,
  canCall: 1,
  canCheck: 0,
  ...change,
});

/** The words on the buttons in sight from left to right; those that can't be pressed in brackets. */
function row(): string[] {
  if (!panel.node.active) return [];
  return panel.node.children
    .filter((node) => node.active && node.getComponent(Button))
    .sort((a, b) => a.x - b.x)
    .map((node) => node.component(Button))
    .map(({ label, interactable }) => (interactable ? label.text : `(${label.text})`));
}
const CHOICES = ['Ikut 200', 'Cek / Balik', 'Ikut semua'];

describe('on the own turn', () => {
  test.each<[string, Partial<TurnOffer>, string[], string, string[]]>([
    ['a call', {}, ['Ikut 200', 'Balik', 'Naikkan'], 'btn_call', ['call 200']],
    ['a check', { canCheck: 1 }, ['Cek', 'Balik', 'Naikkan'], 'btn_call', ['check']],
    ['a fold', {}, ['Ikut 200', 'Balik', 'Naikkan'], 'btn_fold', ['fold']],
    ['all chips', { canCheck: 1, minBet: 12_000 }, ['Cek', 'Balik', 'All In'], 'btn_raise', ['raise 10000']],
    ['no raise', { minBet: 10_000 }, ['Ikut 200', 'Balik', '(Naikkan)'], 'btn_raise', []],
  ])('%s takes one tap', async (_name, change, buttons, tapped, actions) => {
    panel.playShowAnim(turn(change));
    expect(row()).toEqual(buttons);
    await app.tap(tapped);
    expect(sent).toEqual(actions.flatMap((action) => [action, 'clock stops']));
  });

  test('the slider opens at the smallest raise and bets what it shows', async () => {
    panel.playShowAnim(turn());
    await app.run(0.5);
    await app.tap('btn_raise');
    expect(row()).toEqual(['Naik 400']);
    await app.drag('knob', 0, 156);
    expect(row()).toEqual(['Naik 5.2K']);
    await app.tap('btn_raise');
    expect(sent).toEqual(['raise 5200', 'clock stops']);
    expect(row()).toEqual([]);
  });

  test('a tap beside the slider closes it, a quick raise bets at once', async () => {
    panel.playShowAnim(turn());
    await app.tap('btn_raise');
    await app.tap('cover');
    expect(row()).toEqual(['Ikut 200', 'Balik', 'Naikkan']);
    await app.tap('btn_raise');
    await app.tap('pz_room_raise_panel_bet_btn2');
    expect(sent).toEqual(['raise 2000', 'clock stops']);
  });

  test('who folds by habit while the slider is open closes it', async () => {
    panel.playShowAnim(turn());
    await app.run(1);
    const fold = app.find('btn_fold').toWorld({ x: 0, y: 0 });
    await app.tap('btn_raise');
    await app.run(1);
    tapAt(fold);
    expect([sent, row()]).toEqual([[], ['Ikut 200', 'Balik', 'Naikkan']]);
  });

  test('a tap on a row that is leaving does nothing', async () => {
    panel.playShowAnim(turn());
    await app.run(0.5);
    panel.playHideAnim();
    await app.tap('btn_fold');
    expect(sent).toEqual([]);
    await app.run(0.5);
    expect(panel.node.active).toBe(false);
  });

  test('what he may do changes on the buttons when he is told so', async () => {
    panel.playShowAnim(turn({ maxBet: 6000 }));
    await app.run(0.5);
    await app.tap('btn_raise');
    await app.drag('knob', 0, 320);
    expect(row()).toEqual(['Naik 6K']);
    panel.setAutoCallValue(0);
    panel.playShowAnim(turn({ maxBet: 3000, canCall: 0, canCheck: 1 }));
    expect(row()).toEqual(['Naik 3K']);
    await app.tap('cover');
    expect(row()).toEqual(['Cek', 'Balik', 'Naikkan']);
    await app.tap('btn_call');
    expect([sent, row()]).toEqual([
      ['check', 'clock stops'],
      ['Cek', 'Cek / Balik', 'Ikut semua'],
    ]);
  });

  test('chips spent elsewhere lower the largest raise, and never raise it', async () => {
    panel.playShowAnim(turn({ maxBet: 6000 }));
    await app.run(0.5);
    await app.tap('btn_raise');
    await app.drag('knob', 0, 320);
    panel.setSeatChips(9000);
    expect(row()).toEqual(['Naik 6K']);
    panel.setSeatChips(5000);
    expect(row()).toEqual(['Naik 5K']);
  });
});

describe('a choice made on the turn of others', () => {
  test.each<[string, Partial<TurnOffer>, string[]]>([
    ['callOrCheck', {}, ['call 200']],
    ['callOrCheck', { canCall: 0, canCheck: 1 }, ['check']],
    ['raise', {}, ['call 200']],
    ['checkOrFold', {}, ['fold']],
    ['checkOrFold', { canCheck: 1 }, ['check']],
  ])('%s acts half a second into the turn %o', async (choice, change, actions) => {
    panel.playShowAutoAnim();
    expect(row()).toEqual(CHOICES);
    await app.tap(`btn_auto_${choice}`);
    panel.playShowAnim(turn(change));
    expect(row()).toEqual(CHOICES.map((words) => `(${words})`));
    await app.run(0.45);
    expect(sent).toEqual([]);
    await app.run(0.1);
    expect(sent).toEqual([...actions, 'clock stops']);
    expect(panel.isChoseAuto()).toBe(false);
  });

  test('that the turn does not allow gives way to the buttons', async () => {
    panel.playShowAutoAnim();
    await app.tap('btn_auto_raise');
    panel.playShowAnim(turn({ canCall: 0 }));
    await app.run(0.6);
    expect(sent).toEqual(['he thinks']);
    expect(row()).toEqual(['(Cek)', 'Balik', 'Naikkan']);
  });

  test.each(['playHideAnim', 'playShowAutoAnim'] as const)(
    'is forgotten when the turn is over before it acted, then %s',
    async (follows) => {
      panel.playShowAutoAnim();
      await app.tap('btn_auto_raise');
      panel.playShowAnim(turn());
      panel[follows]();
      await app.run(1);
      expect([sent, panel.isChoseAuto()]).toEqual([[], false]);
    },
  );

  test('to call an amount ends when the amount rises; to call anything stays', async () => {
    panel.playShowAutoAnim();
    await app.tap('btn_auto_callOrCheck');
    panel.setAutoCallValue(100);
    expect(panel.isChoseAuto()).toBe(true);
    panel.setAutoCallValue(300);
    expect(panel.isChoseAuto()).toBe(false);
    await app.tap('btn_auto_raise');
    panel.setAutoCallValue(10_000);
    expect(panel.isChoseAuto()).toBe(true);
    expect(row()[0]).toBe('All In');
  });
});

describe.each([0.05, 0.2, 0.35])('a finger that comes %s s after the buttons have changed', (seconds) => {
  test('raises nothing when it has tapped twice', async () => {
    panel.playShowAnim(turn());
    await app.tap('btn_raise');
    await app.run(seconds);
    for (const y of [0, 36]) tapAt(app.find('btn_raise').toWorld({ x: 0, y }));
    expect([sent, row()]).toEqual([[], ['Naik 400']]);
  });

  test('calls nothing for a new price', async () => {
    panel.playShowAutoAnim();
    await app.run(1);
    panel.setAutoCallValue(5000);
    await app.run(seconds);
    tapAt(app.find('btn_auto_callOrCheck').toWorld({ x: 0, y: 0 }));
    expect(panel.isChoseAuto()).toBe(false);
  });

  test('folds nothing when it meant a choice for later', async () => {
    panel.playShowAutoAnim();
    await app.run(1);
    panel.playShowAnim(turn());
    await app.run(seconds);
    tapAt(app.find('btn_fold').toWorld({ x: 0, y: 0 }));
    expect(sent).toEqual([]);
  });
});

test.each([
  [50_000, { seatId: 0, buyInChips: 5000, systemSelect: 1 }],
  [1000, { seatId: 0, buyInChips: 1000, systemSelect: 1 }],
  [999, undefined],
])('with %d chips a quick seat asks for %o', async (chips, request) => {
  const asked: unknown[] = [];
  const note = (record: unknown) => asked.push(record);
  g.eventCenter.on(TableBeanEvent.EVT_CLI_REQUEST_SIT_DOWN, note, panel);
  g.user.chips = chips;
  panel.playShowSitDownAnim();
  await app.tap('btn_sit_down');
  expect(asked).toEqual(request ? [request] : []);
  // on a slow line he sees that it counted
  await app.run(0.4);
  expect(app.visible('btn_sit_down')).toBe(request === undefined);
  g.eventCenter.off(TableBeanEvent.EVT_CLI_REQUEST_SIT_DOWN, panel);
});

test('without a line to the table nothing is played and the buttons stay', async () => {
  panel.playShowAnim(turn());
  await app.tap('btn_raise');
  g.eventCenter.emit(SocketBeanEvent.EVT_CLOSE_GAME);
  await app.tap('pz_room_raise_panel_bet_btn2');
  await app.tap('btn_raise');
  expect(sent).toEqual([]);
  expect(row()).toEqual(['Naik 400']);
});
