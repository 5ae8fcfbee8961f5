/*
 * Holds the steps that the shop tests share: enter the city with given items, open a panel, press
 * a node and let time pass. Both press and open end in wait, so a test can check results straight
 * after them.
 */
import type { Component } from '#engine/Component';
import { openPanel } from '#main/ui/openPanel';
import type { PlayerState } from '#server/player/PlayerState';
import { enterCity, type Fight } from '#tests/battle/fight';
import { find, tap } from '#tests/engine/headless';

/** Enters the city with these items, after level 20. */
export function withItems(
  items: Record<string, number>,
  edit?: (global: PlayerState['character']['global']) => void,
) {
  return enterCity({ level: 21, items, build: ({ character }) => edit?.(character.global) });
}

/** Plays some seconds, with turns for promises. */
export async function wait(game: Fight, seconds = 0.7): Promise<void> {
  for (let passed = 0; passed < seconds; passed += 0.1) {
    game.run(0.1);
    // Lets pending promise callbacks run between two slices of game time.
    await new Promise(setImmediate);
  }
}

/** Taps, and waits for what follows. */
export async function press(game: Fight, target: Parameters<typeof tap>[0], seconds?: number): Promise<void> {
  tap(target);
  await wait(game, seconds);
}

export async function open<C extends Component>(
  game: Fight,
  path: string,
  type: new () => C,
  params?: unknown,
): Promise<C> {
  openPanel(path, params);
  await wait(game);
  // The node bears the last part of the path: 'shop/giftInShop' is found as giftInShop.
  return find(path.split('/').at(-1)!).getComponent(type)!;
}
