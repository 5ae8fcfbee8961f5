import { SPlayer } from '#main/player/SPlayer';
import { productionPriceConfig, shopNewConfig } from '#main/tables/initConfig';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

export type PackRow = ConfigRow<'ShopNew'>;

/** The activities that push gifts. */
export enum SmartGiftPushType {
  Skill = 'skill',
  Equip = 'equip',
  Gem = 'gem',
  GemWash = 'gemWash',
  EquipBreakthrough = 'equipBreakthrough',
  Formation = 'formation',
}

const PUSHED_PACKS = 204;

/** A gift belongs to the activity of the first keyword that its name contains. English names contain none. */
const keywords = [
  [/宝石洗[练炼]/, SmartGiftPushType.GemWash],
  [/装备突破|装备升品/, SmartGiftPushType.EquipBreakthrough],
  [/法阵/, SmartGiftPushType.Formation],
  [/技能/, SmartGiftPushType.Skill],
  [/装备强化/, SmartGiftPushType.Equip],
  [/宝石进阶/, SmartGiftPushType.Gem],
] as const;

export function activityOf(gift: PackRow | undefined): SmartGiftPushType | undefined {
  return keywords.find(([keyword]) => keyword.test(gift?.name ?? ''))?.[1];
}

/** Returns an activity's gifts, cheapest first. */
export function getSortedTypeConfigs(type: SmartGiftPushType): PackRow[] {
  return shopNewConfig
    .GetTypeArrConfig(PUSHED_PACKS)
    .filter((gift) => activityOf(gift) === type)
    .sort((a, b) => sortPrice(a) - sortPrice(b) || Number(a._id) - Number(b._id));
}

/** Returns the given gift while it has buys left, or else the activity's cheapest gift that has. */
export function giftOnOffer(type: SmartGiftPushType, id: string): PackRow | undefined {
  const tiers = openTiers(type);
  return tiers.find(({ _id }) => _id === id) ?? tiers[0];
}

/** Among the gifts with buys left, returns the one after `id`; the first if `id` isn't among them. */
export function getNextTierConfig(type: SmartGiftPushType, id: string): PackRow | undefined {
  const tiers = openTiers(type);
  return tiers[tiers.findIndex(({ _id }) => _id === id) + 1];
}

function openTiers(type: SmartGiftPushType): PackRow[] {
  const bought = SPlayer.Inst.hGlobal.shopNewExchange;
  return getSortedTypeConfigs(type).filter(
    ({ _id, payTimes }) => (payTimes ?? 1) > (bought?.[_id]?.count ?? 0),
  );
}

function sortPrice({ _id, payCost, payId }: PackRow): number {
  const price = productionPriceConfig.GetConfig(payId ?? '');
  return Number(payCost || price?.priceStandard || price?.price || _id);
}
