// These tests cover every skill of the tables, and fail for one that has no folder.
import { describe, expect, it } from 'vitest';
import { lastSkillLevel } from '#bundles/excel/balance';
import { skills } from '#bundles/excel/skills/index';
import { type Skill, Tier } from '#bundles/excel/skills/Skill';
import { assets, Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { Combat } from '#game/battle/Combat';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import { COLLISION_PREFAB, MUZZLE_PREFAB } from '#game/skills/flashes/showFlash';
import { EmSkillUpgradeEffect as Effect, EmSkillGroup } from '#game/skills/SkillConst';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { type Arena, type ArenaOptions, damageTo, type Placed, startArena } from '#tests/battle/skills/arena';

const HEALTH = [1, 1e6, 300, 1e6, 900];

/** A boss, and a dense walking crowd from the wall to mid-field, of which some die at once and some never. */
const CROWD: Placed[] = [
  { id: 201, x: 60, y: 330, walks: true },
  ...Array.from({ length: 30 }, (_, i) => ({
    x: ((i * 137) % 440) - 220,
    y: -330 + i * 22,
    hp: HEALTH[i % HEALTH.length],
    walks: true,
  })),
];

/** For skills that already cover the whole crowd. */
const WIDE_CROWD: Placed[] = CROWD.map(({ x = 0, ...monster }) => ({ ...monster, x: 2.2 * x }));

const HERO_Y = -670;

/** For what a crowd never shows: shots that hit nothing, and an enemy just beyond a skill's reach. */
const stragglers = ({ reach }: Skill): Placed[] => [
  { x: -300, y: 0, hp: 1 },
  { x: 300, y: 100, hp: 1 },
  { x: 0, y: HERO_Y + reach + 80, hp: 1e6 },
];

const SECONDS = 24;
const OTHER_SKILL = EmSkillGroup.ArcaneMissiles;

/** These only change which cards are offered; the card system's tests cover them. */
const OFFER_EFFECTS = [
  Effect.Effect10104,
  Effect.Effect10507,
  Effect.Effect11004,
  Effect.Effect14104,
  Effect.Effect15206,
  Effect.Effect15404,
];

/** Higher ids are series bonuses, which the triggers apply. */
const LAST_OWN_EFFECT = 681;

const allCards = new Map(skills.flatMap(({ cards }) => cards.map((card) => [card.id, card])));

/** The cards and skills that a card needs, in an order in which they can be taken. */
function prerequisites(id: number): number[] {
  const needs = allCards.get(id)?.needs ?? [];
  return [...new Set(needs.flatMap((need) => [...prerequisites(need), need]))];
}

const withPrerequisites = (id: number) => [...prerequisites(id), id];

interface Trial extends ArenaOptions {
  /** An upgrade effect to take away. */
  without?: number;
}

/** Plays a fight and yields all that the monsters have suffered, four times a second. */
async function* play(skillId: number, { without, ...options }: Trial): AsyncGenerator<string> {
  const { fight, skill, monsters } = await startArena(skillId, { monsters: CROWD, ...options });
  const { upgradeEffects } = skill.model;
  if (without) upgradeEffects.splice(upgradeEffects.indexOf(skill.model.getSkillUpgradeEffect(without)!), 1);
  // Some cards and effects only act on monsters in these states.
  monsters.forEach((monster, i) => {
    if (i % 6 === 2) monster.doFrozen(SECONDS);
    if (i % 6 === 3) monster.doParalysis(SECONDS);
    if (i % 6 === 4) monster.doBurning(SECONDS, EmStateType.Burning, 1);
    if (i % 6 === 5) monster.doVertigo(SECONDS);
  });
  for (let step = 0; step < 4 * SECONDS; step++) {
    fight.run(0.25);
    // Others react to the hits of another skill.
    for (const monster of monsters)
      if (monster.getDebuff(EmStateType.Paralysis)?.value === skillId)
        monster.beingHit(1, false, OTHER_SKILL);
    yield JSON.stringify(
      monsters.map((monster) => [damageTo(monster), monster.getPosition(), statesOf(monster)]),
    );
  }
}

const statesOf = (monster: Arena['monsters'][number]) =>
  monster.states.all.map(({ type, duration, value }) => [type, duration, value]);

const recordings = new Map<string, string[]>();

/** Whether two seeded fights go differently. The first is recorded once; the second stops at a difference. */
async function differ(skillId: number, baseline: Trial, changed: Trial): Promise<boolean> {
  const key = JSON.stringify([skillId, baseline]);
  if (!recordings.has(key)) {
    const recording: string[] = [];
    for await (const moment of play(skillId, baseline)) recording.push(moment);
    recordings.set(key, recording);
  }
  let step = 0;
  for await (const moment of play(skillId, changed)) if (moment !== recordings.get(key)![step++]) return true;
  return false;
}

/** The hands with which an upgrade effect may show: its own card, none, or a card that transforms the skill. */
function handsFor(skill: Skill, ownCard: number | undefined): number[][] {
  if (ownCard) return [withPrerequisites(ownCard)];
  const special = skill.cards.filter(({ tier }) => tier >= Tier.Promote).sort((a, b) => b.tier - a.tier);
  return [[], ...special.map(({ id }) => withPrerequisites(id))];
}

/** Pairs every ultimate card of a skill with each other card that can be taken after it. */
function afterUltimates({ cards }: Skill): (readonly [name: string, hand: number[], card: number])[] {
  const excludes = (id: number, held: readonly number[]) =>
    allCards.get(id)?.not.some((rival) => held.includes(rival));
  return cards
    .filter(({ tier }) => tier === Tier.Ultimate)
    .flatMap((ultimate) => {
      const held = withPrerequisites(ultimate.id);
      return cards
        .filter(({ id, times }) => times > 0 && !held.includes(id))
        .filter(({ id }) => !withPrerequisites(id).some((each) => excludes(each, held)))
        .map(({ id, name }) => {
          const hand = [...new Set([...held, ...prerequisites(id)])];
          return [`${name.en} after ${ultimate.name.en}`, hand, id] as const;
        });
    });
}

/** Collects the projectile and flash nodes that are out of the pool. */
function watchPool(): Set<Node> {
  const out = new Set<Node>();
  const pool = PoolSystem.Inst;
  const [getNode, releaseNode] = [pool.getNode.bind(pool), pool.releaseNode.bind(pool)];
  pool.getNode = (bundle, path, done) =>
    getNode(bundle, path, (error, node) => {
      if (node && /^prefab\/combat\/(Bullet|effect)\/(?!Dead)/.test(path)) out.add(node);
      done?.(error, node);
    });
  pool.releaseNode = (bundle, path, node) => {
    out.delete(node);
    releaseNode(bundle, path, node);
  };
  return out;
}

const namesOf = (nodes: Iterable<Node>) => [...nodes].filter((node) => node.isValid).map(({ name }) => name);

describe.each(skills.map((skill) => [EmSkillGroup[skill.id], skill] as const))('%s', (_, skill) => {
  const { id } = skill;
  const fullHand = skill.cards.flatMap((card) => withPrerequisites(card.id));

  it.each([
    ['atOnce', 'no cards', []],
    ['late', 'no cards', []],
    ['atOnce', 'all cards', fullHand],
    ['late', 'all cards', fullHand],
  ] as const)('keeps casting and returns every node (pool %s, %s)', async (pool, _hand, cards) => {
    const { fight, monsters } = await startArena(id, { pool, cards, level: lastSkillLevel, monsters: CROWD });
    const out = watchPool();
    const figures = Combat.model.combatData.sData.s[id];
    for (let cycle = 1; cycle <= 3; cycle++) fight.until(() => figures.t >= cycle, 40);
    expect(monsters.some(damageTo)).toBe(true);

    for (const monster of monsters) monster.setPosition({ x: 0, y: 9000 });
    for (const each of [...Combat.skillSystem.getAllSkills()]) Combat.skillSystem.forgetSkill(each.id);
    fight.until(() => !Combat.skillSystem.bullets.length, 40);
    fight.run(10);
    expect(namesOf(out)).toEqual([]);
  });

  it.each(['atOnce', 'late'] as const)('survives the battle ending in mid-cast (pool %s)', async (pool) => {
    for (const frames of [2, 30]) {
      const { fight } = await startArena(id, { pool, cards: fullHand, monsters: CROWD });
      const out = watchPool();
      fight.frames(frames);
      Combat.skillSystem.removeAllSkills();
      fight.run(1.5);
      expect(namesOf(out)).toEqual([]);
    }
  });

  it('has its flashes', async () => {
    await startArena(id);
    for (const path of [MUZZLE_PREFAB, COLLISION_PREFAB]) {
      const flashes = assets.take('MorvBundle', path, Prefab)!.create();
      expect(flashes.getChildByName(`Bullet${id}`), path).not.toBeNull();
    }
  });

  it('plays the same with a card that does nothing to it', async () => {
    const foreignCard = id === EmSkillGroup.Meteor ? 217 : 258;
    expect(await differ(id, { cards: [] }, { cards: [foreignCard] })).toBe(false);
  });

  it.each(skill.cards.map((card) => [card.id, card.name.en] as const))(
    'card %i, %s, changes the fight',
    async (card) => {
      expect(await differ(id, { cards: prerequisites(card) }, { cards: withPrerequisites(card) })).toBe(true);
    },
  );

  it.each(skill.cards.filter(({ times }) => times > 1).map((card) => [card.id, card.name.en] as const))(
    'a second copy of card %i, %s, changes the fight',
    async (card) => {
      const cards = withPrerequisites(card);
      const differs = (monsters: Placed[]) =>
        differ(id, { cards, monsters }, { cards: [...cards, card], monsters });
      expect((await differs(CROWD)) || (await differs(WIDE_CROWD))).toBe(true);
    },
  );

  it.each(afterUltimates(skill))('%s still changes the fight', async (_name, hand, card) => {
    const differs = (monsters: Placed[]) =>
      differ(id, { cards: hand, monsters }, { cards: [...hand, card], monsters });
    expect((await differs(CROWD)) || (await differs(WIDE_CROWD))).toBe(true);
  });

  const effects = skill.upgrades.filter(
    (effect) => effect.id <= LAST_OWN_EFFECT && !OFFER_EFFECTS.includes(effect.id),
  );

  it.each(effects.map((effect) => [effect.id, effect] as const))(
    'upgrade effect %i changes the fight',
    async (without, effect) => {
      for (const monsters of [CROWD, stragglers(skill)]) {
        for (const cards of handsFor(skill, effect.card)) {
          const baseline = { level: lastSkillLevel, cards, monsters, tunedReach: monsters !== CROWD };
          if (await differ(id, baseline, { ...baseline, without })) return;
        }
      }
      expect.fail(`"${effect.about.en}" changes nothing`);
    },
  );
});
