/*
 * Carries the login screen from its first requests to the moment the game takes over. On start it
 * asks for the update version, the server list and the notices side by side, and the server list
 * reply picks a server for the player. A login then sends the account with that server's id; a
 * refusal unlocks the view, while a success stores the token and connection details and starts the
 * game after a delay. Replies can arrive after the view is gone, so view calls go through an
 * optional reference that `hide` clears.
 */
import { askToRetry } from '#boot/askToRetry';
import { LoadingCtrl } from '#boot/LoadingCtrl';
import { assets } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import { storage, storedKeys, system } from '#engine/system';
import { isCurrent } from '#game/notices/NoticeModel';
import { keepNotices } from '#game/notices/openNotices';
import { compareVersions } from '#game/states/compareVersions';
import { nativeUpdates } from '#game/states/hotUpdate/nativeUpdates';
import { UpdateStore } from '#game/states/hotUpdate/UpdateStore';
import type { LoginView } from '#game/states/LoginView';
import { formatOpenServerTime, openServers, sortServers } from '#game/states/serverOrder';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { isOnTikTok } from '#main/core/config/platform';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';
import { C2S } from '#main/net/C2S';
import type { Notice } from '#main/net/http/Notice';
import { LoginInfo, type ServerRecord, type ServerUserData, type UpdateVersion } from '#main/net/LoginInfo';
import { makeAccount } from '#main/net/makeAccount';
import { NetworkClient } from '#main/net/NetworkClient';
import {
  HttpGetAllServerList,
  HttpGetNotice,
  HttpGetResVersion,
  HttpLogin,
} from '#main/net/requests/loginRequests';
import { Morv } from '#main/player/Morv';
import { NativeMgr } from '#main/sdk/NativeMgr';
import { SDKMgr } from '#main/sdk/SDKMgr';
import { wechat } from '#main/sdk/wechat/runtime';
import { systemConfigs } from '#main/tables/initConfig';
import { ExcelMServerInfo } from '#main/tables/settings/ExcelMServerInfo';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/**
 * In milliseconds, counted from the successful login reply to `startGame`.
 */
const START_DELAY = 1000;

/** The texts for the server's reasons. */
const REFUSALS = new Map<string, TextKey>([
  ['query fail', 'error403'],
  ['record damaged', 'errorRecordDamaged'],
  ['server full', 'errorServerFull'],
]);

/** Storage key prefix of paid but undelivered orders, followed by the player id. Repair preserves them. */
const PENDING_ORDERS = 'localOreder';

/** Handles the login screen's requests to the login server. */
export class LoginCtrl {
  /** Open servers, in display order. */
  readonly serverMap = new Map<number, ServerRecord>();
  userData: ServerUserData = {};
  private _view: LoginView | undefined;

  constructor() {
    // Both listeners live until `hide`, which must pass the same method and target to remove them.
    Core.message.on('HideLoginView', this.onHideLoginViewEvent, this);
    gameEvents.on('chooseServer', this.chooseServer, this);
  }

  setView(view: LoginView): void {
    this._view = view;
  }

  viewOnLoaded(): void {
    const { version } = Core.config.game;
    LoginInfo.loginInfo.resVersion = version;
    this._view?.setGameVersion(version);
  }

  viewOnStart(): void {
    LoadingCtrl.Inst.hide();
    const updates = UpdateStore.open();
    // Repair is offered only when an update store exists and holds something, so a client without
    // downloaded updates does not see the button.
    this._view?.showBtnRepair(!!updates && !updates.isEmpty);
    this._view?.showAccountLayer(!NativeMgr.Inst.isNative() && !wechat().login);
    NativeMgr.Inst.sendEvent('getChannelCode', '', (codes) => LoginInfo.setChannelCodes(codes));
    this.askServer();
  }

  /**
   * Also serves as the retry after a failed server list, so a retry asks for the version and the
   * notices again too.
   */
  private askServer(): void {
    this.getUpdateVersion();
    this.sendServerList();
    this.getNotice();
  }

  hide(): void {
    Core.message.off('HideLoginView', this.onHideLoginViewEvent, this);
    gameEvents.off('chooseServer', this.chooseServer, this);
    this._view?.hide();
    this._view = undefined;
  }

  onHideLoginViewEvent(): void {
    this.hide();
  }

  /**
   * Accepts ids as numbers or strings, since stored and received ids differ in type. An id without
   * a table row gives an empty name, and one outside `serverMap` gives an undefined status.
   */
  chooseServer(id: number | string): void {
    const name = ExcelMServerInfo.Inst.getDataById(Number(id))?.name ?? '';
    Morv.myself.account.serverName = name;
    Morv.myself.account.serverId = String(id);
    this._view?.showServerName(name);
    this._view?.showServerState(this.serverMap.get(Number(id))?.status);
  }

  // Login

  /** Logs in through the channel SDK. Without a channel, the typed account has already been sent. */
  doLogin(): void {
    SDKMgr.Inst.login(
      (debug) => {
        // In this case nothing is sent from here: `requestAccount` has done that, and only the
        // account field is refilled.
        if (debug) {
          this._view?.setAccountAndPassword(this.lastAccount || makeAccount(), '');
          return;
        }
        this.sendLogin();
        Core.storage.set('MorvAccount', LoginInfo.loginInfo.uid);
      },
      (reason) => {
        console.error('[LoginCtrl>doLogin]>>', reason);
        this._view?.requestLoginFailed();
      },
    );
  }

  login(): void {
    this.doLogin();
  }

  requestAccount(account: string, _password: string): void {
    // The typed account serves as both the user id and the login code. It is stored before the
    // reply arrives, so `lastAccount` returns it even if the login is refused.
    LoginInfo.loginInfo.uid = account;
    LoginInfo.loginInfo.code = account;
    Core.storage.set('MorvAccount', account);
    this.sendLogin();
  }

  sendLogin(): void {
    const fields = isOnTikTok() ? LoginInfo.loginInfo_TikTok : LoginInfo.loginInfo;
    // Falls back to server 1 when no usable id is set: '12' gives 12, while '' or text that is not
    // a number gives 1. The same `sid` goes to both outcomes, so choosing another server meanwhile
    // does not affect them.
    fields.sid = Number(Morv.myself.account.serverId) || 1;
    const request = HttpLogin.f(fields, ({ jsonData }) => {
      if (jsonData.error_code) this.onRefused(jsonData.error_code, fields.sid);
      else this.onLoggedIn(jsonData, fields.sid);
    });
    // A failed request has no reason from the server; the empty one is not in `REFUSALS`, so the
    // general login error is shown.
    request.failCallback = () => this.onRefused('', fields.sid);
    C2S.c2h(request);
  }

  private onRefused(reason: string, sid: number): void {
    let message = lang.format(REFUSALS.get(reason) ?? 'errorLogin');
    // Handled apart from `REFUSALS` because its text takes the opening time as a parameter, shown
    // as '--' when none can be formatted.
    if (reason === 'server stop') {
      const time = formatOpenServerTime(this.getServerCreateTime(sid)) || '--';
      message = lang.format('serverStop', { time });
    }
    TipsMgr.show(message);
    // Lifts the overlay and accepts clicks again; without this the player could not try another
    // login.
    this._view?.updateZZ(false);
  }

  private onLoggedIn(reply: { token: string; server: ServerRecord }, sid: number): void {
    // The token and server must be in place before `startGame` announces the login.
    this.doResponse(reply);
    Core.storage.set('MorvServerID', sid);
    if (LoginInfo.accountId) Core.storage.set('MorvAccount', LoginInfo.accountId);
    setTimeout(() => this.startGame(), START_DELAY);
  }

  doResponse({ token, server }: { token: string; server: ServerRecord }): void {
    const client = NetworkClient.Instance;
    client.loginToken = token;
    NetworkClient.serverInfo = server;
    client.tcpHost = server.longHost ?? '';
    client.tcpPort = server.longPort ?? 0;
    // Without a long connection host, both switches are turned off. Nothing here turns them on
    // again, so a server with a host leaves them as configured.
    if (server.longHost) return;
    systemConfigs.LongConnection_Open = false;
    systemConfigs.LongConnection_Connect = false;
  }

  startGame(): void {
    // Hiding first removes the listeners and the view, so the loading screen is not shown over a
    // live login screen.
    this.hide();
    LoadingCtrl.Inst.reset();
    LoadingCtrl.Inst.show();
    Core.message.dispatchEvent('LoginSuccess');
  }

  // Versions, servers, notices

  getUpdateVersion(): void {
    const { operationPlatform, version } = Core.config.game;
    const request = HttpGetResVersion.f({ sdk: operationPlatform || null, resVersion: version }, () => {
      const update = LoginInfo.updateVersion!;
      console.log('[LoginCtrl>getUpdateVersion]>>', version, update.version);
      // Goes on only where native updates exist, the reply has a download address and the client
      // is older. An equal version compares as 0 and ends here.
      if (!nativeUpdates() || !update.hotUrl || compareVersions(version, update.version) >= 0) return;
      // Type 1 is offered each time, type 2 only when due, and other types not at all.
      // `isUpdateDue` writes to storage, so it must stay behind the type check.
      if (update.hotType === 1 || (update.hotType === 2 && this.isUpdateDue()))
        this.offerUpdate(update).catch(console.error);
    });
    C2S.c2h(request);
  }

  /** The player can log in meanwhile. */
  private async offerUpdate({ hotUrl, version }: UpdateVersion): Promise<void> {
    const { ClientUpdate } = await import('#game/states/hotUpdate/ClientUpdate');
    const [update] = await Promise.all([ClientUpdate.find(hotUrl, version), assets.complete()]);
    // The view is checked after the wait because a login may have removed it, and the panel would
    // then open over the game.
    if (update && this._view) openPanel(UIe.Prefab.hotupdate, update);
  }

  /** An optional update is offered from the second launch onwards. */
  private isUpdateDue(): boolean {
    const isDue = Core.storage.get('MorvGameUpdate') !== '';
    Core.storage.set('MorvGameUpdate', !isDue);
    return isDue;
  }

  sendServerList(): void {
    const request = HttpGetAllServerList.f(this.lastAccount || makeAccount(), ({ jsonData }) =>
      this.takeServers(jsonData.serverList ?? [], jsonData.userData ?? {}),
    );
    request.failCallback = () => {
      // Once the screen is hidden the list is no longer needed, so the failure passes without a
      // prompt.
      if (this._view) askToRetry(() => this.askServer());
    };
    C2S.c2h(request);
  }

  private takeServers(servers: ServerRecord[], userData: ServerUserData): void {
    const now = new Date();
    this.userData = userData;
    // The map is rebuilt before `chooseServer` runs, since that reads the chosen server's status
    // from it.
    this.serverMap.clear();
    for (const server of openServers(servers, now)) this.serverMap.set(server.id, server);
    const [first] = sortServers(servers, now.toISOString());
    // The server named in the reply wins, then the one stored on this device, then the first in
    // sorted order. With no last server and a stored 7, server 7 is chosen; a 0 counts as missing.
    // If all three are missing, no server is selected.
    const chosen = userData.lastServer || Core.storage.getNumber('MorvServerID') || first?.id;
    if (chosen) this.chooseServer(chosen);
    this._view?.showServerButton(this.serverMap.size > 1);
  }

  getServerCreateTime(id: number | string): string {
    // Looks in the full list first, because a server that is not open yet may be absent from
    // `serverMap`. Ids are compared as numbers, so '3' matches 3.
    const servers = LoginInfo.serverList?.serverList ?? [];
    const server = servers.find((each) => Number(each.id) === Number(id)) ?? this.serverMap.get(Number(id));
    return server?.createTime ?? '';
  }

  getNotice(): void {
    C2S.c2h(
      HttpGetNotice.f(({ jsonData }) => {
        const list = (jsonData.list ?? []) as Notice[];
        keepNotices(list);
        // One current notice that is not quiet is enough to open the panel, which then gets the
        // whole list.
        if (list.some((notice) => isCurrent(notice) && !notice.isQuiet)) this._view?.openNotice(list);
      }),
    );
  }

  openServerList(): void {
    if (this.serverMap.size) this._view?.showServerList(this.serverMap, this.userData);
  }

  // Repair

  onTapRepair(): void {
    const info = NativeMgr.Inst.isNative() ? 'logintip3' : 'logintip4';
    TipsMgr.show4(lang.format('tip'), lang.format(info), lang.format('sure'), () => this.repair());
  }

  private repair(): void {
    for (const key of storedKeys()) if (!key.startsWith(PENDING_ORDERS)) storage.removeItem(key);
    UpdateStore.open()?.clear();
    // Only native clients restart; elsewhere the player stays on the login screen, which is why
    // the confirmation text differs.
    if (NativeMgr.Inst.isNative()) system.restart();
  }

  get lastAccount(): string {
    return Core.storage.get('MorvAccount');
  }

  /** Initial value of the account field. */
  get suggestedAccount(): string {
    return this.lastAccount || (DebugSwitch.isShowGM ? makeAccount() : '');
  }
}
