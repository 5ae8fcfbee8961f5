/*
 * Lays out the player's card and routes its taps. onLoad sets up what doesn't come from the
 * controller: captions, equipment cells, the hero's picture, the title progress and the button
 * handlers. start then lets the controller push the name, level, pictures and experience through
 * the update and init methods. Button taps go to the controller, which calls back into the open
 * methods here, except for feedback and service, which open directly.
 */
import type { Node } from '#engine/Node';
import { contactService } from '#game/city/settings/account';
import { openSettings } from '#game/city/settings/openSettings';
import { ESlotView } from '#game/equip/page/SingleEquipCtrl';
import { SingleEquipView } from '#game/equip/page/SingleEquipView';
import { heroPicture } from '#game/hero/fashion/fashionRules';
import { showPicture } from '#game/hero/fashion/fashionViews';
import { PersonalityCtrl } from '#game/hero/profile/PersonalityCtrl';
import { PersonalityUI } from '#game/hero/profile/PersonalityUI';
import type { PlayerInfoCtrl } from '#game/hero/profile/PlayerInfoCtrl';
import { fillBar } from '#game/hero/profile/profileViews';
import { RenameCtrl } from '#game/hero/profile/RenameCtrl';
import { RenameUI } from '#game/hero/profile/RenameUI';
import { TitleProgressView } from '#game/hero/profile/TitleProgressView';
import { openNotices } from '#game/notices/openNotices';
import { GameMgr } from '#game/social/GameMgr';
import { BuildSwitches } from '#main/core/config/BuildSwitches';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import type { CodeTextKey } from '#main/lang/TextKey';
import { textByKey } from '#main/lang/textByKey';
import { EQUIP_SLOTS } from '#main/player/equipment/EquipConst';
import { NativeMgr } from '#main/sdk/NativeMgr';
import { systemChannelConfigs } from '#main/tables/initConfig';
import { BaseView } from '#main/ui/BaseView';
import { openPanel } from '#main/ui/openPanel';
import { closePopup, openPopup } from '#main/ui/openPopup';
import { UIe } from '#main/ui/RES';
import { UIID } from '#main/ui/UIID';

/**
 * The count of name taps wraps to 0 at this number, and that opens the debug dialog.
 */
const TAPS_TO_DEBUG = 10;

/**
 * The paths are relative to "bg", as part adds that prefix: 'title/Label' is looked up as
 * 'bg/title/Label'.
 */
const CAPTIONS: Readonly<Record<string, CodeTextKey>> = {
  'title/Label': 'information_title',
  'footer/SettingBtn/Label': 'label_setting',
  'footer/NoticeBtn/Label': 'label_notice',
};

/** The player's card: identity, worn equipment, title, and buttons for the settings and notices. */
export class PlayerInfoUI extends BaseView {
  ctrl: PlayerInfoCtrl;
  /**
   * Stays between 0 and TAPS_TO_DEBUG - 1. No timer or other tap resets it, so the taps needn't be
   * quick.
   */
  private nameTaps = 0;

  override onLoad(): void {
    for (const [path, key] of Object.entries(CAPTIONS)) this.setLabelStr(this.part(path), textByKey(key));
    for (const slot of EQUIP_SLOTS) {
      // The cell's controller is taken from the view right after it is added, so SingleEquipView
      // must have one by then.
      const { ctrl } = this.part(`hall/Equip_${slot}`).addComponent(SingleEquipView);
      ctrl.setViewType(ESlotView.WithGems);
      ctrl.setEquipType(slot);
    }
    showPicture(this.part('hall/figure/Player'), heroPicture());
    this.part('status').addComponent(TitleProgressView);
    this.part('footer/FeedbackBtn').active = GameMgr.Instance.questionOnOff;
    // If the list is empty, on_off comes out as undefined, which isn't 1, and the button is
    // hidden.
    this.part('footer/ServiceBtn').active = systemChannelConfigs.Qdl_Customer_Service_Info[0]?.on_off === 1;
    this.bindButtons();
    TweenUtil.commonLayerPop2(this.node, 'MaskBg');
  }

  override start(): void {
    this.ctrl.viewOnStart();
  }

  updateNickName(name: string): void {
    this.setLabelStr(this.part('identity/Name'), name);
  }

  updateLevel(level: number): void {
    this.setLabelStr(this.part('identity/Level'), textByKey('castle_book_tips_3', level));
  }

  initUID(uid: number): void {
    this.setLabelStr(this.part('identity/UID'), `UID ${uid}`);
  }

  /** Pictures are paths in "PropIcon". */
  updateHead(path: string): void {
    showPicture(this.part('identity/Head/icon'), path);
  }

  updateHeadFrame(path: string): void {
    showPicture(this.part('identity/Head/frame'), path);
  }

  /**
   * With 30 and 120 the label reads "30/120", and the bar is filled from the same two numbers.
   */
  initExp(current: number, total: number): void {
    fillBar(this.part('identity/Exp'), current, total);
    this.setLabelStr(this.part('identity/Exp/lab'), `${current}/${total}`);
  }

  /**
   * The controller is attached in the callback because PersonalityUI already needs it in its
   * onLoad.
   */
  openPersonality(): void {
    openPopup(UIID.Personality, PersonalityUI, (view) => new PersonalityCtrl().setView(view));
  }

  openRename(): void {
    openPopup(UIID.RenameUI, RenameUI, (view) => new RenameCtrl().setView(view));
  }

  openSetting(): void {
    openSettings();
  }

  openNotice(): void {
    openNotices();
  }

  override close(): void {
    closePopup(UIID.PlayerInfo, this.node);
  }

  /**
   * The assertion only quiets the type check, so a wrong path fails later, where the node is used.
   */
  private part(path: string): Node {
    return this.getNode(`bg/${path}`)!;
  }

  private bindButtons(): void {
    // Read once for all the handlers, so setView must have run before onLoad.
    const { ctrl } = this;
    // These keys are full paths, unlike those given to part, because MaskBg lies outside "bg".
    const actions: Record<string, () => void> = {
      MaskBg: () => ctrl.close(),
      'bg/BtnClose': () => ctrl.close(),
      'bg/identity/Head': () => ctrl.openPersonality(),
      'bg/identity/RenameBtn': () => ctrl.rename(),
      'bg/identity/CopyBtn': () => ctrl.copy(),
      'bg/footer/SettingBtn': () => ctrl.openSetting(),
      'bg/footer/NoticeBtn': () => ctrl.openNotice(),
      'bg/footer/FeedbackBtn': () => openPanel(UIe.Prefab.userFKUI),
      'bg/footer/ServiceBtn': contactService,
    };
    for (const [path, action] of Object.entries(actions)) BtnUtil.btnClick(this.getNode(path)!, action);
    // The name reacts to taps only if the build allows the debug dialog and the game runs without
    // the SDK.
    if (BuildSwitches.IS_DEBUG_DIALOG && !NativeMgr.Inst.isSDK()) {
      this.listen(this.part('identity/Name'), 'touch-end', this.onNameTapped);
    }
  }

  private onNameTapped(): void {
    // The first nine taps count from 1 to 9, and the tenth gives (9 + 1) % 10 = 0, which opens the
    // dialog and starts the count afresh.
    this.nameTaps = (this.nameTaps + 1) % TAPS_TO_DEBUG;
    if (this.nameTaps === 0) DebugSwitch.openDebugSwitchDialog();
  }

  // Nothing calls the members below

  /** The equipment cells draw themselves. This and the next three overwrite single parts of one. */
  updateEquipLevel(slot: number, level: number): void {
    this.setLabelStr(this.part(`hall/Equip_${slot}/Item/Level`), textByKey('castle_book_tips_3', level));
  }

  updateBgQualitySprite(slot: number, quality: number): void {
    showPicture(this.part(`hall/Equip_${slot}/Item/quality`), `equipmentKuang/prop_bg${quality}`);
  }

  updateInlaidGemstones(position: number, image: string, slot: number): void {
    const gem = this.part(`hall/Equip_${slot}/Gemstone/stone_${position}/stone`);
    gem.active = true;
    showPicture(gem, image);
  }

  updateEquipIcon(image: string, slot: number): void {
    showPicture(this.part(`hall/Equip_${slot}/Item/Frame`), image);
  }
}
