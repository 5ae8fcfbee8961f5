/*
 * Picks the picture and the style name under which a monster is presented, both from its table
 * row. showBackground turns the type into a numbered sprite; fightingStyle follows listId to the
 * attributes row and turns the style number there into localized text. Neither keeps any state.
 */
import type { Node } from '#engine/Node';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { lang } from '#main/lang/Language';
import { ready, type TextKey } from '#main/lang/TextKey';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';
import type { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';
import { MonsterType } from '#main/tables/monsters/MonsterType';

const CARDS: Readonly<Record<number, number>> = { [MonsterType.Elite]: 2, [MonsterType.Chest]: 3 };
const STYLES = ['monsterType1', 'monsterType2', 'monsterType3', 'monsterType4', 'monsterType5'] as const;
/**
 * fightingStyle swaps this style for the kind: a Boss of style 5 reads monsterBoss, while one of
 * style 3 reads monsterType3.
 */
const NORMAL = 5;
/** "Normal" would belittle these, so without a special style they show their kind. */
const KINDS: Readonly<Record<number, TextKey>> = {
  [MonsterType.Elite]: 'monsterElite',
  [MonsterType.Boss]: 'monsterBoss',
  [MonsterType.Chest]: 'monsterChest',
};

/** Shows the card or the stage of the monster's kind. */
export function showBackground(node: Node, picture: 'card' | 'stage', { type }: MMonsterExcelData): void {
  // Types without an entry use picture 1, so a Boss gets card1 and an Elite card2.
  ViewUtil.setSprite(node, 'ui', `MonsterList/${picture}${CARDS[type] ?? 1}`);
}

export function fightingStyle({ listId, type }: MMonsterExcelData): string {
  const style = ExcelMMonsterAttributes.Inst.getDataById(listId)?.monstertype ?? 0;
  if (style === NORMAL && KINDS[type]) return lang.format(KINDS[type]);
  // Styles count from 1, so style 2 reads STYLES[1]. Style 0, which also stands for a missing
  // attributes row, finds nothing there and falls back to the key monsterType0.
  return lang.format(STYLES[style - 1] ?? ready(`monsterType${style}`));
}
