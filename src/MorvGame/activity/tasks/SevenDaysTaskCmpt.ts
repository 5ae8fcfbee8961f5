/*
 * Runs a screen with two tabs: the seven-day challenge with its points track, and the rewards for
 * cleared levels. `start` sends one request for each tab that the player's progress allows, and
 * each reply fills its page and may choose the tab to show. Later redraws are driven by events,
 * such as `updateRed` after a claim or `newDay`, whose handlers read the state anew from `TaskMgr`
 * and `SpecialActivityMgr`. When neither tab is left, the screen shows a tip and closes itself.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ScrollView } from '#engine/widgets/ScrollView';
import type { Toggle } from '#engine/widgets/Toggle';
import { HundredEventState } from '#game/activity/hundredEvent';
import { SpecialActivityMgr } from '#game/activity/SpecialActivityMgr';
import { challenge } from '#game/activity/tasks/periods';
import { showRewardTrack } from '#game/activity/tasks/rewardTrack';
import { SevenDaysTaskItem } from '#game/activity/tasks/SevenDaysTaskItem';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { inClaimOrder } from '#game/activity/tasks/taskStates';
import { HundredeventItemNew } from '#game/events/small/HundredeventItemNew';
import { fillCells } from '#game/shop/RowCell';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { lang } from '#main/lang/Language';
import { ENDLESS } from '#main/net/contracts/smallEvents';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { hundredEventRewardsConfig, systemConfigs } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

export const Page = { challenge: '1', levels: '3' } as const;
export const DAY_SPACING = 240;

const LAST_DAY = 7;
/**
 * Serves as the length of a scroll and, in `freshUI`, also as the delay before the scroll starts.
 */
const SCROLL_SECONDS = 0.1;
/** Up to this index, a box is in view without scrolling. */
const LAST_BOX_IN_VIEW = 3;
const LAST_BOX = { x: 356, scale: 1.25 };

const isHundredEventOpen = () => SpecialActivityMgr.Instance.getHundredeventOpen() === HundredEventState.open;

/** The newcomer's screen: the seven-day challenge, and the rewards for clearing levels. */
export class SevenDaysTaskCmpt extends UICmpt {
  /** Of each page: its tab, its badge, the nodes that it shows, its list and its countdown. */
  tab1: Toggle;
  tab3: Toggle;
  red1: Node;
  red3: Node;
  page1: Node[] = [];
  page3: Node[] = [];
  list: Node;
  list3: Node;
  timeLabel: Label;
  timeLabel3: Label;

  dayToggles: Toggle[] = [];
  dayStrip: ScrollView;
  activityNum: Label;
  arScroll: ScrollView;
  arList: Node;
  activityReward: Node;
  taskPrefab: Prefab;
  boxPrefab: Prefab;
  stagePrefab: Prefab;

  /**
   * Counted from 1. `showTaksByDay` stores the day here so that `refleshSevenDaysList` redraws the
   * rows the player is looking at, not today's.
   */
  private chosenDay = 1;

  override onEnable(): void {
    this.listen(gameEvents, 'newDay', this.fresh);
    this.listen(gameEvents, 'updateRed', this.updateP);
    this.listen(gameEvents, 'refleshSevenDaysList', () => this.showTaksByDay(this.chosenDay));
    this.listen(Core.message, 'close_activity_layer', this.closeLayer);
    this.listen(Core.message, 'update_hundred_item', this.showPanel3);
  }

  override start(): void {
    const hasChallenge = hasPassed(systemConfigs.Sevendays_open);
    const hasLevels = hasPassed(systemConfigs.hundredevent_open);
    this.tab1.node.active = hasChallenge;
    this.tab3.node.active = hasLevels;
    // Written once, because `showClocks` leaves this label alone when the event has no end.
    if (systemConfigs.hundredevent_time === ENDLESS) this.timeLabel3.string = lang.format('withoutTimeLimit');
    this.schedule(this.showClocks, 1);
    // The reply may arrive after the screen is gone, so both callbacks check `isValid` before they
    // touch a node.
    if (hasChallenge) TaskMgr.Instance.task_seven_day_task(() => this.isValid && this.onChallenge());
    if (hasLevels) SpecialActivityMgr.Instance.sendGetHundredevent(() => this.isValid && this.onLevels());
  }

  override onDisable(): void {
    Dispatcher.dispatch(EventNames.SEVENT_ACTIVITY);
  }

  /**
   * The tabs' handler, also called by `selectPage`, which has no event to pass. All nodes of a
   * page are switched together, and `fresh` relies on that.
   */
  change(_event: unknown, page: string): void {
    for (const node of this.page1) node.active = page === Page.challenge;
    for (const node of this.page3) node.active = page === Page.levels;
    (page === Page.challenge ? this.tab1 : this.tab3).setSilently(true);
  }

  /** Runs on a new day, and when a lost reply had the record fetched again. */
  fresh(): void {
    this.freshUI();
    this.showPanel3();
    // An event may have ended under the player's eyes, and its rewards can't be claimed any more.
    this.tab1.node.active &&= !!TaskMgr.Instance.isSevenActivity();
    // With `&&=` a visible tab can be hidden here but a hidden one is not brought back, so a tab
    // that `start` withheld for lack of progress stays away.
    this.tab3.node.active &&= isHundredEventOpen();
    // The first node stands for its whole page, so each page needs at least one. A page whose tab
    // has just vanished no longer counts as open, and that leads to a new choice.
    const isOpen = (page: Node[], tab: Toggle) => page[0].active && tab.node.active;
    if (!isOpen(this.page1, this.tab1) && !isOpen(this.page3, this.tab3)) this.selectPage();
  }

  /**
   * Jumps back to today, whichever day was chosen before. With a total of 7 and a current day of
   * 3, toggles 0 to 2 can be pressed, 3 to 6 show their lock and toggle 2 is checked. A current
   * day of 9 is cut to 7, so the last toggle is checked.
   */
  freshUI(): void {
    const { total, current } = TaskMgr.Instance.getActivityday();
    const today = Math.min(current, LAST_DAY);
    for (const [i, toggle] of this.dayToggles.entries()) {
      toggle.node.active = i < total;
      toggle.interactable = i < today;
      toggle.node.getChildByName('lock')!.active = i >= today;
      // The group unchecks nothing while its page is hidden.
      toggle.setSilently(i === today - 1);
    }
    // Brings today's toggle to the start of the strip: day 1 gives offset 0, day 3 gives 240 * 2 =
    // 480.
    this.scheduleOnce(
      () => this.dayStrip.scrollToOffset({ x: DAY_SPACING * (today - 1) }, SCROLL_SECONDS),
      SCROLL_SECONDS,
    );
    this.showTaksByDay(today);
    this.updateP();
  }

  onClickToggle(toggle: Toggle): void {
    // The day is read from the node's name, so `toggle3` gives 3. Renaming these nodes breaks the
    // choice of a day.
    this.showTaksByDay(Number(toggle.node.name.slice('toggle'.length)));
  }

  showTaksByDay(day: number): void {
    this.chosenDay = day;
    const tasks = inClaimOrder(TaskMgr.Instance.getTasksByDay(day), (task) => task);
    fillCells(this.list, tasks, [this.taskPrefab, SevenDaysTaskItem]);
  }

  /**
   * Redraws badges, track and clocks but not the task rows, which is why a claimed row emits
   * `refleshSevenDaysList` as well.
   */
  updateP(): void {
    const waiting = this.dayToggles.map((_, i) => TaskMgr.Instance.sevenShowRed(i + 1));
    for (const [i, { node }] of this.dayToggles.entries())
      node.getChildByName('RedPoint')!.active = waiting[i];
    this.red1.active = waiting.includes(true);
    this.showActiveReward();
    this.activityNum.string = String(challenge.points());
    this.showClocks();
  }

  showActiveReward(): void {
    const last = showRewardTrack(challenge, {
      prefab: this.boxPrefab,
      list: this.arList,
      holder: this.activityReward,
      placeLast(box) {
        box.setPosition(LAST_BOX.x, 0);
        box.setScale(LAST_BOX.scale);
      },
      // The filled share of the last stretch: 90 points between tiers at 80 and 100 give (90 - 80)
      // / (100 - 80) = 0.5.
      lastStretch: (points, from, to) => (points - from) / (to - from),
    });
    if (last > LAST_BOX_IN_VIEW) this.arScroll.scrollToRight(SCROLL_SECONDS);
  }

  showPanel3(): void {
    // Without a list, no stage has an entry: the rows are still drawn, and the badge stays off.
    const reached = SpecialActivityMgr.Instance.hundredevent?.list ?? {};
    const stages = hundredEventRewardsConfig.GetArrConfig().map(({ _id }) => _id);
    const claimedLast = inClaimOrder(stages, (id) => ({ isPicked: reached[id]?.isPicked }));
    fillCells(this.list3, claimedLast, [this.stagePrefab, HundredeventItemNew]);
    // A missing entry must not light the badge, so the entry is checked before its `isPicked`.
    this.red3.active = stages.some((id) => reached[id] && !reached[id].isPicked);
    this.showClocks();
  }

  showRule(): void {
    openPanel(UIe.Prefab.rule, 'SevenDaysTask');
  }

  closeLayer(): void {
    this.doClose();
  }

  private onChallenge(): void {
    this.tab1.node.active = !!TaskMgr.Instance.isSevenActivity();
    this.freshUI();
    this.selectPage();
  }

  private onLevels(): void {
    this.tab3.node.active = isHundredEventOpen();
    this.showPanel3();
    // While the first tab is visible, the challenge's own reply makes the choice. If that reply
    // hides the tab, its `selectPage` finds the rows already filled here.
    if (!this.tab1.node.active) this.selectPage();
  }

  /** The challenge wins whenever it runs, whichever reply comes first. */
  private selectPage(): void {
    // If only the levels tab is left and its list is still empty, nothing happens yet: `onLevels`
    // fills the list and then calls this again.
    if (this.tab1.node.active) this.change(null, Page.challenge);
    else if (!this.tab3.node.active) this.closeAsOver();
    else if (this.list3.children.length > 0) this.change(null, Page.levels);
  }

  /** The hundred event ends at any hour, when nothing else makes the city check its entries. */
  private closeAsOver(): void {
    TipsMgr.show('Eventover');
    this.closeLayer();
    Core.message.dispatchEvent('MainUILeftUpdateBtnShow');
  }

  /**
   * Runs once a second, and also after a redraw, so that new content doesn't wait for the next
   * tick.
   */
  private showClocks(): void {
    this.timeLabel.string = TaskMgr.Instance.getActivityTime();
    if (systemConfigs.hundredevent_time !== ENDLESS)
      this.timeLabel3.string = TaskMgr.Instance.getActivit3Time();
  }
}
