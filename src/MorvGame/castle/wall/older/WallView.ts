import { olderSkillText } from '#game/castle/wall/older/olderSkillText';
import { type UpgradeSkill, WallUpgradeCell } from '#game/castle/wall/older/WallUpgradeCell';
import { WallPageView } from '#game/castle/wall/WallPageView';
import { LAST_STAR } from '#game/castle/wall/wallRules';
import { textByKey } from '#main/lang/textByKey';
import { SPlayer } from '#main/player/SPlayer';
import type { ExcelWallUpgradeData } from '#main/tables/wall/ExcelWallUpgradeData';

/** The older wall page. The battle's class of this name is unrelated. */
export class WallView extends WallPageView {
  /** Adds the row of a level that brings a skill. A reached level also puts that skill into the record. */
  initWallList(levelKey: string, row: ExcelWallUpgradeData, wallLevel: number, upgrade: UpgradeSkill): void {
    const id = row.unlockSkill;
    const skills = SPlayer.Inst.hWall.getWallSkillList();
    const isUnlocked = wallLevel >= Number(row.id);
    if (isUnlocked) skills[id] ??= { id, level: 1 };
    const level = skills[id]?.level ?? 1;
    const [text, canRise] = [olderSkillText(id, level), isUnlocked && level < LAST_STAR];
    this.addCell((cell) =>
      cell.addComponent(WallUpgradeCell).initData(levelKey, id, text, upgrade, canRise, !isUnlocked),
    );
  }

  updateWallLevel(level: number): void {
    this.setLabelStr(this.header('levelBg/level'), textByKey('castle_workshop_tips_8', level));
  }

  updateWallAttr(durability: string, damage: string): void {
    this.setRichTextStr(this.header('hurtBg/Node/Label_1'), durability);
    this.setRichTextStr(this.header('hurtBg/Node/Label_2'), damage);
  }

  updateMoney(price: string): void {
    this.setRichTextStr(this.header('upgradeNode/richLab'), price);
  }
}
