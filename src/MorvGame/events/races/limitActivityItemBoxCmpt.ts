/*
 * Draws a race's banner in the hub and opens the race's screen on a tap. start shows the banner at
 * once from the record, then asks the manager for the ranks, draws again when they arrive and
 * tells the owner through the row's callback. While the race runs, a timer updates the countdown
 * each second, and its end leads back to start. The scope and default banner are fields, so that a
 * subclass can reuse the same flow for the server-wide races.
 */
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { showIcon } from '#game/city/cells/cellParts';
import { addressOf, NO_TIME_LEFT } from '#game/events/races/RaceLists';
import { STATE_COLORS } from '#game/events/races/raceLooks';
import { TimeLimitActivityMgr } from '#game/events/races/TimeLimitActivityMgr';
import { ShopCell } from '#game/shop/ShopCell';
import { Core } from '#main/core/Core';
import { GameTime } from '#main/core/time/GameTime';
import { Caption } from '#main/lang/codeTexts/Caption';
import { joinWords } from '#main/lang/joinWords';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';
import { textByIndex } from '#main/lang/textByKey';
import type { RaceRecord } from '#main/net/contracts/calendar';
import { type RacerRecord, RaceScope, RaceType } from '#main/net/contracts/races';
import { activityTemplateConfig } from '#main/tables/initConfig';
import { LayerType } from '#main/ui/layers/LayerType';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/** How each race is won. */
export const RACE_PITCHES: Readonly<Record<number, TextKey>> = {
  [RaceType.stage]: 'race_stagePitch',
  [RaceType.power]: 'race_powerPitch',
  [RaceType.gems]: 'race_gemPitch',
};

/**
 * Taken from the keys of the colour table, so a state can't be added without giving it a colour.
 */
type RaceState = keyof typeof STATE_COLORS;

/** A local race's banner in the hub. */
export class limitActivityItemBoxCmpt extends ShopCell {
  declare _params: RaceRecord;
  limitName: Label;
  limittime: Label;
  status: Label;
  pitch: Label;
  bg: Sprite;
  redIcon: Node;
  rankId = '';
  ranks: RacerRecord[] = [];
  protected scope: number = RaceScope.local;
  protected defaultBanner = 4;

  /**
   * The checks run from the start time to the running period to the period of showing results. A
   * race without a start time is closed whatever its other dates say, and one past all its periods
   * is closed too.
   */
  protected get state(): RaceState {
    const races = TimeLimitActivityMgr.Instance;
    const address = addressOf(this._params);
    if (!races.getTimeLimitedStartTime(...address)) return 'closed';
    if (races.isTimeLimitedTime(...address)) return 'running';
    return races.isTimeLimitedShowTime(...address) ? 'showing' : 'closed';
  }

  override onEnable(): void {
    this.listen(gameEvents, 'updateRedLimitActivity', this.showRed);
  }

  /**
   * Stops the countdown of a hidden row. A later show starts it again if the race is still
   * running.
   */
  override onDisable(): void {
    this.unschedule(this.showTime);
  }

  override start(): void {
    const { rankKey } = this._params;
    // A row can be given another race, whose banner must not show the previous ranks. For the same
    // race the old ranks stay until the new ones arrive.
    if (this.rankId !== rankKey) this.ranks = [];
    this.rankId = rankKey;
    // Without a key there are no ranks to ask for, so the row hides and stops here.
    if (!rankKey) {
      this.node.active = false;
      return;
    }
    this.show();
    const onRanks = (ranks: RacerRecord[]) => {
      // The row may have been hidden, or given to another race, meanwhile.
      if (!this.isValid || !this.node.active || this.rankId !== rankKey) return;
      this.ranks = ranks;
      this.show();
      this.fun?.call(this.target);
    };
    TimeLimitActivityMgr.Instance.getTimeLimitedRank(rankKey, onRanks);
  }

  show(): void {
    const { activityId, activityType, start, finish, showTime } = this._params;
    const { state } = this;
    const template = activityTemplateConfig.GetConfig(activityId);
    // Formats the moments and joins them with a tilde, so a start and a finish become one range.
    const dates = (...moments: number[]) => moments.map((at) => GameTime.GetReignLeadTime(at)).join('~');
    // The fallback also applies to a banner of 0 or an empty one, not just to a missing template.
    showIcon(this.bg, `limitActivity/${template?.banner || this.defaultBanner}`);
    this.limitName.string = template?.name ?? '';
    this.pitch.string = RACE_PITCHES[activityType] ? lang.format(RACE_PITCHES[activityType]) : '';
    // Only local banners colour their status by state; those of other scopes keep the colour they
    // have.
    if (this.scope === RaceScope.local) this.status.color = STATE_COLORS[state];
    this.showRed();
    // show runs at least twice per start when ranks arrive, so the old timer is removed before
    // another may be scheduled.
    this.unschedule(this.showTime);
    this.node.active = state !== 'closed';
    if (state === 'running') {
      this.limittime.string = dates(start, finish);
      this.schedule(this.showTime, 1);
      // Called directly so that the status is filled now and not a second later, at the timer's
      // first tick.
      this.showTime();
    } else {
      this.limittime.string =
        state === 'showing' ? dates(finish, showTime) : textByIndex(Caption.notStartedYet);
      this.status.string = textByIndex(state === 'showing' ? Caption.resultsOnShow : Caption.notStarted);
    }
  }

  /**
   * Once no time is left, the timer stops and start runs again, which works out the state afresh
   * and asks for the ranks again.
   */
  showTime(): void {
    const left = TimeLimitActivityMgr.Instance.TimeLimitedDJS(...addressOf(this._params));
    this.status.string =
      left === NO_TIME_LEFT ? textByIndex(Caption.ended) : joinWords(textByIndex(Caption.inProgress), left);
    if (left !== NO_TIME_LEFT) return;
    this.unschedule(this.showTime);
    this.start();
  }

  showRed(): void {
    this.redIcon.active = TimeLimitActivityMgr.Instance.showItemRed(
      this.rankId,
      this.scope !== RaceScope.local,
    );
  }

  /**
   * A closed race only gives a notice. Otherwise the visit is stored under a key that contains the
   * race's own key, so each race is remembered separately, and a server-wide banner drops its
   * badge right away.
   */
  onTap(): void {
    if (this.state === 'closed') {
      TipsMgr.show(textByIndex(Caption.notStartedYet));
      return;
    }
    if (this.scope !== RaceScope.local) this.redIcon.active = false;
    Core.storage.set(`timeLimitedRed_${this.rankId}`, '1');
    const params = { type: this.scope, data: this._params };
    openPanel(UIe.Prefab.activityRankMainUI, params, LayerType.UI);
  }
}
