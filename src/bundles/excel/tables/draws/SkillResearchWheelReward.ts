/*
 * Repeats the same eight wheel slots for each research template, mixing fixed goods with scrolls
 * that depend on the researched skill.
 */
import { researchTemplates } from '#bundles/excel/offers/events';
import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/**
 * Names the row 'scroll' of SkillResearchSelectReward instead of an item, so one slot list can
 * serve every skill.
 */
const scrolls = (count: number) => [{ replace: 'scroll', count }];

/** The eight slots of the wheel. A slot with pity is guaranteed within that many draws. */
const slots = [
  { weight: 2600, reward: gives({ coins: 3000 }), showName: text('金币', 'Coins') },
  { weight: 2000, reward: scrolls(3), showName: text('研究卷轴', 'Research Scrolls') },
  { weight: 1800, reward: gives({ drawings: 10 }), showName: text('图纸', 'Blueprints') },
  { weight: 1200, reward: scrolls(8), showName: text('研究卷轴', 'Research Scrolls') },
  { weight: 1000, reward: gives({ washing: 10 }), showName: text('洗练石', 'Refining Stones') },
  { weight: 700, reward: scrolls(15), showName: text('研究卷轴', 'Research Scrolls') },
  { weight: 500, reward: gives({ fineGemKeys: 1 }), showName: text('璀璨宝石钥匙', 'Radiant Gem Key') },
  { weight: 200, reward: scrolls(40), showName: text('研究卷轴', 'Research Scrolls'), pity: 1 },
];

/**
 * The slot weights add up to 10000, and the four scroll slots hold 2000 + 1200 + 700 + 200 = 4100
 * of it. The id puts a literal 0 before the slot number, so the two-digit ending holds only up to
 * nine slots.
 */
const skillResearchWheelRewardTable = table(
  'SkillResearchWheelReward',
  researchTemplates.flatMap((templateId) =>
    slots.map((slot, i) => ({ _id: `${templateId}0${i + 1}`, templateId, ...slot })),
  ),
);

export default skillResearchWheelRewardTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    SkillResearchWheelReward: ColumnsOf<typeof skillResearchWheelRewardTable>;
  }
}
