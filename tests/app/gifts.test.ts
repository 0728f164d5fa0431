/*
 * Buys gifts and props, wears them and looks after the catalogue that describes them. Before each
 * test a signed-in player gets a known sum of chips on both sides and a screen without windows.
 * Purchases are then checked three ways: the operator's account, the client's user and the tiles
 * as they can be read. The catalogue has its own group, which counts requests to tell a copy that
 * was kept from one that was fetched again.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { g } from '../../src/core/context';
import { director, Label, type Node } from '../../src/engine';
import { GiftItem } from '../../src/table/gifts/GiftItem';
import { tapAt } from '../harness/fingers';
import { startApp } from '../harness/startApp';
import type { World } from '../harness/World';

const RICH = 100_000_000;

let app: World;

beforeEach(async () => {
  app = await startApp();
  await app.signIn();
  giveChips(RICH);
  await app.run(3);
  g.ui.window.removeAllWindow();
  await app.run(0.6);
});

/**
 * Client and operator have to agree beforehand, because the difference is taken from the client's
 * number and booked at the operator. The client's own number is set last, as the difference still
 * needs the old one.
 */
function giveChips(chips: number): void {
  app.operator.world.accounts.addChips(g.user.uid, chips - g.user.chips, { silent: true });
  g.user.chips = chips;
}

const catalogueRequests = () => app.host.requests.filter(({ request }) => request.url.includes('gifts-')).length;
const account = () => app.operator.world.accounts.byUid(g.user.uid)!;

/** The tiles on the screen as a player reads them; a star marks the gift being worn. */
function tiles(): string[] {
  // Tiles come in the order of the node tree, for example "5K (3hari)" in the shop and "3hari*"
  // for the gift being worn. Empty labels are left out, so no stray space remains.
  return itemsBelow(director.root).map(({ node }) => {
    // The tile for adding has no labels worth reading and is told apart first.
    if (node.get('addGiftNode').active) return '+';
    const read = (name: string) => node.get(`contentNode/${name}`).component(Label).text;
    const words = [read('chipsLabel'), read('dayLabel')].filter(Boolean).join(' ');
    return node.get('selectedNode').active ? `${words}*` : words;
  });
}

/**
 * Goes down the tree and stops at an item, whose own children are not searched.
 */
function itemsBelow(node: Node): GiftItem[] {
  const item = node.getComponent(GiftItem);
  return item ? [item] : node.children.flatMap(itemsBelow);
}

async function openShop(): Promise<void> {
  g.ui.showWindow('GiftShopView');
  await app.appears('GiftItem');
}

describe('the catalogue', () => {
  // A function, because tests change the name of the file while they run.
  const path = () => g.user.giftFile;
  // Both outcomes resolve, so a failure can be compared like any other word.
  const load = () =>
    new Promise<string>((end) =>
      g.giftInfo.getGiftJson(
        path(),
        () => end('ready'),
        () => end('failed'),
      ),
    );
  // Takes a load that has already begun, lets the app run so that its answer can come in, and
  // hands the outcome on.
  const arrived = async (loading: Promise<string>) => {
    await app.run(0.2);
    return loading;
  };

  // The start of the app may already have fetched the catalogue. Emptying the log, the memory and
  // the stored path makes the first load below a real one.
  beforeEach(() => {
    app.host.requests.length = 0;
    g.giftInfo.init();
    app.host.storage.removeItem('giftFilePath');
  });

  it('is fetched once for everybody who waits, and not again after a restart', async () => {
    const all = Promise.all([load(), load()]);
    await app.run(0.2);
    expect(await all).toEqual(['ready', 'ready']);
    expect(g.giftInfo.GIFT[101]).toMatchObject({ desc: 'Mawar Merah', chips: 5000, days: 3 });
    // Forgets what is in memory, like a restart, while the storage of the device stays. The count
    // of 1 shows that the catalogue came from there.
    g.giftInfo.init();
    expect(await arrived(load())).toBe('ready');
    expect(g.giftInfo.PROP['speaker']?.describe).toBe('Speaker');
    expect(catalogueRequests()).toBe(1);
    // A new file name makes the stored copy stale. Ids and prices arrive as text here and have to
    // become numbers.
    g.user.giftFile = 'gifts-new.json';
    app.host.answer('gifts-new.json', { gift: { a: { giftId: '9', icon: 'x', chips: '1' } }, prop: [] });
    await arrived(load());
    expect(g.giftInfo.GIFT[9]).toMatchObject({ giftId: 9, chips: 1 });
    expect(catalogueRequests()).toBe(2);
  });

  it('is not kept when it is broken', async () => {
    app.host.answer(path(), '<html>');
    expect(await arrived(load())).toBe('failed');
    // Without a stored path the next load has to ask again instead of using the broken text.
    expect(app.host.storage.getItem('giftFilePath')).toBeNull();
  });

  it('is not taken for a newer one that a full device could not keep', async () => {
    await arrived(load());
    const { storage } = app.host;
    const keep = storage.setItem.bind(storage);
    // Just the catalogue's text fails to be stored; its path would still go through. The old text
    // is then left in the storage and must not pass for the new file.
    vi.spyOn(storage, 'setItem').mockImplementation((key, text) => key === 'giftJson' || keep(key, text));
    g.user.giftFile = 'gifts-newer.json';
    app.host.answer('gifts-newer.json', { gift: { a: { giftId: '9', icon: 'x', chips: '2' } }, prop: [] });
    await arrived(load());
    g.giftInfo.init();
    await arrived(load());
    // A price of 2 can only come from the newer file, so it was fetched again after the restart.
    expect(g.giftInfo.GIFT[9]).toMatchObject({ chips: 2 });
  });

  it('is not asked again for a gift that it doesn’t have', async () => {
    const found: unknown[] = [];
    // The pause lets one search end before the next begins, so the single request isn't merely
    // shared by three that wait together.
    for (let i = 0; i < 3; i++) {
      g.giftInfo.findGift(77, (gift) => found.push(gift));
      await app.run(0.2);
    }
    expect(found).toEqual([undefined, undefined, undefined]);
    expect(catalogueRequests()).toBe(1);
  });
});

it('sells a gift, which is worn at once and lies in the backpack', async () => {
  await openShop();
  expect(tiles().slice(0, 2)).toEqual(['5K (3hari)', '10K (3hari)']);
  await app.tap('GiftItem');
  await app.tap('confirmBtn');
  await app.reads('Beli sukses');
  expect(account()).toMatchObject({ chips: RICH - 5000, giftId: 101 });
  expect(g.user.giftId).toBe(101);
  g.ui.window.removeAllWindow();
  g.ui.showWindow('BackpackView');
  await app.appears('BackpackView/BaseWindow');
  await app.run(0.3);
  // The gift just bought is marked as worn, followed by the tile for adding more.
  expect(tiles()).toEqual(['3hari*', '+']);
});

it('takes a second tap for the same purchase, also when the first one is through', async () => {
  await openShop();
  await app.tap('GiftItem');
  // The spot is kept, so later taps land there even when the button is gone or something else lies
  // beneath.
  const button = await app.reach('confirmBtn');
  for (let taps = 0; taps < 3; taps++) {
    tapAt(button);
    await app.run(0.12);
  }
  await app.run(1);
  // Three taps, one price: 5,000 less than before.
  expect(account().chips).toBe(RICH - 5000);
  expect(app.visible('GiftShopBuyView')).toBe(false);
});

it('keeps the window open when the purchase is refused', async () => {
  await openShop();
  // Lowered after the shop has opened, so the buying window can still be reached and the refusal
  // comes on confirming.
  giveChips(100);
  await app.tap('GiftItem');
  await app.tap('confirmBtn');
  await app.reads('Chip luar tidak cukup');
  expect(app.visible('GiftShopBuyView/BaseWindow')).toBe(true);
  // The sign of waiting has to go, and the button must work again: the next tap is answered by a
  // different failure.
  expect(app.find('GiftShopBuyView').search('mini_loading')?.active).toBe(false);
  app.host.cut();
  await app.tap('confirmBtn');
  await app.reads('Beli gagal');
});

it.each([
  ['gift', 5_000],
  ['prop', 20_000],
] as const)(
  'takes the money for a %s once when the answer was lost and the player tries again',
  async (type, price) => {
    g.ui.showWindow('GiftShopView', { type });
    await app.appears('GiftItem');
    await app.tap('GiftItem');
    // The operator takes the money and the player sees a failure. Trying again has to finish that
    // purchase.
    app.host.losesAnswers = true;
    await app.tap('confirmBtn');
    await app.reads('Beli gagal');
    app.host.restore();
    await app.tap('confirmBtn');
    await app.reads('Beli sukses');
    expect(account().chips).toBe(RICH - price);
    await app.until(() => !app.visible('GiftShopBuyView'));
    // After a success the same goods may be bought again, and this time it counts: a gift at 5,000
    // then has cost 10,000 in all.
    await app.tap('GiftItem');
    await app.tap('confirmBtn');
    await app.until(() => account().chips === RICH - 2 * price);
  },
);

it('sells props, which the backpack shows on their own tab', async () => {
  g.ui.showWindow('BackpackView');
  await app.appears('addGiftNode');
  await app.tap('BackpackView/BaseWindow/content_node/window_bg/tabs/tab1');
  await app.until(() => tiles().length === 3);
  // Read from the tile before buying; the purchase adds ten to it.
  const [before] = tiles();
  await app.tap('addGiftNode');
  await app.until(() => tiles().includes('20K'));
  // The backpack below has tiles of the same name, so the path has to begin with the shop.
  await app.tap('GiftShopView/BaseWindow/content_node/window_bg/giftScrollView/content/GiftItem');
  await app.tap('confirmBtn');
  await app.until(() => g.user.magic === Number(before) + 10);
  await app.tap('GiftShopView/BaseWindow/content_node/window_bg/btn_close');
  await app.run(0.3);
  // The backpack was open all the time and has to show the new number without being opened again.
  expect(tiles()[0]).toBe(String(Number(before) + 10));
});

it('wears another gift by a tap, and goes back to the old one when that fails', async () => {
  // Bought one after the other, since a purchase is worn at once: the second gift ends up with the
  // star.
  for (const giftId of [101, 102]) {
    let isDone = false;
    g.giftInfo.getGiftShopBuyData({ giftId }, () => {
      isDone = true;
    });
    await app.until(() => isDone);
  }
  g.ui.showWindow('BackpackView');
  await app.appears('GiftItem');
  expect(tiles()).toEqual(['3hari', '3hari*', '+']);
  await app.tap('GiftItem');
  await app.run(0.2);
  expect(tiles()).toEqual(['3hari*', '3hari', '+']);
  expect(account().giftId).toBe(101);
  app.host.cut();
  const [, second] = app.find('giftScrollView/content').children;
  // Called directly rather than by a tap, so that the star can be read at once, before the failure
  // is known. It moves immediately and goes back when the operator can't be reached.
  second!.component(GiftItem).onGiftClick();
  expect(tiles()[1]).toBe('3hari*');
  await app.run(0.3);
  expect(tiles()).toEqual(['3hari*', '3hari', '+']);
});
