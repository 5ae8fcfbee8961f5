import { EventDispatcher } from '#main/core/events/EventDispatcher';
import init2 from '#main/legacy/template/hub/init2';
import { withAccessors } from '#main/legacy/template/stores/methods';
import {
  buy_back_type_dandao,
  buy_back_type_paoma,
  buy_back_type_xianjiu,
} from '#main/legacy/template/values/DLSInit2';

/** The stages whose fights can be bought back, with the kind of purchase. */
const BUY_BACKS: Readonly<Record<number, number>> = {
  30001: buy_back_type_xianjiu,
  30002: buy_back_type_paoma,
  30007: buy_back_type_dandao,
};

class Fields {
  id = 0;
  passed = false;
  star = 0;
  restTimes = 2;
  score = 0;
  refreshTimes = 0;
  bonus = 0;
  maxSubLevel = 0;
  maxLevelEffect = false;
}

/** A stage of the older template and what the player reached in it. */
export class StageRecord extends withAccessors(Fields, (stage) => stage, {
  id: 'getID',
  passed: 'isPassed setIsPassed',
  star: 'getStar setStar',
  score: 'getScore setScore',
  refreshTimes: 'getRefFreshTimes setRefFreshTimes',
  maxSubLevel: 'getMaxSubLevel',
  maxLevelEffect: 'isNeedMaxLevelEffect setMaxLevelEffect',
}) {
  constructor(id: number) {
    super();
    this.id = id;
  }

  init([star, , restTimes, score, , refreshTimes, bonus, maxSubLevel]: readonly number[]): void {
    Object.assign(this, { passed: true, star, score, refreshTimes, bonus, maxSubLevel });
    this.setRestTimes(restTimes);
  }

  // Fights left today

  getRestTimes(): number {
    return Math.max(this.restTimes, -1);
  }

  /** Adds the fights that were bought back. */
  setRestTimes(times: number): void {
    const kind = BUY_BACKS[this.id];
    const bought = kind ? init2.getInstance().Base.getBuyBackInfoByType(kind).m_iLeftUseCount : 0;
    this.setRealRestTimes(times + bought);
  }

  setRealRestTimes(times: number): void {
    if (times === this.restTimes) return;
    this.restTimes = times;
    EventDispatcher.emit('fight_times_changed', this.id);
  }

  changeTimes(): void {
    this.setRealRestTimes(this.restTimes - 1);
  }

  // Progress

  isOpen(): boolean {
    return true;
  }

  isPrePassed(): boolean {
    return !!init2.getInstance().Stage.getStage(1)?.isPassed();
  }

  /** Whether this is the stage to pass next. */
  isMaxLevel(): boolean {
    return this.isOpen() && !this.isPassed() && this.isPrePassed();
  }

  isHasGetBonus(): boolean {
    return this.bonus === 1;
  }

  setHasGetBonus(): void {
    this.bonus = 1;
  }
}
