import { GameSpeed } from '#main/core/time/GameSpeed';
import { begin } from '../../look/fight';
import { keepOnly, LAST_LEVEL, loadouts, Siege, takeEveryCard } from './Siege';

export const SIEGE_SPEED = 2;
/** The field fills up and the monsters reach the wall. */
export const UNTIMED_FRAMES = 600;
export const TIMED_FRAMES = 1200;

/** Logs in and begins the last level with these skills and all their cards. The stage stays paused. */
export async function layASiege(loadout: number): Promise<Siege> {
  const skills = loadouts()[loadout];
  await begin({ level: String(LAST_LEVEL), skills: String(skills) });
  keepOnly(skills);
  takeEveryCard(skills);
  GameSpeed.Inst.setTimeScale(SIEGE_SPEED);
  return new Siege();
}
