/*
 * Collects the shop's packs and special offers into the "ShopNew" table. Each group is built as
 * its own list, mostly with `deal`, which takes goods, or `offer`, which takes ready-made fields;
 * helpers such as `money`, `costs`, `free` and `ad` supply the way of paying. The daily packs,
 * skill packs and help packs compute some of their ids, contents or discounts, and the ranking
 * packs and event deals come from data defined elsewhere. The lists are joined at the end.
 */
import { ad, costs, deal, free, Limit, money, offer } from '#bundles/excel/offers/deals';
import { eventDeals } from '#bundles/excel/offers/eventDeals';
import { rankBoosts } from '#bundles/excel/offers/rankBoosts';
import { inDiamonds, valueOf } from '#bundles/excel/offers/worth';
import { type ColumnsOf, type Text, table, text } from '#bundles/excel/table';
import type { Goods } from '#bundles/excel/things/goods';
import { gives } from '#bundles/excel/things/goods';
import { scrollOf } from '#bundles/excel/things/scrolls';
import { skillName } from '#bundles/excel/world/skillNames';
import { skillIds } from '#main/player/skills/skillIds';

/** Prices of the daily packs in yuan, and that of all three at once. */
const PACKS = { scrolls: 6, gems: 12, drawings: 18 };
/**
 * Has to stay below the sum of `PACKS`, or the bundle would no longer be a bargain.
 */
const ALL_PACKS = 30;
/**
 * 6 + 12 + 18 = 36 yuan. The bundle's `drValue` is then ceil(100 * 30 / 36) / 10 = ceil(83.3) / 10
 * = 8.4, the price in tenths of the separate one. Rounding up keeps the shown discount from
 * exceeding the real one.
 */
const separately = Object.values(PACKS).reduce((sum, yuan) => sum + yuan, 0);

/** The daily packs: one is free, and the last is a bundle of the others. */
const dailyPacks = [
  deal(104001, 104, 1, { coins: 2000, stamina: 10 }, { ...free, name: text('每日补给', 'Daily Supply') }),
  deal(
    104002,
    104,
    1,
    { diamonds: 60, scrolls: 20 },
    { ...money(PACKS.scrolls), name: text('卷轴礼包', 'Scroll Pack') },
  ),
  deal(
    104003,
    104,
    1,
    { diamonds: 120, fineGemKeys: 2 },
    { ...money(PACKS.gems), name: text('宝石礼包', 'Gem Pack') },
  ),
  deal(
    104004,
    104,
    1,
    { diamonds: 180, drawingChoices: 5 },
    { ...money(PACKS.drawings), name: text('图纸礼包', 'Blueprint Pack') },
  ),
  offer(104005, 104, 1, {
    drType: 1,
    drValue: Math.ceil((100 * ALL_PACKS) / separately) / 10,
    name: text('一键打包', 'All three packs'),
    ...money(ALL_PACKS),
  }),
];

/** The two small packs of the daily special. Their contents are defined in another table. */
const specials = [
  offer('bm101', 105, 1, { name: text('必买礼包', 'Must-Buy Bundle'), ...money(1) }),
  offer('bm102', 105, 1, { name: text('超值礼包', 'Value Bundle'), ...money(3) }),
];

/** The shop's ranking packs are sold through rows with the same ids. */
const boosts = rankBoosts.map(({ id, name, yuan, items, times }) =>
  offer(id, 106, times, { payReward: items, name, ...money(yuan) }),
);

/** Goods sold for star diamonds; a few can be bought only once. */
const exchange = [
  deal(201001, 201, 1, { starDiamonds: 10 }, { ...free, payLimit: Limit.Week }),
  deal(
    201002,
    201,
    2,
    { orangeGems: 1 },
    { ...costs('starDiamonds', 400), payLimit: Limit.Never, SPValue: 1 },
  ),
  deal(
    201003,
    201,
    1,
    { fineGemKeys: 10 },
    { ...costs('starDiamonds', 300), payLimit: Limit.Never, SPValue: 1 },
  ),
  deal(
    201010,
    201,
    1,
    { goldGems: 1 },
    { ...costs('starDiamonds', 1500), payLimit: Limit.Never, SPValue: 1 },
  ),
  deal(201004, 201, 3, { purpleGems: 1 }, { ...costs('starDiamonds', 120), payLimit: Limit.Week }),
  deal(201005, 201, 5, { fineGemKeys: 1 }, { ...costs('starDiamonds', 40), payLimit: Limit.Week }),
  deal(201006, 201, 10, { scrollChoices: 1 }, { ...costs('starDiamonds', 30), payLimit: Limit.Week }),
  deal(201007, 201, 10, { drawingChoices: 1 }, { ...costs('starDiamonds', 30), payLimit: Limit.Week }),
  deal(201008, 201, 20, { wallRunes: 1 }, { ...costs('starDiamonds', 15), payLimit: Limit.Week }),
  deal(201009, 201, 50, { coins: 2000 }, { ...costs('starDiamonds', 5), payLimit: Limit.Week }),
];

/** Rewards for watching an ad. */
const gifts = [
  deal(202001, 202, 2, { diamonds: 20 }, ad),
  deal(202002, 202, 3, { coins: 3000 }, ad),
  deal(202003, 202, 2, { gemKeys: 1 }, ad),
  deal(202004, 202, 2, { scrolls: 5 }, ad),
  deal(202005, 202, 2, { drawings: 8 }, ad),
  deal(202006, 202, 3, { washing: 2 }, ad),
];

/** Three packs with the scrolls of each skill. */
const skillPacks = skillIds.flatMap((skill) => {
  // Both languages are needed, because the pack names below put the skill's name into a Chinese
  // and an English title.
  const { cn, en } = skillName(skill);
  // The id is joined as a string from 203, the skill and the pack number, so the three packs of a
  // skill differ in the last digit. Coins follow the scrolls at 100 each: 28 scrolls come with
  // 2800 coins. `more` is spread last, so its fields win over those above, and its type parameter
  // keeps their exact types for the table's columns.
  const pack = <More extends object>(n: number, name: Text, scrolls: number, more: More) =>
    offer(`203${skill}${n}`, 203, 1, {
      SPValue: skill,
      name,
      payReward: [{ id: scrollOf(skill), count: scrolls }, ...gives({ coins: 100 * scrolls })],
      ...more,
    });
  // Rates the goods of a pack against its price in diamonds. It rebuilds the contents with general
  // scrolls in place of the skill's own, so the 100 coins per scroll must match those in `pack`.
  const value = (scrolls: number, diamonds: number) => ({
    drType: 2,
    drValue: valueOf(gives({ scrolls, coins: 100 * scrolls }), diamonds),
  });
  // Scroll count and price appear twice in a paid pack, once for what is sold and once for
  // `value`; change both together. The third pack costs 30 yuan, which `inDiamonds` converts first
  // so that both packs are rated in the same unit. The first is paid with an ad and has no rating.
  return [
    pack(1, text(`${cn}入门`, `${en}: First Steps`), 10, ad),
    pack(2, text(`${cn}进阶`, `${en}: Practice`), 28, { ...costs('diamonds', 240), ...value(28, 240) }),
    pack(3, text(`${cn}精通`, `${en}: Mastery`), 40, { ...money(30), ...value(40, inDiamonds(30)) }),
  ];
});

/** Packs aimed at what a player is currently upgrading. The Chinese name identifies the system. */
const helps: readonly (readonly [cn: string, en: string, goods: (tier: number) => Goods])[] = [
  ['技能', 'Spell Pack', (tier) => ({ scrolls: 25 * tier, coins: 5000 * tier })],
  ['装备强化', 'Gear Pack', (tier) => ({ drawings: 30 * tier, coins: 5000 * tier })],
  ['宝石进阶', 'Gem Pack', (tier) => ({ fineGemKeys: 2 * tier, purpleGems: tier })],
  ['宝石洗练', 'Gem Refining Pack', (tier) => ({ washing: 50 * tier, washingBags: 10 * tier })],
  ['装备升品', 'Quality Up Pack', (tier) => ({ shards: 120 * tier, fineGemKeys: 2 * tier })],
  ['法阵', 'Circle Pack', (tier) => ({ circleShards: 100 * tier, circleCores: 5 * tier })],
];

/**
 * Here `tier` is the index 0 to 2, while the functions in `helps` receive the multiplier 1, 4 or
 * 10 under the same name. The third gear pack (i = 1, tier = 2) gets id 204001 + 10 + 2 = 204013,
 * costs 68 yuan and holds 30 * 10 = 300 drawings and 50000 coins. The step of 10 between systems
 * leaves room for ten tiers before ids collide.
 */
const helpPacks = helps.flatMap(([cn, en, goods], i) =>
  [6, 30, 68].map((yuan, tier) =>
    deal(204001 + 10 * i + tier, 204, 1, goods([1, 4, 10][tier]!), {
      name: text(`${cn}礼包${'Ⅰ Ⅱ Ⅲ'.split(' ')[tier]}`, `${en} ${'I II III'.split(' ')[tier]}`),
      coolDown: 7200,
      ...money(yuan),
    }),
  ),
);

/**
 * The groups keep apart through their id ranges, such as 104 for daily packs, 201 for the exchange
 * and 204 for help packs. A new row needs an id unused in all lists, including the imported ones.
 */
const shopNewTable = table('ShopNew', [
  ...dailyPacks,
  ...specials,
  ...boosts,
  ...exchange,
  ...gifts,
  ...skillPacks,
  ...helpPacks,
  ...eventDeals,
]);

export default shopNewTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    /**
     * Both extra fields are optional because only some rows carry them; `coolDown`, for instance,
     * is written for the help packs.
     */
    ShopNew: ColumnsOf<typeof shopNewTable> & { coolDown?: number; IsAd_z?: boolean };
  }
}
