import type { ItemList, RewardFields } from '#main/player/records';
import type { World } from '#server/commands/command';
import { addGem } from '#server/player/gems';
import { Item } from '#server/player/Item';
import type { PlayerState } from '#server/player/PlayerState';
import { addEquipment } from '#server/player/pieces';
import { followLevel } from '#server/player/progress';
import { Refusal, ReplyCode } from '#server/Refusal';
import type { Stack } from '#server/StaticTables';

export const countOf = (player: PlayerState, id: string): number => player.character.items[id]?.count ?? 0;

/** Sets a new total and answers it in the form of a reply. */
export function setCount(player: PlayerState, id: string, count: number): ItemList {
  player.character.items[id] = { id, count };
  return { [id]: { id, count } };
}

/** Takes what something costs and answers the new totals; refuses when anything is short. */
export function pay(player: PlayerState, costs: readonly Stack[]): ItemList {
  const totals: ItemList = {};
  for (const { id, count } of costs) {
    const left = countOf(player, id) - count;
    if (left < 0) throw new Refusal(ReplyCode.NotEnough, `Not enough of item ${id}`);
    Object.assign(totals, setCount(player, id, left));
  }
  return totals;
}

const PACKAGE = 4;

/** Any drawing, any gem, any scroll: rewards name these, and players get what is drawn from them. */
const anyOfAKind = new Set(['40000', '50000', '90000']);

/** Puts what a reward stands for in its place. */
function unpack({ tables, chance }: World, { id, count, rtype }: Stack): Stack[] {
  if (rtype === PACKAGE) return times(tables.stacks(tables.row('Package', id), 'reward'), count);
  const kinds = !rtype && anyOfAKind.has(id) ? tables.stacks(tables.row('Item', id), 'itemReward') : [];
  if (kinds.length === 0) return [{ id, count, rtype }];
  return Array.from({ length: count }, () => kinds[chance(kinds.length)]);
}

/** The very things that rewards turn out to be. A package may hold "any drawing", so it takes two steps. */
export const drawRewards = (world: World, rewards: readonly Stack[]): Stack[] =>
  rewards.flatMap((stack) => unpack(world, stack)).flatMap((stack) => unpack(world, stack));

/** Gives rewards and answers them as replies tell them: new totals of items, additions of pieces and gems. */
export function grant(player: PlayerState, world: World, rewards: readonly Stack[]) {
  const reply = { items: {}, equipmentList: [], gemList: [] } as Required<
    Pick<RewardFields, 'items'> & {
      equipmentList: ReturnType<typeof addEquipment>;
      gemList: ReturnType<typeof addGem>[];
    }
  >;
  for (const { id, count, rtype } of drawRewards(world, rewards)) {
    if (count <= 0) continue;
    if (rtype === 1) reply.equipmentList.push(...addEquipment(player, world, id, count));
    else if (rtype === 2) reply.gemList.push(addGem(player, id, count));
    else Object.assign(reply.items, setCount(player, id, countOf(player, id) + count));
  }
  followLevel(player, world.tables);
  return reply;
}

/** The same amounts several times over. */
export const times = (stacks: readonly Stack[], factor: number): Stack[] =>
  stacks.map((stack) => ({ ...stack, count: stack.count * factor }));

export const fullStamina = ({ tables }: World): number => tables.setting('Player_Vitality_Max', 30);

/** Counts the stamina that has come back since the last look; answers the new total when it changed. */
export function recoverStamina(player: PlayerState, world: World): ItemList {
  const { global } = player.character;
  const held = countOf(player, Item.stamina);
  const now = world.clock.now;
  const most = fullStamina(world);
  if (held >= most) return {};
  const period = world.tables.setting('Player_Vitality_Recovery_Time', 360);
  const points = Math.floor((now - global.recovery_time) / period);
  if (points <= 0) return {};
  global.recovery_time += points * period;
  return setCount(player, Item.stamina, Math.min(most, held + points));
}

export function payStamina(player: PlayerState, world: World, count: number): ItemList {
  recoverStamina(player, world);
  const isFull = countOf(player, Item.stamina) >= fullStamina(world);
  if (isFull) player.character.global.recovery_time = world.clock.now;
  return pay(player, [{ id: Item.stamina, count }]);
}
