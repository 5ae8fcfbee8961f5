import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { isChannelListed } from '#main/core/config/platform';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventMessage } from '#main/core/events/EventMessage';
import { features, provide } from '#main/core/features';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import type { CodeTextKey } from '#main/lang/TextKey';
import { PostQueue } from '#main/net/http/PostQueue';
import { NetworkClient } from '#main/net/NetworkClient';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import type { RewardReply } from '#main/player/RewardReply';
import type { CharacterRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { clearCombatKeys } from '#main/ui/combatKeys';
import { LayerType } from '#main/ui/layers/LayerType';
import { ConnectionOverlay, type LoadingPanel } from '#main/ui/manager/ConnectionOverlay';
import { DeveloperKeys } from '#main/ui/manager/DeveloperKeys';
import { LongConnection } from '#main/ui/manager/LongConnection';
import { NewDayWatch } from '#main/ui/manager/NewDayWatch';
import { PanelOpener } from '#main/ui/manager/PanelOpener';
import { startManagers } from '#main/ui/managerStarts';
import { reportRejections } from '#main/ui/notices/reportRejections';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';
import type { EUIName } from '#main/ui/UIConst';

interface TipPanel extends UICmpt {
  show(): void;
}

const NEW_DAY_SECONDS = 5;
/** The level that unlocks friends, chat and team raids. */
export const ONLINE_LEVEL = 5;

/**
 * Facade for the logged-in game: panels, managers, socket connection and day rollover. Implemented in
 * `manager/`.
 */
export class UIMgrCmpt extends Component {
  private static inst: UIMgrCmpt | undefined;

  /** The first access also initialises the `Dispatcher`. */
  static get Instance(): UIMgrCmpt {
    if (!UIMgrCmpt.inst) {
      UIMgrCmpt.inst = new UIMgrCmpt();
      Dispatcher.init();
      reportRejections();
    }
    return UIMgrCmpt.inst;
  }

  /** The most recently received player record. */
  tempData: Partial<CharacterRecord> = {};
  /** Panels that require the socket connection. */
  readonly LongPrefabs: readonly string[] = ['chat/chatExternalMain', 'teamraid/teamraidmain'];
  pvpTip: Node | undefined;
  hasPvpTip = false;
  /** Guide pointers that are shown once per session. */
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
  /** The page to show after a battle; defaults to the one that leads into it. */
  LeaveBattlePanel: EUIName | undefined;
  LeaveBattlePanelIndex: number | undefined;
  ShopInitLocal = false;
  /** Tips the player has suppressed for this session. */
  SaveOnce: string[] = [];
  Guide2004: unknown;
  gameoverFunc: (() => void) | undefined;
  isPopWait = false;
  popWaitFunc: (() => void) | undefined;

  /** While the record is stale: whether nothing is wrong, and only news has to be followed. */
  isBehindNews = false;

  private runs = false;
  private readonly panels = new PanelOpener();
  private readonly overlay = new ConnectionOverlay();
  private readonly connection = new LongConnection();
  private readonly newDay = new NewDayWatch((character) => this.initData(character));
  private readonly developerKeys = new DeveloperKeys(this);

  // Session

  /** Initialises from a new player record, at login and on each new day. */
  initData(character: CharacterRecord): void {
    if (!this.runs) this.initHandler();
    this.tempData = character;
    SPlayer.Inst.playerInfo = character;
    startManagers();
    if (hasPassed(ONLINE_LEVEL)) this.connectLong();
    else if (!hasPassed(2)) this.isInGuideXrhl = true;
    if (!this.runs) this.startOnce();
  }

  private startOnce(): void {
    this.runs = true;
    if (DebugSwitch.isShowGM) this.openGM();
    this.connection.startHeartbeat();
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

  connectLong(): Promise<void> {
    return this.connection.connect();
  }

  /** Start of the day on which the record was received. */
  get toDay0Time(): number {
    return this.newDay.dayStart;
  }

  set toDay0Time(time: number) {
    this.newDay.dayStart = time;
  }

  private initNewDay(): void {
    this.schedule(this.showNewDay, NEW_DAY_SECONDS);
    // Whoever comes back to a page that was open overnight taps sooner than that.
    Core.message.on(EventMessage.GAME_ENTER, this.showNewDay, this);
  }

  /** Fetches the record if it is out of date. */
  showNewDay(): void {
    this.newDay.check();
  }

  /** Makes the next check refetch the player record, as on a new day. */
  renewRecord(): void {
    this.toDay0Time = 0;
    this.isBehindNews = false;
  }

  /** Refetches the player record at once, for news that came without the counts that it changed. */
  followNews(): void {
    const isWell = !this.isRecordStale;
    this.renewRecord();
    this.isBehindNews = isWell;
    this.showNewDay();
  }

  /** True from a lost reply, or from midnight, until the record has arrived again. */
  get isRecordStale(): boolean {
    return this.newDay.isDue || PostQueue.holds('global_get_character');
  }

  /** Whether a stale record is only yesterday's. */
  get isRecordOvernight(): boolean {
    return this.newDay.isOvernight;
  }

  calculateTotalCE(): void {
    this.scheduleOnce(showPower, 0.1);
  }

  /** Whether the new player check-in opens automatically. */
  get needTipXrhl(): boolean {
    if (!isChannelListed(systemConfigs.TikTok_Newplayer_CheckIn_Channel)) return false;
    if (!hasPassed(2) || this.isXrhlTip) return false;
    const hidden = Core.storage.getNumber('TTXRHL') - GameTime.TodayZeroSec;
    if (hidden > 0 && hidden < DAY) return false;
    const end = SPlayer.Inst.playerInfo?.tasks?.NewplayerCheckIn?.endTime ?? 0;
    return !end || end >= GameTime.Now;
  }

  // Panels

  /** Opens a panel by key. An array of three in `params` is treated as data, callback and callback owner. */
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
    this.panels.open(path, params, layer);
  }

  /**
   * Opens a pop-up that the player didn't ask for. The taps that come right after go to the screen below, and it
   * closes if they start a battle.
   */
  openUnasked(key: string, params: unknown = null): void {
    this.panels.open(key, params, LayerType.PopUp, true);
  }

  showLevelBoxAward(data: RewardReply | null, closeCallback?: () => void): void {
    features.rewards.show(data, closeCallback);
  }

  show401(): void {
    this.OpenPrefabByType(UIe.Prefab.CommonTips2, { type: 1 }, LayerType.PopUp);
  }

  show409(): void {
    this.OpenPrefabByType(UIe.Prefab.CommonTips2, { type: 2 }, LayerType.PopUp);
  }

  // Connection overlay

  get loading(): LoadingPanel | undefined {
    return this.overlay.panel;
  }

  /** A team raid's own indicator, shown together with the overlay. */
  get teamLoadingNode(): Node | undefined {
    return this.overlay.teamNode;
  }

  set teamLoadingNode(node: Node | undefined) {
    this.overlay.teamNode = node;
  }

  /** Type 1: a slow request; 2: reconnecting. */
  showLoading(type: number): void {
    this.overlay.show(type);
  }

  hideLoading(): void {
    this.overlay.hide();
  }

  // Player invitations

  showPvpTip(): void {
    if (features.battle.isRunning()) return;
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

  // Guide and battle

  createGuide(
    node: Node,
    guideId: string,
    stepId: string,
    text?: CodeTextKey,
    delay?: number,
    once = false,
  ): void {
    const key = `${guideId}_${stepId}`;
    if (once && this.instGuide.includes(key)) return;
    if (once) this.instGuide.push(key);
    features.guide.point(node, { guideId, stepId, text, delay });
  }

  clearCombat(): void {
    clearCombatKeys();
  }

  closeDrag(): void {
    features.battle.endDrag();
  }

  setMaxPass(_event: string, data: { maxPass: boolean }): void {
    this.maxPass = data.maxPass;
  }

  doGameoverFunc(): void {
    const run = this.gameoverFunc;
    this.gameoverFunc = undefined;
    run?.();
  }

  // Developer shortcuts

  openGM(): void {
    this.developerKeys.enable();
  }

  closeGM(): void {
    this.developerKeys.disable();
  }

  gm(key: number): void {
    this.developerKeys.press(key);
  }
}

function showPower(): void {
  LogicFormula.calculateTotalCE(true);
}

provide('uiManager', UIMgrCmpt);
