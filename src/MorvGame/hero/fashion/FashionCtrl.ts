/*
 * Turns taps in the dress tab into changes of the chosen outfit and into requests to the server.
 * The model holds the choice as an id and as a table index, which move together, and the view is
 * then redrawn from the model and the player's records. Activating and wearing store the server's
 * reply before they redraw. The view has to be set before anything else is called, because that
 * step also creates the model.
 */
import { showPowerChange } from '#game/city/rewards/powerEffect';
import type { FashionCard } from '#game/hero/fashion/FashionCard';
import { FashionModel } from '#game/hero/fashion/FashionModel';
import type { FashionUI } from '#game/hero/fashion/FashionUI';
import { toggleSkill } from '#game/hero/fashion/fashionRequests';
import { hasCopies } from '#game/hero/fashion/fashionRules';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { HttpFunction } from '#main/net/http/HttpFunction';
import { isAwaiting } from '#main/net/spendGuard';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { SPlayer } from '#main/player/SPlayer';
import { LayerType } from '#main/ui/layers/LayerType';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/** The activation panel's type for an outfit. */
const FASHION_ACTIVATED = 1;

/** The actions of the dress tab. */
export class FashionCtrl {
  private view: FashionUI;
  private model: FashionModel;

  setView(view: FashionUI): void {
    this.view = view;
    this.model = new FashionModel();
    view.ctrl = this;
  }

  viewOnStart(): void {
    this.initList();
    this._initData();
  }

  ViewOnEnable(): void {
    this._initData();
  }

  initList(): void {
    const { model, view } = this;
    for (const [index, fashion] of model.fashionList.entries()) {
      // An outfit without an image gets no card but keeps its index, so an index is a table row
      // and not a card's position. If only row 1 lacks an image, the second card has index 2.
      if (fashion.image) view.initFashionList(index, fashion);
      if (fashion.id === model.chooseFashionID) model.curIndex = index;
    }
    view.updateChooseCardState(model.chooseFashionID);
    view.scrollToCard(model.curIndex, 0);
  }

  /** Redraws the chosen outfit's details and the cards. */
  _initData(): void {
    const { model, view } = this;
    const fashion = model.getCurFashionData();
    // A reply can arrive after the view was destroyed, so the view is checked before it is drawn
    // on.
    if (!fashion || !view.isValid) return;
    view.updateFashionData(fashion, model.getMyFashionData(fashion.id), model.equipFashionID);
    view.updateCardState();
    // With 5 outfits, index 0 hides the left arrow and index 4 hides the right one.
    view.showArrows(model.curIndex > 0, model.curIndex < model.totalCount - 1);
    view.updateAttr(model.fashionList);
  }

  clickLeft(): void {
    this.step(-1);
  }

  clickRight(): void {
    this.step(1);
  }

  clickFashion({ fashion, cellIndex }: FashionCard): void {
    // A tap on the card that is already chosen changes nothing, so it costs no redraw.
    if (fashion.id !== this.model.chooseFashionID) this.setIndex(cellIndex);
  }

  setIndex(index: number): void {
    const { model } = this;
    model.curIndex = index;
    // The id is looked up from curIndex, so the index has to be set first.
    model.updateCurFashionID();
    this.view.updateChooseCardState(model.chooseFashionID);
    this._initData();
  }

  activeFashion(): void {
    const fashion = this.model.getCurFashionData();
    if (!fashion || isAwaiting('skin_enable')) return;
    if (!hasCopies(fashion.id)) {
      Core.gui.toast(textByKey('morv_common_tips_20'));
      return;
    }
    HttpFunction.reqActiveSkin(fashion.id, (reply) => {
      // The power is taken before updateSkinList stores the reply, so that it can be compared with
      // the power afterwards. A rise from 1200 to 1260 is shown as a change of 60.
      const before = LogicFormula.calculateTotalCE();
      openPanel(UIe.Prefab.EquipActivateSucceedUI, [fashion, FASHION_ACTIVATED], LayerType.PopUp2);
      SPlayer.Inst.hSkin.updateSkinList(reply);
      this.view.activeFashionSuccess();
      this._initData();
      Core.message.dispatchEvent('skinRedMessage');
      const power = LogicFormula.calculateTotalCE();
      showPowerChange(before, power, power - before);
    });
  }

  equipFashion(): void {
    const skinId = this.model.chooseFashionID;
    if (!skinId || isAwaiting('skin_used')) return;
    HttpFunction.reqUseSkin(skinId, (reply) => {
      SPlayer.Inst.hSkin.updateSkinListData(reply);
      this.view.equipFashionResult();
      this._initData();
      Core.message.dispatchEvent('use_skin');
      LogicFormula.calculateTotalCE(true);
    });
  }

  upgradeFashion(): void {
    const fashion = this.model.getCurFashionData();
    if (fashion) this.view.openUpgradeFashion(fashion);
  }

  /**
   * Without an argument this acts on the chosen outfit's skill, and for an outfit without a skill
   * it does nothing.
   */
  useSkill(skillId = this.model.getCurFashionData()?.skillId): void {
    if (skillId) toggleSkill(skillId);
  }

  describeSkill(): void {
    const skillId = this.model.getCurFashionData()?.skillId;
    if (skillId) Core.message.dispatchEvent('ShowSkinSkillDesc', skillId);
  }

  private step(by: number): void {
    const index = this.model.curIndex + by;
    // Nothing moves beyond either end: from index 0 a step of -1 gives -1 and returns.
    if (index < 0 || index >= this.model.totalCount) return;
    this.view.scrollToCard(index);
    this.setIndex(index);
  }
}
