import type { Affixes } from '#game/battle/enemies/EnemySystem';
import { EmEnemyDebuff as Affix } from '#main/tables/monsters/EmEnemyDebuff';
import { MMonsterDebuffExcelData } from '#main/tables/monsters/MMonsterDebuffExcelData';
import type { Cells } from '#main/tables/store/TableRow';

type Replacement = (affix: MMonsterDebuffExcelData) => Cells[];

const FASTER = 0.8;

const dashes: Replacement = ({ time }) => [{ id: Affix.Debuff2019, time1: time, time2: 2, value: FASTER }];
const rages: Replacement = ({ hp }) => [{ id: Affix.Debuff2015, hp: hp || 1, time: 6, value: FASTER }];

/**
 * What a boss does instead of splitting or calling others, where nobody else may join the battle. It can be hurt at
 * any time, since the player races against the clock.
 */
const replacements: Readonly<Partial<Record<Affix, Replacement>>> = {
  [Affix.Debuff2001]: () => [],
  [Affix.Debuff2014]: () => [],
  [Affix.Debuff2017]: dashes,
  [Affix.Debuff2018]: rages,
  [Affix.Debuff2020]: dashes,
  [Affix.Debuff2026]: rages,
};

export function loneAffixes(affixes: Affixes): Affixes {
  return affixes.flatMap((affix) => {
    const replace = replacements[affix.id];
    return replace ? MMonsterDebuffExcelData.parseList(replace(affix)) : affix;
  });
}
