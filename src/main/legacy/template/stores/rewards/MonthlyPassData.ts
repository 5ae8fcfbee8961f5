/*
 * Keeps one month pass, read from a positional block, together with its tasks keyed by task id.
 * init builds the pass and feeds each task to setTaskInfo, which also accepts a single task later.
 * Experience is stored as a running total, while getNowLevel replies 0 whatever that total is.
 */
import { always } from '#main/core/older/always';
import { reverseStr } from '#main/core/older/common/values';
import { type Block, recordOf } from '#main/legacy/template/stores/blocks';
import { withAccessors, withAnswers } from '#main/legacy/template/stores/methods';

const LEVEL_EXP = 100;

const TASK = { m_iTaskID: 0, m_iProgress: 0, m_iState: 0 };
const SENT = {
  m_iMonthPassID: 0,
  m_iMonthPassDay: 0,
  m_iExp: 0,
  m_iRecharge: 0,
  /** Texts of "0" and "1", stored with bit 0 first. */
  m_strAwardBitmap: '',
  m_strDepositAwardBitmap: '',
};

interface Pass extends Partial<typeof SENT> {
  m_stTaskVec?: Record<number, typeof TASK>;
}

class Fields {
  m_monthlypassinfo: Pass = {};
}

/** The older template's month pass. */
export default class MonthlyPassData extends withAnswers(
  withAccessors(Fields, (store) => store.m_monthlypassinfo, { m_iExp: 'setExp' }),
  [always(0), 'getNowLevel'],
) {
  init(block: Block): void {
    const pass = recordOf(SENT, block);
    pass.m_strAwardBitmap = this.reverseString(pass.m_strAwardBitmap);
    pass.m_strDepositAwardBitmap = this.reverseString(pass.m_strDepositAwardBitmap);
    // Must come before the loop, because setTaskInfo writes into the current pass. The empty
    // record also drops the previous pass's tasks.
    this.m_monthlypassinfo = { ...pass, m_stTaskVec: {} };
    for (const task of block[6] as Block[]) this.setTaskInfo(task);
    console.log(this.m_monthlypassinfo, 'm_monthlypassinfo');
  }

  reverseString(text: string): string {
    return reverseStr(text);
  }

  setTaskInfo(entry: Block): void {
    const task = recordOf(TASK, entry);
    // Before init the pass has no task record, so one is made here.
    this.m_monthlypassinfo.m_stTaskVec ??= {};
    this.m_monthlypassinfo.m_stTaskVec[task.m_iTaskID] = task;
  }

  /** Within the level. */
  getNowExp(): number {
    return (this.m_monthlypassinfo.m_iExp ?? 0) % LEVEL_EXP;
  }
}
