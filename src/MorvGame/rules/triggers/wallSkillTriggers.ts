import { MINE_DAMAGE } from '#game/rules/triggers/hooks/mines';

type LevelValues = readonly (number | undefined)[];

interface WallSkillTrigger {
  readonly key: string;
  /** Turns the level's values, indexed from 1, into the trigger's. The cooldown follows them. */
  values(val: LevelValues): number[];
}

/** The wall skills that act through triggers, by type. The others are cast by the wall itself. */
export const WALL_SKILL_TRIGGERS: Readonly<Record<number, readonly WallSkillTrigger[] | undefined>> = {
  11: [{ key: 'ws1001', values: (val) => [val[1] || 10, 10 * (val[2] || 1)] }],
  12: [{ key: 'ws1003', values: (val) => [val[1] || 10, val[2] || 1] }],
  13: [{ key: 'ws1006', values: (val) => [val[1] || 1] }],
  14: [{ key: 'wss1001', values: (val) => [val[1] || 1, val[2] || 3, val[4] || 0.2, val[3] || 0.8] }],
  15: [
    {
      key: 'wss1006',
      values: (val) => [val[1] || 1, val[3] || 3, val[5] || 0.2, val[4] || 0.5, val[2] || 1],
    },
  ],
  16: [
    // Mines come once in every cooldown.
    { key: 'ws1004', values: () => [] },
    { key: 'ws1005', values: (val) => [100 * ((val[1] || 1) / MINE_DAMAGE - 1)] },
  ],
};
