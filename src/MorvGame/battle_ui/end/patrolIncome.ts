import { lang } from '#main/lang/Language';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';

/** Returns the patrol's bonus for three-star levels, as a fraction. */
export function getPatrolRate(withoutNewest = false): number {
  const levels = [...SPlayer.Inst.hPve.levels.values()].filter(({ hpRate }) => hpRate >= 100).length;
  return (systemConfigs.ThreeStar_Pass * (withoutNewest ? levels - 1 : levels)) / 100;
}

/** Returns an hourly income as rich text, with what the newest three-star level added. */
export function patrolIncomeText(base: number): string {
  const now = Math.floor(base * (1 + getPatrolRate()));
  const gain = now - Math.floor(base * (1 + getPatrolRate(true)));
  const income = `${now}${gain > 0 ? `<color=#00ff00>(+${gain})</color>` : ''}`;
  return `<outline width=3 color=black>${lang.format('perHour', { val: income })}</>`;
}
