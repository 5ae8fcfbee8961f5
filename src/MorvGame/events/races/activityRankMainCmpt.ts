/*
 * Runs the screen of one race from opening to closing. The start method fetches the standings, its
 * callback calls show, and show sets the tabs and countdown and opens the first tab through
 * changePanle. Two flags, isreward and isQfReward, together with the scope, then pick the panel of
 * RaceBoard to draw. When the countdown ends or newly filed events change the race's status, start
 * runs again, so the whole path has to bear repeating.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Button } from '#engine/widgets/Button';
import type { Label } from '#engine/widgets/Label';
import type { Toggle } from '#engine/widgets/Toggle';
import { ActivityMgr } from '#game/activity/ActivityMgr';
import { ShopSection, scrollShopSoon } from '#game/city/shopSections';
import type { activityRankOtherCmpt } from '#game/events/races/activityRankOtherCmpt';
import { RaceBoard } from '#game/events/races/RaceBoard';
import { addressOf, NO_TIME_LEFT } from '#game/events/races/RaceLists';
import { recordText, STATE_COLORS } from '#game/events/races/raceLooks';
import { openPowerBox } from '#game/hero/profile/openPlayerInfo';
import { Utils } from '#main/core/util/Utils';
import { Caption } from '#main/lang/codeTexts/Caption';
import { joinWords } from '#main/lang/joinWords';
import { textByIndex } from '#main/lang/textByKey';
import { RaceScope, RaceType } from '#main/net/contracts/races';
import { Morv } from '#main/player/Morv';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/** The keys of the tabs, and of the two views of a server-wide race. */
export const RaceTab = {
  ranks: '1',
  rewards: '2',
  tasks: '3',
  gifts: '4',
  players: '2_1',
  servers: '2_2',
} as const;

/** The screen of one race. */
export class activityRankMainCmpt extends RaceBoard {
  /** The scenery of each activity type, in the node of that name. */
  scenes: Node[] = [];
  otherCmpt: activityRankOtherCmpt;
  otherPanel: Node;
  /** Takes the podium's place beside the tasks and the gifts. */
  emblem: Node;
  listPanel: Node;
  panel1: Node;
  panel2: Node;
  titleName: Label;
  limitTime: Label;
  btn1: Toggle;
  btn2: Toggle;
  ToggleRank: Toggle;
  ToggleTask: Toggle;
  ToggleGift: Toggle;
  red1: Node;
  red2: Node;
  red3: Node;
  pickRed: Node;
  pickBtn: Button;
  pickBtnLabel: Label;
  whaobtn: Node;
  /** The gem race has rules of its own, unlike the others. */
  rulesBtn: Node;

  /**
   * Kept when switching between players and servers, so that the same kind of list stays open.
   */
  isreward = false;
  /** The servers are shown in place of the players. */
  isQfReward = false;
  /**
   * The race's status at the last start. onEventsFiled compares against it, so that events filed
   * without a change of status do not reload the screen.
   */
  private queriedStatus = 0;

  private get isShowingResults(): boolean {
    return this.races.isTimeLimitedShowTime(...addressOf(this.race));
  }

  override onEnable(): void {
    this.listen(gameEvents, 'ITEM_MODIFIED', this.showRed);
    this.listen(gameEvents, 'customActivitiesFiled', this.onEventsFiled);
  }

  override onDisable(): void {
    this.unschedule(this.showTime);
  }

  override start(): void {
    const { rankKey, activityType, status } = this.race;
    // Must be set before the reply arrives, since the panels and badges look up the standings by
    // it.
    this.rankId = rankKey;
    this.queriedStatus = status;
    this.whaobtn.active = activityType === RaceType.power;
    this.rulesBtn.active = activityType === RaceType.gems;
    for (const scene of this.scenes) scene.active = scene.name === String(activityType);
    // The callback also runs after a failed request, so the screen is still drawn, with whatever
    // standings are stored. By then the screen may be gone, hence the isValid check.
    this.races.getTimeLimitedRank(rankKey, () => this.isValid && this.show());
  }

  show(): void {
    const { race, races } = this;
    const isRunning = races.isTimeLimitedTime(...addressOf(race));
    this.titleName.string = recordText(race.element.name);
    // Tasks and gifts are offered only while the race runs, and only if the tables have some for
    // it.
    this.ToggleTask.node.active =
      isRunning && races.checkTimeLimitedTaskData(race.activityId, race.taskCycle);
    this.ToggleGift.node.active =
      isRunning && races.checkTimeLimitedRewardData(race.activityType, race.activityId);
    // A repeated show would otherwise schedule the countdown on top of one still active.
    this.unschedule(this.showTime);
    if (isRunning) {
      this.limitTime.color = STATE_COLORS.running;
      this.schedule(this.showTime, 1);
      // Fills in the time now instead of waiting for the first tick.
      this.showTime();
    } else {
      this.limitTime.string = textByIndex(
        this.isShowingResults ? Caption.overSeeResults : Caption.notStartedYet,
      );
      this.limitTime.color = this.isShowingResults ? STATE_COLORS.showing : STATE_COLORS.closed;
    }
    // Set silently because the next line changes the panel itself; passing null there skips the
    // check of the toggle.
    this.ToggleRank.setSilently(true);
    this.changePanle(null, RaceTab.ranks);
  }

  showTime(): void {
    const left = this.races.TimeLimitedDJS(...addressOf(this.race));
    const isOver = left === NO_TIME_LEFT;
    const { TimeLeft3, TimeLeft4 } = this.otherCmpt;
    TimeLeft3.string = TimeLeft4.string = isOver ? textByIndex(Caption.ended) : left;
    this.limitTime.string = isOver
      ? textByIndex(Caption.ended)
      : joinWords(textByIndex(Caption.inProgress), left);
    if (!isOver) return;
    this.unschedule(this.showTime);
    // Fetches the final standings. The show that follows finds the race no longer running, and so
    // replaces the countdown and hides the tasks and gifts.
    this.start();
  }

  /**
   * Tabs '1' and '2' choose between ranks and rewards and go back to the players' view; '2_1' and
   * '2_2' choose between players and servers and leave isreward alone. So '2' followed by '2_2'
   * ends with both flags true, which for a server-wide race draws showPanel2_2, the servers'
   * rewards.
   */
  changePanle(toggle: Toggle | null, tab: string): void {
    // Ignores the call for a toggle that is being switched off, which would otherwise open the tab
    // just left.
    if (toggle && !toggle.isChecked) return;
    const isSidePanel = tab === RaceTab.tasks || tab === RaceTab.gifts;
    this.hideLists();
    this.isQfReward = tab === RaceTab.servers;
    this.otherPanel.active = this.emblem.active = isSidePanel;
    this.listPanel.active = !isSidePanel;
    if (isSidePanel) {
      this.otherCmpt.showRace(this.race, this.scope, Number(tab));
      return;
    }
    if (tab === RaceTab.ranks || tab === RaceTab.rewards) {
      this.isreward = tab === RaceTab.rewards;
      this.btn1.setSilently(true);
      this.btn2.setSilently(false);
    }
    this.showList();
    this.updateBtnState();
  }

  onTapPick(): void {
    const { races, rankId, isQfReward } = this;
    // The order decides the message: showItemRed is also false for a claimed or unfinished race,
    // so those cases must be caught before the player is told of missing the leaderboard.
    if (this.race.isPicked) TipsMgr.show(textByIndex(Caption.claimed));
    else if (!this.isShowingResults) TipsMgr.show(textByIndex(Caption.eventNotEnded));
    else if (!races.showItemRed(rankId, isQfReward)) TipsMgr.show(textByIndex(Caption.notOnLeaderboard));
    else races.pickTimeLimitedReward(rankId, this.scope, () => this.isValid && this.updateBtnState());
  }

  /**
   * A claimed prize disables the button. One that is not due turns it gray but leaves it tappable,
   * so that onTapPick can say why.
   */
  updateBtnState(): void {
    const isClaimed = !!this.race.isPicked;
    const isDue = this.races.showItemRed(this.rankId, this.isQfReward);
    this.pickRed.active = isDue;
    this.pickBtn.interactable = !isClaimed;
    Utils.setGray(this.pickBtn, !isDue);
    this.pickBtnLabel.string = textByIndex(
      isClaimed ? Caption.claimed : isDue ? Caption.claimNow : Caption.claim,
    );
    this.showRed();
  }

  showRed(): void {
    this.red2.active = this.races.showItemPickRed(this.rankId);
    this.red3.active = this.races.showItemPickQFRed(this.rankId);
    // The badge that sums up the other two, so it has to come after them.
    this.red1.active = this.red2.active || this.red3.active;
    this.node.getChildByPath('UICenterNodeOther/Shop/Red')!.active =
      ActivityMgr.Instance.getShowNewExchangeRed();
  }

  onTapShop(): void {
    gameEvents.emit('CloseLimitActivity');
    Morv.mainUICtrl.onBtnShopClick(ShopSection.Boxes);
    scrollShopSoon('shop_update_postion');
    this.scheduleOnce(this.doClose, 1);
  }

  showExchangeShop(): void {
    this.otherCmpt.showExchangeShop();
  }

  openRoleCEInfo(): void {
    openPowerBox({ x: 0, y: -600 }, this.rankId);
  }

  onTapHelp(): void {
    openPanel(UIe.Prefab.rule, 'TimeLimitedRank503');
  }

  /**
   * The event goes out after closing, so that listeners can renew the badges that a claim made
   * here may have changed.
   */
  override doClose(): void {
    super.doClose();
    gameEvents.emit('updateRedLimitActivity');
  }

  private showList(): void {
    const isLocal = this.scope === RaceScope.local;
    this.panel1.active = isLocal;
    this.panel2.active = !isLocal;
    const [ranks, rewards] = isLocal
      ? [this.showPanel1, this.showPanel2]
      : this.isQfReward
        ? [this.showPanel2_1, this.showPanel2_2]
        : [this.showPanel3, this.showPanel4];
    // The methods were picked as plain references, so they lose their object; call gives it back.
    (this.isreward ? rewards : ranks).call(this);
  }

  /** A new day may have finished the race, or taken it off the calendar. */
  private onEventsFiled(): void {
    // Asks raceOf directly because the race getter falls back on the record from opening and would
    // hide that the race is gone.
    const race = this.races.raceOf(this.race.rankKey);
    if (!race) {
      TipsMgr.show('Eventover');
      this.doClose();
    } else if (race.status !== this.queriedStatus) this.start();
  }
}
