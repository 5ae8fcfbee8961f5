import { Component } from '#engine/Component';
import { type SkillCardOptions, SkillCardView } from '#game/battle/cards/list/SkillCardView';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { C2S } from '#main/net/C2S';
import { HttpSkillTaskPickSkillAchievement } from '#main/net/requests/HttpSkillPart';
import { isAwaiting } from '#main/net/spendGuard';
import type { Reply } from '#main/player/records';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import type { MSkillStrengthenExcelData } from '#main/tables/skills/MSkillStrengthenExcelData';

export interface TreeOptions {
  cardId: number;
}

/** The faces of a section with several cards. */
export const CARD_ROW = ['SkillList/CardItem01', 'SkillList/CardItem02', 'SkillList/CardItem03'];

/** A section of the special-skills tree. It fills in on the update after `setOptions`. */
export abstract class TreeSection extends Component {
  protected cardId = 0;
  protected faces: SkillCardView[] = [];
  private isDirty = false;

  setOptions({ cardId }: TreeOptions): void {
    this.cardId = cardId;
    this.isDirty = true;
  }

  override update(): void {
    if (!this.isDirty) return;
    this.isDirty = false;
    this.buildSelf();
  }

  abstract buildSelf(): void;

  doDestroy(): void {
    for (const face of this.faces) face.doDestroy();
    this.destroy();
  }

  /** A skill's own card has no row. */
  protected get card(): MSkillStrengthenExcelData | undefined {
    return ExcelMSkillStrengthen.Inst.getDataById(this.cardId) ?? undefined;
  }

  protected addFaces(paths: readonly string[]): void {
    this.faces = paths.map((path) => this.node.getChildByPath(path)!.addComponent(SkillCardView));
  }

  /** Shows as many of the cards as there are faces. A section without cards is hidden. */
  protected showCards(
    cardIds: readonly number[],
    marks: Pick<SkillCardOptions, 'front' | 'mutualExclusion'> = {},
  ): void {
    this.node.active = cardIds.length > 0;
    for (const [i, face] of this.faces.entries()) {
      face.node.active = i < cardIds.length;
      if (face.node.active) face.setOptions({ ...marks, cardId: cardIds[i], activated: 1, canClick: false });
    }
  }

  /** Wires "BtnAward" to the card's achievement. The layout keeps the button hidden. */
  protected bindAward(onPicked?: (reply: Reply) => void): void {
    BtnUtil.btnTween(this.node.getChildByName('BtnAward')!, () => {
      if (isAwaiting('task_pick_skill_achievement')) return;
      C2S.c2h(
        HttpSkillTaskPickSkillAchievement.f(String(this.cardId), ({ jsonData }) => onPicked?.(jsonData)),
      );
    });
  }
}
