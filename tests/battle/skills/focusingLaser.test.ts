/*
 * Burns monsters with the focusing laser and checks the hits, the targets and the end of its
 * beams. The local `arena` fixes range and damage and spies on the monsters, so a cast can be told
 * by exact numbers. `finishCast` plays until the cooldown starts, which marks the end of the beam,
 * and `blows` then lists the damage that each monster received. Tests that look at a beam in the
 * middle of its cast run the fight for a set time instead.
 */
import { expect, it, vi } from 'vitest';
import { Combat } from '#game/battle/Combat';
import type { CSFocusingLaserCtrl } from '#game/skills/focusingLaser/CSFocusingLaserCtrl';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import { SkillUpgradeEffectModel } from '#game/skills/SkillUpgradeEffectModel';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { type ArenaOptions, damageTo, startArena } from '#tests/battle/skills/arena';
import { trigger } from '#tests/battle/triggers/fakes';

const { FocusingLaser, FocusingLaserRefraction, FocusingLaserSkinSkill, FocusingLaserSkinSkill01 } =
  EmBulletType;
/**
 * Hits that one full cast deals when nothing lengthens it or cuts it short.
 */
const TICKS = 12;
const BOSS = 201;

/** The skill reaches 1450, and every hit computes to 120. */
async function arena({ effects = [], ...options }: ArenaOptions & { effects?: number[] }) {
  const started = await startArena<CSFocusingLaserCtrl>(EmSkillGroup.FocusingLaser, options);
  const { fight, skill, monsters } = started;
  // Effects go straight into the model, for tests that need one without choosing a card.
  skill.model.upgradeEffects.push(...effects.map((id) => new SkillUpgradeEffectModel(id)));
  vi.spyOn(skill.model, 'getAttackRange').mockReturnValue(1450);
  vi.spyOn(Combat.combatSystem, 'calcSkillDamage').mockReturnValue({ damage: 120, crit: false });
  // The spies also record a `beingHit` that a test calls itself, and they must be in place before
  // the first tick.
  const spies = monsters.map((monster) => vi.spyOn(monster, 'beingHit'));
  return {
    ...started,
    finishCast: () => fight.until(() => skill.model.cd > 0, 10),
    // Growth on a target can give fractions, so the damage is rounded to compare whole numbers.
    blows: () => spies.map(({ mock }) => mock.calls.map(([damage]) => Math.round(damage))),
  };
}

const counts = (blows: number[][]) => blows.map(({ length }) => length);

it('burns a boss before nearer enemies, and those in the way at every tick', async () => {
  const { finishCast, blows } = await arena({
    monsters: [{ id: BOSS, y: 400, hp: 1e6 }, { y: -100 }, { x: 350 }],
  });
  finishCast();
  // The boss is the target although it is further away. The monster at y -100 stands in the beam
  // and takes all 12 ticks too, while the one at the side takes none.
  expect(counts(blows())).toEqual([TICKS, TICKS, 0]);
});

it('grows on one target, and starts again on the next', async () => {
  const { finishCast, blows } = await arena({
    cards: [248],
    monsters: [
      { x: -300, y: -200, hp: 390 },
      { x: 300, y: 400 },
    ],
  });
  finishCast();
  const [first, second] = blows();
  // The first monster has 390 health: 120 + 136 leaves it alive, and 144 more makes 400 and kills
  // it. The second starts at 120 again and gets the 9 ticks that are left.
  expect([first, second.slice(0, 3), second.length]).toEqual([[120, 136, 144], [120, 136, 144], TICKS - 3]);
});

it('ends early and starts its cooldown when nobody is left in range', async () => {
  // One hit kills the first monster, and the second stands at 2000, beyond the range of 1450.
  const { fight, skill } = await arena({ monsters: [{ hp: 1 }, { y: 2000 }] });
  fight.run(0.5);
  expect(skill.model.cd).toBeGreaterThan(0);
  expect(Combat.skillSystem.bullets).toEqual([]);
});

it('starts its cooldown when the beam fails to load', async () => {
  const { fight, skill } = await arena({ monsters: [{}] });
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  // Only the first request fails, with an error and no node; later ones reach the real pool again.
  vi.spyOn(PoolSystem.Inst, 'getNode').mockImplementationOnce((_bundle, _path, done) =>
    done?.(new Error('lost'), undefined as never),
  );
  fight.run(0.5);
  // A cast without a beam must still end in a cooldown, as nothing else would finish it.
  expect(skill.model.cd).toBeGreaterThan(0);
  logged.mockRestore();
});

it.each(['atOnce', 'late'] as const)(
  'refracts along a chain with a link for each card (pool %s)',
  async (pool) => {
    const { fight, batches, monsters, finishCast } = await arena({
      pool,
      cards: [172, 172, 172],
      monsters: [
        { id: BOSS, x: -400, y: -200, hp: 1e6 },
        { x: 400, y: 0 },
        { x: -400, y: 400 },
        { x: 400, y: 750 },
      ],
    });
    // The second batch holds the links and does not exist until the main beam has cast them, hence
    // the optional access.
    fight.until(() => batches[1]?.[0].isStart());
    // Each link must begin where the beam before it ends: the first at the end of the main beam,
    // the second at the end of the first, and so on.
    expect(batches[1].map(({ model }) => model.position)).toEqual(
      [batches[0][0], ...batches[1].slice(0, -1)].map(({ model }) => model.targetPosition),
    );
    finishCast();
    // At 120 a hit, more than 1000 takes nine hits, so the links have to burn for most of the
    // cast.
    expect(monsters.map((monster) => damageTo(monster) > 1000)).toEqual([true, true, true, true]);
  },
);

it("keeps the icon's bar on the main beam while links come and go", async () => {
  const { fight, skill } = await arena({ cards: [172], monsters: [{ x: -300 }, { x: 300, y: 200 }] });
  const bar = vi.spyOn(skill.skillShowCtrl!, 'updateDuration');
  fight.run(2);
  // After two of the three seconds about one is left. A lower value would mean that a link had
  // written its own time to the bar.
  expect(Math.min(...bar.mock.calls.map(([remaining]) => remaining))).toBeGreaterThan(0.9);
  fight.run(2);
  expect(bar).toHaveBeenLastCalledWith(0, 3);
});

it('draws arcane missiles with the first hit and every third after it', async () => {
  const { skill, finishCast } = await arena({ cards: [136], monsters: [{}] });
  const drawn = vi.spyOn(skill, 'createDebuff');
  const hits = vi.spyOn(skill, 'hitTheTarget');
  finishCast();
  // The call order counts across all spies, so calls of one spy can be placed between those of
  // another.
  const hitsBefore = (order: number) => hits.mock.invocationCallOrder.filter((each) => each < order).length;
  // Twelve ticks give four draws, each made just after its hit: the 1st, 4th, 7th and 10th.
  expect(drawn.mock.invocationCallOrder.map(hitsBefore)).toEqual([1, 4, 7, 10]);
});

it.each([
  { id: 1089, value: 150, ticks: TICKS + 1 },
  { id: 1088, value: 600, ticks: TICKS + 2 },
])('trigger $id at $value makes $ticks ticks', async ({ id, value, ticks }) => {
  const { finishCast, blows } = await arena({
    monsters: [
      { x: -300, y: -200, hp: 1 },
      { x: 300, y: 400 },
    ],
  });
  Combat.triggerSystem.setTriggers([trigger(id, value)]);
  finishCast();
  // The first monster dies at the first hit, so the beam changes target during the cast; the hits
  // on both are added up.
  expect(blows().flat()).toHaveLength(ticks);
});

it('refracts once off a frozen target, for as long as it burns it', async () => {
  const { fight, monsters, launched } = await arena({
    effects: [630],
    monsters: [
      { x: -300, y: -200, hp: 1e6 },
      { x: 300, y: 400 },
    ],
  });
  monsters[0].doFrozen(10);
  fight.run(1);
  // Several ticks land within this second, yet the frozen target gives off one refraction and not
  // one per tick.
  expect(launched(FocusingLaserRefraction).map(({ model }) => model.target)).toEqual([monsters[1]]);
  // This kills the frozen target. The refraction must end with it, while the main beam lives on
  // because another enemy is in range.
  monsters[0].beingHit(1e7);
  fight.run(0.1);
  expect([launched(FocusingLaserRefraction)[0].isDead(), launched(FocusingLaser)[0].isDead()]).toEqual([
    true,
    false,
  ]);
});

it("aims an outfit's beam at another enemy, and ends its chained beam with it", async () => {
  const { fight, skill, monsters, launched } = await arena({
    monsters: [
      { x: -400, y: -300 },
      { x: 300, y: 600 },
      { x: 300, y: 1000 },
    ],
  });
  fight.until(() => launched(FocusingLaser).length);
  skill.castSkillByTrigger(FocusingLaserSkinSkill, 2);
  fight.run(0.5);
  const beams = [...launched(FocusingLaserSkinSkill), ...launched(FocusingLaserSkinSkill01)];
  expect(beams).toHaveLength(2);
  expect(beams[0].model.target).toBe(monsters[1]);
  expect(beams[1].model.position).toEqual(beams[0].model.targetPosition);
  // Ending the first beam by hand shows that the chained one depends on it and not on its own
  // time.
  beams[0].disappear();
  fight.run(0.1);
  expect(beams[1].isDead()).toBe(true);
});
