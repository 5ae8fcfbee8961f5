/*
 * Keeps a list of wishes and a score, and derives the red points from them. AddData replaces the
 * whole list and updateData changes one entry, which is identified by type and id together. The
 * state checks scan the list anew at each call, so they need no refresh after an update.
 */
import { serverSeconds } from '#main/core/older/common/templateClock';
import init2 from '#main/legacy/template/hub/init2';
import { withAccessors } from '#main/legacy/template/stores/methods';
import { replaceOrAppend } from '#main/legacy/template/stores/replaceOrAppend';

type Wish = readonly [type: number, id: number, time: number, _: unknown, state: number];

const TASK = 1;
const TREE = 3;
const SCORE_BOX = 4;
const READY = 1;

class Fields {
  allWiShingList: Wish[] = [];
  totalScore = 0;
  /** Whether the exchange has a red point. */
  duihuan: boolean | number = true;
}

/** The older template's wishing tree with its tasks and score boxes. */
export default class WishingCelebration extends withAccessors(Fields, (store) => store, {
  totalScore: 'getTotalScore setTotalScore',
  duihuan: 'getDuiHuanRedPoint setDuiHuanRedPoint',
}) {
  AddData([score, wishes]: readonly [score: number, wishes: Wish[]]): void {
    init2.getInstance().WishingCelebration.setTotalScore(score);
    this.allWiShingList = wishes;
  }

  /**
   * Works on the array that AddData was given, without copying it.
   */
  updateData([wish]: readonly [Wish]): void {
    replaceOrAppend(this.allWiShingList, wish, ([type, id]) => type === wish[0] && id === wish[1]);
  }

  getTargetTask(type: number, id: number): Wish | null {
    return this.allWiShingList.find((wish) => wish[0] === type && wish[1] === id) ?? null;
  }

  /** Whether the tree is ripe. */
  getXuYuanTreeState(): boolean {
    // A time of 0 does not count as ripe. With time 100, the answer is false at second 99 and true
    // from 100 on.
    return this.allWiShingList.some(([type, , time]) => type === TREE && time > 0 && time <= serverSeconds());
  }

  getScoreBoxState(): boolean {
    return this.isReady(SCORE_BOX);
  }

  /**
   * `duihuan` starts as true, so this holds until it is set to false or 0. A ripe tree or a ready
   * score box has no effect here.
   */
  checkRedPoint(_asked?: unknown): boolean {
    return !!this.duihuan || this.isReady(TASK);
  }

  private isReady(kind: number): boolean {
    return this.allWiShingList.some(([type, , , , state]) => type === kind && state === READY);
  }
}
