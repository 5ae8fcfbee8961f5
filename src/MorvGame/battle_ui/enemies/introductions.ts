import { assets, Prefab } from '#engine/assets';
import { cloneNode } from '#engine/cloneNode';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { Combat } from '#game/battle/Combat';
import { needsExplaining } from '#game/battle/enemies/affixes/CEnemyAttr';
import { BundleID } from '#main/core/assets/BundleID';
import { Core } from '#main/core/Core';
import { getLabelByPath } from '#main/core/view/NodeUtil';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';
import type { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';
import { MonsterType } from '#main/tables/monsters/MonsterType';

const abilityOf = ({ listId }: MMonsterExcelData): string =>
  ExcelMMonsterAttributes.Inst.getDataById(listId)?.desc2 ?? '';

/** All that a monster's note says. */
export const noteOf = (monster: MMonsterExcelData): string => `${monster.name}: ${abilityOf(monster)}`;

/** Several rows may have the same note: one for each map, and those of twins. It is stored under the first of them. */
function noteKey(monsterId: string): string {
  const monsters = ExcelMMonster.Inst;
  const monster = monsters.getDataById(monsterId);
  const note = monster && noteOf(monster);
  const first = [...monsters.getAllMonsterData().values()].find((each) => noteOf(each) === note);
  return `Monster${first?.id ?? monsterId}`;
}

/** Whether the player has read the monster's note. Ask this last, since reading a stored value is slow. */
export const isIntroduced = (monsterId: string): boolean => !!Core.storage.get(noteKey(monsterId));

export const setIntroduced = (monsterId: string): void => Core.storage.set(noteKey(monsterId), '1');

/** Fills a note with what the player should know of a monster. */
export function writeNote(note: Node, monster: MMonsterExcelData): Label[] {
  const [title, text] = ['title/Name', 'Label-001'].map((path) => getLabelByPath(note, `Sprite/${path}`)!);
  title.string = monster.name;
  text.string = abilityOf(monster);
  return [title, text];
}

export function writeBanner(banner: Node, { name }: MMonsterExcelData): Label {
  const title = banner.find('Name')!.getComponent(Label)!;
  title.string = name;
  return title;
}

/** Returns the texts that may introduce these monsters. Drawn only when they appear, each would hold up a frame. */
export function introductions(monsters: readonly MMonsterExcelData[]): Label[] {
  const [battle, banner] = ['prefab/CombatNode', 'Fight/BossAppears'].map((path) =>
    assets.take(BundleID.MorvBundle, path, Prefab)!.create(),
  );
  const note = battle.find('MonsterDesc')!;
  return monsters.flatMap((monster) => [
    ...(isLeader(monster) ? [writeBanner(cloneNode(banner), monster)] : []),
    ...(needsNote(monster) ? writeNote(cloneNode(note), monster) : []),
  ]);
}

const isLeader = ({ type }: MMonsterExcelData) => type === MonsterType.Elite || type === MonsterType.Boss;

/** Only the campaign shows notes. That of the chest comes in every battle. */
function needsNote(monster: MMonsterExcelData): boolean {
  if (!Combat.model.isPVE) return false;
  const { debuffs = [] } = ExcelMMonsterAttributes.Inst.getDataById(monster.listId) ?? {};
  const hasNote = monster.type === MonsterType.Chest || debuffs.some(({ id }) => needsExplaining(id));
  return hasNote && !isIntroduced(monster.id);
}
