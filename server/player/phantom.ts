import type { PhantomBuff } from '#main/player/records';
import type { World } from '#server/commands/command';
import type { PlayerState } from '#server/player/PlayerState';

const DAY = 86400;
const MORE_ATTEMPTS = 4;

const buffTables = ['phatombuff', 'phatombuff2', 'phatomdebuff'] as const;

/** Attempts per day, including the title bonus. */
export function phantomAttempts({ tables }: World, { character }: PlayerState): number {
  const title = character.global.PlayerTitle || 1;
  const added = tables
    .rows('PlayerTitle')
    .filter((row) => Number(row.privilegeType) === MORE_ATTEMPTS && Number(row._id) <= title)
    .reduce((sum, row) => sum + Number(row.privilegeValue), 0);
  return tables.setting('phatom_time', 3) + added;
}

/** Picks a new boss once the current one's day is over. */
export function refreshPhantom(player: PlayerState, { tables, clock, chance }: World): void {
  const { phatom } = player.character.tasks;
  const current = phatom.monsterList[phatom.monsterId];
  if (current && clock.now < current.time + DAY) return;
  const bosses = tables.rows('phatommonster').map((row) => String(row._id));
  const others = bosses.filter((boss) => boss !== phatom.monsterId);
  const choice = others.length > 0 ? others : bosses;
  if (choice.length === 0) return;
  const id = choice[chance(choice.length)];
  const buffList: PhantomBuff[] = buffTables.flatMap((name) => {
    const rows = tables.rows(name);
    return rows.length > 0 ? [{ id: String(rows[chance(rows.length)]._id), weight: 1 }] : [];
  });
  const refreshCount = (phatom.monsterList[id]?.refreshCount ?? 0) + 1;
  phatom.monsterId = id;
  phatom.uid = '';
  phatom.pickList = {};
  phatom.monsterList = {
    [id]: { id, maxHp: 0, maxHarm: 0, maxLevel: 0, refreshCount, time: clock.now, buffList },
  };
}
