import { timesTaken } from '#game/events/shared/eventOffers';
import { adRewardsAreFree } from '#game/shop/ads';
import { PayType, ShopType } from '#main/net/contracts/shop';
import { skillIsUnlocked } from '#main/player/skills/skillGrowth';
import { shopNewConfig } from '#main/tables/initConfig';
import { ExcelMSkillUnlock } from '#main/tables/skills/ExcelMSkillUnlock';
import type { ConfigRow } from '#main/tables/store/ConfigRow';

/** A pack for the skill `SPValue`. */
export type SkillPack = ConfigRow<'ShopNew'>;

export const isSoldOut = ({ _id, payTimes }: SkillPack): boolean => timesTaken(_id) >= payTimes;

/** Whether the player's level has unlocked a skill, and so its packs. */
export function isSkillOpen(skill: number): boolean {
  const info = ExcelMSkillUnlock.Inst.getDataByUnlockSkills(skill);
  return !!info && skillIsUnlocked(info.level);
}

/** Returns the packs that are left for skills that the player can use. */
export const openPacks = (): SkillPack[] =>
  shopNewConfig
    .GetTypeArrConfig(ShopType.SkillPacks)
    .filter((pack) => !!pack.SPValue && !isSoldOut(pack) && isSkillOpen(Number(pack.SPValue)));

export const isFreePack = ({ payType }: SkillPack): boolean => payType === PayType.Ad && adRewardsAreFree();
