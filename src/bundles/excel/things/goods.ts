import { column } from '#bundles/excel/table';
import { equipmentId, seriesAttributes } from '#bundles/excel/things/gear';
import type { Stack } from '#bundles/excel/things/items';

/** Item ids by the names used in rewards and prices. */
const ids = {
  diamonds: '10001',
  coins: '10002',
  exp: '20001',
  stamina: '20002',
  drawings: '40000',
  gems: '50000',
  purpleGems: '500000',
  orangeGems: '5000000',
  goldGems: '5000000000',
  scrolls: '90000',
  washing: '60001',
  washingBags: '60002',
  shards: 'EqptShard',
  wallStones: 'wallup',
  wallRunes: 'wallskillup',
  circleShards: 'FZSP1',
  circleCores: 'FZTP1',
  chestKeys: 'SkillChestKey',
  raidTickets: 'RaidTicket1',
  arenaTickets: 'jjcticket',
  gemKeys: 'Gbox1',
  fineGemKeys: 'Gbox2',
  drawingChoices: 'DrawingChoice',
  scrollChoices: 'ScrollChoice',
  runeChoices: 'RuneChoice',
  coreChoices: 'CoreChoice',
  outfitChoices: 'SkinBox2',
  supplies: 'SupplyBox',
  researchTickets: 'Event_SR_draw',
  masks: 'afmask',
  wands: 'MagicWand',
  treasureKeys: 'xingyun_1',
  crystals: 'crystal',
  vouchers: '666666',
  starDiamonds: 'Star_Diamond',
  guildCoins: 'GCoin',
  guildExp: 'GExp',
  arenaCoins: 'jjcCoin',
} as const;

export type Good = keyof typeof ids;

export type Goods = { readonly [good in Good]?: number };

export const itemId = (good: Good): string => ids[good];

/** Converts goods to item stacks, in declaration order. */
export const gives = (goods: Goods): Stack[] =>
  Object.entries(goods).map(([good, count]) => ({ id: ids[good as Good], count }));

/** One row per threshold, with the threshold in the given column. */
export const giftsBy = <Name extends string>(name: Name, gifts: Readonly<Record<number, Goods>>) =>
  Object.entries(gifts).map(([count, goods], i) => ({
    _id: i + 1,
    ...column(name, Number(count)),
    rewards: gives(goods),
  }));

/** A piece of equipment that raises the attack of two skill series. */
export const piece = (grade: number, quality: number, slot: number, series1: number, series2: number) => ({
  id: String(equipmentId(grade, quality, slot)),
  count: 1,
  rtype: 1,
  att1: String(seriesAttributes[series1 - 1]),
  att2: String(seriesAttributes[series2 - 1]),
});
