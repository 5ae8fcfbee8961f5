import { canAdvance, canRaiseAnyRune } from '#game/hero/circle/circleRules';
import { SmartGiftPushMgr } from '#game/recharge/push/SmartGiftPushMgr';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { features } from '#main/core/features';
import { ModuleBase } from '#main/core/ModuleBase';
import { MainTask } from '#main/net/contracts/tasks';
import { NetworkClient } from '#main/net/NetworkClient';
import { postOnce } from '#main/net/spendGuard';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { ItemManager } from '#main/player/items/ItemManager';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { RaidPlan } from '#main/player/progress/RaidPlan';
import type { CircleRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';

const LEVEL_TASKS = [MainTask.circleUpgrades, MainTask.circleLevels];

type Done = () => void;

/** Holds the player's rune circle, and that of the raid partner or of a player being viewed. */
export class CircleMgr extends ModuleBase {
  circle: CircleRecord | undefined;
  /** The raid partner's circle, or outside a raid that of the player who was viewed last. */
  circleOther: CircleRecord | undefined;
  private viewed: CircleRecord | undefined;

  static get Instance(): CircleMgr {
    return ModuleBase.instanceOf(CircleMgr);
  }

  Init(): void {
    const { playerInfo, inTeam } = SPlayer.Inst;
    if (!playerInfo?.circle) return;
    this.circle = playerInfo.circle;
    // A new day can begin during a raid, which still needs the partner's circle.
    if (!inTeam) this.circleOther = playerInfo.circle;
  }

  /** Takes the circle of a player whose information is being viewed. During a raid the partner's is kept. */
  showOther(circle: CircleRecord): void {
    this.viewed = circle;
    if (!SPlayer.Inst.inTeam) this.circleOther = circle;
  }

  get planId(): number {
    const { inTeam, hGlobal } = SPlayer.Inst;
    return Number(inTeam && hGlobal.TeamRaid?.[RaidPlan.Skin]?.planId) || this.circle?.selectPlan || 1;
  }

  /** The look shown under the hero, or null while the circle is locked. */
  get use(): string | null {
    return isOpen() ? lookOf(this.circle) : null;
  }

  get useOther(): string {
    return lookOf(this.circleOther);
  }

  /** The look of the player passed to `showOther`. */
  get useViewed(): string {
    return lookOf(this.viewed);
  }

  showRed(): boolean {
    return isOpen() && !!this.circle?.circleInfo && (canAdvance() || canRaiseAnyRune());
  }

  /** Fetches the record again. Calls back even if that fails. */
  getInfo(done?: Done): void {
    NetworkClient.DoGamePostAsync('circle_circleInfo', {}, ({ r, circle }) => {
      // Updated in place, since the player record and `circleOther` may hold the same object.
      if (r === 0 && circle) this.circle = Object.assign(this.circle ?? circle, circle);
      done?.();
    });
  }

  onUpgrade(done?: Done): void {
    postOnce('circle_upgrade', {}, ({ circleInfo, items }) => {
      this.store('circleInfo', circleInfo);
      ItemManager.Instance.UpdateItems(items);
      for (const type of LEVEL_TASKS) features.mainTasks.setMainTaskDate(type, 1);
      LogicFormula.calculateTotalCE(true);
      SmartGiftPushMgr.Instance.recordFormationAdvanceSuccess();
      done?.();
    });
  }

  onBreak(done?: Done): void {
    postOnce('circle_breakLevel', {}, ({ circleInfo, items }) => {
      ItemManager.Instance.UpdateItems(items);
      this.store('circleInfo', circleInfo);
      SmartGiftPushMgr.Instance.recordFormationAdvanceSuccess();
      done?.();
    });
  }

  /** Activates a rune or adds a star to it. */
  onUpstar(runeId: string, done?: Done): void {
    postOnce('circle_runesUpStar', { circleId: runeId }, ({ runesList, items }) => {
      this.store('runesList', runesList);
      ItemManager.Instance.UpdateItems(items);
      finishRuneChange(done);
    });
  }

  onSelectPlan(planId: number, done?: Done): void {
    // Not `postOnce`: choosing a plan again is harmless, even after a lost reply.
    NetworkClient.DoGamePostAsync('circle_select_plan', { planId }, ({ r }) => {
      if (r !== 0) return;
      this.store('selectPlan', planId);
      done?.();
    });
  }

  onUse(planId: number, slotId: string, runesId: string, done?: Done): void {
    postOnce('circle_runesUsed', { planId, slotId, runesId }, ({ useRunes }) => {
      this.store('useRunes', useRunes);
      finishRuneChange(done);
    });
  }

  onRemove(planId: number, slotId: string, done?: Done): void {
    postOnce('circle_runesRemoved', { planId, slotId }, ({ useRunes }) => {
      this.store('useRunes', useRunes);
      finishRuneChange(done);
    });
  }

  /** Wears a rune's look, or with `isCancel` takes it off. */
  onShow(planId: number, runesId: string, isCancel = false, done?: Done): void {
    postOnce('circle_runesShow', { planId, runesId, isCancel }, ({ showRunes }) => {
      this.store('showRunes', showRunes);
      finishRuneChange(done);
    });
  }

  private store<Field extends keyof CircleRecord>(
    field: Field,
    value: CircleRecord[Field] | undefined,
  ): void {
    if (this.circle && value) this.circle[field] = value;
  }

  // Nothing calls the members below

  get planId2(): number {
    return this.circleOther?.selectPlan || 1;
  }
}

const isOpen = (): boolean => hasPassed(systemConfigs.Circle_Open);

function finishRuneChange(done: Done | undefined): void {
  done?.();
  Dispatcher.dispatch(EventNames.CIRCLE_UPDATE);
}

export const lookOf = (circle: CircleRecord | undefined): string =>
  circle?.showRunes?.[circle.selectPlan] ?? systemConfigs.Circle_Default;
