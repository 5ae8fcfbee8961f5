import { NumberUtil } from '#main/core/util/NumberUtil';
import { StringUtil } from '#main/core/util/StringUtil';
import type { ItemNumStruct } from '#main/tables/items/ItemNumStruct';
import { RewardSum } from '#main/tables/items/RewardSum';
import { CellReader } from '#main/tables/store/CellReader';
import type { Cells, TableRow } from '#main/tables/store/TableRow';

/** An item given once; the weights are those of its equipment and gem draws. */
export interface MLevelDropItem {
  id: string;
  eWeight: number;
  gWeight: number;
}

export interface MLevelMonsterPos {
  x: number;
  y: number;
}

/** One level of the campaign. */
export class MLevelExcelData {
  id: number;
  /** Map variant of the level's monsters: the second part of a monster key. */
  map: number;
  /** Chapter. */
  area: number;
  story: number;
  /** Stamina to enter or sweep the level. */
  psCost: number;
  /** Monster keys of the preview. */
  monsters: readonly string[];
  /** Monster keys of the bosses. */
  boss: readonly string[];
  /** Attack bonus of the monsters, in thousandths. */
  attValue: number;
  /** Health bonus of the monsters, in thousandths. */
  hpValue: number;
  /** Multiplier on total health, applied when above 0. */
  hpValue2: number;
  rewardBase: ItemNumStruct[];
  /** Reward per cleared wave. */
  rewardPer: ItemNumStruct[];
  /** This field and the next are each awarded once, for clearing more waves than the number in the name. */
  rewardOne: ItemNumStruct[];
  rewardThree: ItemNumStruct[];
  rewardFour: ItemNumStruct[];
  rewardFive: unknown;
  rewardFiveItem: MLevelDropItem[];
  rewardFiveRate: unknown;
  rewardSix: ItemNumStruct[];
  giftPack: string;
  /** Background picture. */
  levelBg: string;
  /** Positions of `monsters` in the preview. */
  monstersPos: MLevelMonsterPos[];
  /** Coins for watching an ad. */
  AdCoin: number;

  parsingData01(row: TableRow): this {
    const cells = new CellReader('Levels', row);
    this.id = cells.int('_id');
    this.map = cells.int('map');
    this.area = cells.int('Area');
    this.story = cells.int('Story');
    this.psCost = cells.int('psCost');
    this.monsters = cells.list('monsters');
    this.boss = cells.list('boss');
    this.attValue = cells.int('attValue');
    this.hpValue = cells.int('hpValue');
    this.hpValue2 = cells.float('hpValue2');
    this.rewardBase = cells.stacks('rewardBase');
    this.rewardPer = cells.stacks('rewardPer');
    this.rewardOne = cells.stacks('rewardOne');
    this.rewardThree = cells.stacks('rewardThree');
    this.rewardFour = cells.stacks('rewardFour');
    this.rewardFive = cells.raw('rewardFive');
    this.rewardFiveItem = cells.objects('rewardFiveItem').map(dropItem);
    this.rewardFiveRate = cells.raw('rewardFiveRate');
    this.rewardSix = cells.stacks('rewardSix');
    this.giftPack = cells.text('giftPack');
    this.levelBg = cells.text('levelBg', 'bg01');
    this.monstersPos = cells.objects('monstersPos').map(position);
    this.AdCoin = cells.int('AdCoin');
    return this;
  }

  /** Returns the total rewards for clearing `waves` waves, one stack per item. */
  getAllReward(waves = 20): ItemNumStruct[] {
    const sum = new RewardSum();
    for (const stack of this.rewardBase) sum.set(stack);
    if (waves > 1) {
      sum.add(this.rewardPer, waves);
      sum.add(this.rewardOne);
    }
    if (waves > 3) sum.add(this.rewardThree);
    if (waves > 4) sum.add(this.rewardFour);
    if (waves > 5) sum.add(this.rewardFiveItem.map(({ id }) => ({ id, num: 1 })));
    if (waves > 6) sum.add(this.rewardSix);
    return sum.stacks;
  }
}

function dropItem(item: Cells): MLevelDropItem {
  return {
    id: StringUtil.stringConvert(item.id),
    eWeight: NumberUtil.stringToInt(item.Eweight),
    gWeight: NumberUtil.stringToInt(item.Gweight),
  };
}

function position(place: Cells): MLevelMonsterPos {
  return { x: NumberUtil.stringToInt(place.x), y: NumberUtil.stringToInt(place.y) };
}
