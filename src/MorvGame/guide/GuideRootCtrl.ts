import { gameEvents } from '#engine/EventBus';
import type { Point } from '#engine/Matrix';
import type { Touch } from '#engine/Touch';
import { Combat } from '#game/battle/Combat';
import { UnlockCheck } from '#game/city/gates/UnlockCheck';
import { isNewSkillsBannerDue } from '#game/city/rewards/powerEffect';
import { GuideData, isGuideDone } from '#game/guide/GuideData';
import { GuideId } from '#game/guide/GuideId';
import type { GuideRootView } from '#game/guide/GuideRootView';
import { GuideSwitch } from '#game/guide/GuideSwitch';
import { checkGuideCondition, type Situation } from '#game/guide/guideConditions';
import { isCovered, isTapOn } from '#game/guide/overlay/reach';
import type { PlayerGuide } from '#game/guide/PlayerGuide';
import { Core } from '#main/core/Core';
import type { GuideService } from '#main/core/GuideService';
import { textByKey } from '#main/lang/textByKey';
import { Morv } from '#main/player/Morv';
import { TDUserPropsMgr } from '#main/sdk/analytics/TDUserPropsMgr';
import { ExcelGuide } from '#main/tables/guide/ExcelGuide';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const Condition = { firstEnemy: 2002, cardPick: 2003 } as const;
/** The guides of the second to fifth pick of the first battle. */
const LATER_PICKS = ['3006', '3007', '3008', '3009'];
const FIRE_BALL = { guide: GuideId.newSkill, level: 2, card: 105 };
/** The workshop guide's steps on which a tap beside the hand ends it as done. */
const LENIENT_STEPS = ['3', '5'];

const READ_SECONDS = 3;
/** A tap this soon was aimed at what lay there before the text. */
const NOTICE_SECONDS = 0.4;
const PROMPT_AT = { x: 0, y: -402 };
const PROMPTS_ELSEWHERE: Readonly<Record<string, Point>> = {
  // Below the devices, and off the monsters.
  [GuideId.wallSkill]: { x: 0, y: -720 },
  // Off the texts of the cards, and over the whole button below them.
  [GuideId.firstPick]: { x: 0, y: -455 },
  [GuideId.newSkill]: { x: 0, y: -455 },
};
const SERIES_AT = { x: 0, y: -550 };

enum State {
  Stopped,
  Idle,
  Showing,
}

/** Decides which guide runs, and runs its steps. The steps are the anchors that have registered. */
export class GuideRootCtrl implements GuideService, Situation {
  static readonly MASK_DISMISS_TAPS = 2;

  combatLevel = -1;
  enemyAppear = false;
  cardsShown = false;
  isClickGoTo = false;
  /** The condition type of the last task "go". */
  tassGuideType = 0;

  private _view: GuideRootView;
  private _guides: GuideData[] = [];
  private _state = State.Stopped;
  private _currentGuide: GuideData | undefined;
  private _guideShowElapsed = 0;
  private _cooldown = -1;
  private noteTextsIndex = 0;
  /** How long the present text has been in view. */
  private seenSeconds = 0;
  /** The guide has paused the battle and must resume it. */
  private guidePause = false;
  /** Taps beside the target count towards dismissing the guide. */
  private lastMask = false;
  private _maskTapCount = 0;
  /** The touch that began while the step was in view. No other one answers it. */
  private touch: Touch | undefined;

  get showingId(): string | undefined {
    return this._currentGuide?.id;
  }

  setView(view: GuideRootView): void {
    this._view = view;
    const all = GuideSwitch.guidesEnabled ? ExcelGuide.Inst.getAllGuides() : [];
    this._guides = all
      .map((row) => new GuideData(row))
      .filter(({ id }) => id !== GuideId.workshop || GuideSwitch.workshopGuideEnabled)
      .filter(({ id, isTask }) => isTask || !isGuideDone(id));
  }

  start(): void {
    if (this._state === State.Stopped) this._state = State.Idle;
  }

  stop(): void {
    this._state = State.Stopped;
  }

  stopByCombat(): void {
    this.stopGuide();
    if (!this._currentGuide) this.stop();
  }

  isPending(guideId: string): boolean {
    const guide = this.guideOf(guideId);
    return !!guide && !guide.steps[0]?.isFinish && checkGuideCondition(guide, this);
  }

  // Reports of the battle and the main task

  inCombat(running: boolean, level: number): void {
    this.combatLevel = running ? level : -1;
    if (running) this.stopByCombat();
    else this.enemyAppear = false;
  }

  enemyAppearOnTheBattlefield(): void {
    if (this.combatLevel < 0) return;
    this.enemyAppear = true;
    this.checkAllGuides(Condition.firstEnemy);
  }

  cardSelectShow(): void {
    if (this.combatLevel < 0) return;
    this.cardsShown = true;
    const { cardSystem, combatSystem } = Combat;
    const pick = cardSystem.guideForceIndex - 1;
    if (combatSystem.level === FIRE_BALL.level && !cardSystem._activatedCard.includes(FIRE_BALL.card)) {
      Morv.mainUICtrl.openGuideNode(FIRE_BALL.guide);
    } else if (pick === 0) this.checkAllGuides(Condition.cardPick);
    else if (LATER_PICKS[pick - 1]) Morv.mainUICtrl.openGuideNode(LATER_PICKS[pick - 1]);
  }

  taskGoToShow(conditionType: number): void {
    this.tassGuideType = conditionType;
    this.checkAllGuides(conditionType);
  }

  // Starting

  registerGuideStep(anchor: PlayerGuide): void {
    const guide = this.guideOf(anchor.guideId);
    if (!guide || (guide === this._currentGuide && isOnShow(guide.currStep!, anchor))) return;
    guide.addStep(anchor);
    this.doGuide(guide, anchor);
  }

  /** Offers the first step of the first guide that has a condition of this type and may run. */
  checkAllGuides(conditionType: number): void {
    const guide = this._guides.find(
      (each) =>
        each.excelData.condition.some(({ type }) => type === conditionType) &&
        (each.steps.length > 0 || this.isClickGoTo) &&
        checkGuideCondition(each, this),
    );
    if (guide?.steps[0]?.isRunning) this.doGuide(guide, guide.steps[0]);
    else if (guide?.isTask) this.isClickGoTo = false;
  }

  private doGuide(guide: GuideData, anchor: PlayerGuide): void {
    if (checkGuideCondition(guide, this) && this.isDue(guide, anchor)) this.startStep(guide, anchor);
  }

  private isDue(guide: GuideData, anchor: PlayerGuide): boolean {
    const { currStep, steps } = guide;
    const isAsked = guide.isTask && this.isClickGoTo;
    if (isAsked && guide.excelData.condition[0].type === this.tassGuideType) return anchor === steps[0];
    if (anchor !== steps.find((step) => !step.isFinish)) return false;
    if (!currStep) return anchor.recordStepId <= 1;
    if (!currStep.isFinish && anchor.recordStepId > currStep.recordStepId) return false;
    return follows(guide, anchor) && (anchor !== currStep || isAsked);
  }

  /** A guide that is already showing gives way, without counting as done. */
  private startStep(guide: GuideData, step: PlayerGuide): void {
    if (this._currentGuide?.isTask && !guide.isTask) this.isClickGoTo = false;
    this.clearStep();
    guide.currStep = step;
    this._currentGuide = guide;
    TDUserPropsMgr.setStoryChapterTask(guide.id);
    this.doAction(guide);
  }

  // Showing

  private doAction(guide: GuideData): void {
    const step = guide.currStep!;
    if (isLost(step)) {
      this.abortCurrentGuide(false);
      return;
    }
    const view = this._view;
    const target = step.gestureTarget;
    const text = step.noteText01 && textByKey(step.noteText01);
    this._state = State.Showing;
    this._cooldown = READ_SECONDS;
    this.followCover(step);
    if (step.showGesture) view.showGesture(target, guide.excelData.rotation, step.gestureMoveTarget);
    if (step.showMask) {
      view.showMask(target);
      this.lastMask = !(guide.id === GuideId.workshop && LENIENT_STEPS.includes(step.stepId));
    }
    if (step.showMonsterNote) view.showMonsterNote(text);
    if (step.showTextPrompt && target) view.showTextPrompt(text, PROMPTS_ELSEWHERE[guide.id] ?? PROMPT_AT);
    if (step.showTextPrompt2) this.showNextText(guide, step);
  }

  private showNextText(guide: GuideData, step: PlayerGuide): void {
    const key = step.noteTexts[this.noteTextsIndex++];
    const text = key && textByKey(key);
    this._cooldown = READ_SECONDS;
    this.seenSeconds = 0;
    if (text) this._view.showTextPrompt2(text, SERIES_AT, step.textType);
    else if (guide.id === GuideId.wallSkill) this.doNextStep(guide);
    else this.abortCurrentGuide(true);
  }

  doUpdate(dt: number): void {
    const guide = this._currentGuide;
    if (!guide || this._state !== State.Showing) return;
    const step = guide.currStep!;
    const limit = GuideSwitch.guideAutoCloseSec;
    this._guideShowElapsed += dt;
    if (limit > 0 && this._guideShowElapsed >= limit) this.abortCurrentGuide(true);
    else if (isLost(step)) this.abortCurrentGuide(false);
    else if (!guide.isTask && !checkGuideCondition(guide, this)) this.abortCurrentGuide(true);
    else if (this.followCover(step)) this.runTimer(guide, step, dt);
  }

  /** A step waits out of sight while another screen lies over its own, or is about to. Returns whether it is in view. */
  private followCover(step: PlayerGuide): boolean {
    const isCelebrationDue =
      this.combatLevel < 0 && (UnlockCheck.checkSkillUnlock2() || isNewSkillsBannerDue());
    const isInView = !isCelebrationDue && !isCovered(step.gestureTarget ?? step.node);
    this._view.isInView = isInView;
    if (!isInView) this.seenSeconds = 0;
    if (isInView && (step.showMonsterNote || step.showTextPrompt2)) this.pauseBattle();
    return isInView;
  }

  private runTimer(guide: GuideData, step: PlayerGuide, dt: number): void {
    this._cooldown -= dt;
    this.seenSeconds += dt;
    if (this._cooldown > 0) return;
    if (step.showMonsterNote) this.doNextStep(guide);
    else if (step.showTextPrompt2) this.showNextText(guide, step);
  }

  /** Hurries a timed step. */
  setCooldown(): void {
    if (this.seenSeconds >= NOTICE_SECONDS) this._cooldown = Math.min(this._cooldown, 0.1);
  }

  /** A battle that is already paused is left to whoever paused it. */
  private pauseBattle(): void {
    const battle = this.combatLevel < 0 ? undefined : Combat.combatSystem;
    if (!battle || battle.getPlayPause()) return;
    battle.playPause();
    this.guidePause = true;
  }

  // Touches

  onClickTouchStart(touch: Touch): void {
    this._view.showClickEffect(touch.x, touch.y);
    if (this._currentGuide && this._view.isInView) this.touch = touch;
  }

  onCameraTouchEnd(touch: Touch): void {
    const guide = this._currentGuide;
    if (!guide || touch !== this.touch) return;
    const step = guide.currStep!;
    if (!step.showGesture && this.seenSeconds < NOTICE_SECONDS) return;
    if (!step.showGesture) this.onTapWithoutHand(guide, step);
    else if (!step.gestureMoveTarget && isTapOn(step.gestureTarget!, touch)) this.doNextStep(guide);
    else if (this.lastMask) this.onMaskTapped();
    else this.abortCurrentGuide(true);
  }

  private onTapWithoutHand(guide: GuideData, step: PlayerGuide): void {
    if (guide.id === GuideId.wallSkill) this.setCooldown();
    else if (guide.id === GuideId.setGem && step.stepId === '4') this.doNextStep(guide);
    else if (guide.id === GuideId.goToGems) {
      this.stopGuide();
      UIMgrCmpt.Instance.ShopInitLocal = true;
      Morv.mainUICtrl.openGuideNode(GuideId.drawGem, true);
    } else if (this.lastMask) this.onMaskTapped();
    else this._view.showSkip(true);
  }

  /** Taps beside the target dismiss the guide, which then doesn't count as done. */
  onMaskTapped(): void {
    if (this.lastMask && ++this._maskTapCount >= GuideRootCtrl.MASK_DISMISS_TAPS)
      this.abortCurrentGuide(false);
  }

  // Ending

  /** A guide counts as done with its last step, so one that a closed page cuts off begins again. */
  doNextStep(guide: GuideData): void {
    const step = guide.currStep!;
    step.isFinish = true;
    if (step.recordStepId >= guide.excelData.action.length) guide.storeDone();
    this.stopGuide();
    const next = guide.steps.find(({ recordStepId }) => recordStepId > step.recordStepId);
    // An anchor on a hidden screen registers again when that screen is shown.
    if (next?.isRunning && follows(guide, next)) this.startStep(guide, next);
  }

  abortCurrentGuide(record: boolean): void {
    if (record) this.recordGuide();
    this.stopGuide();
  }

  recordGuide(finishStep = true): void {
    const guide = this._currentGuide;
    guide?.storeDone();
    if (guide && finishStep) guide.currStep!.isFinish = true;
  }

  stopGuide(): void {
    const guide = this._currentGuide;
    this.clearStep();
    this._state = State.Idle;
    if (!guide) return;
    if (guide.isTask) this.isClickGoTo = false;
    this._currentGuide = undefined;
    TDUserPropsMgr.setStoryChapterTask(0);
    gameEvents.emit('onGuideStop', guide.id);
  }

  private clearStep(): void {
    const view = this._view;
    view.hideGesture();
    view.hideMask();
    view.hideMonsterNote();
    view.hideTextPrompt();
    this._maskTapCount = this._guideShowElapsed = this.noteTextsIndex = this.seenSeconds = 0;
    this.lastMask = false;
    this.touch = undefined;
    if (this.guidePause) Core.message.dispatchEvent('GameResume');
    this.guidePause = false;
  }

  private guideOf(guideId: string): GuideData | undefined {
    return this._guides.find(({ id }) => id === guideId);
  }

  // Nothing calls the members below

  cardSelectHide(): void {
    this.abortCurrentGuide(true);
  }
}

/** Whether the step's screen or its target has gone. */
function isLost({ node, gestureTarget, showGesture, showMask }: PlayerGuide): boolean {
  return !node?.isLive || ((showGesture || showMask) && !gestureTarget?.isLive);
}

/** Whether the anchor's step is already showing, on a target that is still there. */
function isOnShow(showing: PlayerGuide, anchor: PlayerGuide): boolean {
  return showing.recordStepId === anchor.recordStepId && showing.isRunning;
}

/** The gem guide skips no step. */
function follows({ id, currStep }: GuideData, step: PlayerGuide): boolean {
  return id !== GuideId.setGem || step.recordStepId === currStep!.recordStepId + 1;
}
