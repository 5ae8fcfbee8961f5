/*
 * Plays fights in which outfit skills sit in numbered slots, taps their buttons, and checks bars,
 * effects, projectiles and damage. Each test builds its fight through fightWith, then moves time
 * on by hand, so what is read depends on the seconds run before it. The state of a skill lives in
 * SPlayer's hSkin, which outlasts a battle; the last tests check what is left there.
 */
import { expect, it, vi } from 'vitest';
import { ProgressBar } from '#engine/widgets/ProgressBar';
import { Combat } from '#game/battle/Combat';
import { Core } from '#main/core/Core';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { SPlayer } from '#main/player/SPlayer';
import { leave } from '#tests/battle/core/helpers';
import { startFight } from '#tests/battle/fight';
import { post } from '#tests/battle/wall/wallFight';
import { tap } from '#tests/engine/headless';
import { HeadlessGame } from '#tools/battle/HeadlessGame';

await HeadlessGame.open();

/** Returns once the buttons have slid in. The skills have one star. */
async function fightWith(...ids: string[]) {
  const fight = await startFight({
    waves: false,
    armed: false,
    build({ character: { skin } }) {
      // Slots count from 1, so the ids 1004 and 1001 become the entries 1 and 2.
      const slots = ids.map((skillId, i) => [i + 1, { skillId, isLock: 0 }]);
      skin.useSkill[skin.useSkillPlan] = Object.fromEntries(slots);
    },
  });
  fight.run(1.2);
  return fight;
}

const firstButton = (child: string) => Combat.skinSkillBtns.children[0].getChildByName(child)!;

/** The effect's bar and the cooldown's, to a tenth. */
const bars = () =>
  ['PbDuration', 'PbCooldown'].map(
    (name) => Math.round(10 * firstButton(name).getComponent(ProgressBar)!.progress) / 10,
  );

const effect = (path: string) => Combat.skinAnim!.node.getChildByPath(path)!.active;

// Each row is wrapped once more because it.each spreads a row into arguments; the first passes one
// empty list, for which no button may be active.
it.each([[[]], [['1003']], [['1004', '1001', '1002']]])('shows one button for each of %j', async (ids) => {
  await fightWith(...ids);
  expect(Combat.skinSkillBtns.children.filter(({ active }) => active)).toHaveLength(ids.length);
});

it('gives skills beyond the last button none', async () => {
  await fightWith('1001', '1002', '1003', '1004');
  expect(Combat.uiRootCtrl.skinSkillCtrls).toHaveLength(3);
});

it('empties the effect bar, then the cooldown bar just as the skill is ready, and waits out pauses', async () => {
  const fight = await fightWith('1001');
  const { cd, value } = SPlayer.Inst.hSkin.getSkill('1001')!;
  tap('Skin01');
  // value[1] is how long the effect lasts, so this stops halfway. The 10 seconds run during the
  // pause must leave the bar at 0.5.
  fight.run(value[1] / 2);
  Core.message.dispatchEvent('GamePause');
  fight.run(10);
  Core.message.dispatchEvent('GameResume');
  expect([bars(), effect('Hero/Auras/1001')]).toEqual([[0.5, 0], true]);

  // The effect is now 0.3 seconds past its end. The second tap falls into the cooldown and must
  // not start the effect again, which the two frames would show.
  fight.run(value[1] / 2 + 0.3);
  tap('Skin01');
  fight.frames(2);
  expect([bars(), effect('Hero/Auras/1001'), firstButton('Ready').active]).toEqual([[0, 1], false, false]);

  // The cooldown counts from the first tap, but its bar only covers what remains after the effect.
  // Together the runs come to just over cd.
  fight.run(cd - value[1]);
  expect([bars(), firstButton('Ready').active]).toEqual([[0, 0], true]);
  tap('Skin01');
  expect(bars()).toEqual([1, 0]);
});

it('keeps its cooldown and its bar when the battle is resumed', async () => {
  const fight = await fightWith('1001');
  tap('Skin01');
  fight.run(34);
  await fight.reload();
  expect(bars()).toEqual([0, 0.5]);
  expect(SPlayer.Inst.hSkin.useSkill('1001')).toBeUndefined();
});

it('sends ten tanks across the whole field, which hurt and push', async () => {
  const fight = await fightWith('1003');
  // The posts stand near both edges and in the middle, while the tanks start 120 apart from -540
  // to 540.
  const enemies = [-500, 0, 500].map((x) => post(fight, { x, y: -200 }));
  const pushes = enemies.map((enemy) => vi.spyOn(enemy, 'doRepel'));
  tap('Skin01');
  fight.run(1.5);
  const { bullets } = Combat.skillSystem;
  expect(bullets.map((tank) => tank.getPosition().x)).toEqual(
    Array.from({ length: 10 }, (_, i) => 120 * i - 540),
  );
  expect(bullets[0].model.skill.model.rangeDamageValue).toBeGreaterThanOrEqual(
    2 * LogicFormula.calculateTotalAttack(),
  );
  for (const push of pushes) expect(push).toHaveBeenCalledWith(100);
});

it('drops a star that hurts everybody as its impact shows', async () => {
  const fight = await fightWith('1004');
  const enemies = Array.from({ length: 30 }, (_, i) => post(fight, { x: 30 * i - 450, y: 40 * i - 300 }));
  const hurt = () => enemies.filter(({ model }) => model.currHP < model.maxHP).length;
  tap('Skin01');
  fight.until(() => effect('1004End'), 1);
  // hurt returns a count, so the wait ends with the first enemy hit, and until gives the time that
  // took. The longer run below leaves time for all 30.
  expect(fight.until(hurt, 1)).toBeLessThan(0.15);
  fight.run(1.5);
  expect([hurt(), effect('1004'), effect('1004End')]).toEqual([30, false, false]);
});

it('spends the star on an empty field', async () => {
  const fight = await fightWith('1004');
  tap('Skin01');
  fight.run(0.3);
  // Nothing is launched without an enemy, yet the full cooldown bar shows that the cast was used
  // up.
  expect([Combat.skillSystem.bullets.length, bars()]).toEqual([0, [0, 1]]);
});

it('ignores a tap after the end, which would leave a cooldown for the next battle', async () => {
  await fightWith('1001');
  Core.message.dispatchEvent('GameFailed');
  tap('Skin01');
  expect(SPlayer.Inst.hSkin.getSkill('1001')?.useTime).toBe(0);
});

it('leaves no effect to the next battle, even if its outfit skill is taken out between them', async () => {
  const fight = await fightWith('1001');
  tap('Skin01');
  expect(SPlayer.Inst.hSkin.inSkill('1001')).toBeDefined();
  Core.message.dispatchEvent('GameFailed');
  leave(fight);
  // The skill goes while its effect is still recorded, so clearing the effect can't rely on
  // finding the skill among those worn.
  SPlayer.Inst.hSkin.removeSkillSkill('1001');
  fight.run(0.5);
  await fight.begin();
  expect(SPlayer.Inst.hSkin.inSkill('1001')).toBeUndefined();
});
