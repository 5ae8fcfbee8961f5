/*
 * Tests the lightning chain, whose links are separate bullets that must join up: each starts where
 * the one before it ended. Helpers line up enemies and compare the links' positions and targets,
 * while the tests run the arena until a batch is out and then look at its links or count their
 * hits. Besides the ordinary cast they cover cards, levels, and chains that a trigger starts from
 * an enemy instead of from the hero, which also has to work when the skill is merely a helper.
 */
import { expect, it, vi } from 'vitest';
import { Combat } from '#game/battle/Combat';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import type { CBulletCtrl } from '#game/skills/CBulletCtrl';
import type { CSLightningChainCtrl } from '#game/skills/lightningChain/CSLightningChainCtrl';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import { type ArenaOptions, damageTo, startArena } from '#tests/battle/skills/arena';

const arena = (options: ArenaOptions) =>
  startArena<CSLightningChainCtrl>(EmSkillGroup.LightningChain, options);
const { LightningChain, UnreinforcedLightningChain, LightningChainSkinSkill, ElectricShock } = EmBulletType;

const column = (count: number, first = -200) =>
  Array.from({ length: count }, (_, i) => ({ y: first + 150 * i }));
const targetsOf = (bullets: readonly CBulletCtrl[]) => bullets.map(({ model }) => model.target);

/**
 * Compares the start of each link but the first with the end of its predecessor. The links must be
 * passed in chain order, and a single link passes unchecked.
 */
function expectJoined(links: readonly CBulletCtrl[]): void {
  expect(links.slice(1).map(({ model }) => model.position)).toEqual(
    links.slice(0, -1).map(({ model }) => model.targetPosition),
  );
}

// With the late pool the nodes arrive after a delay, and even then both chains have to come out
// together in one batch.
it.each(['atOnce', 'late'] as const)('throws two joined chains as one batch (pool %s)', async (pool) => {
  const { fight, skill, batches } = await arena({ pool, cards: [255], monsters: column(6) });
  fight.until(() => batches.length);
  // getCatapult counts the leaps, and a chain has one more link than leaps. The batch holds the
  // first chain's links and then the second's, which is why it can be cut at this number.
  const links = skill.model.getCatapult(LightningChain) + 1;
  expect(batches[0]).toHaveLength(2 * links);
  const chains = [batches[0].slice(0, links), batches[0].slice(links)];
  expect(chains[0][0].model.target).not.toBe(chains[1][0].model.target);
  for (const chain of chains) {
    expect(chain[0].model.position).toMatchObject(Combat.getShootPosition(1));
    // As many different targets as links means that no chain returns to an enemy it has struck.
    expect(new Set(targetsOf(chain)).size).toBe(links);
    expectJoined(chain);
  }
});

// The number of hits must not depend on the length of an update, not even when 0.11 s passes in
// one step.
it.each([1 / 30, 1 / 20, 1 / 15, 0.11])('strikes three times a link in updates of %f s', async (dt) => {
  const { fight, skill, batches } = await arena({ monsters: [{}] });
  const hits = vi.spyOn(skill, 'hitTheTarget');
  fight.until(() => batches[0]?.[0].isStart());
  const [link] = batches[0];
  // From here the link is updated by hand and the fight stands still, so that the step is exactly
  // dt.
  while (!link.isDead()) link.doUpdate(dt);
  expect(hits).toHaveBeenCalledTimes(3);
});

// The leap goes from enemy 0 to enemy 1 and passes over enemy 2, which stands between them.
// Without cards it strikes its target three times; with them it strikes by contact, once for each
// enemy on its way, the one it starts from included.
it.each([
  { cards: [], struck: [1, 1, 1] },
  { cards: [256, 173], struck: [0, 1, 2] },
])('with the cards $cards a leap over a bystander strikes the enemies $struck', async ({ cards, struck }) => {
  const { fight, skill, batches, monsters } = await arena({
    cards,
    monsters: [{ y: -200 }, { y: 600 }, { y: 200 }],
  });
  vi.spyOn(Combat.enemySystem, 'getNextEnemyForLightningChain').mockReturnValue(monsters[1]);
  const hits = vi.spyOn(skill, 'hitTheTarget');
  fight.run(1.5);
  // The second bullet of the batch is the leap; hits of the first link don't count here.
  const byLeap = hits.mock.calls.filter(([link]) => link === batches[0][1]);
  expect(byLeap.map(([, enemy]) => monsters.indexOf(enemy)).sort()).toEqual(struck);
});

it('exposes a stunned enemy once a cast', async () => {
  const { fight, monsters } = await arena({ level: 30, monsters: [{}] });
  const exposed = vi.spyOn(monsters[0], 'doIncreasedDamage');
  monsters[0].doVertigo(20);
  fight.run(2);
  // A link strikes several times, but the enemy is exposed once. The second exposure has to wait
  // for another cast.
  expect(exposed).toHaveBeenCalledTimes(1);
  fight.until(() => exposed.mock.calls.length === 2, 6);
});

it('leaves a field that drags neighbours in', async () => {
  const { fight, skill, monsters } = await arena({ level: 40, monsters: [{}, { x: 100, y: 20 }] });
  // Without leaps the neighbour can't become a link's target, so its way from 100 to less than 20
  // beside the enemy is the field's doing.
  vi.spyOn(skill.model, 'getCatapult').mockReturnValue(0);
  fight.run(2);
  expect(Math.abs(monsters[1].getPosition().x - monsters[0].getPosition().x)).toBeLessThan(20);
});

it('shocks a neighbour when another skill hits an enemy that it has paralysed', async () => {
  const { fight, launched, monsters } = await arena({ cards: [142, 145], monsters: column(2) });
  fight.until(() => monsters[0].hasDebuff(EmStateType.Paralysis));
  // The chain's own hits have paralysed the enemy without setting off a shock; it takes a hit
  // credited to another skill, here the fireball.
  expect(launched(ElectricShock)).toEqual([]);
  monsters[0].beingHit(1, false, EmSkillGroup.FireBall);
  expect(targetsOf(launched(ElectricShock))).toEqual([monsters[1]]);
});

it("throws a trigger's chain from the enemy that was hit, also as a helper skill", async () => {
  const { fight, launched, monsters } = await startArena(EmSkillGroup.FireBall, {
    monsters: column(4, 2000),
  });
  const helper = Combat.skillSystem.getSkillOrHelper(EmSkillGroup.LightningChain)!;
  // The enemy that was hit is the starting point and takes no damage itself. A count of 2 means
  // two leaps, so three others are struck.
  helper.castSkillByTrigger(UnreinforcedLightningChain, 2, monsters[0]);
  const links = launched(UnreinforcedLightningChain);
  expect(links[0].model.position).toEqual(monsters[0].getWeaknessPointPosition());
  expectJoined(links);
  fight.run(1);
  expect(monsters.map((monster) => damageTo(monster) > 0)).toEqual([false, true, true, true]);
});

it("sends a skin's shocks on to enemies around the first victim, each enemy once", async () => {
  const { skill, batches, monsters } = await arena({ monsters: [...column(5, 2000), { y: 4000 }] });
  skill.castSkillByTrigger(LightningChainSkinSkill, 2, monsters[0], 3);
  // The first victim sends shocks to enemies 1 and 2, then a single one goes on from 1 to 3 and
  // from 3 to 4. Nobody is struck twice, and the enemy at y 4000 is too far away for a further
  // shock.
  expect(batches.map(targetsOf)).toEqual([[monsters[1], monsters[2]], [monsters[3]], [monsters[4]]]);
  expectJoined([batches[0][0], batches[1][0], batches[2][0]]);
});
