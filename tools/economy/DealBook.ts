import { CHOICE_BOXES } from '#main/net/contracts/shop';
import { isWildcard } from '#server/player/items';
import { numberOf, type Stack, type StaticTables } from '#server/StaticTables';

/**
 * Expected amounts by item. Gems, pieces of equipment and heroes go by quality, as in "gem 3", and whatever is
 * drawn at random by its odds.
 */
export type Amounts = Readonly<Record<string, number>>;

/** Anything that a player without money can do to gain or spend items, as often as the server allows it. */
export interface Deal {
  /** The table and the row, or the command that makes it. */
  place: string;
  /** The campaign levels that have to be passed first. */
  from: number;
  /** The last campaign level at which the player still makes it, if a better one follows. */
  until: number;
  costs: Amounts;
  gives: Amounts;
  /** How often a day: `Infinity` without a limit, 0 if only once ever. */
  aDay: number;
}

interface Terms {
  costs?: readonly Stack[];
  gives?: readonly Stack[];
  aDay?: number;
  until?: number;
}

export const ONCE = 0;
export const WEEKLY = 1 / 7;
export const MONTHLY = 1 / 30;
export const ENDLESS = Number.POSITIVE_INFINITY;

export const of = (id: string | number, count: unknown = 1): Stack => ({
  id: String(id),
  count: numberOf(count),
});

/** Collects the deals of the game's tables. */
export class DealBook {
  readonly deals: Deal[] = [];

  constructor(readonly tables: StaticTables) {}

  add(place: string, from: number, { costs = [], gives = [], aDay = ONCE, until = ENDLESS }: Terms): void {
    this.deals.push({ place, from, until, aDay, costs: this.amounts(costs), gives: this.amounts(gives) });
  }

  /** Returns the level that a setting names. */
  gate = (name: Parameters<StaticTables['setting']>[0], fallback = 0): number =>
    this.tables.setting(name, fallback);

  amounts(stacks: readonly Stack[]): Amounts {
    const sums: Record<string, number> = {};
    for (const stack of stacks) {
      for (const [id, count] of this.unpacked(stack)) sums[id] = (sums[id] ?? 0) + count;
    }
    return sums;
  }

  private unpacked({ id, count, rtype = 0 }: Stack): [id: string, count: number][] {
    const { tables } = this;
    if (rtype === 4) {
      const content = this.amounts(tables.stacks(tables.row('Package', id), 'reward'));
      return Object.entries(content).map(([each, amount]) => [each, amount * count]);
    }
    if (rtype === 1) return [[`piece ${tables.number('Equipment', id, 'quality')}`, count]];
    if (rtype === 2) return [[`gem ${id.split('_')[2]}`, count]];
    if (rtype === 3) return [['hero', count]];
    if (CHOICE_BOXES.includes(id)) {
      const choices = tables.row('itemBox', id)?.value ?? [];
      return choices.map((choice) => [String('id' in choice && choice.id), count / choices.length]);
    }
    if (!isWildcard(id)) return [[id, count]];
    const content = tables.stacks(tables.row('Item', id), 'itemReward');
    return Object.entries(this.amounts(content)).map(([each, amount]) => [
      each,
      (amount * count) / content.length,
    ]);
  }
}
