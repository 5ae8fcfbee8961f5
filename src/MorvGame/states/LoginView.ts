import { assets, SpriteFrame } from '#engine/assets';
import type { Node } from '#engine/Node';
import { EditBox } from '#engine/widgets/EditBox';
import { Sprite } from '#engine/widgets/Sprite';
import { Toggle } from '#engine/widgets/Toggle';
import { openNotices } from '#game/notices/openNotices';
import { openLegalPage } from '#game/states/agreements';
import { LoginCtrl } from '#game/states/LoginCtrl';
import { Core } from '#main/core/Core';
import { BuildConfig, EnumBuildType } from '#main/core/config/BuildConfig';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { isOnTikTok } from '#main/core/config/platform';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { lang } from '#main/lang/Language';
import { textByKey } from '#main/lang/textByKey';
import type { Notice } from '#main/net/http/Notice';
import type { ServerRecord, ServerUserData } from '#main/net/LoginInfo';
import { makeAccount } from '#main/net/makeAccount';
import { MBaseView } from '#main/ui/MBaseView';
import { RES, UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** Agreement page ids, keyed by the name of the node that opens them. */
const PAGES = { gameTips: 1, LabelBtn1: 2, LabelBtn2: 3, LabelBtn3: 4, LabelRecord: 6 } as const;

/** The login screen, the first interactive screen. */
export class LoginView extends MBaseView {
  private _ctrl: LoginCtrl | undefined;
  /** False while a login is in progress. */
  private _canClick = true;

  get ctrl(): LoginCtrl {
    this._ctrl ??= new LoginCtrl();
    return this._ctrl;
  }

  override onLoad(): void {
    this.ctrl.setView(this);
    this.part('serverBtn').active = false;
    this.setLabelStr(this.part('NoticeBtn').find('Label'), textByKey('label_notice'));
    if (!isOnTikTok())
      RES.loadImgUiAsync(`logo_${lang.currentLanguage}`, this.part('title').getComponent(Sprite));
    this.updateZZ(false);
    this.accountBox.placeholder = lang.format('login_account');
    this.bindButtons();
    this.agreement.setSilently(!!Core.storage.get('MorvXieYiToggle'));
    if (BuildConfig.BuildType === EnumBuildType.EN || lang.currentLanguage === 'en') {
      this.part('gameTips').active = false;
      this.part('LabelShow').active = false;
      this.agreement.setSilently(true);
    }
    this.ctrl.viewOnLoaded();
  }

  private bindButtons(): void {
    this.listen(this.accountBox.node, 'editing-return', this.onBtnStartGameClick);
    this.bind('startGame', () => this.onBtnStartGameClick());
    this.bind('serverBtn', () => this.onBtnSeverListClick());
    this.bind('NoticeBtn', () => this.onOpenNoticeBtnClick());
    this.bind('btnRepair', () => this.onTapRepair());
    // The checkbox is a small touch target, so its label toggles it too.
    this.bind('LabelAgree', () => {
      this.agreement.isChecked = !this.agreement.isChecked;
    });
    for (const [name, page] of Object.entries(PAGES)) {
      this.bind(name, () => openLegalPage(page));
    }
    this.node.find('LabelRecord')!.active = !!Core.config.game.outsidePages.filing;
  }

  /**
   * Clicks fire after the press animation, by which time a login may have started. They are ignored then, or
   * the dialog they open would stay up in the city.
   */
  private bind(name: string, onClick: () => void): void {
    BtnUtil.btnTween(this.part(name), () => this._canClick && onClick());
  }

  override start(): void {
    this.ctrl.viewOnStart();
    const account = this.ctrl.suggestedAccount;
    if (account) this.setAccountAndPassword(account, '');
    if (!isOnTikTok()) return;
    this.showAccountLayer(false);
    this.onBtnStartGameClick();
  }

  onBtnStartGameClick(): void {
    if (!this._canClick) return;
    Core.storage.set('MorvXieYiToggle', this.agreement.isChecked ? '1' : '');
    if (!this.agreement.isChecked) {
      Core.gui.toast(textByKey('morv_common_tips_27'));
      return;
    }
    const isTyped = this.part('AccountEnter').active;
    const account = isTyped ? this.typedAccount() : '';
    if (isTyped && !account) return;
    this.updateZZ(true);
    if (account) this.ctrl.requestAccount(account, '');
    this.ctrl.login();
  }

  /** Returns the typed account, falling back to the last one used. Prompts the player if there is neither. */
  private typedAccount(): string {
    const typed = this.accountBox.string.trim();
    if (typed) return typed;
    const last = this.ctrl.lastAccount;
    if (!last) Core.gui.toast(textByKey('morv_common_tips_7'));
    const account = last || (DebugSwitch.isShowGM ? makeAccount() : '');
    this.setAccountAndPassword(account, '');
    return account;
  }

  onBtnSeverListClick(): void {
    this.ctrl.openServerList();
  }

  onTapRepair(): void {
    this.ctrl.onTapRepair();
  }

  onOpenNoticeBtnClick(): void {
    this.openNotice();
  }

  /** If `list` is given, it replaces the cached notices. */
  openNotice(list?: readonly Notice[]): void {
    openNotices(list);
  }

  /**
   * Toggles the overlay that blocks the screen during login. On TikTok the login starts by itself, so the start
   * button shows only if that fails or the agreement is missing.
   */
  updateZZ(on: boolean): void {
    this.part('loginZZ').active = on;
    this.part('midNode').active = !on || !isOnTikTok();
    this.part('StartGameNote').active = on;
    this._canClick = !on;
  }

  requestLoginFailed(): void {
    this.updateZZ(false);
  }

  setGameVersion(version: string): void {
    this.setLabelStr(this.part('version'), `Ver: ${version}`);
  }

  showAccountLayer(on: boolean): void {
    this.part('AccountEnter').active = on;
  }

  setAccountAndPassword(account: string, _password: string): void {
    this.accountBox.string = account;
  }

  showServerName(name: string): void {
    this.setLabelStr(this.part('serverName'), name);
    this.part('startGame').active = true;
  }

  /** The dot beside the name, as in the list of servers. */
  showServerState(status: number | undefined): void {
    const path = `Sprite/Server/${status}`;
    this.part('serverState').getComponent(Sprite)!.frame =
      assets.take('MorvBundle', path, SpriteFrame) ?? null;
  }

  showServerButton(on: boolean): void {
    this.part('serverBtn').active = on;
  }

  showServerList(servers: ReadonlyMap<number, ServerRecord>, userData: ServerUserData): void {
    UIMgrCmpt.Instance.OpenPrefabByType(UIe.Prefab.chooseServer, [servers, userData]);
  }

  showBtnRepair(on: boolean): void {
    this.part('btnRepair').active = on;
  }

  hide(): void {
    this._ctrl = undefined;
    Core.gui.removeByNode(this.node, true);
  }

  private get agreement(): Toggle {
    return this.part('ToggleXIeYi').getComponent(Toggle)!;
  }

  private get accountBox(): EditBox {
    return this.part('accountED').getComponent(EditBox)!;
  }

  private part(name: string): Node {
    return this.node.find(name)!;
  }

  // Nothing calls the members below

  showStartGameNote(): void {
    this.part('StartGameNote').active = true;
  }
}
