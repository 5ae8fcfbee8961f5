/*
 * Shows the settings screen and passes its taps to the controller or straight to other panels.
 * `onLoad` sets the texts and decides which buttons are visible, `start` connects the taps and
 * asks the controller for the audio state. The controller then calls back into the update and
 * reset methods. `setCtrl` must have run before `start`.
 */
import { EditBox } from '#engine/widgets/EditBox';
import { canDeleteInSettings, deleteAccount } from '#game/city/settings/account';
import { canAcceptInvitation } from '#game/city/settings/invitation';
import type { SetCtrl } from '#game/city/settings/SetCtrl';
import { showCommonDescribe } from '#game/city/tips/CommonDescribeView';
import { GameMgr } from '#game/social/GameMgr';
import { AgreementPage, openLegalPage } from '#game/states/agreements';
import { Core } from '#main/core/Core';
import { BuildConfig, EnumBuildType } from '#main/core/config/BuildConfig';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { lang } from '#main/lang/Language';
import { textByKey } from '#main/lang/textByKey';
import { MBaseView } from '#main/ui/MBaseView';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UIID } from '#main/ui/UIID';

/**
 * Maps node paths to text keys. `as const` keeps the values as literal types, so the loop in
 * `onLoad` gets known keys and not plain strings.
 */
const TEXTS = {
  'bg/title/TitleLabel': 'set_title',
  'bg/SystemTitle/Label': 'set_tips_5',
  'bg/CodeTitle/Label': 'set_tips_4',
  'bg/Switches/BtnMusic/Label': 'set_tips_1',
  'bg/Switches/BtnSound/Label': 'set_tips_2',
  'bg/Code/BtnConfirm/TitleLabel': 'morv_common_tips_3',
  'bg/Invitation/BtnExchangeVx/TitleLabel': 'morv_common_tips_3',
  'bg/Links/BtnUserNotice/TitleLabel': 'set_tips_6',
  'bg/Links/BtnPrivateNotice/TitleLabel': 'set_tips_7',
} as const;

/** The settings screen: audio, gift and invitation codes, feedback, credits and the legal pages. */
export class SetUI extends MBaseView {
  private ctrl: SetCtrl;

  setCtrl(ctrl: SetCtrl): void {
    this.ctrl = ctrl;
  }

  override onLoad(): void {
    for (const [path, key] of Object.entries(TEXTS)) this.setLabelStr(this.getNode(path), textByKey(key));
    this.input('edBox').placeholder = textByKey('set_tips_9');
    this.input('edBoxVx').placeholder = lang.format('invite_empty');
    const isChina = BuildConfig.BuildType === EnumBuildType.CN;
    // Decided once per load: after a successful invitation the group stays visible until the
    // screen is opened again. The names are searched from the root, unlike the full paths above.
    const shown = {
      Invitation: canAcceptInvitation(),
      BtnFeedback: GameMgr.Instance.questionOnOff,
      BtnUserNotice: isChina,
      BtnPrivateNotice: isChina,
      BtnDeleteAccount: isChina && canDeleteInSettings(),
    };
    for (const [name, isShown] of Object.entries(shown)) this.setNodeActive(this.node.find(name), isShown);
  }

  override start(): void {
    const taps = {
      BtnClose: () => this.close(),
      BtnMusic: () => this.ctrl.clickMusicBtn(),
      BtnSound: () => this.ctrl.clickEffectBtn(),
      // The text is read at the tap, so the controller gets what the box holds then.
      BtnConfirm: () => this.ctrl.clickExchangeBtn(this.input('edBox').string),
      BtnExchangeVx: () => this.ctrl.clickExchangeBtnVx(this.input('edBoxVx').string),
      BtnFeedback: () => openPanel(UIe.Prefab.userFKUI),
      BtnCredits: () =>
        showCommonDescribe(lang.format('settings_credits'), lang.format('settings_credits_text')),
      BtnUserNotice: () => openLegalPage(AgreementPage.User),
      BtnPrivateNotice: () => openLegalPage(AgreementPage.Privacy),
      BtnDeleteAccount: deleteAccount,
    };
    // Hidden buttons are connected too, so each name here must exist in the layout.
    for (const [name, tap] of Object.entries(taps)) BtnUtil.btnTween(this.node.find(name)!, tap);
    BtnUtil.btnClick(this.getNode('MaskBg')!, () => this.close());
    // Comes through the controller, which answers with `updateMusicBtn` and `updateEffectBtn`.
    this.ctrl.viewOnStart();
  }

  updateMusicBtn(isOn: boolean): void {
    // The icon marks the off state, hence the negation: music on hides it.
    this.setNodeActive(this.getNode('bg/Switches/BtnMusic/ClosedIcon'), !isOn);
  }

  updateEffectBtn(isOn: boolean): void {
    this.setNodeActive(this.getNode('bg/Switches/BtnSound/ClosedIcon'), !isOn);
  }

  resetEditBoxText(): void {
    // The server's reply may arrive after the player has closed the screen, when the box can no
    // longer be used.
    if (this.isValid) this.input('edBox').string = '';
  }

  resetEditBoxVxText(): void {
    if (this.isValid) this.input('edBoxVx').string = '';
  }

  override close(): void {
    // The removal is handed to the closing tween as a callback, so the node is still there while
    // it plays.
    TweenUtil.commonLayerClose(this.node, () => Core.gui.remove(UIID.SetUI));
  }

  private input(name: string): EditBox {
    // Both assertions mean that a renamed node or a missing `EditBox` fails here at once.
    return this.node.find(name)!.getComponent(EditBox)!;
  }
}
