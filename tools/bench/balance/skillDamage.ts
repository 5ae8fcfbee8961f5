import { skills } from '#bundles/excel/skills/index';
import { type Card, type Skill, Tier } from '#bundles/excel/skills/Skill';
import { Combat } from '#game/battle/Combat';
import { damageTo, type Placed, startArena } from '#tests/battle/skills/arena';

/** By this level every card is on offer. */
const SKILL_LEVEL = 12;

const SECONDS = 60;
/** Monsters walk down between these heights, and start again from the top. */
const [TOP, BOTTOM] = [500, -400];

const roles = {
  crowd: Array.from({ length: 30 }, (_, i) => ({
    x: ((i * 347) % 900) - 450,
    y: TOP - (i * (TOP - BOTTOM)) / 30,
    walks: true,
  })),
  boss: [{ id: 206, x: 120, y: 300, walks: true }],
} satisfies Record<string, Placed[]>;

export type SkillFigures = Record<keyof typeof roles, number> & { name: string };

export async function measureSkills(hand: 'plain' | 'all cards'): Promise<SkillFigures[]> {
  const figures: SkillFigures[] = [];
  for (const skill of skills) {
    const cards = hand === 'plain' ? [] : fullHand(skill);
    const crowd = await damagePerSecond(skill, roles.crowd, cards);
    figures.push({ name: skill.name.en, crowd, boss: await damagePerSecond(skill, roles.boss, cards) });
  }
  return figures;
}

/** Returns what each ultimate makes of its skill's damage, as a factor, for a player who has the other cards once. */
export async function measureUltimates(): Promise<SkillFigures[]> {
  const gains: SkillFigures[] = [];
  for (const skill of skills)
    for (const ultimate of skill.cards.filter(({ tier, times }) => tier === Tier.Ultimate && times > 0)) {
      const before = handBefore(ultimate, skill);
      const gain = async (placed: readonly Placed[]) =>
        (await damagePerSecond(skill, placed, [...before, ultimate.id])) /
        (await damagePerSecond(skill, placed, before));
      const crowd = await gain(roles.crowd);
      gains.push({ name: ultimate.name.en, crowd, boss: await gain(roles.boss) });
    }
  return gains;
}

/** Returns the damage that a skill deals per second to monsters that never die, as a multiple of the attack. */
async function damagePerSecond(
  skill: Skill,
  placed: readonly Placed[],
  cards: readonly number[],
): Promise<number> {
  const { fight, monsters } = await startArena(skill.id, {
    level: SKILL_LEVEL,
    cards,
    tunedReach: true,
    monsters: placed.map((monster) => ({ ...monster, hp: 1e8 })),
  });
  for (let second = 0; second < SECONDS; second++) {
    fight.run(1);
    monsters.forEach((monster, i) => {
      if (monster.getPosition().y < BOTTOM) monster.setPosition({ x: placed[i].x ?? 0, y: TOP });
    });
  }
  return monsters.reduce((sum, monster) => sum + damageTo(monster), 0) / SECONDS / Combat.model.attack;
}

/** Returns every card of a skill as often as it can be picked, except those that need another skill. */
const fullHand = ({ cards }: Skill): number[] => handOf(cards, ({ times }) => times);

/** Returns the cards, once each, that a player can have when this ultimate is offered. */
function handBefore(ultimate: Card, { cards }: Skill): number[] {
  const fitting = cards.filter((card) => card.tier !== Tier.Ultimate && !clash(card, ultimate));
  return handOf(fitting, () => 1);
}

/** Takes all cards whose needs can be met. Of two that exclude each other, the rarer or the later one stays. */
function handOf(cards: readonly Card[], timesOf: (card: Card) => number): number[] {
  const kept: Card[] = [];
  for (const card of cards.toSorted((a, b) => b.tier - a.tier || b.unlock - a.unlock))
    if (card.times > 0 && !kept.some((other) => clash(card, other))) kept.push(card);

  const hand: number[] = [];
  const canTake = ({ id, needs }: Card) => !hand.includes(id) && needs.every((need) => hand.includes(need));
  for (let card = kept.find(canTake); card; card = kept.find(canTake))
    hand.push(...Array<number>(timesOf(card)).fill(card.id));
  return hand;
}

const clash = (a: Card, b: Card): boolean => a.not.includes(b.id) || b.not.includes(a.id);
