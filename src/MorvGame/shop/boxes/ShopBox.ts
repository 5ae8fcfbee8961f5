import { isFeatureOpen } from '#game/city/gates/isFeatureOpen';
import { type Cost, owned } from '#game/city/items/purse';
import { RedPointName } from '#game/redpoint/RedPointConst';
import { ShopManager } from '#game/shop/ShopManager';
import { bottleSize } from '#game/shop/ShopState';
import { joinWords } from '#main/lang/joinWords';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';
import { type BoxId, boxKinds, isBoxId, isChest, prizesFor, TEN } from '#main/player/boxKinds';
import {
  boxPriceConfig,
  itemBoxConfigs,
  itemConfigs,
  shopBox1Config,
  shopBox2Config,
} from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

/** A row of the box price table, or a shop row that sells a box. */
export type BoxRow = Pick<ConfigRow<'boxprice'>, '_id'> & Partial<ConfigRow<'boxprice'>>;

/** What some draws cost: the keys if the player has them all, and otherwise the currency. */
export interface DrawPrice {
  currency: Cost;
  keys: Cost;
  keysHeld: number;
  byKeys: boolean;
}

export interface Odds {
  quality: number;
  /** In hundredths of a percent. */
  weight: number;
  name: string;
  heroSpecial?: number;
}

const KIND_WORDS = { gem: 'gem', equip: 'boxGear', hero: 'hero' } as const satisfies Record<string, TextKey>;
const QUALITY_NAMES = [
  'quality1',
  'quality2',
  'quality3',
  'quality4',
  'quality5',
  'quality6',
  'quality7',
] as const;
const DEFAULT_GUARANTEE = 3;

export const qualityName = (quality: number): string => lang.format(QUALITY_NAMES[quality - 1]);

/** A box's full wish bottles, with the fraction of the next one. */
export const fullBottles = (id: BoxId): number => ShopManager.Instance.getWishCount(id) / bottleSize();

/** The rules of one treasure box, read from its row, its price row and the shop's state. */
export class ShopBox {
  readonly id: BoxId;

  constructor(readonly row: BoxRow) {
    const id = String(row.itemID || row.rewards?.[0]?.id || row._id);
    if (!isBoxId(id)) throw new RangeError(`There is no box ${id}`);
    this.id = id;
  }

  get name(): string {
    return itemConfigs.GetConfig(this.id)?.name ?? '';
  }

  get adId(): string | undefined {
    return boxKinds[this.id].adId;
  }

  get holdsHeroes(): boolean {
    return boxKinds[this.id].content === 'hero';
  }

  get kindWord(): string {
    return lang.format(KIND_WORDS[boxKinds[this.id].content]);
  }

  get guarantee(): number {
    return this.priceRow.guarantee || DEFAULT_GUARANTEE;
  }

  /** A counter that the client stepped itself reads 0 where the server's reads 10. */
  get drawsToGuarantee(): number {
    return TEN + 1 - (ShopManager.Instance.getBoxXYCount(this.id) || TEN) || TEN;
  }

  /** Undefined before the first draw of the day. */
  get drawnToday(): number | undefined {
    const shop = ShopManager.Instance;
    const id = String(this.row._id);
    return (isChest(this.id) ? shop.GetItemsaleById1(id) : shop.GetItemsaleById(id))?.count;
  }

  /** Before the first draw of the day the limit doesn't count. */
  get drawsLeft(): number {
    const drawn = this.drawnToday;
    return drawn === undefined ? Number.POSITIVE_INFINITY : (this.row.times ?? 0) - drawn;
  }

  get odds(): Odds[] {
    if (isChest(this.id)) {
      const rows = (this.id === 'box1' ? shopBox1Config : shopBox2Config).GetArrConfig();
      return [...prizesFor(rows, isFeatureOpen(RedPointName.Lineup))];
    }
    return (itemBoxConfigs.GetConfig(this.id)?.value ?? []).map((entry) => ({
      ...entry,
      name: joinWords(qualityName(entry.quality), this.kindWord),
    }));
  }

  /** Ten draws have a price of their own; fewer cost the single price each. */
  priceOf(count: number): DrawPrice {
    const { price1, price10 } = this.priceRow;
    const [currency, keys] =
      count === TEN ? price10 : price1.map(({ id, count: each }) => ({ id, count: each * count }));
    const keysHeld = owned(keys.id);
    return { currency, keys, keysHeld, byKeys: keysHeld >= keys.count };
  }

  private get priceRow() {
    const row = isChest(this.id) ? boxPriceConfig.GetConfig(this.id) : itemBoxConfigs.GetConfig(this.id);
    if (!row) throw new RangeError(`Box ${this.id} has no price`);
    return row;
  }
}
