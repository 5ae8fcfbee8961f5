/*
 * Repeats eight level steps for each research template, each with free scrolls and a larger paid
 * batch.
 */
import { researchTemplates } from '#bundles/excel/offers/events';
import { tenthsOf } from '#bundles/excel/offers/worth';
import { type ColumnsOf, table } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/**
 * The replace key matches the row 'scroll' of SkillResearchSelectReward, which lists a scroll id
 * for each skill.
 */
const scrolls = (count: number) => [{ replace: 'scroll', count }];

/** Free and paid scrolls for the levels of the researched skill. */
const steps = [
  { level: 5, free: 10, paid: 40, cost: 120 },
  { level: 10, free: 20, paid: 80, cost: 240 },
  { level: 15, free: 30, paid: 120, cost: 360 },
  { level: 20, free: 40, paid: 180, cost: 520 },
  { level: 30, free: 60, paid: 260, cost: 720 },
  { level: 40, free: 80, paid: 360, cost: 960 },
  { level: 50, free: 100, paid: 480, cost: 1200 },
  { level: 60, free: 150, paid: 640, cost: 1500 },
];

/**
 * The step number is padded to two digits, so the first id ends in 01 and the last in 08. As the
 * placeholder names no concrete item, drValue is worked out from the same number of ordinary
 * scrolls against the diamond cost.
 */
const skillResearchLvRewardTable = table(
  'SkillResearchLvReward',
  researchTemplates.flatMap((templateId) =>
    steps.map(({ level, free, paid, cost }, i) => ({
      _id: `${templateId}${String(i + 1).padStart(2, '0')}`,
      templateId,
      level,
      freeReward: scrolls(free),
      diamondReward: scrolls(paid),
      cost,
      drType: 1,
      drValue: tenthsOf(gives({ scrolls: paid }), cost),
    })),
  ),
);

export default skillResearchLvRewardTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    SkillResearchLvReward: ColumnsOf<typeof skillResearchLvRewardTable>;
  }
}
