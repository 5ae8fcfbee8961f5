import { Item } from '#main/player/items/Item';
import type { World } from '#server/Call';
import type { Families } from '#server/Families';
import type { Blank } from '#server/family';
import { fullStamina, setCount } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { followLevel } from '#server/player/progress';

export interface Newcomer {
  id: number;
  account: string;
  /** The login channel. */
  platform: string;
}

const START_ITEMS = { [Item.diamonds]: 300, [Item.coins]: 5000, [Item.exp]: 0 };

/** The fields of a record that belong to no family. */
const ownParts = ({ id, account, platform }: Newcomer, now: number): Blank => ({
  account,
  character: {
    id,
    account,
    name: '',
    create: now,
    login: now,
    level: 1,
    platFrom: platform,
    items: {},
    global: { recovery_time: now },
  },
  day: 0,
  week: 0,
  seasons: {},
  migrated: [],
});

/** An empty player: the default fields of all families. */
export function blankPlayer(newcomer: Newcomer, now: number, families: Families): PlayerState {
  const player = { ...ownParts(newcomer, now), migrated: [...families.migrations.keys()] };
  families.fillIn(player);
  return player as PlayerState;
}

/** A new player: no name yet, plus each family's starting state. */
export function newPlayer(newcomer: Newcomer, world: World): PlayerState {
  const player = blankPlayer(newcomer, world.clock.now, world.families);
  for (const [item, count] of Object.entries(START_ITEMS)) setCount(player, item, count);
  setCount(player, Item.stamina, fullStamina(world));
  followLevel(player, world.tables);
  world.families.begin(player, world);
  return player;
}
