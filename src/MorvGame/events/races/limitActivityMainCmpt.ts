/*
 * Runs the hub of the races, with one tab for the local races and one for the server-wide ones.
 * The manager supplies the races, show chooses a tab that has some, and changePanle fills that
 * tab's list with banners. Each banner fetches its ranks and reports back to onRanks, which
 * updates the badges and, if the tab holds a single race, the steps of its leaders. Events from
 * the game trigger a redraw, a badge update or the closing of the hub.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Toggle } from '#engine/widgets/Toggle';
import { ActivityMgr } from '#game/activity/ActivityMgr';
import { openExchangeShop } from '#game/events/races/activityRankOtherCmpt';
import { limitActivityItemBoxCmpt } from '#game/events/races/limitActivityItemBoxCmpt';
import type { PodiumStep } from '#game/events/races/PodiumStep';
import { TimeLimitActivityMgr } from '#game/events/races/TimeLimitActivityMgr';
import { Badge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { fillCells } from '#game/shop/RowCell';
import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { RaceScope } from '#main/net/contracts/races';
import { activityTemplateConfig } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UICmpt } from '#main/ui/UICmpt';

/**
 * The local scope comes first, since show relies on this order to tell the chosen tab from the
 * other one.
 */
const TABS = [RaceScope.local, RaceScope.serverWide];

/** The hub of the races: a tab of banners for the local ones, and one for the server-wide ones. */
export class limitActivityMainCmpt extends UICmpt {
  panel1: Node;
  panel2: Node;
  limitList: Node;
  limitKfList: Node;
  limitActivityItemPrefab: Prefab;
  limitActivityKfItemPrefab: Prefab;
  red1: Node;
  red2: Node;
  btn1: Toggle;
  btn2: Toggle;
  /** Cups below two banners. Three leave no room for them. */
  podium: Node;
  /** The three who lead the tab's only race. */
  leaders: Node;
  steps: PodiumStep[] = [];
  /** 0 until the races are shown. */
  private tab = 0;

  override onEnable(): void {
    this.listen(gameEvents, 'updateRedLimitActivity', this.showRed);
    this.listen(gameEvents, 'ITEM_MODIFIED', this.showRed);
    this.listen(gameEvents, 'CloseLimitActivity', this.doClose);
    this.listen(gameEvents, 'customActivitiesFiled', this.show);
  }

  /** A fetch shows the races through its event. A recent one isn't repeated, so then they are shown here. */
  override start(): void {
    TimeLimitActivityMgr.Instance.getTimeLimitedData(() => this.isValid && !this.tab && this.show());
  }

  show(): void {
    const races = TimeLimitActivityMgr.Instance;
    const [hasLocal, hasServerWide] = [races.isOpenXs(), races.isOpenKf()];
    this.btn1.node.active = hasLocal;
    this.btn2.node.active = hasServerWide;
    // With no race open there is no tab to choose, so the hub gives a notice and closes itself.
    if (!hasLocal && !hasServerWide) {
      TipsMgr.show(textByIndex(Caption.noActiveEvents));
      this.doClose();
      return;
    }
    // Local races win unless the server-wide tab is already the current one and still has races.
    // On the first show tab is 0, so with both kinds open the local tab appears; after a switch, a
    // redraw keeps the player's tab.
    const isLocal = hasLocal && !(hasServerWide && this.tab === RaceScope.serverWide);
    const [tab, other] = isLocal ? TABS : TABS.toReversed();
    // The toggle is set silently because the next line changes the panel itself. The null there
    // skips the check for a checked toggle.
    (isLocal ? this.btn1 : this.btn2).setSilently(true);
    this.changePanle(null, String(tab));
    this.showRed();
    // The other tab has no banners to fetch its ranks, yet its badge depends on them, so they are
    // requested here.
    for (const { rankKey } of races.getDataTimeLimit(other))
      races.getTimeLimitedRank(rankKey, () => this.isValid && this.showRed());
  }

  changePanle(toggle: Toggle | null, tab: string): void {
    // A switch of tabs also concerns the toggle being turned off, and that one must not bring its
    // own panel back.
    if (toggle && !toggle.isChecked) return;
    this.tab = Number(tab);
    const isLocal = this.tab === RaceScope.local;
    // Server-wide races without a start time are dropped here, before they are counted for the
    // podium. Local ones stay in the list, and their banners hide themselves when closed.
    const races = TimeLimitActivityMgr.Instance.getDataTimeLimit(this.tab).filter(
      ({ start }) => isLocal || start,
    );
    // Two races show the podium and one shows the leaders. With none, or with three or more, both
    // stay hidden.
    this.podium.active = races.length === 2;
    this.leaders.active = races.length === 1;
    this.panel1.active = isLocal;
    this.panel2.active = !isLocal;
    // Both prefabs are served by the base class of the banners, because the server-wide banner
    // extends it.
    fillCells(
      isLocal ? this.limitList : this.limitKfList,
      races,
      [isLocal ? this.limitActivityItemPrefab : this.limitActivityKfItemPrefab, limitActivityItemBoxCmpt],
      (row) => row.init(() => this.onRanks(row), this),
    );
  }

  /** A tab's badge and its podium depend on the ranks. Its rows fetch them, or `show` for the other tab. */
  private onRanks({ ranks, _params }: limitActivityItemBoxCmpt): void {
    this.showRed();
    if (!this.leaders.active) return;
    const isServerWide = this.tab === RaceScope.serverWide;
    const measure = activityTemplateConfig.GetConfig(_params.activityId)?.detailName ?? '';
    // Each step is shown even without a racer at its rank, which clears it; an outfit is fetched
    // only where there is one. With two racers and three steps, the third is drawn empty.
    for (const [i, step] of this.steps.entries()) {
      step.show(ranks[i], measure, isServerWide);
      if (ranks[i]) step.fetchOutfit(ranks[i]);
    }
  }

  showRed(): void {
    this.red1.active = TimeLimitActivityMgr.Instance.checkRed(RaceScope.local);
    this.red2.active = TimeLimitActivityMgr.Instance.checkRed(RaceScope.serverWide);
    this.node.getChildByPath('Shop/Red')!.active = ActivityMgr.Instance.getShowNewExchangeRed();
  }

  showExchangeShop(): void {
    openExchangeShop();
  }

  /**
   * The hub's visits and claims may have changed the races' badge outside, so it is worked out
   * again on closing.
   */
  override doClose(): void {
    super.doClose();
    redPoint.updateRed(Badge.Races);
  }
}
