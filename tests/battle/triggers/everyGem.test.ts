import { expect, it } from 'vitest';
import { lastSkillLevel } from '#bundles/excel/balance';
import { EmSkillCard, EmSkillGroup, EmSkillSeries } from '#game/skills/SkillConst';
import type { PlayerState } from '#server/player/PlayerState';
import { damageTo } from '#tests/battle/skills/arena';
import { testSources } from '#tests/battle/triggers/everySource';
import { gemScenes } from '#tests/battle/triggers/gemScenes';
import { duel } from '#tests/battle/triggers/scenes';
import { only } from '#tests/battle/triggers/sources';
import { play, type Scene } from '#tests/battle/triggers/trial';

testSources(gemScenes, (name) => name.startsWith('gem'));

it('sees no effect in sources that only roll dice, or whose condition is not met', async () => {
  const idle = ['gem 6002', 'gem 6017', 'gem 6057', 'rune FW1006', 'stat line 2', 'wall skin wallskin1'];
  const baseline = await play(duel(), only());
  expect(baseline.damage).toBeGreaterThan(0);
  for (const name of idle) expect(await play(duel(), only(name)), name).toEqual(baseline);
});

it('a skill that a card has turned to fire answers to fire gems, and no longer to arcane ones', async () => {
  const turned: Scene = {
    ...duel(),
    prepare({ fight, caster, monsters: [target] }) {
      const missiles = caster.getSkillById(EmSkillGroup.ArcaneMissiles)!.model;
      fight.until(() => damageTo(target));
      fight.take(EmSkillCard.Card104);
      fight.until(() => missiles.series === EmSkillSeries.FireSystem);
      target.model.restoreHP(target.model.maxHP);
    },
  };
  const plain = await play(turned, only());
  expect(await play(turned, only('gem 6005'))).toEqual(plain);
  expect((await play(turned, only('gem 6002'))).damage).toBeGreaterThan(plain.damage);
});

it('a gem that exposes monsters adds to the exposure that its skill has learned', async () => {
  const ball = EmSkillGroup.SphericalLightning;
  const masterOf =
    (...names: string[]) =>
    (player: PlayerState) => {
      only(...names)(player);
      player.character.skills.list[ball].level = lastSkillLevel;
    };
  const strikes = { ...duel(ball), seconds: 8 };
  const plain = await play(strikes, masterOf());
  expect((await play(strikes, masterOf('gem 6285'))).damage).toBeGreaterThan(plain.damage);
});
