/*
 * Builds the shop rows of the rank rushes, the research event, the lucky treasure and the Darkmoon
 * Faire as one list. Each row passes through the imported deal helper, which turns the goods into
 * a reward list and limits purchases per event. Gift packs keep the helper's template -1 and so
 * appear in every edition, while exchange rows override it with the template of one edition.
 * Exchange ids combine the edition and the position in the list, so inserting a ware renumbers
 * those behind it. The fairs' own wares are looked up by edition, so there must be a list for each
 * Darkmoon template.
 */
import { costs, eventDeal as deal, free, money } from '#bundles/excel/offers/deals';
import { darkmoonTemplates, EventKind, treasureTemplates } from '#bundles/excel/offers/events';
import { inDiamonds, valueOf } from '#bundles/excel/offers/worth';
import { type Text, text } from '#bundles/excel/table';
import { type Goods, gives } from '#bundles/excel/things/goods';
import { SKIN_COPIES } from '#main/player/hero/skinConst';

/** Packs sold during the rank rushes. */
const rushDeals = [EventKind.StageRush, EventKind.PowerRush, EventKind.GemRush].flatMap((kind) => [
  deal(
    kind * 100 + 1,
    kind,
    1,
    { stamina: 30, coins: 5000 },
    { ...free, name: text('冲刺补给', 'Rush Supply') },
  ),
  deal(
    kind * 100 + 2,
    kind,
    3,
    { scrolls: 30, drawings: 30 },
    { ...costs('diamonds', 180), name: text('成长礼包', 'Growth Pack') },
  ),
  deal(
    kind * 100 + 3,
    kind,
    2,
    { diamonds: 300, fineGemKeys: 3 },
    { ...money(12), name: text('冲刺礼包', 'Rush Pack') },
  ),
  deal(
    kind * 100 + 4,
    kind,
    2,
    { diamonds: 800, purpleGems: 1, wallRunes: 10 },
    { ...money(30), name: text('豪华冲刺礼包', 'Great Rush Pack') },
  ),
]);

/** The badges of these two kinds of packs tell what their goods are worth. */
const researchPack = (id: number, times: number, goods: Goods, yuan: number, name: Text) =>
  deal(id, 601, times, goods, {
    ...money(yuan),
    name,
    drType: 2,
    drValue: valueOf(gives(goods), inDiamonds(yuan)),
  });
/**
 * Gets no name of its own, so the deal is named after the first item of its goods. The discount
 * isn't a reduction but the worth in percent of the price, rounded down to tens. With keys at 56
 * diamonds, 5 keys and 60 diamonds are worth 340; at 6 yuan, or 60 diamonds, that gives 560. Goods
 * without a known diamond price add nothing.
 */
const ticketPack = (id: number, shop: number, times: number, goods: Goods, yuan: number) =>
  deal(id, shop, times, goods, { ...money(yuan), discount: valueOf(gives(goods), inDiamonds(yuan)) });

/**
 * The names given here replace the default one, because deal spreads the extra fields last.
 */
const researchDeals = [
  deal(601001, 601, 1, { researchTickets: 1 }, { ...free, name: text('免费研究券', 'Free Ticket') }),
  researchPack(601002, 3, { researchTickets: 5, diamonds: 60 }, 6, text('研究小礼包', 'Small Research Pack')),
  researchPack(601003, 3, { researchTickets: 20, scrolls: 50 }, 30, text('研究礼包', 'Research Pack')),
  researchPack(
    601004,
    2,
    { researchTickets: 60, scrollChoices: 10 },
    98,
    text('研究大礼包', 'Great Research Pack'),
  ),
];

/** The lucky treasure's gift packs, then its crystal exchange. */
const treasureDeals = [
  deal(6021001, 6021, 1, { treasureKeys: 1 }, free),
  ticketPack(6021002, 6021, 3, { treasureKeys: 5, diamonds: 60 }, 6),
  ticketPack(6021003, 6021, 3, { treasureKeys: 20, fineGemKeys: 2 }, 30),
  ticketPack(6021004, 6021, 2, { treasureKeys: 50, purpleGems: 1 }, 98),
  ...treasureTemplates.flatMap((templateId, edition) =>
    (
      [
        [{ orangeGems: 1 }, 2, 5],
        [{ scrollChoices: 10 }, 1, 10],
        [{ drawingChoices: 10 }, 1, 10],
        [{ washingBags: 10 }, 1, 10],
        [{ wallRunes: 30 }, 1, 10],
        [{ fineGemKeys: 5 }, 1, 10],
        [{ outfitChoices: SKIN_COPIES }, 3, 2],
      ] as const
    ).map(([goods, crystals, times], i) =>
      deal(6022001 + 100 * edition + i, 6022, times, goods, { ...costs('crystals', crystals), templateId }),
    ),
  ),
];

/**
 * The wands pay for one purchase, and times caps the purchases per event: at 100 wands and 5
 * times, buying out the purple gems takes 500 wands.
 */
type Ware = readonly [goods: Goods, wands: number, times: number];

/**
 * These come first in each fair and take the first four ids, so a fair's own wares start at the
 * fifth: 6032005 in the first edition, 6032105 in the second. Adding one here shifts the ids of
 * all the wares that follow.
 */
const waresOfEveryFair: readonly Ware[] = [
  [{ orangeGems: 1 }, 300, 2],
  [{ purpleGems: 1 }, 100, 5],
  [{ scrollChoices: 2 }, 40, 20],
  [{ drawingChoices: 2 }, 40, 20],
];

/** By the fairs' order: for the wall, for gear, for the rune circle and for the hero's outfits. */
const waresOfFair: readonly (readonly Ware[])[] = [
  [
    [{ wallRunes: 5 }, 30, 20],
    [{ coins: 10000 }, 10, 50],
    [{ fineGemKeys: 1 }, 50, 10],
    [{ washing: 10 }, 20, 20],
    [{ wallStones: 30 }, 20, 20],
  ],
  [
    [{ washingBags: 2 }, 40, 20],
    [{ coins: 10000 }, 10, 50],
    [{ shards: 20 }, 20, 20],
    [{ washing: 10 }, 20, 20],
    [{ drawings: 10 }, 20, 20],
  ],
  [
    [{ coreChoices: 2 }, 40, 10],
    [{ coins: 10000 }, 10, 50],
    [{ fineGemKeys: 1 }, 50, 10],
    [{ circleShards: 20 }, 20, 20],
    [{ scrolls: 10 }, 20, 20],
  ],
  [
    [{ outfitChoices: SKIN_COPIES }, 450, 1],
    [{ coins: 10000 }, 10, 50],
    [{ fineGemKeys: 1 }, 50, 10],
    [{ wallRunes: 5 }, 30, 20],
    [{ gems: 1 }, 20, 20],
  ],
];

/** The Darkmoon Faire's gift packs, then its wand exchange. */
const darkmoonDeals = [
  deal(6031001, 6031, 1, { masks: 1 }, free),
  ticketPack(6031002, 6031, 3, { masks: 5, wands: 10 }, 6),
  ticketPack(6031003, 6031, 3, { masks: 20, wands: 50 }, 30),
  ticketPack(6031004, 6031, 2, { masks: 60, wands: 180 }, 98),
  ...darkmoonTemplates.flatMap((templateId, edition) =>
    [...waresOfEveryFair, ...waresOfFair[edition]!].map(([goods, wands, times], i) =>
      deal(6032001 + 100 * edition + i, 6032, times, goods, { ...costs('wands', wands), templateId }),
    ),
  ),
];

/** All event offers. Each event has its own shop. */
export const eventDeals = [...rushDeals, ...researchDeals, ...treasureDeals, ...darkmoonDeals];
