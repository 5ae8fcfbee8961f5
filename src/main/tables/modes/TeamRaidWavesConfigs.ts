import { drawWeighted } from '#main/tables/store/drawWeighted';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The waves of team raids; a row's id is the raid level, "_" and the wave. */
export class TeamRaidWavesConfigs extends SearchableConfigs<'TeamRaidWaves'> {
  /** How many waves a level has. */
  getWaves(level: string | number): number {
    if (Number(level) === 0) return 2;
    return Math.max(1, ...this.rowsWith('level', level).map(({ wave }) => Number(wave)));
  }

  /** Picks a monster from a wave by weight. Returns 0 if the wave has none. */
  getOneMonsterId(id: string): number | string {
    const monsters: { id: number | string; weight: number }[] = this.map[id]?.monster ?? [];
    return drawWeighted(monsters, ({ weight }) => Number(weight))?.id ?? 0;
  }
}
