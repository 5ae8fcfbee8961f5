// The shares that the cards' texts name, against the damage, cooldowns and speeds of real fights.
import { expect, it, vi } from 'vitest';
import { skills } from '#bundles/excel/skills/index';
import type { Card } from '#bundles/excel/skills/Skill';
import { EmDebuffType } from '#game/rules/debuffs/EmDebuffType';
import { cardDrawbackCancelledBy, EmBulletType, EmSkillCard } from '#game/skills/SkillConst';
import { MathUtils } from '#main/core/util/MathUtils';
import { startArena } from '#tests/battle/skills/arena';

const SECONDS = 9;
const MONSTERS = Array.from({ length: 12 }, (_, i) => ({ x: 80 * (i % 4) - 120, y: 90 * (i >> 2), hp: 1e7 }));

const cards = new Map(skills.flatMap((skill) => skill.cards.map((card) => [card.id, card])));

const prerequisites = (id: number): number[] => {
  const needs = cards.get(id)?.needs ?? [];
  return [...new Set(needs.flatMap((need) => [...prerequisites(need), need]))];
};

interface Figures {
  cooldown: number;
  speed: number;
  /** The most that a hit or tick deals, by its source. Whatever the hero casts is the "shot". */
  damage: Map<string, number>;
}

const known = new Map<string, Figures>();

async function fightWith(skillId: number, hand: readonly number[]): Promise<Figures> {
  const key = JSON.stringify([skillId, hand]);
  const measured = known.get(key) ?? (await measure(skillId, hand));
  known.set(key, measured);
  return measured;
}

async function measure(skillId: number, hand: readonly number[]): Promise<Figures> {
  const { fight, skill, batches } = await startArena(skillId, { cards: hand, monsters: MONSTERS });
  const { model } = skill;
  const damage = new Map<string, number>();
  const note = (what: string, dealt: number) => damage.set(what, Math.max(dealt, damage.get(what) ?? 0));
  vi.spyOn(MathUtils, 'makeRandomByRange').mockReturnValue(0);
  const [hit, tick] = [model.calcSkillDamage.bind(model), model.calcDebuffDamage.bind(model)];
  model.calcSkillDamage = (bullet, enemy) => {
    const isShot = bullet.bulletType === batches[0][0].bulletType;
    const dealt = hit(bullet, enemy, 0, false, 1000);
    note(isShot ? 'shot' : EmBulletType[bullet.bulletType], dealt);
    return dealt;
  };
  model.calcDebuffDamage = (debuff, enemy) => {
    const dealt = tick(debuff, enemy, 0, false, 1000);
    note(EmDebuffType[debuff.model.debuffType], dealt);
    return dealt;
  };
  fight.run(SECONDS);
  return { cooldown: model.maxCD, speed: model.getMoveSpeed(), damage };
}

/** Cards whose text names something else than an addition to what their skill dealt before. */
const NAMED_OTHERWISE: Readonly<Record<number, number>> = {
  // 280% of the base damage, in place of the 130% that its prerequisite makes of it.
  112: 150,
  // The sweep's one hit makes up for all pulses, after this calculation.
  130: 0,
};

/** The change of damage in percent that a card's text names, or that the game shows as its drawback. */
function namedShare({ id, about, values }: Card): number {
  const named = /(\d+)% more (?:damage|from)|[Dd]amage(?: and burns)? ([+-]\d+)%/.exec(about.en);
  const drawback = cardDrawbackCancelledBy.has(id) && id !== EmSkillCard.Card269 ? values[1]! / 10 : 0;
  return NAMED_OTHERWISE[id] ?? (named ? Number(named[1] ?? named[2]) : drawback);
}

/** Returns the percentage that a text names in the place of the pattern's group, or 0. */
const shareIn = ({ about }: Card, pattern: RegExp): number => Number(pattern.exec(about.en)?.[1] ?? 0);
const COOLDOWN_SPEED = /(?:cools? down |reloads? |cooldown speed )(-?\d+)%/;
const SPEED = /(?:speed and damage \+|moves |rolls and cools down )([\d.]+)%/i;

it.each(skills.map((skill) => [skill.name.en, skill] as const))(
  'the cards of %s change damage, cooldown and speed as their texts say',
  async (_, { id, cards }) => {
    const plain = await fightWith(id, []);
    for (const card of cards) {
      const before = await fightWith(id, prerequisites(card.id));
      const after = await fightWith(id, [...prerequisites(card.id), card.id]);
      const changes = [...after.damage].flatMap(([what, dealt]) => {
        const was = before.damage.get(what) ?? dealt;
        return Math.round((100 * (dealt - was)) / (plain.damage.get(what) ?? was)) || [];
      });
      const share = namedShare(card);
      expect([...new Set(changes)], card.about.en).toEqual(share ? [share] : []);
      const haste = Math.round(100 * (before.cooldown / after.cooldown - 1));
      expect(haste, card.about.en).toBe(shareIn(card, COOLDOWN_SPEED));
      expect(100 * (after.speed / before.speed - 1), card.about.en).toBeCloseTo(shareIn(card, SPEED));
    }
  },
  60_000,
);
