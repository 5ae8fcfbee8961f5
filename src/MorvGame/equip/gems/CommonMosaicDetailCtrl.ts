/*
 * Runs the inlay popup for one equipment slot, with or without a gem to put in. While the view
 * loads, it registers itself, its sockets and its two costs here, and viewOnLoad then draws them
 * from the worn piece and the gem. Taps and button presses come back here and lead to an inlay, a
 * replacement, a removal or another panel. setEquipType has to come before loading, since each
 * socket takes its form as it is registered. Once closeSelf sets isClosing, record changes, inlay
 * actions and a second close are ignored.
 */
import { canPayEquipmentUpgrade, isWashable, upgradeWaits } from '#game/city/common/equipBadges';
import type { EquipItemCtrl } from '#game/equip/cells/EquipItemCtrl';
import type { CommonMosaicDetailView } from '#game/equip/gems/CommonMosaicDetailView';
import { EInlayForm, type GemstoneCellCtrl } from '#game/equip/gems/GemstoneCellCtrl';
import { inlayGem, replaceGem } from '#game/equip/gems/gemOperations';
import { type InlayVerdict, isSlotFull, judgeInlay, socketsOf } from '#game/equip/gems/inlayTests';
import { openGemRemoval } from '#game/equip/gems/openGemRemoval';
import type { ResourceDemandCtrl } from '#game/equip/merge/ResourceDemandCtrl';
import { wornPiece } from '#game/equip/page/wornPiece';
import { materialOf, nextLevel } from '#game/equip/upgrade/costs';
import { openLevelUp } from '#game/equip/upgrade/openLevelUp';
import { openGemWashing } from '#game/equip/upgrade/openWashing';
import { Core } from '#main/core/Core';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { Caption } from '#main/lang/codeTexts/Caption';
import type { ReadyText } from '#main/lang/TextKey';
import { textByIndex, textByKey } from '#main/lang/textByKey';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { EquipType } from '#main/player/equipment/EquipConst';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { Item } from '#main/player/items/Item';
import { Morv } from '#main/player/Morv';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { systemConfigs } from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UIID } from '#main/ui/UIID';

const UPGRADE_TAB = '1';
const WASHING_TAB = '2';

/** Shows a slot of the current plan with its piece and sockets, and inlays the gem that it is aimed at. */
export class CommonMosaicDetailCtrl {
  private view: CommonMosaicDetailView;
  private slot: number = EquipType.None;
  private form = EInlayForm.Slot;
  private gem: NewGemstoneModel | undefined;
  /**
   * The piece's level at the last full draw, or 0 without a piece. onHeroEquipUpgradeEvent
   * compares the current level with it.
   */
  private shownLevel = 0;
  private isClosing = false;
  /**
   * In registration order: index 0 is drawn as socket 1, index 1 as socket 2.
   */
  private readonly sockets: GemstoneCellCtrl[] = [];
  /** Coins, then the slot's material. */
  private readonly costs: ResourceDemandCtrl[] = [];

  /**
   * Looked up again on each read, so a change of the worn piece needs no update here. Undefined
   * when the lookup finds nothing.
   */
  get piece(): EquipBackpack | undefined {
    return wornPiece(this.slot);
  }

  setView(view: CommonMosaicDetailView): void {
    this.view = view;
  }

  setGemstoneModel(gem: NewGemstoneModel): void {
    this.gem = gem;
  }

  setEquipType(slot: number, form: EInlayForm): void {
    this.slot = slot;
    this.form = form;
  }

  setGemstoneCtrl(socket: GemstoneCellCtrl): void {
    socket.setOpenType(this.form);
    this.sockets.push(socket);
  }

  setResourceCtrl(cost: ResourceDemandCtrl): void {
    this.costs.push(cost);
  }

  // Drawing

  /** Draws everything; also called when the popup is aimed at another gem. */
  viewOnLoad(): void {
    const { view, piece, gem } = this;
    if (piece) view.setEquipItem(piece);
    this.shownLevel = piece?.level ?? 0;
    this.updateResource();
    this.updateMosaicGemstone();
    if (gem) view.initGemstone(gem);
    // The gem decides whether washing is offered, and the piece does so only when there is no gem.
    // With neither, quality 0 is tested.
    view.updateBtnState(isWashable((gem ?? piece)?.quality ?? 0), gem);
  }

  /** The gem may have been merged away or the plan switched, since the bag stays usable. */
  onRecordChanged(): void {
    const fresh = this.gem && Morv.gemSystem.getGemstoneByUid(this.gem.uid);
    // A gem that is no longer found and one whose realCount is 0 both close the popup. A popup
    // opened without a gem skips this and just redraws.
    if (this.gem && !fresh?.realCount) {
      this.closeSelf();
      return;
    }
    this.gem = fresh;
    if (!this.isClosing) this.viewOnLoad();
  }

  updateMosaicGemstone(): void {
    const { view, gem, slot, piece } = this;
    const verdict = gem && judgeInlay(gem.id, gem.uid, slot);
    // Socket numbers start at 1, so 0 means no highlight. With a slotIndex of 2, the socket at
    // index 1 matches i + 1 and blinks.
    const outclassed = verdict?.showRedPoint ? verdict.slotIndex : 0;
    const inlaid = socketsOf(slot);
    this.sockets.forEach((socket, i) => {
      socket.setGemstone(slot, inlaid[i]?.gem, i + 1);
      // Has to follow setGemstone, which records whether the socket holds a gem; taps are allowed
      // or refused by that.
      socket.setCanSelect();
      socket.setReplaceHighlight(i + 1 === outclassed);
    });
    if (piece) view.updateInlaidGemstones(piece);
    if (gem) view.showTipsTween(isSlotFull(slot));
  }

  updateResource(): void {
    const { view, piece, slot } = this;
    // False without a piece as well as at the top level. In both cases the costs are hidden and
    // the method returns before nextLevel needs a piece.
    const canRise = !!piece && piece.level < piece.maxLevel;
    view.updateMaxLevelTips(!canRise);
    const unlockLevel = systemConfigs.Equipment_Icon_Unlock;
    view.updateUpgradeBtn(canRise && hasPassed(unlockLevel));
    view.showUpgradeLock(hasPassed(unlockLevel) ? '' : textByKey('morv_common_tips_25', unlockLevel));
    // With a gem in hand the red point depends on payment alone; the slot form asks upgradeWaits
    // instead.
    view.updateUpgradeRed(
      canRise && (this.form === EInlayForm.Gem ? this.chanLevelUp() : upgradeWaits(slot)),
    );
    view.dimUpgrade(!this.chanLevelUp());
    if (!canRise) return;
    const { coins, material } = nextLevel(piece);
    this.costs[0].setResource(0, { id: Item.coins, num: coins });
    this.costs[1].setResource(1, { id: materialOf(slot), num: material });
  }

  /** Whether the player can pay for the slot's next level. */
  chanLevelUp(): boolean {
    return canPayEquipmentUpgrade(this.slot);
  }

  // Actions

  mosaicGem(): void {
    const { gem, slot } = this;
    if (!gem || this.isClosing) return;
    // A full slot needs the player to pick a socket first, so the button only asks for that and
    // onSocketTapped carries on.
    if (isSlotFull(slot)) {
      Core.gui.toast(textByIndex(Caption.chooseGemToReplace));
      return;
    }
    const verdict = judgeInlay(gem.id, gem.uid, slot);
    // The popup closes in the callback of inlayGem, so it stays open until the operation reports
    // back.
    if (verdict.canMosaic) inlayGem(gem.uid, () => this.closeWith(textByIndex(Caption.gemSocketed)));
    else this.replaceOrRefuse(gem, verdict);
  }

  onSocketTapped(inlaidUid: string, socket: number): void {
    const { gem, slot } = this;
    if (this.isClosing) return;
    // Without a gem to inlay, a tap on a socket opens the removal of the gem it holds.
    if (!gem) openGemRemoval(slot, Morv.gemSystem.getGemstoneByUid(inlaidUid), socket);
    else if (isSlotFull(slot) && this.view.getWearBtnActive()) {
      // Passing the socket makes the verdict apply to the one that was tapped, unlike the calls
      // that judge the slot as a whole.
      this.replaceOrRefuse(gem, judgeInlay(gem.id, gem.uid, slot, socket));
    }
  }

  washing(): void {
    if (this.gem) openGemWashing(this.gem, this.piece);
    else this.openUpgradePanel(WASHING_TAB);
    this.closeSelf();
  }

  upgrade(): void {
    this.openUpgradePanel(UPGRADE_TAB);
    this.closeSelf();
  }

  closeSelf(): void {
    if (this.isClosing || !this.view.isValid) return;
    // Set before the message and the tween, so that whatever arrives while the popup fades can't
    // start a second close.
    this.isClosing = true;
    this.leaveGuiSlot();
    Core.message.dispatchEvent('Update_GemItem_RedPoint');
    TweenUtil.commonLayerClose(this.view.node, () => {
      // The parts are destroyed after the tween, so they stay visible while it runs.
      this.doDestroy();
      // The form picks the id because the two layouts are registered under different ones.
      Core.gui.remove(this.form === EInlayForm.Slot ? UIID.EquipMosaicDetail2UI : UIID.EquipMosaicDetailUI);
    });
  }

  doDestroy(): void {
    for (const part of [...this.sockets, ...this.costs]) part.doDestroy();
    this.view.doDestroy();
  }

  /** A popup that is closing can't be aimed at another gem. */
  leaveGuiSlot(): void {
    // The comparison keeps a popup from clearing the field when another one has already taken it.
    if (Core.gui.CommonMosaicDetail === this.view) Core.gui.CommonMosaicDetail = null;
  }

  /**
   * Uses the verdict's slotIndex as the socket to replace. A refusal also closes the popup, with
   * the verdict's tips as the notice.
   */
  private replaceOrRefuse(gem: NewGemstoneModel, { isReplace, slotIndex, tips }: InlayVerdict): void {
    if (isReplace)
      replaceGem(gem.uid, this.slot, slotIndex, () => this.closeWith(textByIndex(Caption.gemReplaced)));
    else this.closeWith(tips);
  }

  private closeWith(notice: ReadyText): void {
    Core.gui.toast(notice);
    this.closeSelf();
  }

  private openUpgradePanel(type: string): void {
    // The slot goes along as pos, so the panel is told which piece to start from.
    openPanel(UIe.Prefab.equipUpgrade, { type, pos: this.slot });
  }

  // Nothing calls the members below

  get openType(): EInlayForm {
    return this.form;
  }

  getEquipType(): number {
    return this.slot;
  }

  setEquipCtrl(cell: EquipItemCtrl): void {
    if (this.piece) cell.setModel(this.piece);
  }

  onAttackChanged(): void {
    this.updateResource();
  }

  /** Shows the result of an upgrade that was made while the popup is open. */
  onHeroEquipUpgradeEvent(oldAttack: number): void {
    const { piece, shownLevel } = this;
    // An unchanged level counts as a failed upgrade. If level 4 was shown and the piece is now at
    // 7, openLevelUp gets 4 and 7 under the same uid, and the redraw below then sets shownLevel to
    // 7.
    if (!piece || piece.level === shownLevel) Core.gui.toast(textByIndex(Caption.cannotUpgradeGear));
    else openLevelUp(new Map([[piece.uid, shownLevel]]), new Map([[piece.uid, piece.level]]), oldAttack);
    this.viewOnLoad();
  }
}
