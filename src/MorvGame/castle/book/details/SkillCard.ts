/*
 * Shows a popup with the face, text and icon of a card. A caller passes either the card's own row
 * or an upgrade effect that refers to a card, and cardOf settles which card is meant, both for the
 * check before opening and for the drawing.
 */
import { widgetOf } from '#engine/layout';
import { RichText } from '#engine/widgets/RichText';
import { paintCard, showDescription } from '#game/battle/cards/cardLook';
import { withDrawback } from '#game/battle/cards/withDrawback';
import { showSkillIcon } from '#game/battle_ui/skills/showSkillIcon';
import { cardDrawbackCancelledBy } from '#game/skills/SkillConst';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import type { SkillModel } from '#main/player/skills/SkillModel';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import { ExcelMSkillUpgradeEffect } from '#main/tables/skills/ExcelMSkillUpgradeEffect';
import type { MSkillStrengthenExcelData } from '#main/tables/skills/MSkillStrengthenExcelData';
import { MBaseView } from '#main/ui/MBaseView';
import { openPopup } from '#main/ui/openPopup';
import { UIID } from '#main/ui/UIID';

/** A card's row, or an upgrade effect that names a card in `skill`. */
type CardSource = { id: number; skill?: number };

/** Shows the card that a line of a skill's details links to. */
export class SkillCard extends MBaseView {
  /** Opens nothing if there is no such card. */
  static open(effect: CardSource, skill: SkillModel): void {
    if (cardOf(effect)) openPopup(UIID.SkillCard, SkillCard, (view) => view.init(effect, skill));
  }

  init(effect: CardSource, skill: SkillModel): void {
    // Relies on the check in open, so init must not be given a source without a card.
    const card = cardOf(effect)!;
    paintCard(this.getNode('CardItem')!, card);
    this.setLabelStr(this.getNode('CardItem/Title/Label'), card.skillName);
    showDescription(widgetOf(this.getNode('CardItem/Desc/Label')!, RichText), descriptionOf(card));
    showSkillIcon(this.getNode('CardItem/SkillIcon/Icon/Sprite')!, skill.id);
    this.setNodeActive(this.getNode('CardItem/FrameS'), card.specialDisplay > 0);
  }

  override start(): void {
    BtnUtil.btnClick(this.getNode('BackGround')!, () => this.close());
  }

  override close(): void {
    Core.gui.remove(UIID.SkillCard);
  }
}

function cardOf({ id, skill }: CardSource): MSkillStrengthenExcelData | undefined {
  // The card named by an upgrade effect wins over the effect's own id: id 7 with skill 301 looks
  // up 301. A source without skill, or with 0 there, is looked up by id.
  return ExcelMSkillStrengthen.Inst.getDataById(skill || id) ?? undefined;
}

function descriptionOf(card: MSkillStrengthenExcelData): string {
  const remedy = cardDrawbackCancelledBy.get(card.id);
  // Uses withDrawback only if the card is listed with a cancelling effect and the table has that
  // effect; otherwise the plain description is shown.
  return remedy && ExcelMSkillUpgradeEffect.Inst.getDataById(remedy)
    ? withDrawback(card)
    : card.skillDescription;
}
