/*
 * Spreads the login reply over the stores and global values. The reply is an array-like block, and
 * each element is handed by its position to the store that keeps it. `InitAll` does this first,
 * then adds the listener for a new day, and finally asks the server for the avatar and red packet
 * data that the reply does not supply. The home data is requested separately, through
 * `sendHomeMessage`.
 */
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { ServerConfig } from '#main/legacy/template/account/ServerConfig';
import init2 from '#main/legacy/template/hub/init2';
import type { Block } from '#main/legacy/template/stores/blocks';
import type { RoleExtension } from '#main/legacy/template/stores/home/PackRoleExtendData';
import { GlobalData } from '#main/legacy/template/values/GlobalData';
import { sendMessage } from '#main/net/sendMessage';

/** The login reply. These are the elements that the stores keep something of. */
export interface UserInfo extends Block {
  /**
   * Optional elements may be missing from the reply; `_initServerData` gives some of them a
   * substitute.
   */
  readonly 2?: number[];
  readonly 5?: Block;
  readonly 6: number;
  readonly 9?: Block;
  readonly 10: number;
  readonly 11: number;
  readonly 26?: number;
  readonly 29?: RoleExtension;
  readonly 30: number;
}

/** Fills the older template's stores and global values with the player, as the server sends it at login. */
export default class GameInit {
  readonly _func_id = 0;

  /**
   * The stores are filled before the requests go out, so the avatar callback finds them ready.
   */
  InitAll(userInfo: UserInfo): void {
    this._initServerData(userInfo);
    this._initForeverEvent();
    sendMessage([], protocol_id.GET_AVATAR_INFO, (body) => {
      // Only position 2 of the avatar reply is used here. The hub is looked up when the reply
      // arrives.
      init2.getInstance().Chat.setAllQiPaoList((body as Block)[2]);
    });
    sendMessage([], protocol_id.GET_RED_BAG_LIST);
  }

  /**
   * Not part of `InitAll`, so the caller decides when the home data is needed.
   */
  sendHomeMessage(): void {
    sendMessage([], protocol_id.GET_HOME_INFO);
    sendMessage([], protocol_id.GET_HOME_FARM_INFO);
    sendMessage([], protocol_id.HOME_GET_EXPLORE_INFO);
    sendMessage([], protocol_id.GET_HOME_Furniture_List);
  }

  private _initServerData(userInfo: UserInfo): void {
    const hub = init2.getInstance();
    // Without activities, the calls that take them below get an empty list instead of undefined.
    const activities = userInfo[9] ?? [];
    hub.Base.init(userInfo[0]);
    hub.Teams.init(userInfo[2]);
    hub.Items.initItemTime(userInfo[13]);
    hub.Items.init(userInfo[3]);
    hub.Heros.init(userInfo[4]);
    // At this point base data, teams, items and heroes are filled, but the global values and
    // activities below are not, so a listener that runs at once must not rely on those.
    EventDispatcher.emit('checkFirstRecharge');

    GlobalData.g_CherryTeamList = userInfo[5] || [];
    // Server time minus local time in seconds; `Date.now` counts milliseconds, hence the division.
    // If the server says 1000 and the device 1005, the result is -5, which added to local time
    // gives server time.
    GlobalData.g_server_time_delta = userInfo[6] - Math.round(Date.now() / 1000);
    // `??` keeps an offset of 0 as a real value. The earlier zone survives only if the
    // configuration brought no offset.
    GlobalData.g_server_time_zone =
      ServerConfig.getInstance().getTimeOffset() ?? GlobalData.g_server_time_zone;
    hub.BuyResource.init(userInfo[8]);
    hub.Base.initAvatarInfo(activities);
    GlobalData.g_open_sever_day = userInfo[10];
    GlobalData.g_refresh_day_hour = userInfo[11];

    hub.BuyResource.SetSerialPayAwarded(userInfo[15]);
    hub.BuyResource.SetOpenSvrTime(userInfo[16]);
    hub.Base.InitTactics(userInfo[21]);
    // A missing merge time is passed on as 0.
    hub.Base.setMergeTime(userInfo[26] || 0);
    // This call and the next two are given nothing from the reply.
    hub.Base.initActivityIds();
    hub.Base.initPoster();
    hub.Stage.refreshStageInfo();
    hub.Activity.initActivityData(activities);
    hub.ActivityRankData.initActivityRankRewardData(activities);
    hub.ActivityRankData.initActivityRankFightRewardData(activities);
    hub.Activity.initFirstTotalRechargeState(activities);
    hub.PackRoleExtendData.setPackRoleExtendData(userInfo[29]);
    hub.Base.setRechargeShowRatio(userInfo[30]);
    hub.Base.setSkillDataVec(userInfo[34]);
  }

  /** Each login adds one more listener. */
  private _initForeverEvent(): void {
    // The hub is looked up when the event fires, not when the listener is added.
    EventDispatcher.on('cross_day', () => init2.getInstance().Stage.refreshStageInfo());
  }
}
