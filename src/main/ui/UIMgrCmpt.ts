import { Component } from '#engine/Component';
import { gameEvents } from '#engine/EventBus';
import { input } from '#engine/input';
import type { Node } from '#engine/Node';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { GameTime } from '#main/core/time/GameTime';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { C2S } from '#main/net/C2S';
import { NetworkClient } from '#main/net/NetworkClient';
import { requestContext } from '#main/net/requestContext';
import { HttpGetUserInfo } from '#main/net/requests/HttpGetUserInfo';
import { spc } from '#main/net/sproto/spc';
import type { CharacterRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { combatKeys } from '#main/ui/combatKeys';
import { features } from '#main/ui/features';
import { gmKeys } from '#main/ui/gmKeys';
import { LayerType } from '#main/ui/layers/LayerType';
import { startManagers } from '#main/ui/managerStarts';
import { reportRejections } from '#main/ui/notices/reportRejections';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';
import type { EUIName } from '#main/ui/UIConst';
import { UIID } from '#main/ui/UIID';

/** The overlay's panel, which can change its kind while it stands. */
interface LoadingPanel extends UICmpt {
  showLabel(): void;
}

interface TipPanel extends UICmpt {
  show(): void;
}

const BUNDLE = 'MorvBundle';
const DAY = 86_400;
const HEARTBEAT_SECONDS = 30;
const NEW_DAY_SECONDS = 5;
/** From this level on a player has friends, chat and team raids. */
const ONLINE_LEVEL = 5;

/** Pop-up panels of which several may stand on one another. */
const STACKING = ['firstGiftSelect', 'itemInfo', 'rewardPop', 'TIPS', 'unlockTip', 'Tips3'];

/** Opens panels by key, and keeps the logged-in game going: managers, long connection, new day. */
export class UIMgrCmpt extends Component {
  private static inst: UIMgrCmpt | undefined;

  /** The first read starts the `Dispatcher` too. */
  static get Instance(): UIMgrCmpt {
    if (!UIMgrCmpt.inst) {
      UIMgrCmpt.inst = new UIMgrCmpt();
      Dispatcher.init();
      reportRejections();
    }
    return UIMgrCmpt.inst;
  }

  /** The player's record as it last arrived. */
  tempData: Partial<CharacterRecord> = {};
  /** Start of the day on which the record arrived. */
  toDay0Time = 0;
  /** Panels that need the long connection. */
  readonly LongPrefabs: readonly string[] = ['chat/chatExternalMain', 'teamraid/teamraidmain'];
  loading: LoadingPanel | undefined;
  /** A team raid's own sign, shown together with the overlay. */
  teamLoadingNode: Node | undefined;
  pvpTip: Node | undefined;
  hasPvpTip = false;
  /** Guide pointers that are shown once a run. */
  readonly instGuide: string[] = [];

  GMNode: Node | undefined;
  GMWallNode: Node | undefined;
  GMGuide = false;

  isXrhlTip = false;
  isInGuideXrhl = false;
  maxPass = false;
  OpenWall = true;
  useOldArcaneMissiles = true;
  inWallGuide = false;
  /** The page to show after a battle; the main city without one. */
  LeaveBattlePanel: EUIName | undefined;
  LeaveBattlePanelIndex: number | undefined;
  ShopInitLocal = false;
  /** Tips that the player doesn't want to see again in this run. */
  SaveOnce: string[] = [];
  Guide2004: unknown;
  gameoverFunc: (() => void) | undefined;
  isPopWait = false;
  popWaitFunc: (() => void) | undefined;

  private runs = false;
  /** Ends an overlay that is still being loaded. */
  private loadingTicket = 0;

  // The logged-in game

  /** Takes up a fresh record, at the login and on each new day. */
  initData(character: CharacterRecord): void {
    if (!this.runs) this.initHandler();
    this.tempData = character;
    SPlayer.Inst.playerInfo = character;
    startManagers();
    const level = SPlayer.Inst.hGlobal.max_level;
    if (level >= ONLINE_LEVEL) this.connectLong();
    else if (level <= 1) this.isInGuideXrhl = true;
    if (!this.runs) this.startOnce();
  }

  private startOnce(): void {
    this.runs = true;
    if (DebugSwitch.isShowGM) this.openGM();
    this.schedule(this.longHeartbeat, HEARTBEAT_SECONDS);
    Core.message.on('UpdateEquip', this.calculateTotalCE, this);
    this.initNewDay();
  }

  private initHandler(): void {
    Core.message.on('OnUIMgrCmotCloseDrag', this.closeDrag, this);
    Core.message.on('OnUIMgrCmotOpenGM', this.openGM, this);
    Core.message.on('OnUIMgrCmotCloseGM', this.closeGM, this);
    Core.message.on('UIMgrCmptShow409', this.show409, this);
    Core.message.on('UIMgrCmptShow401', this.show401, this);
    Core.message.on('OnUIMgrCmptSetMaxPass', this.setMaxPass, this);
  }

  private longHeartbeat(): void {
    if (systemConfigs.LongConnection_Connect) NetworkClient.DoRequest('heartbeat', {}, () => {}, false);
  }

  async connectLong(): Promise<void> {
    if (!systemConfigs.LongConnection_Open) return;
    if (!(await spc.initData())) {
      console.error('sproto init failed, skip long connection');
      return;
    }
    NetworkClient.TcpConnect(() => this.verifyToken());
  }

  private verifyToken(): void {
    const args = {
      token: NetworkClient.LoginToken,
      account: NetworkClient.Instance.open_id,
      sid: Number(NetworkClient.Instance.serverId),
    };
    NetworkClient.DoRequest(
      'verify_token',
      args,
      (reply: { r?: number }) => {
        console.log('LOGIN_VERIFY_TOKEN', reply.r);
        if (reply.r === 0) features.online?.onConnect();
      },
      false,
    );
  }

  private initNewDay(): void {
    this.schedule(this.showNewDay, NEW_DAY_SECONDS);
  }

  /** A request that fails is made again at the next look. */
  private showNewDay(): void {
    const today = GameTime.TodayZeroSec;
    const before = this.toDay0Time;
    if (before === today || Number.isNaN(Number(before))) return;
    this.toDay0Time = today;
    const request = HttpGetUserInfo.f(({ jsonData }) => {
      this.initData(jsonData.character);
      gameEvents.emit('newDay');
    });
    request.failCallback = () => {
      this.toDay0Time = before;
    };
    C2S.c2h(request);
  }

  /** The next look fetches the record, as on a new day. */
  renewRecord(): void {
    this.toDay0Time = 0;
  }

  calculateTotalCE(): void {
    this.scheduleOnce(showPower, 0.1);
  }

  /** Whether the newcomers' sign-in opens by itself. */
  get needTipXrhl(): boolean {
    const channels = systemConfigs.TikTok_Newplayer_CheckIn_Channel ?? [];
    const platform = Core.config.game.operationPlatform ?? 'dev';
    if (!channels.includes('all') && !channels.includes(platform)) return false;
    if (SPlayer.Inst.hGlobal.max_level <= 1 || this.isXrhlTip) return false;
    const hidden = Core.storage.getNumber('TTXRHL') - GameTime.TodayZeroSec;
    if (hidden > 0 && hidden < DAY) return false;
    const end = SPlayer.Inst.playerInfo?.tasks?.NewplayerCheckIn?.endTime ?? 0;
    return !end || end >= GameTime.Now;
  }

  // Panels

  /** Opens the panel of a key. A list of three in `params` is data, callback and the callback's owner. */
  OpenPrefabByType(
    key: string,
    params: unknown = null,
    layer: LayerType = LayerType.UI,
    closeCallback?: () => void,
  ): void {
    if (key === UIe.Prefab.rewardPop) {
      const data = Array.isArray(params) && params.length === 3 ? params[0] : params;
      this.showLevelBoxAward(data, closeCallback);
      return;
    }
    if (this.LongPrefabs.includes(key) && !NetworkClient.Instance.longOpen) {
      TipsMgr.show('connectLong');
      return;
    }
    const path = key === UIe.Prefab.rewardPopOld ? UIe.Prefab.rewardPop : key;
    PoolSystem.Inst.getNode(BUNDLE, path, (error, node) => {
      if (!node) {
        console.error(error);
        return;
      }
      const panel = node.getComponent(UICmpt);
      panel?.initParams(params);
      if (panel) panel.url = path;
      this.place(node, panel, layer);
    });
  }

  private place(node: Node, panel: UICmpt | null, layer: LayerType): void {
    const { ui, popup } = Core.gui;
    if (layer === LayerType.UI) {
      if (panel) panel.popType = 1;
      ui.addChild(node);
      return;
    }
    if (layer !== LayerType.PopUp && layer !== LayerType.PopUp2) {
      node.destroy();
      return;
    }
    const stacking = layer === LayerType.PopUp ? [...STACKING, 'ItemBoxDetail'] : STACKING;
    if (isOpen(popup, node.name) && !stacking.some((name) => node.name.includes(name))) {
      console.log('界面已经存在了');
      node.destroy();
      return;
    }
    popup.active = true;
    if (layer === LayerType.PopUp) TweenUtil.commonLayerPop2(node);
    popup.addChild(node);
  }

  showLevelBoxAward(data: unknown, closeCallback?: () => void): void {
    Core.gui.open(UIID.AwardDialog, data, {
      onAdded: (node) => features.rewards?.show(node, data, closeCallback),
    });
  }

  show401(): void {
    this.OpenPrefabByType(UIe.Prefab.CommonTips2, { type: 1 }, LayerType.PopUp);
  }

  show409(): void {
    this.OpenPrefabByType(UIe.Prefab.CommonTips2, { type: 2 }, LayerType.PopUp);
  }

  // The connection's overlay

  /** Type 1: a slow request; 2: connecting again. */
  showLoading(type: number): void {
    if (this.loading?.isValid) {
      if (this.loading._params === type) return;
      this.loading.initParams(type);
      this.loading.showLabel();
      return;
    }
    if (this.teamLoadingNode?.isValid) this.teamLoadingNode.active = true;
    const ticket = ++this.loadingTicket;
    PoolSystem.Inst.getNode(BUNDLE, UIe.Prefab.Loading2, (error, node) => {
      const panel = node?.getComponent(UICmpt) as LoadingPanel | undefined;
      if (!node || !panel) {
        console.error(error);
        return;
      }
      if (ticket !== this.loadingTicket) {
        node.destroy();
        return;
      }
      panel.initParams(type);
      this.loading = panel;
      Core.gui.system.active = true;
      Core.gui.system.addChild(node);
    });
  }

  hideLoading(): void {
    this.loadingTicket++;
    gameEvents.emit('hideLoading2');
    if (this.loading?.isValid) this.loading.doClose();
    this.loading = undefined;
    if (this.teamLoadingNode?.isValid) this.teamLoadingNode.active = false;
  }

  // Players' invitations

  showPvpTip(): void {
    if (features.battle?.isRunning()) return;
    const tip = this.pvpTip;
    if (tip && !tip.isValid) {
      this.pvpTip = undefined;
      this.OpenPrefabByType(UIe.Prefab.pvpTip);
    } else if (tip?.parent) {
      (tip.getComponent(UICmpt) as TipPanel | null)?.show();
      tip.moveToTop();
    } else if (!this.hasPvpTip) {
      this.hasPvpTip = true;
      this.OpenPrefabByType(UIe.Prefab.pvpTip, null, LayerType.PopUp2);
    }
  }

  // The guide and the battle

  createGuide(
    node: Node,
    guideId: string,
    stepId: string,
    text?: string,
    delay?: number,
    once = false,
  ): void {
    const key = `${guideId}_${stepId}`;
    if (once && this.instGuide.includes(key)) return;
    if (once) this.instGuide.push(key);
    features.guide?.point(node, { guideId, stepId, text, delay });
  }

  clearCombat(): void {
    for (const key of combatKeys) Core.storage.remove(key);
  }

  closeDrag(): void {
    features.battle?.endDrag();
  }

  setMaxPass(_event: string, data: { maxPass: boolean }): void {
    this.maxPass = data.maxPass;
  }

  doGameoverFunc(): void {
    const run = this.gameoverFunc;
    this.gameoverFunc = undefined;
    run?.();
  }

  // Developers' keys

  openGM(): void {
    input.keys.on('key-down', this.gm, this);
  }

  closeGM(): void {
    input.keys.off('key-down', this.gm, this);
  }

  gm(key: number): void {
    gmKeys[key]?.(this);
  }
}

/** A panel that is closing makes room for the next of its kind. */
function isOpen(layer: Node, name: string): boolean {
  return layer.children.some((node) => node.name === name && !node.getComponent(UICmpt)?.isClosing);
}

function showPower(): void {
  features.power?.calculate(true);
}

requestContext.screen = UIMgrCmpt;
