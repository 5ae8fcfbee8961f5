/** The workshop's production. Nothing ticks: a record is brought up to the clock whenever it is used. */
import { Item } from '#main/player/items/Item';
import { LIFETIME_COIN_BONUS } from '#main/player/progress/monthCards';
import type { Keyed, StudioTableRecord } from '#main/player/records';
import type { Call, World } from '#server/Call';
import { grant } from '#server/player/items';
import type { PlayerState } from '#server/player/PlayerState';
import { numberOf, type Stack, type StaticTables } from '#server/StaticTables';

/** Fractions are kept in millionths, so that binary rounding never costs an item. */
const PRECISION = 1e6;

/** Returns a building's row of "StudioUpgrade". */
export function levelOf(tables: StaticTables, { upId = '' }: StudioTableRecord) {
  const row = tables.row('StudioUpgrade', upId);
  if (!row) throw new RangeError(`There is no workshop level ${upId}`);
  return row;
}

/** Stores the units finished by `until`. A full store has no `rewardTime`; one with room starts a unit. */
function produce(tables: StaticTables, building: StudioTableRecord, until: number): void {
  const level = levelOf(tables, building);
  const [limit, pace] = [numberOf(level.storeLimit), numberOf(level.rewardTime)];
  const stored = building.rewardCount ?? 0;
  const next = building.rewardTime ?? until + pace;
  const finished = until < next ? 0 : 1 + Math.floor((until - next) / pace);
  building.rewardCount = Math.max(stored, Math.min(limit, stored + finished));
  if (building.rewardCount >= limit) delete building.rewardTime;
  else building.rewardTime = next + finished * pace;
}

/** Ends the upgrade at `at`. The unit in production never takes longer than a new one would. */
export function finishUpgrade(tables: StaticTables, building: StudioTableRecord, at: number): void {
  produce(tables, building, at);
  building.upId = String(Number(building.upId) + 1);
  delete building.upgradeTime;
  const latest = at + numberOf(levelOf(tables, building).rewardTime);
  building.rewardTime = Math.min(building.rewardTime ?? latest, latest);
  produce(tables, building, at);
}

/** Ends the upgrades and fills the stores that are due. A building keeps producing while it is upgraded. */
export function runWorkshop({ character }: PlayerState, { tables, clock }: World): void {
  for (const building of Object.values(character.studio.studioTables)) {
    const { upgradeTime } = building;
    if (upgradeTime && upgradeTime <= clock.now) finishUpgrade(tables, building, upgradeTime);
    produce(tables, building, clock.now);
  }
}

/** Returns the factor by which the player's title raises an income. */
export const titleFactor = ({ player, tables }: Call, column: 'studioBonus' | 'patrolBonus'): number =>
  1 + tables.number('PlayerTitle', player.character.global.PlayerTitle, column) / 100;

/** Grants the whole part of each amount, and carries the fraction over to the next claim in `residue`. */
export function grantWhole(call: Call, amounts: readonly Stack[], residue: Keyed<number>): void {
  const stacks = amounts.map(({ id, count }) => {
    const due = Math.round((count + (residue[id] ?? 0)) * PRECISION);
    residue[id] = (due % PRECISION) / PRECISION;
    return { id, count: Math.floor(due / PRECISION) };
  });
  grant(call, stacks);
}

/** Empties a building's store, which must be up to date. */
export function collect(call: Call, building: StudioTableRecord): void {
  const { player, tables, clock } = call;
  const { id, count } = tables.row('Studio', building.id)!.reward as Stack;
  const hasCard = player.character.global.monthcard_lifelong;
  const unit = Math.floor(count * (id === Item.coins && hasCard ? 1 + LIFETIME_COIN_BONUS : 1));
  const amount = unit * (building.rewardCount ?? 0) * titleFactor(call, 'studioBonus');
  grantWhole(call, [{ id, count: amount }], player.residues.workshop);
  building.rewardCount = 0;
  produce(tables, building, clock.now);
  call.did('workshopCollected', 1, building.id);
}

/** Empties every store that holds something. */
export function collectAll(call: Call): void {
  runWorkshop(call.player, call);
  for (const building of Object.values(call.player.character.studio.studioTables)) {
    if (building.rewardCount) collect(call, building);
  }
}

declare module '#server/player/PlayerState' {
  interface PlayerState {
    /** The fractions of items that earlier claims left over, by item id. */
    residues: { workshop: Keyed<number>; patrol: Keyed<number> };
  }
}
