/*
 * Draws the upper half of the equipment page and passes its taps to UIPlayerCtrl. onLoad registers
 * the view and the slots with the controller and binds the buttons; onEnable subscribes to events
 * and brings badges and unlocked buttons up to date. The first drawing of attack, plan and hero
 * waits for start, while later openings do it in onEnable. Badge updates are layered: updateRed2
 * refreshes the circle badge and then runs the narrower updates for skin and upgrades.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { Sprite } from '#engine/widgets/Sprite';
import { Flourish } from '#game/equip/page/Flourish';
import { PlanButtons } from '#game/equip/page/PlanButtons';
import { pulse } from '#game/equip/page/pulse';
import { ESlotView } from '#game/equip/page/SingleEquipCtrl';
import { SingleEquipView } from '#game/equip/page/SingleEquipView';
import { anySlotWaits, ESlotAction } from '#game/equip/page/slotBadges';
import { UIPlayerCtrl } from '#game/equip/page/UIPlayerCtrl';
import { CircleMgr } from '#game/hero/circle/CircleMgr';
import { canAdvanceAny, heroPicture } from '#game/hero/fashion/fashionRules';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventName } from '#main/core/events/EventName';
import { EventNames } from '#main/core/events/EventNames';
import { BtnUtil } from '#main/core/view/BtnUtil';
import type { CodeTextKey } from '#main/lang/TextKey';
import { textByKey } from '#main/lang/textByKey';
import { EQUIP_SLOTS } from '#main/player/equipment/EquipConst';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { BaseView } from '#main/ui/BaseView';
import { RES } from '#main/ui/RES';

const BUTTONS = 'PlayerFigure/Buttons';

/** The upper half of the equipment page: the hero, the attack, the six slots and the plans. */
export class UIPlayerView extends BaseView {
  readonly ctrl = new UIPlayerCtrl();
  private plans: PlanButtons;
  /**
   * The attack last shown, unset before the first drawing. It outlasts hiding the page, so a rise
   * made meanwhile is celebrated at the next opening.
   */
  private attack?: number;

  override onLoad(): void {
    const { ctrl } = this;
    ctrl.setView(this);
    // The order matters: the controller finds a slot by its place in the list, so slot 1 has to be
    // added first.
    for (const slot of EQUIP_SLOTS) {
      const slotCtrl = this.getNode(`EquipShow/Equip_${slot}`)!.addComponent(SingleEquipView).ctrl;
      slotCtrl.setViewType(ESlotView.Player);
      slotCtrl.setEquipType(slot);
      ctrl.addEquip(slotCtrl);
    }
    this.plans = new PlanButtons(this.getNode('PlayerFigure/InlayScheme')!, (index) =>
      ctrl.setInlayScheme(index),
    );
    this.bindButton('BtnUpgrade', 'equip_tips_7', () => ctrl.showUpgrade());
    this.bindButton('BtnUpgradeAll', 'equip_tips_4', () => ctrl.btnOneClickUpgradeClick());
    this.bindButton(`${BUTTONS}/BtnSkin`, 'equip_tips_1', () => ctrl.showSkin());
    this.bindButton(`${BUTTONS}/BtnPet`, 'equip_tips_23', () => ctrl.showPet());
    this.bindButton(`${BUTTONS}/BtnWeapon`, 'equip_tips_24', () => ctrl.showWeapon());
    this.bindButton(`${BUTTONS}/BtnCircle`, 'equip_tips_31', () => ctrl.showCircle());
    this.bindButton(`${BUTTONS}/BtnAttribute`, 'equip_tips_2', () => ctrl.showAttribute());
  }

  override onEnable(): void {
    const { ctrl } = this;
    this.listen(Dispatcher, EventNames.ITEM_MODIFIED, this.updateRed2);
    // A breakthrough announces its items before the circle has changed.
    this.listen(gameEvents, 'CircleUpdataRedPoint', this.updateRed2);
    this.listen(Core.message, 'skinRedMessage', this.updateRed);
    this.listen(Core.message, 'UpdateSkinSkill', this.updateRed);
    this.listen(Core.message, 'upgrade_skin_star', this.updateRed2);
    this.listen(Core.message, 'UpdateEquipRed2', this.updateRed3);
    // Another piece may bring another level limit.
    this.listen(Core.message, 'UpdateEquipUIAttack', this.updateRed3);
    this.listen(Core.message, 'use_skin', this.updatePlayerImg);
    this.listen(Core.message, 'UpdateEquipUIAttack', () => ctrl.onTotalAttackChanged());
    this.listen(Core.message, 'update_CE', () => ctrl.onPowerChanged());
    this.listen(Core.message, 'equipment_list', () => ctrl.showPlan());
    // The slot may be undefined, as when UIEquipCtrl.onWorn sends the event.
    this.listen(Core.message, EventName.updateWearEquipResult, (_event, slot) => ctrl.onWearResult(slot));

    // Read at each opening, so buttons unlocked by a level passed since then appear now.
    const canUpgrade = hasPassed(systemConfigs.Equipment_Icon_Unlock);
    this.setNodeActive(this.getNode('BtnUpgrade'), canUpgrade);
    this.setNodeActive(this.getNode('BtnUpgradeAll'), canUpgrade);
    this.setNodeActive(this.getNode(`${BUTTONS}/BtnCircle`), hasPassed(systemConfigs.Circle_Open));
    this.updateRed2();
    // On the first opening start hasn't run yet and will draw all this through viewOnStart. Later
    // openings don't run start again, so they must redraw here.
    if (!this.isStarted) return;
    ctrl.showPlan();
    this.updatePlayerImg();
  }

  override start(): void {
    this.ctrl.viewOnStart();
  }

  setTotalAttack(attack: number): void {
    this.setLabelStr(this.getNode('PlayerFigure/Attack/lab'), attack);
    // The first call compares the attack with itself, so the gain is 0 and nothing plays. Going
    // from 1000 to 1250 plays a gain of 250; a fall gives a negative number and only changes the
    // label.
    const gain = attack - (this.attack ?? attack);
    if (gain > 0) {
      pulse(this.getNode('PlayerFigure/Attack')!);
      this.getNode('PlayerFigure')!.getComponent(Flourish)!.play(gain);
    }
    // Stored after the comparison, which needs the previous value.
    this.attack = attack;
    Core.message.dispatchEvent('Update_Top_Attack');
  }

  setGemstoneInlayScheme(plan: number): void {
    // A reply to a plan change can arrive after the page is gone.
    if (this.isValid) this.plans.mark(plan);
  }

  updatePlayerImg(): void {
    const figure = this.getNode('PlayerFigure/Shadow/Player')!.getComponent(Sprite);
    RES.loadImgAsyncIcon(heroPicture(), figure);
  }

  /** The skin badge. */
  updateRed(): void {
    const waits = canAdvanceAny() || SPlayer.Inst.hSkin.getRed();
    this.setNodeActive(this.getNode(`${BUTTONS}/BtnSkin/redPoint`), waits);
  }

  /** The circle badge, and all the others that depend on items. */
  updateRed2(): void {
    this.setNodeActive(this.getNode(`${BUTTONS}/BtnCircle/redPoint`), CircleMgr.Instance.showRed());
    // Makes the lower half redraw its action badges and the equipment tab its list. This view must
    // not answer the event with updateRed2, or the two would call each other without end.
    Core.message.dispatchEvent('EquipRootBtn');
    this.updateRed();
    this.updateRed3();
  }

  /** The upgrade badge. */
  updateRed3(): void {
    const actions = [ESlotAction.Upgrade, ESlotAction.Wash, ESlotAction.Quality];
    // One waiting slot is enough for any of the three actions, and the checks stop at the first
    // action that has one.
    this.setNodeActive(this.getNode('BtnUpgrade/RedPoint'), actions.some(anySlotWaits));
  }

  doDestroy(): void {
    this.destroy();
  }

  /**
   * Expects the button to have a child named Label for its caption.
   */
  private bindButton(path: string, caption: CodeTextKey, onTap: () => void): Node {
    const button = this.getNode(path)!;
    this.setLabelStr(button.getChildByName('Label'), textByKey(caption));
    BtnUtil.btnTween(button, onTap);
    return button;
  }
}
