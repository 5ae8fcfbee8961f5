/*
 * Runs the popup that raises an outfit's star. On start it draws the parts that stay the same, the
 * pictures and icons, and then leaves the star, the copies and the bonuses to an update that can
 * be repeated. A tap on the button is checked against copies and the highest star before a request
 * goes out. Model and view both have to be set before the start.
 */
import { FashionUpgradeStarModel } from '#game/hero/fashion/FashionUpgradeStarModel';
import type { FashionUpgradeStarUI } from '#game/hero/fashion/FashionUpgradeStarUI';
import { raiseStar } from '#game/hero/fashion/fashionRequests';
import type { Fashion } from '#game/hero/fashion/fashionRules';
import { openStarDetails } from '#game/hero/fashion/openStarPopups';
import { Core } from '#main/core/Core';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex, textByKey } from '#main/lang/textByKey';
import { MAX_SKIN_STAR } from '#main/player/hero/skinConst';
import { ExcelMSkinSkill } from '#main/tables/hero/ExcelMSkinSkill';

/** Raises an outfit's star. */
export class FashionUpgradeStarCtrl {
  private view: FashionUpgradeStarUI;
  private model: FashionUpgradeStarModel;

  setModel(fashion: Fashion): void {
    this.model = new FashionUpgradeStarModel(fashion);
  }

  /**
   * The view reads its controller when it loads, so this has to come before that.
   */
  setView(view: FashionUpgradeStarUI): void {
    this.view = view;
    view.ctrl = this;
  }

  viewOnStart(): void {
    const { model, view } = this;
    const { itemID, image } = model.getFashionSkillData();
    // An outfit without a skill finds no row here, and the skill icons are then left alone.
    const skill = ExcelMSkinSkill.Inst.getDataById(model.fashionSkillID ?? '');
    this._updateFashionSkillStar();
    view.initPropIcon(itemID);
    view.initFashionIcon(image);
    if (skill) view.initSkillIcon(skill.icon);
  }

  _updateFashionSkillStar(): void {
    const { model, view } = this;
    const star = model.getFashionStarData();
    view.updateFashionSkillStar(star);
    view.updateCurrency(model.checkNeedCurrency());
    view.initAttrs(model.getFashionSkillData(), star);
  }

  upgradeStar(): void {
    // Copies are checked first, so a player with too few sees that message even at the highest
    // star.
    if (!this.model.checkCanUpgrade()) Core.gui.toast(textByKey('morv_common_tips_20'));
    else if (this.model.getFashionStarData() >= MAX_SKIN_STAR)
      Core.gui.toast(textByIndex(Caption.highestStar));
    else this.req();
  }

  req(): void {
    // The callback only plays the effect. New numbers are drawn when the view hears
    // 'upgrade_skin_star'.
    raiseStar(this.model.getFashionSkillData().id, () => this.view.showRaised());
  }

  showDetails(): void {
    openStarDetails(this.model.getFashionSkillData().id);
  }

  close(): void {
    this.view.close();
  }
}
