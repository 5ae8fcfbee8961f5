/*
 * Runs the event screen: it fetches the activities, offers a tab for each open event and fills the
 * area of the chosen one. `start` picks the first open tab and calls `show`; a tab tap and a new
 * day call it again. `show` sends the challenge and pack tabs through `showRows` and the
 * championship through `showChampionship`. Both set `limitTime`, from which the one-second
 * countdown runs. Rows hold the manager's records and report back to `onRowUsed`.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import type { Toggle } from '#engine/widgets/Toggle';
import { ActivityStriveRankItemCmpt } from '#game/events/limit/ActivityStriveRankItemCmpt';
import { frameCell } from '#game/events/limit/frameCell';
import {
  LimitActivityItemCmpt,
  type LimitRowParams,
  LimitTab,
} from '#game/events/limit/LimitActivityItemCmpt';
import { LimitActivityMgr } from '#game/events/limit/LimitActivityMgr';
import { timeLeftText } from '#game/events/shared/timeLeftText';
import { fillCells } from '#game/shop/RowCell';
import { serverOfId } from '#game/social/players/openPlayer';
import { GameTime } from '#main/core/time/GameTime';
import { lang } from '#main/lang/Language';
import type { TranslateLabel } from '#main/lang/TranslateLabel';
import type { LimitActivity, LimitPack, LimitTask } from '#main/net/contracts/limitEvents';
import type { Standings } from '#main/net/contracts/races';
import type { RankRecord } from '#main/net/contracts/rank';
import { NetworkClient } from '#main/net/NetworkClient';
import type { Keyed } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import {
  limitRankSingleRewardConfig,
  limitRankTypeConfig,
  limitTimeChallengeConfig,
  limitTimeShopConfig,
} from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

const MEDALS = 3;

/** Claimable tasks come first, then the claimed ones, then the unfinished. */
const taskWeight = ({ isFinish, isPicked }: LimitTask) => (isPicked ? -1 : isFinish ? -2 : 0);

function isSoldOut({ id }: LimitPack): boolean {
  // A pack is found by two keys: its table row's `type` names the activity in the manager's map,
  // and `id` the entry within it.
  return LimitActivityMgr.Instance.getlimitTimeShopIsLq(limitTimeShopConfig.GetConfig(id)?.type ?? '', id);
}

/** The limited challenge, the special packs and the skill championship, each on a tab. */
export class LimitActivityUICmpt extends UICmpt {
  Box1: Node;
  Box2: Node;
  list1: Node;
  list2: Node;
  emptyNode: Node;
  btn1: Toggle;
  btn2: Toggle;
  btn3: Toggle;
  activityTime: Label;
  tabName: TranslateLabel;
  activityDes: Label;
  /** The banner. */
  guanggao: Sprite;
  /** The own row of the standings. */
  mypaiming: Node;
  mingziText: Label;
  /** The item that the championship counts. */
  daojusuipian: Sprite;
  /** The championship's title. */
  jinengzhengbazi: Sprite;
  /** Holds the avatar frame of the first place. */
  frame: Node;
  limitActivityItem: Prefab;
  activityStriveRankItem: Prefab;
  playerHeadK: Prefab;

  btnType: number = LimitTab.none;
  /** When the shown activity ends; 0 for none. */
  limitTime = 0;
  limitRankTypeId = '';

  override onEnable(): void {
    this.listen(gameEvents, 'newDay', this.show);
  }

  override onDisable(): void {
    gameEvents.emit('LiIMIT_ACTIVITY');
  }

  override start(): void {
    const limits = LimitActivityMgr.Instance;
    limits.getLimitActivityInfo(() => {
      // The screen may have been closed before the reply.
      if (!this.isValid) return;
      // The order is the preference: `||=` sets `btnType` only while it is 0, so an open
      // championship wins over an open challenge, and that over the packs. With nothing open it
      // stays `LimitTab.none`.
      const tabs = [
        [LimitTab.championship, this.btn3, limits.limitZhengBaBtnShow()],
        [LimitTab.challenge, this.btn1, limits.limitTimeChallenge_open()],
        [LimitTab.packs, this.btn2, limits.limitTimeShop_open()],
      ] as const;
      for (const [tab, toggle, isOpen] of tabs) {
        toggle.node.active = isOpen;
        if (isOpen) this.btnType ||= tab;
      }
      this.show();
    });
  }

  show(): void {
    const { limitTimeChallengeAll, limitTimeShopAll } = LimitActivityMgr.Instance;
    const tab = this.btnType;
    RES.loadImgUiAsync('Activity/广告位1', this.guanggao);
    // Tabs 1, 2 and 3 map to indexes 0, 1 and 2; tab 0 gives -1, which finds no toggle.
    [this.btn1, this.btn2, this.btn3][tab - 1]?.setSilently(true);
    this.Box2.active = this.jinengzhengbazi.node.active = tab === LimitTab.championship;
    this.Box1.active = this.activityDes.node.parent!.active = !this.Box2.active;
    if (tab === LimitTab.challenge) {
      this.tabName.text = 'limit_tiaozhan';
      this.activityDes.string = lang.format('limit_Challenge');
      this.showRows(limitTimeChallengeAll, limitTimeChallengeConfig, taskWeight);
    } else if (tab === LimitTab.packs) {
      this.tabName.text = 'tehui_libao';
      this.activityDes.string = lang.format('limit_shop');
      this.showRows(limitTimeShopAll, limitTimeShopConfig, (pack) => Number(isSoldOut(pack)));
    } else if (tab === LimitTab.championship) this.showChampionship();
    // Drops the previous timer first, so that a tab without an end time has no countdown running
    // and the timer isn't scheduled twice.
    this.unschedule(this.showTime);
    if (this.limitTime <= 0) return;
    this.schedule(this.showTime, 1);
    this.showTime();
  }

  onTap(toggle: Toggle, tab: string): void {
    if (!toggle.isChecked || Number(tab) === this.btnType) return;
    this.btnType = Number(tab);
    this.show();
  }

  openReward(): void {
    openPanel(UIe.Prefab.activityStriveReward, this.limitRankTypeId);
  }

  tishiRule(): void {
    openPanel(UIe.Prefab.rule, 'RankRule1');
  }

  private showTime(): void {
    const left = this.limitTime - GameTime.Now;
    this.activityTime.string = timeLeftText(left, (seconds) => GameTime.GetResidueTime2(seconds));
    // Once the time is up the text no longer changes, so the timer stops itself.
    if (left <= 0) this.unschedule(this.showTime);
  }

  private showRows<Entry extends LimitTask | LimitPack>(
    all: Keyed<LimitActivity<Entry>>,
    table: { GetConfig(id: string): { type: string; order: number } | null | undefined },
    weightOf: (entry: Entry) => number,
  ): void {
    // The entries of all activities go into one list, but the countdown follows only the last
    // activity's `finish`.
    const activities = Object.values(all);
    // An activity that has ended overnight keeps its time, so the countdown says that it is over.
    this.limitTime = activities.at(-1)?.finish ?? this.limitTime;
    // Entries without a table row are dropped, because `order` and the activity key come from it.
    // The weight decides first and `order` breaks ties: a claimable task (-2) precedes a claimed
    // one (-1) even if its `order` is higher.
    const rows = activities
      .flatMap(({ taskList }) => Object.values(taskList))
      .flatMap((entry) => {
        const row = table.GetConfig(entry.id);
        return row ? { entry, row } : [];
      })
      .sort((a, b) => weightOf(a.entry) - weightOf(b.entry) || a.row.order - b.row.order)
      .map(({ entry, row }): LimitRowParams => [entry, row.type, this.onRowUsed, this]);
    fillCells(this.list1, rows, [this.limitActivityItem, LimitActivityItemCmpt], (row) => {
      row.type = this.btnType;
    });
  }

  /**
   * Called by a row after it has redrawn. A pack that has just sold out goes to the end, among the
   * other sold-out ones; the remaining rows keep their order until the next `show`.
   */
  private onRowUsed(node: Node): void {
    const { type, data } = node.getComponent(LimitActivityItemCmpt)!;
    if (type === LimitTab.packs && isSoldOut(data)) node.siblingIndex = this.list1.children.length - 1;
  }

  private showChampionship(): void {
    // With no championship `finish` is 0, and `show` then starts no countdown.
    const { typ = '', finish = 0 } = LimitActivityMgr.Instance.shownChampionship ?? {};
    const row = limitRankTypeConfig.GetConfig(typ);
    // Stored before the request, since `showStandings` builds the frame key from it and
    // `openReward` passes it on.
    this.limitRankTypeId = typ;
    this.limitTime = finish;
    RES.loadImgUiAsync(`Text/zhengbazi_${lang.currentLanguage}`, this.jinengzhengbazi);
    if (!row) return;
    RES.loadImgAsyncIcon(`item/item_${row.itemId}`, this.daojusuipian);
    NetworkClient.getRankData(typ, row.rankingCount, 'global_top100', (reply) => {
      if (this.isValid) this.showStandings(reply);
    });
  }

  /** Without `ranks`, as after a failure, the rows stay. */
  private showStandings({ ranks, rank = 0, score }: Partial<Standings<RankRecord>>): void {
    const { id, account, name, avatarId } = SPlayer.Inst;
    const own = this.mypaiming.getComponent(ActivityStriveRankItemCmpt)!;
    this.mypaiming.active = true;
    // The reply gives just rank and score for the own player, so the rest is put together from
    // `SPlayer` into the same record shape that the listed rows use.
    own.initParams({
      id,
      account,
      sid: serverOfId(id),
      name: name.value,
      avatar: avatarId.value,
      rank,
      score,
    });
    own.show();
    // On from rank 4 onwards; places 1 to 3 and the default 0 hide it.
    this.mingziText.node.active = rank > MEDALS;
    const frame = limitRankSingleRewardConfig.GetConfig(`${this.limitRankTypeId}_1`)?.frame;
    // The old frame is removed first, since this runs after each reply and frames would pile up.
    this.frame.destroyAllChildren();
    if (frame) this.frame.addChild(frameCell(this.playerHeadK, frame));
    if (!ranks) return;
    this.emptyNode.active = ranks.length === 0;
    fillCells(this.list2, ranks, [this.activityStriveRankItem, ActivityStriveRankItemCmpt]);
  }
}
