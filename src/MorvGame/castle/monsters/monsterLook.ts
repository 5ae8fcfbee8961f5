import type { Node } from '#engine/Node';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';
import type { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';
import { MonsterType } from '#main/tables/monsters/MonsterType';

const CARDS: Readonly<Record<number, number>> = { [MonsterType.Elite]: 2, [MonsterType.Chest]: 3 };
const STYLES = ['monsterType1', 'monsterType2', 'monsterType3', 'monsterType4', 'monsterType5'] as const;

/** Shows the card or the stage of the monster's kind. */
export function showBackground(node: Node, picture: 'card' | 'stage', { type }: MMonsterExcelData): void {
  ViewUtil.setSprite(node, 'ui', `MonsterList/${picture}${CARDS[type] ?? 1}`);
}

export function fightingStyle({ listId }: MMonsterExcelData): string {
  const style = ExcelMMonsterAttributes.Inst.getDataById(listId)?.monstertype ?? 0;
  return lang.format(STYLES[style - 1] ?? ready(`monsterType${style}`));
}
