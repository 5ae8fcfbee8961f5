import { type Text, text } from '#bundles/excel/table';
import type { Goods } from '#bundles/excel/things/goods';

export interface LimitPack {
  id: string;
  name: Text;
  goods: Goods;
  /** Diamonds, or yuan when the pack is sold for money. */
  price: number;
  forMoney?: boolean;
  times: number;
}

/** The key under which the server runs the limited shop. */
export const limitShop = 'LimitTimeShop1';

export const limitPacks: readonly LimitPack[] = [
  { id: 'LS1', name: text('卷轴特惠', 'Scroll Special'), goods: { scrolls: 20 }, price: 200, times: 3 },
  { id: 'LS2', name: text('图纸特惠', 'Blueprint Special'), goods: { drawings: 30 }, price: 200, times: 3 },
  {
    id: 'LS3',
    name: text('宝石特惠', 'Gem Special'),
    goods: { fineGemKeys: 3 },
    price: 12,
    forMoney: true,
    times: 2,
  },
  {
    id: 'LS4',
    name: text('自选特惠', 'Choice Special'),
    goods: { scrollChoices: 5 },
    price: 30,
    forMoney: true,
    times: 1,
  },
];
