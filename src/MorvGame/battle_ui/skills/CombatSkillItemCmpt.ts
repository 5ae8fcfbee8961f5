import type { Label } from '#engine/widgets/Label';
import { CCardModel } from '#game/battle/cards/CCardModel';
import { UICmpt } from '#main/ui/UICmpt';

/** One card in the list of a skill's cards. */
export class CombatSkillItemCmpt extends UICmpt {
  /** The card's id. */
  declare _params: number;
  title: Label;
  desc: Label;

  override start(): void {
    const card = new CCardModel(this._params);
    this.title.string = card.skillName;
    this.desc.string = card.skillDesc;
  }
}
