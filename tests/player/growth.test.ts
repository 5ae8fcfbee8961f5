/*
 * Plays a player's progress through skills, skins and the wall against a replayed game. Each step
 * gives the items it needs, sends requests and writes the answers into the player's state, much of
 * which the steps check themselves. The steps build on one another: the skins activated in one are
 * those whose skills the next one places.
 */
import { expect, it } from 'vitest';
import { HttpSkillSecretStudy, HttpSkillUpgrade } from '#main/net/requests/HttpSkillPart';
import { HttpSkinActive, HttpSkinUpgradeStar, HttpUseSkin } from '#main/net/requests/HttpSkinPart';
import {
  HttpRemoveWallSkill,
  HttpUpgradeWall,
  HttpUpgradeWallSkill,
  HttpUseWallSkill,
} from '#main/net/requests/HttpWallPart';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelWallSkillNew } from '#main/tables/wall/ExcelWallSkillNew';
import { Replay, type Steps } from '#tests/player/Replay';

const { Inst } = SPlayer;
const wallSkill = (type: number) => ExcelWallSkillNew.Inst.getWallSkillsByType(type)[0];

async function give(game: Replay, count: number, ...items: string[]): Promise<void> {
  for (const itemId of items) await game.post('global_add_items', { itemId, count });
}

/** The player's progression actions. */
const steps: Steps = {
  'reach levels that open skills, the skins and the wall': async (game) => {
    // Levels are won in ascending order, as the later features open on the way.
    for (let level = 1; level <= 7; level++) await game.win(level);
    await give(game, 3000, '20001');
  },
  'raise skills': async (game) => {
    const skill = Morv.skillSystem.getSkillDataById(101)!;
    // The cost items come from the skill's own table row, so the step pays whatever skill 101 asks
    // for.
    const { species, drawing } = skill.excelSkillUpgradeConsumption;
    await give(game, 90_000, species, drawing, '200001');
    const { skillInfo } = await game.ask(HttpSkillUpgrade, 101);
    Morv.skillSystem.skillUpgradeResult(skillInfo);
    Morv.skillSystem.skillUpgradeResult((await game.ask(HttpSkillSecretStudy)).skillInfo);
    expect(skill.level).toBe(1);
  },
  'wear a skin with stars': async (game) => {
    await give(game, 500, 'sk1001', 'sk1002');
    // A skin has to be active before its star can rise, so sk1001 comes twice. Each answer is
    // merged before the next request goes out.
    for (const [kind, id] of [
      [HttpSkinActive, 'sk1001'],
      [HttpSkinActive, 'sk1002'],
      [HttpSkinUpgradeStar, 'sk1001'],
    ] as const) {
      const { skinInfo } = await game.ask(kind, id);
      Inst.hSkin.updateSkinList({ skinInfo: skinInfo! });
    }
    Inst.hSkin.updateSkinListData(await game.ask(HttpUseSkin, 'sk1001'));
    expect(Inst.hSkin.getEquipFashionID()).toBe('sk1001');
  },
  'place skin skills in another plan': async (game) => {
    // These methods hand back nothing that is awaited here, so settle follows each call and lets
    // its exchange finish before the next one starts.
    Inst.hSkin.changePlan(2);
    await game.settle();
    Inst.hSkin.useSkinSkill('1001');
    await game.settle();
    Inst.hSkin.useSkinSkill('1002');
    await game.settle();
    Inst.hSkin.removeSkillSkill('1001');
    await game.settle();
    // Skill 1001 was placed first and then taken out, so only 1002 remains.
    expect(Inst.hSkin.skillUse).toEqual([{ skillId: '1002', skinId: 'sk1002' }]);
  },
  'strengthen the wall': async (game) => {
    await give(game, 900, 'wallup', 'wallskillup');
    await game.ask(HttpUpgradeWall);
    // The answer is not read; the level is counted up locally to keep pace with the server.
    Inst.hWall.updateWallLevel(Inst.hWall.getWallLevel() + 1);
  },
  'place wall skills': async (game) => {
    // Taken before any change, so the comparison below shows what the placed skills add.
    const attack = LogicFormula.calculateTotalAttack();
    Inst.hWall.useSkill = (await game.ask(HttpRemoveWallSkill, '1')).useSkill;
    for (const { id, pieceitemid, skilltype } of [wallSkill(1), wallSkill(3)]) {
      await give(game, 900, pieceitemid);
      await game.ask(HttpUpgradeWallSkill, id);
      // A skill not yet owned counts as level 0 and so becomes level 1.
      Inst.hWall.skillList[id] = { id, level: (Inst.hWall.getSkill(id)?.level ?? 0) + 1 };
      const slot = Inst.hWall.getSlotByType(skilltype)!;
      Inst.hWall.useSkill = (await game.ask(HttpUseWallSkill, id, slot)).useSkill;
    }
    expect(LogicFormula.calculateTotalAttack()).toBeGreaterThan(attack);
    // Emptying slot 1 again must leave the skill in slot 2 where it is.
    Inst.hWall.useSkill = (await game.ask(HttpRemoveWallSkill, '1')).useSkill;
    expect(Inst.hWall.getSkillBySlot('2')?.level).toBe(1);
  },
  'see a new day': (game) => game.newDay(),
};

it('skills, skins and the wall stay as the server has them', async () => {
  const game = await Replay.logIn('bea');
  await game.play(steps);
});
