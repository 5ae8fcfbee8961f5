/*
 * Fills the popup with an outfit's skill at each star and buys the next star on request. The view
 * and the outfit must both be set before the view starts, since its start calls back here for the
 * first drawing. A successful purchase redraws through the same refresh.
 */
import { raiseStar } from '#game/hero/fashion/fashionRequests';
import { copiesOf, type Fashion, hasCopies, STARS, skillOf, starOf } from '#game/hero/fashion/fashionRules';
import { skillText } from '#game/hero/fashion/fashionViews';
import type { SkillUpgradeStarDetailView } from '#game/hero/fashion/SkillUpgradeStarDetailView';
import { Core } from '#main/core/Core';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex, textByKey } from '#main/lang/textByKey';
import { MAX_SKIN_STAR } from '#main/player/hero/skinConst';
import { ExcelMPlayerSkin } from '#main/tables/hero/ExcelMPlayerSkin';

/** Lists an outfit's skill at every star, and raises the star. */
export class SkillUpgradeStarDetailCtrl {
  private view: SkillUpgradeStarDetailView;
  private fashion: Fashion;

  setView(view: SkillUpgradeStarDetailView): void {
    this.view = view;
    view.ctrl = this;
  }

  setData(skinId: string): void {
    this.fashion = ExcelMPlayerSkin.Inst.getDataById(skinId)!;
  }

  viewOnStart(): void {
    this.view.initIcon(this.fashion);
    this.refresh();
  }

  refresh(): void {
    const { view, fashion } = this;
    // The reply to a star request can arrive after the popup has closed.
    if (!view.isValid) return;
    view.updateCurrency(copiesOf(fashion.id));
    view.getScrollView().content!.destroyAllChildren();
    // At star 2, rows 1 and 2 are clear and rows 3 to 5 are dimmed.
    for (const star of STARS) view.initCell(skillText(skillOf(fashion), star), starOf(fashion.id) < star);
  }

  req(): void {
    const { id } = this.fashion;
    // The cap is checked first, so spare copies at the top star send no request.
    if (starOf(id) >= MAX_SKIN_STAR) Core.gui.toast(textByIndex(Caption.highestStar));
    else if (hasCopies(id)) raiseStar(id, () => this.refresh());
    else Core.gui.toast(textByKey('morv_common_tips_20'));
  }

  close(): void {
    this.view.close();
  }
}
