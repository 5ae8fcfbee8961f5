import { CBulletCtrl } from '#game/skills/CBulletCtrl';
import type { PlayerState } from '#server/player/PlayerState';
import { startFight } from '#tests/battle/fight';
import { strip } from '#tests/battle/triggers/sources';
import { FRAME } from '../../battle/HeadlessGame';
import { median } from '../median';
import { keepOnly, LAST_LEVEL, loadouts, Siege } from './Siege';

const FRAMES = 1500;
const ROUNDS = 5;

const nowMicros = () => Number(process.hrtime.bigint()) / 1000;

/** Takes away all that brings triggers, but keeps the skills at their levels so that both sides cast alike. */
function withoutBuild(player: PlayerState): void {
  const skills = structuredClone(player.character.skills);
  strip(player);
  player.character.skills = skills;
}

/**
 * Returns the microseconds that a projectile's hit takes, from the damage formula to the flash, with the advanced
 * player's build and without it. The two take turns in sieges with every skill; the first round is not timed.
 */
export async function measureHits() {
  const total = { micros: 0, hits: 0 };
  const prototype = CBulletCtrl.prototype as unknown as { strike(enemy: unknown): void };
  const { strike } = prototype;
  prototype.strike = function (enemy) {
    const from = nowMicros();
    strike.call(this, enemy);
    total.micros += nowMicros() - from;
    total.hits++;
  };

  const rounds = [];
  for (let seed = 0; seed <= ROUNDS; seed++) {
    const sides = { full: { micros: 0, hits: 0 }, none: { micros: 0, hits: 0 } };
    for (const skills of loadouts()) {
      for (const side of ['full', 'none'] as const) {
        const build = side === 'none' ? withoutBuild : undefined;
        const fight = await startFight({ level: LAST_LEVEL, player: 'advanced', skills, seed, build });
        keepOnly(skills);
        const siege = new Siege();
        total.micros = total.hits = 0;
        for (let i = 0; i < FRAMES; i++) {
          siege.step(FRAME);
          fight.frames();
        }
        sides[side].micros += total.micros;
        sides[side].hits += total.hits;
      }
    }
    if (seed)
      rounds.push({ full: sides.full.micros / sides.full.hits, none: sides.none.micros / sides.none.hits });
  }
  return {
    fullMicros: median(rounds.map(({ full }) => full)),
    noneMicros: median(rounds.map(({ none }) => none)),
    ratio: median(rounds.map(({ full, none }) => full / none)),
  };
}
