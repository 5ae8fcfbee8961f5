/*
 * Holds the arena standing in ValueEx cells that are created once and refilled, so references to
 * them outlast an update. The heroes, skills and wall are instead replaced by the received values.
 */
import type { ArenaPart } from '#main/player/records';
import { ValueEx } from '#main/player/ValueEx';

const CELLS = [
  'currentRank',
  'maxRank',
  'resetMaxRank',
  'arenaCount',
  'buyCount',
  'buy_challenge_num',
] as const;

/** The player's standing in the arena. */
export class HArena {
  readonly currentRank = new ValueEx(0);
  readonly maxRank = new ValueEx(0);
  readonly resetMaxRank = new ValueEx(0);
  readonly arenaCount = new ValueEx(0);
  readonly buyCount = new ValueEx(0);
  readonly buy_challenge_num = new ValueEx(0);
  heroes: ArenaPart['heros'];
  skills: ArenaPart['skills'];
  wall: ArenaPart['wall'];

  constructor(part?: ArenaPart) {
    this.updateData(part);
  }

  updateData(part?: ArenaPart): void {
    // Without a part, a new object keeps its zeros and a later call changes nothing.
    if (!part) return;
    for (const name of CELLS) this[name].setNewData(part[name]);
    this.heroes = part.heros;
    this.skills = part.skills;
    this.wall = part.wall;
  }
}
