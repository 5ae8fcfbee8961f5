/*
 * Plays the first battles with guides on and checks when each lesson shows, whether it pauses the
 * battle, what ends it and whether it returns. Most tests run simulated time until showing() names
 * a guide, then act through real touch input or taps on and beside the target. Guide 5001 is the
 * wall skill's lesson, which holds the battle, and 5006 its reminder, which doesn't. The wall
 * skill is used by a drag that is split into a pull and a release, so that the aim can be looked
 * at in between.
 */
import { expect, it } from 'vitest';
import { gameEvents } from '#engine/EventBus';
import { input } from '#engine/input';
import { Combat } from '#game/battle/Combat';
import { offerCards } from '#game/battle/owedPicks';
import { middleOf } from '#game/guide/overlay/reach';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { UIID } from '#main/ui/UIID';
import { type Fight, startFight } from '#tests/battle/fight';
import { find } from '#tests/engine/headless';
import { said, seen, showing, tapBeside, tapOn, withGuides } from '#tests/guide/guided';
import { AutoPlayer } from '#tools/battle/AutoPlayer';
import { disarm } from '#tools/battle/staging';

withGuides();

const BAT = 108;

const isPaused = () => Combat.combatSystem.getPlayPause();
const wallButton = () => Combat.wallSkillBtns.children[0];

/** Drags the first wall skill to where the hand sweeps. Returns the function that lets go. */
function pullDevice(fight: Fight): () => void {
  const [from, to] = [middleOf(wallButton()), find('Guide5001Target').worldPosition];
  input.touchStart(1, from.x, from.y);
  // The finger rests halfway for ten frames, so the battle sees a drag in progress and not a jump
  // from the button to the target.
  input.touchMove(1, (from.x + to.x) / 2, (from.y + to.y) / 2);
  fight.frames(10);
  input.touchMove(1, to.x, to.y);
  fight.frames(1);
  // Until this is called the finger stays down at the target and the skill is still being aimed.
  return () => input.touchEnd(1, to.x, to.y);
}

const dragDevice = (fight: Fight) => pullDevice(fight)();

async function atWallLesson(): Promise<Fight> {
  const fight = await startFight({ level: 1, armed: false });
  // Returns as soon as the lesson shows, which is before its hand does. Tests that need the hand
  // wait for it themselves.
  fight.until(() => showing() === '5001');
  return fight;
}

it('leads a player who follows the hand through every lesson to the victory', async () => {
  const fight = await startFight({ level: 1 });
  const player = new AutoPlayer({ cards: true });
  const stopped: string[] = [];
  const note = (id: string) => stopped.push(id);
  gameEvents.on('onGuideStop', note);
  // Looks once per second, for at most 900. A visible hand goes before the AutoPlayer, and only
  // the hand of 5001 is answered with a drag, as a tap wouldn't follow it.
  for (let second = 0; !fight.isOver && second < 900; second++) {
    fight.run(1);
    const hand = seen('Gesture');
    if (hand && showing() === '5001') dragDevice(fight);
    else if (hand) tapOn(hand);
    else player.play();
  }
  gameEvents.off('onGuideStop', note);
  // The first three guides have a fixed order. The later ones depend on how the battle goes, so
  // only their presence is checked.
  expect(stopped.slice(0, 3)).toEqual(['3003', '1002', '3004']);
  expect(stopped).toEqual(expect.arrayContaining(['1003', '3006', '3007', '3009', '5001']));
  await fight.eventually(() => fight.record.character.global.max_level === 1);
});

it('pauses the battle for a text, which goes on by itself or at a tap', async () => {
  const fight = await startFight({ level: 1 });
  fight.until(() => said('TextPrompt2'), 3);
  expect([said('TextPrompt2'), isPaused()]).toEqual([textByKey('guide_dialog_3003_1'), true]);
  // A tap that was meant for something else doesn't use the text up.
  tapBeside();
  // After half a second the same tap does count, and the battle goes on.
  fight.run(0.5);
  expect(said('TextPrompt2')).toBe(textByKey('guide_dialog_3003_1'));
  tapBeside();
  fight.run(0.2);
  expect([showing(), isPaused()]).toEqual([undefined, false]);

  fight.until(() => showing() === '1002', 10);
  expect([said('MonsterNote'), isPaused()]).toEqual([textByKey('guide_monster_note'), true]);
  // The wait that until returns must be within half a second of 3. No tap is made, so the note
  // gives way to the next text by itself.
  expect(fight.until(() => showing() === '3004', 5)).toBeCloseTo(3, 0);
  expect([said('MonsterNote'), said('TextPrompt2')]).toEqual(['', textByKey('guide_dialog_3004_1')]);
});

it('what the first battle has told is not told again after a reload', async () => {
  const fight = await startFight({ level: 1 });
  fight.until(() => showing() === '3003', 3);
  fight.run(0.5);
  tapBeside();
  fight.run(0.2);
  await fight.reload();
  fight.until(showing, 20);
  // 3003 was tapped away before the reload, so the next guide to show is 1002.
  expect(showing()).toBe('1002');
});

it.each<[string, (fight: Fight) => unknown]>([
  ['the drag', dragDevice],
  ['two taps beside the button', () => [tapBeside(), tapBeside()]],
  ['a reload', (fight) => fight.reload().then(disarm)],
])('the wall lesson holds the battle until %s ends it', async (_, end) => {
  const fight = await atWallLesson();
  expect(said('TextPrompt2x')).toBe(textByKey('wallguide_1'));
  fight.until(() => seen('Gesture'), 10);
  // Thirty seconds without input must change nothing: the lesson has no timeout.
  fight.run(30);
  expect([showing(), isPaused()]).toEqual(['5001', true]);

  await end(fight);
  // The lesson is over only when no guide shows, the battle runs and the wall button is in place
  // again. The reload needs the time to get there.
  fight.until(() => !showing() && !isPaused() && wallButton().worldPosition.x > 0, 20);
  expect(seen('MaskGuide')).toBeUndefined();
});

it('the aim of who follows the hand of the wall lesson is on the closest monster', async () => {
  const fight = await atWallLesson();
  fight.until(() => seen('Gesture'), 10);
  // The finger isn't let go, because DragNode is read in the middle of the drag.
  pullDevice(fight);
  const [aim, enemy] = [find('DragNode'), Combat.enemySystem.getClosestEnemy()!.getPosition()];
  expect([aim.x, aim.y]).toEqual([expect.closeTo(enemy.x, 0), expect.closeTo(enemy.y, 0)]);
});

it('a tap on a device shows how to drag it', async () => {
  const fight = await atWallLesson();
  fight.until(() => seen('Gesture'), 10);
  // Two taps end the lesson without using the device, so its button can still be tapped
  // afterwards.
  tapBeside();
  tapBeside();
  fight.until(() => !showing() && wallButton().worldPosition.x > 0, 20);
  tapOn(wallButton());
  fight.run(0.5);
  expect([showing(), isPaused()]).toEqual(['5006', false]);
  expect(seen('Hold')).toBeDefined();
  dragDevice(fight);
  fight.until(() => !showing(), 5);
});

it('a reload during the words of the wall lesson starts it over', async () => {
  const fight = await atWallLesson();
  await fight.reload();
  disarm();
  // Once reloaded, the battle has to reach the lesson again from its beginning, hence the long
  // limit.
  fight.until(() => said('TextPrompt2x') === textByKey('wallguide_1'), 90);
});

it('points at the fireball in the second battle', async () => {
  const fight = await startFight({ level: 2 });
  fight.until(() => seen('Gesture'), 90);
  expect(showing()).toBe('3010');
  fight.run(1);
  const messenger = seen('Messenger')!.children[0];
  const textEnds = [1, 2, 3].map((i) => {
    const { worldPosition, height } = find(`CardItem0${i}/Desc/Label`);
    // A position is a node's middle and y grows upwards, so half the height is taken off to get
    // the lower edge: a label at 500 with height 60 ends at 470. The messenger's upper edge must
    // lie below the lowest of the three, or it would cover a card's text.
    return worldPosition.y - height / 2;
  });
  expect(messenger.worldPosition.y + messenger.height / 2).toBeLessThan(Math.min(...textEnds));
  tapOn(seen('Gesture')!);
  fight.until(() => Combat.cardSystem._activatedCard.includes(105), 3);
  expect(showing()).toBeUndefined();
});

it('leaves a newcomer free to take another card than the advised one', async () => {
  const fight = await startFight({ level: 2 });
  fight.until(() => seen('Gesture'), 90);
  fight.run(1);
  const other = find('CardItem01');
  tapOn(other);
  fight.until(() => !fight.screen(UIID.CombatCardSelect), 3);
  // Skill 105 is the advised card. Not having it and seeing no guide shows that the other choice
  // was accepted and the lesson let go.
  expect([Combat.cardSystem._activatedCard.includes(105), showing()]).toEqual([false, undefined]);
});

it('reminds a beginner of a ready wall skill when the wall is struck, without holding the battle', async () => {
  const fight = await startFight({ level: 3, waves: false, armed: false });
  fight.spawn({ attack: 1, y: -400 });
  fight.until(() => showing() === '5006', 30);
  expect([isPaused(), seen('MaskGuide')]).toEqual([false, undefined]);
  expect(seen('Hold')).toBeDefined();
  tapBeside();
  expect([showing(), Core.guide.isClickGoTo]).toEqual([undefined, false]);
  // The skill wasn't used, so the reminder comes a second time.
  fight.until(() => showing() === '5006', 120);
});

it('reminds of a wall skill three times in a battle, also if it was used', async () => {
  const fight = await startFight({ level: 3, waves: false, armed: false });
  // The huge hp lets the monster outlive the dragged skill and go on striking the wall, which the
  // later reminders need.
  fight.spawn({ attack: 1, hp: 1e9, y: -400 });
  for (const end of [dragDevice, tapBeside, tapBeside]) {
    fight.until(() => showing() === '5006', 120);
    // Ten seconds without input show that the reminder waits for the player.
    fight.run(10);
    expect(showing()).toBe('5006');
    end(fight);
    fight.until(() => !showing(), 1);
  }
  // until throws when its time runs out, so the error is the proof that no fourth reminder came
  // within 120 seconds.
  expect(() => fight.until(showing, 120)).toThrow('Still not true');
});

it('the reminder is over after the next hand of cards', async () => {
  const fight = await startFight({ level: 3, waves: false, armed: false });
  fight.spawn({ attack: 1, hp: 1e9, y: -400 });
  fight.until(() => showing() === '5006', 30);
  offerCards(1);
  fight.autoPlayer = new AutoPlayer({ cards: true });
  fight.until(() => fight.screen(UIID.CombatCardSelect), 3);
  fight.until(() => !fight.screen(UIID.CombatCardSelect), 5);
  expect(showing()).toBeUndefined();
});

it('a wall skill that is dragged as the reminder shows hits the monster at the wall', async () => {
  const fight = await startFight({ level: 3, waves: false, armed: false });
  // With 10 hp the monster dies of the wall skill, so its death shows that the drag hit.
  const enemy = fight.spawn({ attack: 1, hp: 10, y: -400 });
  fight.until(() => showing() === '5006', 30);
  dragDevice(fight);
  fight.until(() => enemy.isDead(), 3);
});

it('the reminder points to another monster when its own is dead, and ends with the last one', async () => {
  const fight = await startFight({ level: 3, waves: false, armed: false });
  // y follows from x: the first monster stands at (-300, -400), the second at (300, 200). The
  // first is the lower one and so gets the hand first.
  const [first, second] = [-300, 300].map((x) => fight.spawn({ attack: 1, x, y: x - 100 }));
  // In the area's own coordinates the sign of x tells the monsters apart: -1 for the one at -300,
  // 1 for the one at 300.
  const aim = () => Math.sign(Combat.areaCtrl.rootNode.toLocal(find('Guide5001Target').worldPosition.x, 0).x);
  fight.until(() => showing() === '5006', 30);
  const aims = [aim()];
  first.beingHit(1e9);
  fight.run(0.2);
  aims.push(aim());
  expect([showing(), aims]).toEqual(['5006', [-1, 1]]);
  second.beingHit(1e9);
  fight.run(0.2);
  expect(showing()).toBeUndefined();
});

it("doesn't remind of the wall skill while only flying enemies are there, which don't set it off", async () => {
  const fight = await startFight({ level: 4, waves: false, armed: false });
  fight.spawn({ id: BAT, attack: 1, y: -400 });
  expect(() => fight.until(() => showing(), 30)).toThrow('Still not true');
  // A monster on the ground at the same spot does bring the reminder, so it was the bat's flying
  // that held it back.
  fight.spawn({ attack: 1, y: -400 });
  fight.until(() => showing() === '5006', 30);
});

it('leaves an advanced player alone', async () => {
  const fight = await startFight({ player: 'advanced', level: 1, waves: false, armed: false });
  fight.spawn({ attack: 1, y: -400 });
  expect(() => fight.until(showing, 15)).toThrow('Still not true');
});
