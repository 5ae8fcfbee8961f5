import { raidUnlocks, raidWaves } from '#bundles/excel/modes/raid';
import { type ColumnsOf, curve, table } from '#bundles/excel/table';

/** The room decides which monsters fill the three slots. Every fifth wave has a boss. */
const places = (wave: number) => [
  { id: 'monster1', weight: 60 },
  { id: 'monster2', weight: wave > 3 ? 40 : 15 },
  { id: 'monster3', weight: wave > 6 ? 30 : 0 },
];

const hasBoss = (wave: number) => wave % 5 === 0;

const teamRaidWavesTable = table(
  'TeamRaidWaves',
  raidUnlocks.flatMap((_, i) =>
    curve(1, raidWaves, (wave) => ({
      _id: `${i + 1}_${wave}`,
      level: i + 1,
      wave,
      value: wave > 5 ? 2 : 1,
      monsterNum: Math.min(32, 6 + 2 * wave),
      // A boss shares this bonus. With it, a last boss whom every spell throws back would stand for minutes.
      hpAdd: hasBoss(wave) ? 0 : 1000 + 180 * (wave - 1),
      monster: places(wave),
      boss: hasBoss(wave) ? wave / 5 : 0,
    })),
  ),
);

export default teamRaidWavesTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    TeamRaidWaves: ColumnsOf<typeof teamRaidWavesTable>;
  }
}
