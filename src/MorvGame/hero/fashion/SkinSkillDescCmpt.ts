import type { SpriteFrame } from '#engine/assets';
import { cloneNode } from '#engine/cloneNode';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { Sprite } from '#engine/widgets/Sprite';
import { STARS } from '#game/hero/fashion/fashionRules';
import { skillText, skillTitle } from '#game/hero/fashion/fashionViews';
import type { SkinRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMSkinSkill } from '#main/tables/hero/ExcelMSkinSkill';
import { UICell } from '#main/ui/UICell';

/** Describes an outfit skill at every star, and highlights the one that the player has. */
export class SkinSkillDescCmpt extends UICell {
  Item: Node;
  Title: Label;
  Content: Node;
  /** Row backgrounds: plain, and for the current star. */
  SF0: SpriteFrame;
  SF1: SpriteFrame;

  show(skillId: string): void {
    const skill = ExcelMSkinSkill.Inst.getDataById(skillId);
    if (!skill) return;
    const current = this.getMyFashionData(skillId)?.star;
    this.Title.string = skill.name;
    for (const star of STARS) {
      const row = this.tryAddListItem(star - 1);
      row.getChildByPath('bg/level')!.getComponent(Label)!.string = skillTitle(skill, star);
      row.getChildByName('desc')!.getComponent(Label)!.string = skillText(skill, star);
      row.getChildByName('bg')!.getComponent(Sprite)!.frame = star === current ? this.SF1 : this.SF0;
    }
    this.node.active = true;
  }

  hide(): void {
    this.node.active = false;
  }

  /** Returns the player's record of the outfit that sets the skill's level. */
  getMyFashionData(skillId: string): SkinRecord | undefined {
    const { hSkin } = SPlayer.Inst;
    return hSkin.getSkinData(hSkin.getSkinOfSkill(skillId)?.id ?? '');
  }

  /** Returns the row at an index, adding it if it is the next one. */
  tryAddListItem(index: number): Node {
    if (index < this.Content.children.length) return this.Content.children[index];
    const row = cloneNode(this.Item);
    row.active = true;
    this.Content.addChild(row);
    return row;
  }
}
