/*
 * Keeps a StageRecord for each stage id, together with four texts of bits for the claimed
 * three-star rewards. init rebuilds both from one block of data and then raises m_bHasSendMessage.
 * Lookups afterwards go by stage id, or by kind and index through rewardAt, which reader and
 * writer share so that they agree on the slot.
 */
import { fixStringToChar64 } from '#main/core/older/common/values';
import { UIFunctions } from '#main/core/older/UIFunctions';
import { nothing, withAccessors, withAnswers } from '#main/legacy/template/stores/methods';
import { StageRecord } from '#main/legacy/template/stores/modes/StageRecord';

type Bits = number | string;
type Rows = Readonly<Record<string, readonly number[]>>;

class Fields {
  m_bHasSendMessage = false;
  /** The claimed three-star rewards, as texts of bits. */
  threeStarRewardList: string[] = [];
  stage_mode = 'normal';
  /**
   * Stage 1 exists even before init has run. cleanInfo removes it too.
   */
  m_stage: Record<number, StageRecord> = { 1: new StageRecord(1) };
}

/** The older template's stages by id. */
export default class stage_info extends withAnswers(
  withAccessors(Fields, (store) => store, {
    m_bHasSendMessage: 'hasSendMessage',
    stage_mode: 'getMode setMode',
  }),
  [nothing, 'getMainChapterIndex'],
) {
  init(data: readonly [stages: Rows, ...threeStarRewards: Bits[]]): void {
    console.log('[stage_info>init]>>', data);
    // The first element holds the rows by stage id, and the rest are reward bits.
    const [stages, ...rewards] = data;
    // Old stages go first, otherwise those absent from the new data would remain.
    this.cleanInfo();
    for (const [key, row] of Object.entries(stages)) {
      const stage = new StageRecord(Number(key));
      stage.init(row);
      this.m_stage[stage.getID()] = stage;
    }
    // At most four texts are kept, at positions 0 to 3, which are the slots that rewardAt can
    // choose for kind 1 with indexes from 1 and for the other kinds.
    this.threeStarRewardList = rewards.slice(0, 4).map(fixStringToChar64);
    this.m_bHasSendMessage = true;
  }

  cleanInfo(): void {
    this.m_stage = {};
  }

  /**
   * Undefined for an id that the last init didn't bring.
   */
  getStage(id: number): StageRecord | undefined {
    return this.m_stage[id];
  }

  getThreeStarInfo(kind: number, index: number): string {
    return this.threeStarRewardList[rewardAt(kind, index)];
  }

  setThreeStarInfo(kind: number, index: number, bits: Bits): void {
    this.threeStarRewardList[rewardAt(kind, index)] = fixStringToChar64(bits);
  }

  /** The chapter's place in its mode, the chapter and the stage to start with. */
  getInitIndex(_mode?: unknown): [index: number, chapter: number, stage: number] {
    const functions = UIFunctions.getInstance();
    const chapter = functions.chapterIDByCounting(1);
    return [functions.chapterIndex(chapter), chapter, 1];
  }

  refreshStageInfo(): void {
    console.log('[stage_info>refreshStageInfo]>>');
  }
}

/** Kind 1 has a text for each index. The other kinds share the last one. */
function rewardAt(kind: number, index: number): number {
  // The index counts from 1, so kind 1 with index 2 gives slot 1, while kind 2 gives slot 3 for
  // whatever index.
  return kind === 1 ? index - 1 : 3;
}
