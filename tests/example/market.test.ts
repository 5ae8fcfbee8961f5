// This folder is the example of docs/adding-things.md.
import { readFileSync } from 'node:fs';
import { beforeAll, expect, it } from 'vitest';
import { Core } from '#main/core/Core';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { find, run, tap, textOf } from '#tests/engine/headless';
import market from '#tests/example/market';
import marketFamily from '#tests/example/marketFamily';
import { playUntil } from '#tests/launch/game';
import { familiesWith } from '#tests/server/clubs';
import { textFaults } from '#tests/ui/checks/textFaults';
import { openCity } from '#tests/ui/city';

beforeAll(async () => {
  // The market family has to be among the server's families, or the purchase below would find no
  // handler for market_buy.
  await openCity({ families: await familiesWith(marketFamily) });
}, 90_000);

it('a purchase costs diamonds, brings the goods and updates the panel', async () => {
  const owned = (id: string) => ItemManager.Instance.GetItemCount(id);
  // Both counts are read before the tap, as the later checks are relative to them.
  const [diamonds, coins] = [owned(Item.diamonds), owned(Item.coins)];
  const node = market.create();
  Core.gui.ui.addChild(node);
  run(0.1);
  expect(textFaults(node)).toEqual([]);

  tap(find('buy', node));
  // The label changes only through the purchase callback, so this waits for the whole round trip.
  // The first offer costs 20 diamonds and brings 500 coins.
  await playUntil(() => textOf(find('diamonds', node)) === String(diamonds - 20));
  expect(owned(Item.coins)).toBe(coins + 500);
});

it('the guide quotes these files as they are', () => {
  // Drops the indentation of each line, so a quote may sit deeper in the guide than in its file.
  const unindent = (code: string) => code.replace(/^ +/gm, '');
  const guide = unindent(readFileSync('docs/adding-things.md', 'utf8'));
  const quotes = [...guide.matchAll(/```ts\n\/\/ (tests\/example\/\S+)\n(.*?)```/gs)];
  // With no quotes found, the loop below would pass without checking anything.
  expect(quotes.length).toBeGreaterThan(0);
  for (const [, file, code] of quotes) expect(unindent(readFileSync(file, 'utf8'))).toContain(code);
});
