/*
 * Tests the bag and the list of screens that the GM tools open by key in the city. openByKey()
 * enters the city, emits the key and waits for the panel, and each test then works on the open
 * panel through box() and list().
 */
import { expect, it } from 'vitest';
import { input } from '#engine/input';
import { EditBox } from '#engine/widgets/EditBox';
import { Label } from '#engine/widgets/Label';
import { VirtualList } from '#engine/widgets/VirtualList';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { UIID } from '#main/ui/UIID';
import { enterCity, type Fight } from '#tests/battle/fight';
import { find, isOpen, tap, textOf } from '#tests/engine/headless';
import { expectError } from '#tests/log';
import { watchToasts } from '#tests/ui/toasts';
import '#tests/gm/tools';

const KEYS = { baggm: 66, Unfinished: 85 };

async function openByKey(panel: keyof typeof KEYS): Promise<Fight> {
  DebugSwitch.isShowGM = true;
  // The tests rely on this stock: the bag's first cell must read 100.
  const game = await enterCity({ items: { 10001: 100 } });
  input.keys.emit('key-down', KEYS[panel]);
  game.until(() => isOpen(panel));
  game.run(0.5);
  return game;
}

const box = (name: string) => find(name).getComponent(EditBox)!;
const list = () => find('baggm').getComponentInChildren(VirtualList)!;

it('the bag lists what both filters allow', async () => {
  await openByKey('baggm');
  const all = list().count;
  box('selectEdit').type('0001');
  const withId = list().count;
  // The id filter is still set, so this narrows its matches down to one item.
  box('selectNameEdit').type('钻石');
  expect([all > withId, withId > 1, list().count]).toEqual([true, true, 1]);
  // The name filter stays in force, and no item passes both.
  box('selectEdit').type('0002');
  expect(list().count).toBe(0);
});

it('the bag grants the chosen item, once unless told otherwise', async () => {
  const game = await openByKey('baggm');
  const [cell] = list().items.values();
  expect(textOf(cell)).toBe('100');
  tap(cell);
  expect(textOf('itemId')).toBe('10001 钻石');
  tap('addItem');
  game.run(0.5);
  // The count box was left alone and reads 1, so the same cell goes from 100 to 101.
  expect([box('itemCount').string, textOf(cell)]).toEqual(['1', '101']);
  expect(game.screen(UIID.AwardDialog)).toBeDefined();
});

it('a refused grant shows the reason and no rewards', async () => {
  const game = await openByKey('baggm');
  const toasts = watchToasts();
  tap([...list().items.values()][0]);
  // A count that is no number still goes out, and the refusal comes from the server as a 400.
  box('itemCount').type('many');
  tap('addItem');
  game.run(0.5);
  expectError('global_add_items failed with 400', 1);
  // The toast must name the faulty field, and the award dialog must stay closed.
  expect([toasts, game.screen(UIID.AwardDialog)]).toEqual([[expect.stringContaining('count')], undefined]);
});

it('a second tap drops the choice, and without one the button closes the bag', async () => {
  const game = await openByKey('baggm');
  const [cell] = list().items.values();
  tap(cell);
  tap(cell);
  expect(find('itemId').getComponent(Label)!.string).toBe('');
  tap('addItem');
  game.run(0.5);
  // With nothing chosen, the same button closes the bag and sends no grant.
  expect([isOpen('baggm'), game.line.sent('global_add_items')]).toEqual([false, []]);
});

it('the list of screens opens them, whether or not they are unlocked', async () => {
  const game = await openByKey('Unfinished');
  tap('onOpen5');
  game.run(0.5);
  expect(isOpen('lineupmain')).toBe(true);
});
