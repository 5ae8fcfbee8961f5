// Computer players who keep a young realm's rank lists from being empty. They exist only in replies.

import type { PortraitRecord } from '#main/net/contracts/friend';
import type { World } from '#server/Call';

/** The best robot's score, by board. The races have rivals of their own. */
const BEST_SCORES = new Map([
  ['server', 42],
  ['abysm', 30],
]);
/** The races number their rivals after this, so that none has the name of a robot on a rank list, where scores differ. */
export const BEFORE_RIVALS = 1000;
const ACCOUNT = /^robot:(\d{1,4})(?::(\d{1,3}))?$/;

/** Returns the robots' scores, best first. Each player on the board replaces the weakest robot. */
export function robotScores({ tables }: World, board: string, players: number): number[] {
  const best = BEST_SCORES.get(board);
  const count = best ? tables.setting('Rank_robots', 0) : 0;
  return Array.from({ length: Math.max(0, count - players) }, (_, index) =>
    Math.ceil(best! * (1 - index / count) ** 1.6),
  );
}

/**
 * A robot is known by its place in a rank list, or by its number among the rivals, which is also its id. Clients name
 * it in their own language. A level of its own is part of its account, so that its panel shows the same as the list.
 */
export function robotAt({ tables, server }: World, place: number, level?: number): PortraitRecord {
  const avatars = tables.rows('PlayerHead').filter(({ type }) => type === 1);
  const avatar = String(avatars[(place * 5) % avatars.length]?._id ?? '');
  // An outfit has the number of its avatar.
  const outfit = { skinId: `sk${avatar}`, isUsed: true, isEnable: true, star: 0, planList: {} };
  return {
    id: place,
    account: level === undefined ? `robot:${place}` : `robot:${place}:${level}`,
    sid: server,
    name: '',
    level: level ?? Math.max(1, 40 - 2 * (place % BEFORE_RIVALS)),
    avatar,
    skin: { useSkillPlan: 1, useSkill: {}, skinList: { [outfit.skinId]: outfit } },
    frame: '',
    login: 0,
    isPlayer: false,
    totalAtk: 0,
    global: { frame: '', max_level: 0, TeamRaid: {} },
  };
}

export function robotOf(world: World, account: string): PortraitRecord | undefined {
  const [, place, level] = ACCOUNT.exec(account) ?? [];
  return place ? robotAt(world, Number(place), level ? Number(level) : undefined) : undefined;
}
