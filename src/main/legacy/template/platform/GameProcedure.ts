/*
 * Keeps a few flags of the older flow and answers its calls with fixed results. `withAnswers`
 * builds the base class from `ProcedureFields` and from lists that pair a function with the method
 * names it answers for, so `newStartGame` does nothing and `checkIs64BitsCode` returns true. The
 * methods written out below change the flags or pass on to those answers, on one instance shared
 * through `getInstance`.
 */
import { always } from '#main/core/older/always';
import { nothing, withAnswers } from '#main/legacy/template/stores/methods';

class ProcedureFields {
  m_bReload?: boolean;
  m_bNotice?: boolean;
  videoData?: unknown;
  openedSelectRole = false;
}

/** The older template's game flow. The game has states of its own, so most of these steps do nothing. */
export default class GameProcedure extends withAnswers(
  ProcedureFields,
  [
    nothing,
    'GotoAppCfg enterStartSceneFirst newStartGame creatPlatform resetEventDispatcer enterStartScene',
    'enterStartSceneAfterLogout enterFightTestScene enterGuideLevel PayReceipt enterFightGuideScene',
    'createStartScene addSelectLeadLayer skipGuideLevel addNameLayer addXuZhangDialog OnRegister',
    'OnLogin popupAnnouncementLayer safeExecuteMainLua enterLuaTestScene',
    'initializeAfterFinishLaunching initMusic initSearchPath enterBackground enterForeground',
    'closeWaitPanelBuy releaseData SendInformationToPlatform showBulletin showRepair getExtraRes',
    'getConfigSuccess startHotUpdate afterHotUpdate newEnterGame normalLogin startCheckLogin',
    'finishGuideLevel keyPressed _initShaders _initServerData _initStats uninitialize',
  ],
  [always(null), 'getEventDispatcher'],
  [always(''), 'getItemIcon'],
  [async () => {}, 'createItemIcon createStoryLayerInFight createStoryLayerInFightById'],
  [always(0), 'utilsGetCurSrvId'],
  [always(false), 'checkGetExtraRes _utilsGetNetworkReachability _utilsGetNetworkWifi'],
  [always(true), 'checkIs64BitsCode'],
) {
  private static instance: GameProcedure | undefined;

  static getInstance(): GameProcedure {
    GameProcedure.instance ??= new GameProcedure();
    return GameProcedure.instance;
  }

  ResetReload(): void {
    this.m_bReload = false;
  }

  /**
   * Gives undefined until `ResetReload` has run, then false, unless outside code sets `m_bReload`.
   */
  IsReLoad(): boolean | undefined {
    return this.m_bReload;
  }

  /**
   * Entering only clears the reload flag; `_isFirst` has no effect.
   */
  enterSchoolFieldScene(_isFirst = false): void {
    this.ResetReload();
  }

  setCreateRoleFlag(): void {
    this.m_bNotice = false;
  }

  /**
   * Ends in the empty `newStartGame`, so nothing happens unless a subclass overrides it.
   */
  CallBack(): void {
    this.newStartGame();
  }

  loadData(): void {
    this.releaseData();
  }
}
