import type { EventOffer } from '#game/events/shared/eventOffers';
import { Deal, dealText, type Terms } from '#game/shop/showDeal';
import { lang } from '#main/lang/Language';
import { EVERY_EDITION, type ResearchRecord } from '#main/net/contracts/calendar';
import { type Prize, SKILL_RESEARCH } from '#main/net/contracts/research';
import { SPlayer } from '#main/player/SPlayer';
import { shopNewConfig, skillResearchSelectRewardConfig, systemConfigs } from '#main/tables/initConfig';

export const SLOTS = 8;
export const SECTOR = 360 / SLOTS;

const DEFAULT_STEP = 80;
const HUNDREDTHS = 10_000;

export const prizeFor = (skillId: number, prize: Prize) =>
  skillResearchSelectRewardConfig.GetReplace(skillId, { id: '', ...prize });

export const levelOf = (skillId: number): number =>
  SPlayer.Inst.hSkills.skills.get(skillId)?.level.value ?? 0;

export const drawsLeft = ({ DrawTotalCount }: ResearchRecord): number =>
  Math.max(0, systemConfigs.SkillResearch_DrawCount - DrawTotalCount);

/** The activity points that a ticket takes, the tickets that wait, and the points towards the next one. */
export function pointProgress({ activityCount, pickCount }: ResearchRecord) {
  const step = systemConfigs.SkillResearch_ActivityRewards[0]?.activity || DEFAULT_STEP;
  const rest = activityCount - step * pickCount;
  return { step, claimable: Math.floor(rest / step), points: rest % step };
}

export const packsOf = (edition: number): EventOffer[] =>
  shopNewConfig
    .GetTypeArrConfig(SKILL_RESEARCH)
    .filter(
      ({ templateId, payReward }) =>
        !!payReward?.length && [EVERY_EDITION, edition].includes(Number(templateId)),
    );

/** Words a discount, or what the goods are worth with a caption above it. */
export function researchDeal(terms: Terms): string {
  const text = dealText(terms);
  return text && terms.drType === Deal.value ? `${lang.format('fanli')}\n${text}` : text;
}

/** Returns percentages, rounded down to hundredths. The last possible prize makes them add up to 100. */
export function sharesOf(weights: readonly number[]): number[] {
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  const shares = weights.map((weight) => (weight ? Math.floor((weight * HUNDREDTHS) / total) : 0));
  const last = weights.findLastIndex((weight) => weight > 0);
  if (last >= 0) shares[last] += HUNDREDTHS - shares.reduce((sum, share) => sum + share, 0);
  return shares.map((share) => share / 100);
}

/** Returns the slot that the pointer shows. Slot 0 is at the top, and the pointer turns clockwise. */
export const slotAt = (angle: number): number =>
  Math.max(0, Math.ceil(-(angle % 360) / SECTOR - 0.5)) % SLOTS;
