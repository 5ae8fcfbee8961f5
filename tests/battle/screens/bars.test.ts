/*
 * Checks the bars around the battlefield: the top bar with speed, clock, waves and countdown, the
 * skill slots, and the queue of card picks. Most tests start from quietFight, a battle without
 * waves whose bars have already slid in, and then press buttons or dispatch the messages that the
 * battle would send. They read the result from the nodes by path, or from shared objects such as
 * GameSpeed.Inst and Combat.uiRootCtrl. Time passes only when a test runs frames or waits, so a
 * press or message is often followed by a short run.
 */
import { describe, expect, it, vi } from 'vitest';
import { gameEvents } from '#engine/EventBus';
import { ProgressBar } from '#engine/widgets/ProgressBar';
import { Sprite } from '#engine/widgets/Sprite';
import { Combat } from '#game/battle/Combat';
import { CombatState } from '#game/battle/CombatConst';
import { FloatingDigitalSystem } from '#game/battle/effects/FloatingDigitalSystem';
import { nextSpeed } from '#game/battle_ui/top/gameSpeeds';
import { Core } from '#main/core/Core';
import { GameSpeed } from '#main/core/time/GameSpeed';
import { lang } from '#main/lang/Language';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import { UIID } from '#main/ui/UIID';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { type FightOptions, startFight } from '#tests/battle/fight';
import { press } from '#tests/battle/screens/controls';
import { find, isShown, shown, textOf } from '#tests/engine/headless';
import { watchToasts } from '#tests/ui/toasts';

/**
 * Options come after the default, so a caller may turn the waves back on. The 1.2 s let the bars
 * finish sliding in; they also count towards the battle's duration.
 */
async function quietFight(options: FightOptions = {}) {
  const fight = await startFight({ waves: false, ...options });
  fight.run(1.2);
  return fight;
}

const progressOf = (path: string) => find(path).getComponent(ProgressBar)!.progress;
const slots = () => find('CombatUIRight/SkillList').children;
/**
 * Gives undefined for a slot whose icon has no picture, which is how the tests recognise an empty
 * slot.
 */
const iconOf = (slot: number) => find('Icon', slots()[slot]).getComponent(Sprite)!.frame?.name;

describe('the battle UI', () => {
  it('slides its bars onto the screen, and leaves nothing listening when the battle is over', async () => {
    const fight = await quietFight();
    expect(find('BtnPause').worldBox.top).toBeLessThan(2160);
    expect(slots()[0].worldBox.right).toBeLessThan(1080);
    const opened = vi.spyOn(Morv.mainUICtrl, 'openGuideNode');
    // Shows first that the listener works during the battle. Without this, the silence after the
    // battle would prove nothing.
    gameEvents.emit('onGuideStop', '3003');
    expect(opened.mock.calls).toEqual([['1002']]);

    press(fight, 'BtnPause');
    press(fight, 'BtnQuit');
    await fight.eventually(() => fight.screen(UIID.CombatEndDialog));
    fight.run(0.5);
    press(fight, 'BtnSureF');
    await fight.eventually(() => fight.isInCity);
    // Guide nodes opened on the way back to the city don't count, so the spy starts afresh before
    // the events are sent again.
    opened.mockClear();
    gameEvents.emit('onGuideStop', '1002');
    Core.message.dispatchEvent('CPlayerExpChanged', { level: 1, maxLevel: 2, exp: 1, totalExp: 2 });
    expect(opened).not.toHaveBeenCalled();
    expect(GameSpeed.Inst.timeScale).toBe(1);
  });

  it('queues card picks and opens them one after another', async () => {
    const fight = await quietFight();
    const hook = vi.spyOn(Combat.triggerSystem, 'getSkillCard');
    for (let i = 0; i < 3; i++) Combat.uiRootCtrl.showCardSelectUI();
    // selectCount holds the picks still waiting, without the open one. Three requests thus read 2
    // waiting and 1 opened after the first run, and each press on a card makes room for the next.
    for (const waiting of [2, 1, 0]) {
      fight.run(1.5);
      expect([Combat.uiRootCtrl.selectCount, hook.mock.calls.length]).toEqual([waiting, 3 - waiting]);
      press(fight, 'CardItem01');
    }
    fight.run(1.5);
    expect(fight.screen(UIID.CombatCardSelect)).toBeUndefined();
  });

  it('holds the wall skills back in a first battle, and ignores the top bar during their guide', async () => {
    const fight = await quietFight({ level: 1, auto: { cards: true, wallSkills: false } });
    fight.run(3);
    expect(Combat.uiRootCtrl.isShowLeft).toBe(false);
    // The flag alone has to block the pause button. The test doesn't reset it, yet the button
    // works again once showUIInBegin has run.
    UIMgrCmpt.Instance.inWallGuide = true;
    press(fight, 'BtnPause');
    expect(fight.screen(UIID.CombatPauseDialog)).toBeUndefined();

    const triggers = vi.spyOn(Combat.triggerSystem, 'initWallSkill');
    Combat.uiRootCtrl.showUIInBegin();
    // The second call must not set up the wall skills again, or their triggers would be registered
    // twice.
    Combat.uiRootCtrl.showUIInBegin();
    fight.run(1);
    expect(triggers).toHaveBeenCalledOnce();
    press(fight, 'BtnPause');
    // A first battle can't be quit, so the remaining button moves to 540, the middle of a screen
    // 1080 wide.
    expect(isShown(find('BtnQuit'))).toBe(false);
    expect(find('BtnContinue').worldPosition.x).toBeCloseTo(540);
  });
});

describe('the top bar', () => {
  // Double speed needs the month card; 1.5 needs the card or a replay. Undefined means that the
  // player isn't entitled to the next speed, and the bar answers with a hint or an offer instead.
  // At 1.5 with neither, the speed falls back to 1.
  it.each([
    [2, true, true, 1],
    [1.5, true, true, 2],
    [1.5, false, true, 2],
    [1.5, true, false, undefined],
    [1.5, false, false, 1],
    [1, true, false, 1.5],
    [1, false, true, 1.5],
    [1, false, false, undefined],
  ])('from speed %d (replay %s, month card %s) goes to %s', (speed, isReplay, hasMonthCard, next) => {
    expect(nextSpeed(speed, { isReplay, hasMonthCard })).toBe(next);
  });

  it('starts at double speed with the month card and cycles through all three', async () => {
    const fight = await quietFight({
      build({ character }) {
        // The card runs for 30 days from the creation of the account, counted in seconds.
        // createPlayer has put the creation an hour into the past, so the card is still valid.
        character.global.monthcard = character.create + 30 * 86_400;
      },
    });
    const seen = [];
    for (let i = 0; i < 4; i++) {
      // Speed and label are read before each press. The first entry is therefore the starting
      // speed, and the fourth shows the wrap from 1.5 back to 2.
      seen.push([GameSpeed.Inst.timeScale, textOf('BtnLayout/FastForward')]);
      press(fight, 'BtnLayout/FastForward');
    }
    expect(seen).toEqual([
      [2, '×2.0'],
      [1, '×1.0'],
      [1.5, '×1.5'],
      [2, '×2.0'],
    ]);
  });

  it('keeps a new level at normal speed without the card, which it offers from some level on', async () => {
    const fight = await quietFight();
    // One level below the limit a press gives just a hint, and at the limit it opens the offer.
    // The single toast at the end shows that the second press adds none.
    SPlayer.Inst.hGlobal.max_level = systemConfigs.Privileges_Unlocking - 1;
    const toasts = watchToasts();
    press(fight, 'BtnLayout/FastForward');
    expect([GameSpeed.Inst.timeScale, Combat.combatSystem.state]).toEqual([1, CombatState.InBattle]);
    SPlayer.Inst.hGlobal.max_level = systemConfigs.Privileges_Unlocking;
    press(fight, 'BtnLayout/FastForward');
    await fight.eventually(() => shown('specialOfferUI'));
    expect(toasts).toEqual([lang.format('tqkq')]);
  });

  it.each([
    [1, [false, false, false]],
    [3, [true, false, false]],
    [4, [true, true, false]],
    [11, [true, true, true]],
  ])('in level %d offers speed, statistics and the text switch: %j', async (level, shown) => {
    await quietFight({ level });
    const buttons = ['FastForward', 'BtnDamage', 'BtnHide'].map((name) => find(`BtnLayout/${name}`).active);
    expect(buttons).toEqual(shown);
  });

  it('switches the floating text, and remembers that in the next battle', async () => {
    // Level 11 is needed because the text switch isn't offered in the earlier levels tried above.
    const fight = await quietFight({ level: 11 });
    press(fight, 'BtnHide');
    expect([FloatingDigitalSystem.Inst.showWord, find('BtnHide/off').active]).toEqual([false, true]);
    Core.message.dispatchEvent('Retreat');
    await fight.eventually(() => fight.screen(UIID.CombatEndDialog));
    fight.run(0.5);
    press(fight, 'BtnSureF');
    await fight.eventually(() => fight.isInCity);
    fight.run(2);
    await fight.begin();
    expect(find('BtnHide/off').active).toBe(true);
  });

  it('shows every second of the battle on its clock', async () => {
    const fight = await quietFight();
    const times = new Set<string>();
    // At sixty frames a second this is 70 s, and quietFight has already run 1.2 s, so the clock
    // ends at 71 s, or 01:11. It started from 00:01, which makes 71 different texts; a skipped
    // second would leave the set one short.
    for (let i = 0; i < 4200; i++) {
      fight.frames();
      times.add(textOf('Timer'));
    }
    expect(times.size).toBe(Math.floor(Combat.model.battleDuration));
    expect([...times].at(-1)).toBe('01:11');
  });

  it('flies the rewards into the chest at a level-up, then shows the new ones', async () => {
    const fight = await startFight({ auto: true });
    // The automatic player fights until the first level-up opens the chest. The closed chest must
    // then show a reward icon and the text must name wave 2, before the second level-up sends the
    // rewards flying.
    fight.until(() => find('SpriteOpen').active, 120);
    fight.until(() => !find('SpriteOpen').active, 1.1);
    const icon = find('Sprite01/Icon');
    expect(isShown(icon) && icon.getComponent(Sprite)!.frame).toBeTruthy();
    fight.until(() => /^第2\/\d+波$/.test(textOf('PlayerLevel/PlayerLevel')), 5);
    fight.until(() => find('SpriteOpen').active, 120);
    fight.run(0.5);
    expect(isShown(find('Sprite01/Fly'))).toBe(true);
  });

  it("doesn't flash when it is full, since no card comes after the last wave's", async () => {
    const fight = await quietFight();
    const full = find('fx_jindutiao_002');
    Core.message.dispatchEvent('CPlayerExpChanged', { level: 15, maxLevel: 15, exp: 9, totalExp: 9 });
    const looks = new Set<number>();
    // A flashing bar would change its opacity within these 40 frames. A single value in the set
    // means a steady light.
    for (let i = 0; i < 40; i++) {
      fight.frames();
      looks.add(full.opacity);
    }
    expect([isShown(full), looks.size]).toEqual([true, 1]);
  });

  it('names no wave that is yet to come, however many kills have been counted', async () => {
    await quietFight();
    // The level in the messages is 15 throughout, so a label that went by it would read 15. It has
    // to follow the wave, which the spy sets to 12 and then to 13.
    const wave = vi.spyOn(Combat.enemySystem, 'currWave', 'get').mockReturnValue(12);
    const shown = () => textOf('PlayerLevel/PlayerLevel');
    Core.message.dispatchEvent('CPlayerLevelUp', { level: 15, maxLevel: 15, exp: 0, totalExp: 9 });
    expect(shown()).toBe('第12/15波');
    wave.mockReturnValue(13);
    // While the countdown to wave 13 runs, the label stays at 12 even though currWave has moved
    // on. It follows at the first countdown message whose flag is 0, without another level-up.
    Core.message.dispatchEvent('SendingTroopsCountdown', [1, 5]);
    Core.message.dispatchEvent('CPlayerLevelUp', { level: 15, maxLevel: 15, exp: 0, totalExp: 9 });
    expect(shown()).toBe('第12/15波');
    Core.message.dispatchEvent('SendingTroopsCountdown', [0, 0]);
    expect(shown()).toBe('第13/15波');
  });

  // Text and bar both use whole seconds, with 6 as a full bar: 3.5 s shows 3 and fills 3 / 6 =
  // 0.5, and 0.5 s shows 0 and an empty bar. A flag of 0 hides the countdown but still updates it.
  it.each([
    [1, 6, true, '6', 1],
    [1, 3.5, true, '3', 0.5],
    [1, 0.5, true, '0', 0],
    [0, 3.5, false, '3', 0.5],
  ] as const)('counts down: flag %d at %d s', async (flag, seconds, ...expected) => {
    await quietFight();
    Core.message.dispatchEvent('SendingTroopsCountdown', [flag, seconds]);
    const bar = 'CombatUITop/Countdown';
    expect([find(bar).active, textOf(bar), progressOf(bar)]).toEqual(expected);
  });
});

describe('the skill bar', () => {
  it('hands out its five slots in order', async () => {
    await quietFight({ skills: [105] });
    expect([0, 1, 2].map(iconOf)).toEqual(['101', '105', undefined]);
    // Skills 101 and 105 hold two of the five slots. Each call claims another, so three succeed
    // and the fourth finds none.
    const more = Array.from({ length: 4 }, () => !!Combat.uiRightCtrl.getOneUnusedSkillShowCtrl());
    expect(more).toEqual([true, true, true, false]);
  });

  it("keeps a skill's own icon when a card of another skill helps it too", async () => {
    const fight = await quietFight({ skills: [141, 115, 137, 110] });
    const icons = [0, 1, 2, 3, 4].map(iconOf);
    // Two cards raise the count of four skills, so one card can count for several. The icons must
    // stay as they were before the cards.
    fight.take(298, 253);
    expect(slots().map(textOf)).toEqual(['', '1', '1', '1', '1']);
    expect([0, 1, 2, 3, 4].map(iconOf)).toEqual(icons);
  });

  it("shows a bare skill's range; with cards it pauses behind their list and shows the range afterwards", async () => {
    const fight = await quietFight();
    const range = vi.spyOn(Combat.areaCtrl, 'showSkillAttackRange');
    press(fight, slots()[0]);
    // The fifth slot is empty, and pressing it must not ask for a range. The single call for 101
    // comes from the first slot.
    press(fight, slots()[4]);
    expect(range.mock.calls).toEqual([[101]]);

    fight.take(102, 201);
    expect(textOf(slots()[0])).toBe('2');
    press(fight, slots()[0]);
    expect(find('CombatSkillList').find('content')!.children).toHaveLength(2);
    expect([Combat.combatSystem.state, find('CombatMask').active]).toEqual([CombatState.Pause, false]);
    // Closing the list resumes the battle and makes the second range call; opening it made none.
    press(fight, 'BtnClose');
    expect([Combat.combatSystem.state, range.mock.calls.length]).toEqual([CombatState.InBattle, 2]);
  });

  it('still lists the cards of a skill whose icon a card has changed', async () => {
    const fight = await quietFight();
    // The card now gives slot 0 the icon of skill 105 while the slot still belongs to 101. A list
    // looked up by icon would miss the card, so the lookup has to go by the skill.
    Object.assign(ExcelMSkillStrengthen.Inst.getDataById(102)!, { specialDisplay: 1, icon: '105' });
    fight.take(102);
    expect(iconOf(0)).toBe('105');
    press(fight, slots()[0]);
    expect(find('CombatSkillList').find('content')!.children).toHaveLength(1);
  });
});
