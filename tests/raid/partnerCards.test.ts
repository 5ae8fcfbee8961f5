/*
 * Proves that in a raid the second hero's skills, cards and gems act for that hero and not for the
 * player. Each test starts a raid without waves or starting skills, arms one side by hand, spawns
 * its own targets and lets the fight run. The bullets of both heroes are looked up in the player's
 * own bullet list, so the caster is told by `model.skill.other`.
 */
import { expect, it, vi } from 'vitest';
import { Combat } from '#game/battle/Combat';
import { CCardModel } from '#game/battle/cards/CCardModel';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import type { CSSphericalLightningModel } from '#game/skills/sphericalLightning/CSSphericalLightningModel';
import { trigger } from '#tests/battle/triggers/fakes';
import { startRaid } from '#tests/raid/raidFight';

const { ArcaneMissiles, FocusingLaser, LightningChain, LightningStroke, SphericalLightning } = EmSkillGroup;

it.each([
  [117, [LightningStroke], EmBulletType.SingleLightningStrike],
  [136, [FocusingLaser, ArcaneMissiles], EmBulletType.AdditionalArcaneMissiles],
  [145, [LightningChain], EmBulletType.ElectricShock],
  [167, [SphericalLightning, LightningStroke], EmBulletType.UnreinforcedIndividualLightningStrikes],
])("the partner's card %i has the partner's hero cast", async (card, skills, expected) => {
  const fight = await startRaid(0, { waves: false, armed: false });
  const { skillSystem: own, skillSystemOther: partner } = Combat;
  // Targets stand at x = -150, -50, 50 and 150, by turns sturdy and with a single hit point. Only
  // the first is kept, to be hit by hand below.
  const [sturdy] = [1e9, 1, 1e9, 1].map((hp, i) => fight.spawn({ x: 100 * i - 150, y: 0, hp }));
  for (const id of skills) partner.createSkill(id);
  // The lightning chain answers hits on those whom it has paralysed.
  for (const id of [142, card]) partner.addCard(new CCardModel(id));
  const cast = () => own.bullets.find(({ bulletType }) => bulletType === expected);
  // The condition does work of its own: each poll deals one more hit before it looks for the
  // bullet, so a card that answers hits or needs luck gets many chances.
  fight.until(() => {
    sturdy.beingHit(1, false, ArcaneMissiles);
    return cast();
  }, 20);
  expect(cast()!.model.skill.other).toBe(true);
});

it("the partner's gems act on the partner's skills", async () => {
  const fight = await startRaid(0, { waves: false, armed: false });
  const { skillSystem: own, skillSystemOther: partner, triggerSystem } = Combat;
  triggerSystem.setTriggers([], [trigger(1077, 2), trigger(1078, 500)]);
  // A spy without a mock implementation still calls the real method, so the cooldowns change as
  // usual while the calls are counted.
  const shortened = [own, partner].map((side) => vi.spyOn(side, 'reduceAllSkillCD'));
  for (const hp of [1, 1e9]) fight.spawn({ y: 0, hp });
  partner.createSkill(LightningStroke);
  const chain = () =>
    own.bullets.find(({ bulletType }) => bulletType === EmBulletType.UnreinforcedLightningChain);
  fight.until(chain, 20);
  expect(chain()!.model.skill.other).toBe(true);
  // The order is own side first, so this wants no call for the player and at least one for the
  // partner.
  expect(shortened.map(({ mock }) => mock.calls.length > 0)).toEqual([false, true]);
});

it.each([
  ['the partner', [], [trigger(1142)], true],
  ['the player', [trigger(1142)], [], false],
])("the partner's ball lightning stuns where it ends if %s has the gem", async (_, own, partner, stuns) => {
  const fight = await startRaid(0, { waves: false, armed: false });
  Combat.triggerSystem.setTriggers(own, partner);
  const paralysed = vi.spyOn(fight.spawn({ y: 0, hp: 1e9 }), 'doParalysis');
  const { model } = Combat.skillSystemOther.createSkill(SphericalLightning)!;
  // The large reach keeps the target in range wherever the ball ends, so only the owner of the gem
  // decides the outcome.
  vi.spyOn(model as CSSphericalLightningModel, 'getBallReach').mockReturnValue(2000);
  fight.run(15);
  // Only a call with exactly 4 as its first argument counts; a paralysis of another length would
  // leave the result false.
  expect(paralysed.mock.calls.some(([seconds]) => seconds === 4)).toBe(stuns);
});
