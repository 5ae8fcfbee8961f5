/*
 * Tests the GM panel inside a running battle: its toggles for enemies and skills, the speed
 * buttons and the button that wins at once. Each test starts its own fight with startTesting(),
 * taps the panel's buttons by node name and then reads the effect from the battle, the GM flags or
 * the requests sent. The order of taps and runs matters, since many effects show only after the
 * battle has advanced.
 */
import { expect, it, vi } from 'vitest';
import { input } from '#engine/input';
import { stage } from '#engine/Stage';
import { Combat } from '#game/battle/Combat';
import { GmBattleCmpt } from '#game/gm/GmBattleCmpt';
import type { ACCombatModel } from '#game/modes/abyss/ACCombatModel';
import { TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import { Core } from '#main/core/Core';
import { GM } from '#main/core/config/GM';
import { Item } from '#main/player/items/Item';
import { UIID } from '#main/ui/UIID';
import { leave, showsVictory } from '#tests/battle/core/helpers';
import { startFight } from '#tests/battle/fight';
import { press } from '#tests/battle/screens/controls';
import { find, isOpen, isShown, tap, textOf } from '#tests/engine/headless';
import { startTesting } from '#tests/gm/tools';

const G = 71;

/**
 * Each toggle button holds a lamp node named after its flag, and the lamp is shown while the flag
 * is on.
 */
const shownLamps = () => ['STOP', 'STOPCREATE'].map((flag) => isShown(find(`onToggle${flag}/${flag}`)));

it('opens only with the tools on, and closes with the battle even while it is hidden', async () => {
  await startFight({ waves: false });
  expect(stage.root.find('GM')).toBeNull();

  const fight = await startTesting();
  // Leaves GM.REMOVE raised when the battle ends, so the last check can tell that it is reset.
  tap('onRemoveAllMonsters');
  Core.message.dispatchEvent('OnUIMgrCmotOpenGM');
  input.keys.emit('key-down', G);
  // A hidden panel counts as not open too, so the end of the test looks for the nodes themselves.
  expect(isOpen('GM')).toBe(false);
  Core.message.dispatchEvent('GameSuccess');
  leave(fight);
  expect([stage.root.find('GM'), stage.root.find('WallGM'), GM.REMOVE]).toEqual([null, null, false]);
});

it('freezes, holds back and kills enemies', async () => {
  const fight = await startTesting();
  const enemy = fight.spawn({ y: 300 });
  // Measures how far the enemy comes down in one second. The y is taken out as a number first, so
  // moving the enemy cannot change it.
  const walked = () => {
    const { y } = enemy.getPosition();
    fight.run(1);
    return y - enemy.getPosition().y;
  };
  expect(walked()).toBeGreaterThan(10);
  tap('onToggleSTOP');
  tap('onToggleSTOPCREATE');
  expect(walked()).toBe(0);
  expect(shownLamps()).toEqual([true, true]);

  // Asks for another enemy while creation is held back, so the field must still hold just one
  // after a second.
  Combat.enemySystem.addEnemyType02(10, 1, Combat.enemySystem.soldierOf(101)!.monster);
  fight.run(1);
  expect(fight.enemies).toHaveLength(1);
  tap('onRemoveAllMonsters');
  // The removal flag lasts for a while: it is still up after 0.9 seconds and down by 1.4.
  fight.run(0.9);
  expect([enemy.isDead(), GM.REMOVE]).toEqual([true, true]);
  fight.run(0.5);
  expect(GM.REMOVE).toBe(false);

  tap('onToggleSTOPCREATE');
  fight.run(1);
  // The first enemy is dead by now, so a living one must have come after creation was let go.
  expect(fight.enemies.some((each) => each !== enemy && !each.isDead())).toBe(true);
});

it('circles what skills reach, and leaves no circle on a pooled projectile', async () => {
  const fight = await startTesting({ skills: [149], armed: true });
  // Searches the whole stage, so a circle left on any projectile is found.
  const circles = () => stage.root.find('Range') !== null;
  fight.spawn({ y: 0 });
  tap('onToggleSHOWSKILLRANGE');
  fight.until(circles);
  tap('onToggleSHOWSKILLRANGE');
  fight.until(() => !circles());
  // Long enough for further shots, which must not bring a circle back with a reused projectile.
  fight.run(15);
  expect(circles()).toBe(false);
});

it('removes the skill whose icon is tapped next, without listing its cards', async () => {
  const fight = await startTesting({ skills: [105], cards: [107], armed: true });
  const ids = () => Combat.skillSystem.getAllSkills().map(({ id }) => id);
  expect(ids()).toEqual([101, 105]);
  tap('onToggleSKILLFORGET');
  // The second icon belongs to skill 105, so 101 is left. The tap is used up by the removal: the
  // flag drops and the card list stays closed.
  press(fight, 'Skill02');
  expect([ids(), GM.SKILLFORGET, isOpen('CombatSkillList')]).toEqual([[101], false, false]);
});

it.each([
  ['showCardWheelUI', UIID.CombatCardWheel],
  ['showCardSelectUI', UIID.CombatCardSelect],
])('%s opens its screen and pauses the battle', async (button, screen) => {
  const fight = await startTesting();
  tap(button);
  fight.until(() => fight.screen(screen), 3);
  expect(Combat.combatSystem.getPlayPause()).toBe(true);
});

it('changes the speed in steps that shrink below 1', async () => {
  const fight = await startTesting();
  const { timeScaleLabel } = find('GM').getComponent(GmBattleCmpt)!;
  // Pairs the speed on the label with the stage's real time scale after each tap, so that the two
  // cannot drift apart.
  const speeds = (button: string, times: number) =>
    Array.from({ length: times }, () => {
      tap(button);
      fight.frames(2);
      return [Number.parseFloat(timeScaleLabel.string), stage.timeScale];
    });
  const both = (...values: number[]) => values.map((value) => [value, value]);
  // The steps are 0.5 from 1 upwards and 0.1 below it: the first tap gives 0.5, the sixth 0, and
  // the seventh stays at 0.
  expect(speeds('onSetTimeScaleReduce', 7)).toEqual(both(0.5, 0.4, 0.3, 0.2, 0.1, 0, 0));
  // Counting up from 0, the first eight taps give 0.1 to 0.8 and are cut off. The ninth gives 0.9,
  // then come 1, 1.5 and 2.
  expect(speeds('onSetTimeScaleAdd', 12).slice(8)).toEqual(both(0.9, 1, 1.5, 2));
});

it('wins a campaign level with a full wall, even while time stands still', async () => {
  const fight = await startTesting({ level: 4 });
  // Damages the wall first, as a full wall at the end would otherwise prove nothing.
  Combat.model.setDefensiveWallRemainingHP(-50);
  // Six taps bring the speed down to 0, and winning has to set it back to 1.
  for (let i = 0; i < 6; i++) tap('onSetTimeScaleReduce');
  tap('onTapPass');
  await fight.eventually(() => fight.screen(UIID.CombatEndDialog));
  expect([showsVictory(fight), stage.timeScale, textOf('VictoryForm/WallHealth')]).toEqual([
    true,
    1,
    '城墙剩余 100%',
  ]);
  expect(fight.line.sent('pve_game_over')).toMatchObject([{ hpRate: '100' }]);
});

it('skips a layer of the abyss, and makes way for its picks', async () => {
  const fight = await startTesting({ mode: 'abyss', waves: true, auto: { cards: true } });
  const layer = () => (Combat.model as ACCombatModel).currLayer;
  fight.until(() => Combat.bgMask.active);
  // While the mask is up the pass button is hidden, so the test waits for enemies before tapping
  // it.
  expect(isOpen('onTapPass')).toBe(false);
  fight.until(() => fight.enemies.length > 1);
  tap('onTapPass');
  fight.until(() => layer() === 1, 5);
  // Passing moves on to the next layer without ending the fight, and the removal flag must not
  // stay up to kill that layer's enemies.
  expect([fight.isOver, GM.REMOVE]).toEqual([false, false]);
});

it('wins a raid on both sides', async () => {
  const fight = await startTesting({ mode: 'raid', items: { [Item.raidTickets]: 1 } });
  // The spy only watches: sendData still runs, so the raid goes on to its end.
  const sync = vi.spyOn(TeamRaidMgr.Instance, 'sendData');
  tap('onTapPass');
  // Matching against an array also checks its length, so exactly one message may go out.
  expect(sync.mock.calls.map(([json]) => JSON.parse(json))).toMatchObject([{ GMPass: true }]);
  await fight.eventually(() => fight.screen(UIID.CombatEndDialog), 30);
  // The result travels as JSON text inside the request, and hpRate is a number here, unlike the
  // string in the campaign.
  expect(fight.line.sent('pvp_teamRaidOver').map((sent) => JSON.parse(`${sent.fight}`))).toMatchObject([
    { hpRate: 100 },
  ]);
});
