/*
 * Tracks which rewards of the level, chapter and tower passes are claimed, along with VIP gift
 * bits and first-purchase values. The init methods each pick fixed positions out of the same kind
 * of block, so they depend on its layout. SetPassData later updates one bitmap of one pass in
 * place.
 */
import type { Block } from '#main/legacy/template/stores/blocks';
import { withAccessors } from '#main/legacy/template/stores/methods';

type Bits = number | string;

/** The claimed rewards of a pass. */
interface Pass {
  type: number;
  freeBitmap: Bits;
  PayBitmap: Bits;
}

/**
 * The three kinds are also the positions in the list that SetPassData builds, so the two must keep
 * the same order.
 */
const LEVEL = 0;
const CHAPTER = 1;
const TOWER = 2;

class Fields {
  DepositInfo: Block | null = null;
  LevelPassData = pass();
  ChapterPassData = pass();
  TowerPassData = pass();
  vipBuyGiftBitmap?: Bits;
  firstChapterPassGiftIndex?: number;
  firstTotalRechargeState?: number;
}

/** The older template's passes, VIP gifts and first purchases. */
export class ActivityData extends withAccessors(Fields, (store) => store, {
  DepositInfo: 'setDepositInfo',
  vipBuyGiftBitmap: 'setVipBuyGiftBitmap',
  firstChapterPassGiftIndex: 'setFirstChapterPassGiftIndex',
  firstTotalRechargeState: 'setFirstTotalRechargeState',
}) {
  initActivityData(block: Block): void {
    console.log(block, 'initActivityData');
    // Elements 34 to 39 are three pairs of free and paid bits: 34 and 35 for levels, 36 and 37 for
    // chapters, 38 and 39 for towers. A missing value becomes 0.
    const bits = block.slice(34, 40) as Bits[];
    this.LevelPassData = pass(LEVEL, bits[0] || 0, bits[1] || 0);
    this.ChapterPassData = pass(CHAPTER, bits[2] || 0, bits[3] || 0);
    this.TowerPassData = pass(TOWER, bits[4] || 0, bits[5] || 0);
    this.vipBuyGiftBitmap = block[12] as Bits;
  }

  initFirstChapterPassGiftIndex(block: Block): void {
    this.firstChapterPassGiftIndex = (block[40] as number) || 0;
  }

  initFirstTotalRechargeState(block: Block): void {
    this.firstTotalRechargeState = (block[41] as number) || 0;
  }

  SetPassData(kind: number, bitmap: Bits, paid: boolean): void {
    const changed = [this.LevelPassData, this.ChapterPassData, this.TowerPassData][kind];
    // A kind outside 0 to 2 finds no pass and is ignored.
    if (changed) changed[paid ? 'PayBitmap' : 'freeBitmap'] = bitmap;
  }

  /** Also true for an index that the server didn't send. */
  checkRecharged(index: number): boolean {
    // With deposits [0, 5], index 0 gives false and index 1 gives true. Index 2 falls back to 1
    // and gives true, as does every index while DepositInfo is null.
    const deposits = this.DepositInfo?.[2] as Block | undefined;
    return Number(deposits?.[index] ?? 1) !== 0;
  }
}

function pass(type = 0, freeBitmap: Bits = '', PayBitmap: Bits = ''): Pass {
  return { type, freeBitmap, PayBitmap };
}
