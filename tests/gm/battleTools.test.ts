/*
 * Tests the GM tools that open from a battle: monsters, debuffs, wall triggers, invulnerability
 * and gems. A test starts a fight, opens its panel with openTool() and types into it with write(),
 * then compares what the combat systems hold with what the panel shows. Several checks depend on
 * state taken before the first change, so the snapshots must stay ahead of the taps.
 */
import { expect, it } from 'vitest';
import { input } from '#engine/input';
import { Combat } from '#game/battle/Combat';
import { CombatState } from '#game/battle/CombatConst';
import { GmDebuffCmpt } from '#game/gm/GmDebuffCmpt';
import { GmDebuffItemCmpt } from '#game/gm/GmDebuffItemCmpt';
import { GmGemCmpt } from '#game/gm/GmGemCmpt';
import { GmGemItemCmpt } from '#game/gm/GmGemItemCmpt';
import { GmMonsterCmpt } from '#game/gm/GmMonsterCmpt';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import { TriggerSide } from '#game/rules/triggers/TriggerSystem';
import { Core } from '#main/core/Core';
import { GM } from '#main/core/config/GM';
import { Item } from '#main/player/items/Item';
import { find, isOpen, tap, textsOn } from '#tests/engine/headless';
import { openTool, startTesting, write } from '#tests/gm/tools';

const W = 87;

/**
 * Lists trigger ids in the order the system holds them, so that comparisons also cover the order.
 */
const triggerIds = (side = TriggerSide.Own) => Combat.triggerSystem.getTriggers(side).map(({ id }) => id);

it('the monster panel shows the wave, sends monsters and overrides the figures of new ones', async () => {
  const fight = await startTesting({ level: 6 });
  const panel = openTool(fight, 'gmMonster', GmMonsterCmpt);
  const [kind] = Combat.enemySystem.waveMonsters;
  const { hp, attack } = Combat.enemySystem.soldierOf(kind)!;
  expect(panel.list.children).toHaveLength(1 + 3);
  // Child 0 comes before the monster rows, so the wave's first kind is read from child 1. The row
  // shows rounded figures.
  expect(textsOn(panel.list.children[1])).toEqual(
    expect.arrayContaining([hp, attack].map((figure) => String(Math.round(figure)))),
  );

  const sent = () => fight.enemies.map(({ model }) => [model.id, model.maxHP, model.speed]);
  // This enemy exists before any override is typed. It is the one that slice(1) leaves out below
  // and whose speed is checked last.
  const { speed } = fight.spawn().model;
  // An id that is no monster sends nothing, or there would be an extra entry in the list below.
  write(panel.monsId, 'nobody');
  tap('onAdd');
  write(panel.monsId, 101);
  write(panel.monsCount, 2);
  tap('onAdd');
  // The first box overrides the maximum HP with 4321 and the second the speed with 77.
  for (const [box, figure] of [4321, 77].entries()) write(panel.overrides[box], figure);
  // An empty count sends one monster.
  write(panel.monsCount, '');
  tap('onAdd');
  fight.run(1);
  const normal = Combat.enemySystem.soldierOf(101)!.hp;
  // The two sent before the override keep their normal HP, while the third has 4321. All three
  // read speed 77.
  expect(sent().slice(1)).toEqual([
    [101, normal, 77],
    [101, normal, 77],
    [101, 4321, 77],
  ]);
  // Zero does not mean standing still: the first enemy must have the speed it started with.
  write(panel.overrides[1], 0);
  expect(fight.enemies[0].model.speed).toBe(speed);
});

it.each(['abyss', 'phantom', 'morv', 'raid'] as const)('monsters can be sent in mode %s', async (mode) => {
  const fight = await startTesting({ mode, items: { [Item.raidTickets]: 1 }, auto: { cards: true } });
  // Waits for the battle proper, with the pass button shown, since a mode may begin with something
  // else on the screen.
  fight.until(() => Combat.combatSystem.state === CombatState.InBattle && isOpen('onTapPass'));
  const panel = openTool(fight, 'gmMonster', GmMonsterCmpt);
  write(panel.monsId, 101);
  tap('onAdd');
  fight.until(() => fight.enemies.some(({ model }) => model.id === 101 && model.maxHP > 0), 3);
});

it('the debuff panel fills in presets and burns everybody on the field once', async () => {
  const fight = await startTesting();
  const [enemy, other] = [fight.spawn({ y: 300 }), fight.spawn({ y: 500 })];
  const panel = openTool(fight, 'gmDebuff', GmDebuffCmpt);
  // The first box of a row holds the debuff's id.
  const row = panel.list.children[0].getComponent(GmDebuffItemCmpt)!;
  const typed = () => Object.fromEntries(row.boxes.map((box) => [box.node.name, box.string]));
  write(row.boxes[0], 401);
  // Typing a known id fills the other boxes with its preset.
  expect(typed()).toMatchObject({ id: '401', time: '10', range: '0', probability: '1000', interval: '0.8' });
  expect(row.debuffName.string).toBe('引燃');
  const before = typed();
  write(row.boxes[0], 999);
  // An unknown id changes only the name shown. The figures typed or filled in before are kept.
  expect([typed(), row.debuffName.string]).toEqual([{ ...before, id: '999' }, '无效DEBUFF']);

  write(row.boxes[0], 401);
  tap('onTapAdd');
  fight.run(0.5);
  // Joins after the debuff was handed out and so must not burn, which leaves two debuffs for three
  // enemies.
  const late = fight.spawn({ y: 400 });
  fight.run(1);
  const burning = [enemy, other, late].map((each) => each.hasDebuff(EmStateType.Burning));
  expect([burning, Combat.debuffSystem.debuffs.length]).toEqual([[true, true, false], 2]);
  expect(enemy.model.currHP).toBeLessThan(enemy.model.maxHP);
  tap('onTapClear');
  expect(Combat.debuffSystem.debuffs).toEqual([]);
});

it("the wall's triggers are switched in a panel that a key shows", async () => {
  const fight = await startTesting();
  Core.message.dispatchEvent('OnUIMgrCmotOpenGM');
  // The event alone leaves the wall panel closed. It takes the key to show it.
  expect(isOpen('WallGM')).toBe(false);
  input.keys.emit('key-down', W);
  fight.frames(2);
  const before = triggerIds();
  const toggles = ['ws1001', 'ws1003', 'ws1006', 'wss1001', 'wss1006'];
  for (const key of toggles) tap(`onTap${key}`);
  // The five triggers are added at the end in the order of the taps, and a second round of taps
  // takes out just those.
  expect(triggerIds()).toEqual([...before, 1144, 1146, 1149, 1153, 1158]);
  for (const key of toggles) tap(`onTap${key}`);
  expect(triggerIds()).toEqual(before);
});

it('an invulnerable wall is not healed either', async () => {
  await startTesting();
  const { model } = Combat;
  model.setDefensiveWallRemainingHP(-100);
  // A number copied before the flag is set, so later changes to the model do not touch it.
  const { hpRate } = model.combatData;
  GM.invincible = true;
  model.defensiveWallRestoreHP(1000);
  model.decreaseDefensiveWallMaxHP(1e9);
  // The healing and the huge cut in maximum HP must both leave the rate alone. The second check
  // proves that the wall was damaged at all, as a full wall could not show healing.
  expect([model.getRemainHPercentage(), hpRate < 100]).toEqual([hpRate, true]);
});

it('the gem panel adds, changes, removes and restores gems while the battle waits', async () => {
  const fight = await startTesting({ player: 'advanced' });
  const isPaused = () => Combat.combatSystem.getPlayPause();
  const own = () => Combat.triggerSystem.getTriggers(TriggerSide.Own);
  // Copies the pairs, as the triggers themselves are about to be cleared and changed.
  const atStart = own().map(({ id, quality }) => [id, quality]);
  const panel = openTool(fight, 'gmGem', GmGemCmpt);
  fight.frames(2);
  expect(isPaused()).toBe(true);

  tap('clearGems');
  // Clearing takes only gems, so what is left are the triggers of the equipment. Later steps
  // return to this list.
  const equipment = triggerIds();
  expect(triggerIds(TriggerSide.Both)).toEqual(equipment);
  expect(equipment.length).toBeGreaterThan(0);
  expect([panel.list.count, equipment.every((id) => id > 14000 && id < 14100)]).toEqual([0, true]);

  // The first gem of the fire family.
  tap('onTapToggle2');
  // Reads the newest trigger together with the text in the panel's first row, to show that battle
  // and panel agree.
  const last = () => {
    const { id, quality } = own().at(-1)!;
    return [id, quality, textsOn(panel.list.items.get(0)!)[0]];
  };
  const [offer] = panel.list2.items.values();
  // Raises the offered gem by one quality before it is added, so it arrives with quality 2.
  tap(find('onStep1', offer));
  tap(find('onTap', offer));
  fight.frames(2);
  expect(last()).toEqual([1010, 2, '火系技能伤害+1.6%']);
  const [added] = panel.list.items.values();
  tap(find('onStep1', added));
  expect(last()).toEqual([1010, 3, '火系技能伤害+2.5%']);
  // A typed value changes the effect and its text, while the quality stays at 3.
  write(added.getComponent(GmGemItemCmpt)!.edit, 5);
  expect(last()).toEqual([1010, 3, '火系技能伤害+6%']);
  // Tapping a gem that has been added removes it again.
  tap(find('onTap', added));
  expect(triggerIds()).toEqual(equipment);

  // Reuses one row for each gem. start() is called by hand, because it draws the row from the new
  // params.
  const isBold = (gemId: string) => {
    const row = offer.getComponent(GmGemItemCmpt)!;
    row.initParams({ gemId, quality: 7 });
    row.start();
    return row.desc.bold;
  };
  expect(['6213', '6214'].map(isBold)).toEqual([false, true]);

  tap('onTapAdd');
  expect(panel.qualityLabel.string).toBe('品质1-7');
  write(panel.edit1, 6001);
  // Quality 8 is outside the 1 to 7 named on the label, so no gem is made.
  write(panel.edit2, 8);
  tap('createGem');
  expect(triggerIds()).toEqual(equipment);
  write(panel.edit2, 7);
  tap('createGem');
  expect(own().at(-1)).toMatchObject({ id: 1009, quality: 7 });

  tap('loadGems');
  // Equipment triggers have no quality, so this keeps the gems that the player brought into the
  // fight.
  const gemsOnly = atStart.filter(([, quality]) => quality);
  expect(
    own()
      .filter(({ quality }) => quality)
      .map(({ id, quality }) => [id, quality]),
  ).toEqual(gemsOnly);
  expect(gemsOnly.length).toBeGreaterThan(0);

  // The first close only folds the form for adding gems. The second closes the panel and lets the
  // battle go on.
  tap(find('BtnClose', panel.node));
  expect([isPaused(), panel.panelAdd.active]).toEqual([true, false]);
  tap(find('BtnClose', panel.node));
  expect([isPaused(), isOpen('gmGem')]).toEqual([false, false]);
});
