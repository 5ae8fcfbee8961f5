/*
 * Drives the skill panel of a running battle through its edit boxes and buttons, then reads the
 * result from Combat.skillSystem and the GM overrides. Each test starts its own battle with the
 * fire ball. The overrides are shared state, which the imported tools module puts back after each
 * test.
 */
import { expect, it } from 'vitest';
import { EditBox } from '#engine/widgets/EditBox';
import { Combat } from '#game/battle/Combat';
import { GmSkillCmpt } from '#game/gm/skills/GmSkillCmpt';
import { skillFigures } from '#game/gm/skills/skillFigures';
import { GM } from '#main/core/config/GM';
import { FWKMsg } from '#main/ui/router/FWKMsg';
import { find, isOpen, shown, tap, textOf, textsOn } from '#tests/engine/headless';
import { openTool, startTesting, write } from '#tests/gm/tools';

const FIRE_BALL = 105;
const TORNADO = 149;

const box = (path: string) => find(path).getComponent(EditBox)!;
const skillIds = () => Combat.skillSystem.getAllSkills().map(({ id }) => id);

it('every figure of a skill can be changed', async () => {
  await startTesting({ skills: [FIRE_BALL], armed: true });
  const { model } = Combat.skillSystem.getSkillById(FIRE_BALL)!;
  for (const [name, figure] of Object.entries(skillFigures)) {
    expect(figure.read(model), name).toEqual(expect.any(Number));
    figure.write(model, 7);
    expect(figure.read(model), name).toBe(7);
  }
  // 7 seconds with 7 between the ticks leave one.
  expect([model.gmCD, model.cd, model.getDamageCount()]).toEqual([7, 7, 1]);
});

it('changes a skill’s cooldown and the hero’s figures, of which only haste can be 0', async () => {
  const fight = await startTesting({ skills: [FIRE_BALL], armed: true });
  const panel = openTool(fight, 'gmSkill', GmSkillCmpt);
  // The hero also has skill 101, whose row comes first, so the fire ball is at index 1.
  const row = panel.list.children[1];
  write(row.find('maxCD')!.getComponent(EditBox)!, 0.5);
  tap(row.find('gmTapmaxCD')!);
  expect(Combat.skillSystem.getSkillById(FIRE_BALL)!.model.maxCD).toBe(0.5);
  // The message rebuilds the list: the old row is no longer valid and two new ones stand there.
  // Rows have to be fetched again after it.
  new FWKMsg('UpdateGM', {}).send();
  expect([row.isValid, panel.list.children]).toEqual([false, expect.objectContaining({ length: 2 })]);

  const attack = box('E1').string;
  write(box('E1'), 5000);
  tap('setDataE1');
  write(box('E3'), '');
  tap('setDataE3');
  // E2 was never written and so has no override, while the emptied E3 is stored as 0.
  expect([GM.E1, GM.E2, GM.E3]).toEqual([5000, undefined, 0]);
  // A 0 for E1 leaves no override of 0 behind: the reopened panel shows the figure from before the
  // 5000.
  write(box('E1'), 0);
  tap('setDataE1');
  tap('gmSkill/bg/heading/BtnClose');
  openTool(fight, 'gmSkill', GmSkillCmpt);
  expect(box('E1').string).toBe(attack);
});

it('takes any skill and card, and lists what was taken', async () => {
  const fight = await startTesting({ skills: [FIRE_BALL], armed: true });
  const panel = openTool(fight, 'gmSkill', GmSkillCmpt);
  const choose = (text: string) => {
    fight.frames(2);
    // The callers include the space and the dot after the id, so 106 can't match a longer id that
    // begins with it.
    tap(find('gmCardList/bg/ScrollView/view/content').children.find((row) => textOf(row).startsWith(text))!);
  };
  tap('onTapAllSkills');
  choose(`${TORNADO} .`);
  expect([skillIds(), isOpen('gmCardList')]).toEqual([[101, FIRE_BALL, TORNADO], false]);
  fight.frames(2);
  expect(panel.list.children).toHaveLength(3);

  tap(panel.list.children[1].find('cardPool')!);
  choose('106 .');
  expect(Combat.skillSystem.getSkillById(FIRE_BALL)!.model.getCardIds()).toEqual([106]);
  tap('onTapTaken');
  choose('106 .');
  expect(
    textsOn(shown('gmCardList')!)
      .map((text) => Number.parseInt(text, 10))
      .filter(Boolean),
  ).toEqual([101, FIRE_BALL, 106, TORNADO]);
});
