import { Item } from '#main/player/items/Item';
import { privilegeBonus } from '#main/player/progress/monthCards';
import type { EquipmentRecord, GemRecord, HeroRecord } from '#main/player/records';
import type { Call, World } from '#server/Call';
import { addGem, isGem } from '#server/player/gems';
import { gainHero } from '#server/player/heroes';
import { type Finds, isCount } from '#server/player/Ledger';
import type { PlayerState } from '#server/player/PlayerState';
import { drawEquipment, gainEquipment } from '#server/player/pieces';
import { followLevel } from '#server/player/progress';
import { demand, ReplyCode } from '#server/Refusal';
import type { Stack } from '#server/StaticTables';

/** The `rtype` of a reward. */
export const Kind = { item: 0, equipment: 1, gem: 2, hero: 3, package: 4 } as const;

const gainDeeds = ['itemGained', 'pieceGained', 'gemGained', 'heroGained'] as const;

export const countOf = (player: PlayerState, id: string): number => player.character.items[id]?.count ?? 0;

/** Sets a total without a deed. Purchases and rewards use `pay` and `grant`. */
export function setCount(player: PlayerState, id: string, count: number): void {
  player.character.items[id] = { id, count };
}

/** Drops empty stacks. A negative or fractional count is a bug in the command and throws. */
function filled(stacks: readonly Stack[]): Stack[] {
  const bad = stacks.find(({ count }) => !isCount(count));
  if (bad) throw new RangeError(`Invalid count ${bad.count} for ${bad.id}`);
  return stacks.filter(({ count }) => count > 0);
}

/** Deducts the costs, or refuses if the player can't afford them. */
export function pay(call: Call, costs: readonly Stack[]): void {
  for (const { id, count } of filled(costs)) {
    if (!call.tables.row('Item', id)) throw new RangeError(`There is no item ${id}`);
    const left = countOf(call.player, id) - count;
    demand(left >= 0, ReplyCode.NotEnough, `Not enough of item ${id}`);
    setCount(call.player, id, left);
    call.did('itemSpent', count, id);
  }
}

const wildcards = new Set<string>([Item.drawings, Item.gems, Item.scrolls]);

/** Whether granting an item gives a random one of its kind instead. */
export const isWildcard = (id: string): boolean => wildcards.has(id);

/** Expands a package or a wildcard item into its contents. */
function unpack({ tables, chance }: World, { id, count, rtype }: Stack): Stack[] {
  if (rtype === Kind.package) return times(tables.stacks(tables.row('Package', id), 'reward'), count);
  const kinds = !rtype && isWildcard(id) ? tables.stacks(tables.row('Item', id), 'itemReward') : [];
  if (kinds.length === 0) return [{ id, count, rtype }];
  return Array.from({ length: count }, () => kinds[chance(kinds.length)]);
}

/** Resolves rewards to concrete items. A package may contain a wildcard item, hence two passes. */
export const drawRewards = (world: World, rewards: readonly Stack[]): Stack[] =>
  filled(rewards)
    .flatMap((stack) => unpack(world, stack))
    .flatMap((stack) => unpack(world, stack));

/** Sums the stacks of the same item. */
export function totalled(stacks: readonly Stack[]): Required<Stack>[] {
  const totals = new Map<string, Required<Stack>>();
  for (const { id, count, rtype = Kind.item } of stacks) {
    const key = `${rtype} ${id}`;
    totals.set(key, { id, rtype, count: count + (totals.get(key)?.count ?? 0) });
  }
  return [...totals.values()];
}

/**
 * Grants rewards, which the reply reports automatically. Returns the new equipment and gems. Stamina may exceed its cap
 * by them, so what has regenerated meanwhile is added first.
 */
export function grant(call: Call, rewards: readonly Stack[]): Finds {
  const { player, tables } = call;
  const stacks = totalled(filled(drawRewards(call, rewards)));
  if (stacks.some(({ id }) => id === Item.stamina)) recoverStamina(call);
  const pieces: EquipmentRecord[] = [];
  const gemList: GemRecord[] = [];
  const heroes: HeroRecord[] = [];
  for (const { id, count, rtype } of stacks) {
    if (rtype === Kind.equipment) for (let i = 0; i < count; i++) pieces.push(drawEquipment(call, id));
    else if (rtype === Kind.gem && isGem(tables, id)) gemList.push(addGem(player, id, count));
    else if (rtype === Kind.hero) for (let i = 0; i < count; i++) heroes.push(gainHero(player, call, id));
    else if (rtype === Kind.item) setCount(player, id, countOf(player, id) + count);
    else throw new RangeError(`There is no reward ${id} of kind ${rtype}`);
  }
  const finds = { equipmentList: gainEquipment(player, pieces), gemList };
  followLevel(player, tables);
  call.ledger.noteGrant(finds, heroes);
  for (const { id, count, rtype } of stacks) call.did(gainDeeds[rtype], count, id);
  return finds;
}

/** Multiplies every stack's count. */
export const times = (stacks: readonly Stack[], factor: number): Stack[] =>
  stacks.map((stack) => ({ ...stack, count: stack.count * factor }));

export const fullStamina = ({ tables }: World): number => tables.setting('Player_Vitality_Max', 30);

export const hasPrivilegeCard = ({ character }: PlayerState, { clock }: World): boolean =>
  character.global.monthcard_special >= clock.now;

/** Stamina regenerates up to this. */
const staminaLimit = (player: PlayerState, world: World): number =>
  fullStamina(world) + (hasPrivilegeCard(player, world) ? privilegeBonus.stamina : 0);

/** Adds the stamina regenerated since the last update. */
export function recoverStamina(call: Call): void {
  const { player, clock, tables, ledger } = call;
  const { global } = player.character;
  const held = countOf(player, Item.stamina);
  const most = staminaLimit(player, call);
  if (held >= most) return;
  const period = tables.setting('Player_Vitality_Recovery_Time', 360);
  const points = Math.floor((clock.now - global.recovery_time) / period);
  if (points <= 0) return;
  global.recovery_time += points * period;
  const count = Math.min(most, held + points);
  setCount(player, Item.stamina, count);
  ledger.noteGrowth(Item.stamina, count - held);
}

export function payStamina(call: Call, count: number): void {
  const { player } = call;
  recoverStamina(call);
  const isFull = countOf(player, Item.stamina) >= staminaLimit(player, call);
  if (isFull) player.character.global.recovery_time = call.clock.now;
  pay(call, [{ id: Item.stamina, count }]);
}
