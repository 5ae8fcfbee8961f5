import { type ColumnsOf, curve, table, text } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/** Starts at two and adds one every `levels` levels. */
const oneMoreEvery = (levels: number) => (level: number) => 2 + Math.floor(level / levels);

/** The bonuses that levels cycle through: attribute, node name, and amount by level. */
const nodes = [
  { attribute: 'basic_atk', name: text('力量节点', 'Node of Might'), amount: oneMoreEvery(3) },
  {
    attribute: 'wall_01',
    name: text('守护节点', 'Node of Guard'),
    amount: (level: number) => 40 + 8 * level,
  },
  { attribute: 'atk_arcane', name: text('奥术节点', 'Arcane Node'), amount: oneMoreEvery(4) },
  { attribute: 'basic_critd', name: text('致命节点', 'Deadly Node'), amount: () => 2 },
  { attribute: 'atk_fire', name: text('火焰节点', 'Fire Node'), amount: oneMoreEvery(4) },
  { attribute: 'atk_ice', name: text('寒冰节点', 'Ice Node'), amount: oneMoreEvery(4) },
  { attribute: 'basic_crit', name: text('锋锐节点', 'Keen Node'), amount: () => 1 },
  { attribute: 'atk_electric', name: text('雷电节点', 'Thunder Node'), amount: oneMoreEvery(4) },
] as const;

const lastCircleLevel = 100;

/** Critical chance and damage of a breakthrough, in percent. Battles count nodes only, so the next node grants them. */
const breakthrough = { chance: 1, damage: 3 };

const nodeAfterCap = {
  skillname: text('觉醒节点', 'Node of Awakening'),
  skillicon: 'basic_crit',
  AttributesType1: 'basic_crit',
  AttributesTypeParameter1: breakthrough.chance,
  AttributesType2: 'basic_critd',
  AttributesTypeParameter2: breakthrough.damage,
};

/** Every tenth level is a cap that takes a breakthrough to pass. */
const circleLevelTable = table(
  'CircleLevel',
  curve(1, lastCircleLevel, (level) => {
    const node = nodes[(level - 1) % nodes.length]!;
    const isCap = level % 10 === 0 && level < lastCircleLevel;
    return {
      _id: level,
      skillname: node.name,
      skillicon: node.attribute,
      AttributesType1: node.attribute,
      AttributesTypeParameter1: node.amount(level),
      AttributesType2: 'basic_atk',
      AttributesTypeParameter2: 1 + Math.floor(level / 5),
      ...(level > 1 && level % 10 === 1 && nodeAfterCap),
      ...(level < lastCircleLevel && { fragmentConsumption: gives({ circleShards: 10 + 4 * level }) }),
      ...(isCap && {
        breakThroughConsumption: gives({ circleCores: level / 2 }),
        breakThroughBonus1: 10 * breakthrough.chance,
        breakThroughBonus2: 10 * breakthrough.damage,
      }),
    };
  }),
);

export default circleLevelTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    CircleLevel: ColumnsOf<typeof circleLevelTable> & { burstRateBonus?: number; blastBonus?: number };
  }
}
