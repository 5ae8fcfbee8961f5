/*
 * Interrupts campaign battles and checks that the next login brings back the same battle, or none
 * where none was paid for. A test plays up to some point, notes values, reloads and compares them
 * with what Combat holds then. fight.reload alone stands for a page that dies, while
 * closeAndReopen hides it first, so that the game can save. The saved battle lies in Core.storage,
 * where some tests write directly to place a battle at a certain wave. A reload replaces the model
 * and the systems, so spies on instances, disarm and holdWaves must come after it, while spies on
 * prototypes last.
 */
import { describe, expect, it, vi } from 'vitest';
import { screen } from '#engine/screen';
import { Combat } from '#game/battle/Combat';
import { CCardBoxView } from '#game/battle/cards/chest/CCardBoxView';
import { CCardSelectView } from '#game/battle/cards/select/CCardSelectView';
import { CardWheelView } from '#game/battle/cards/wheel/CardWheelView';
import { EnemySystem } from '#game/battle/enemies/EnemySystem';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import { CSkillSystem } from '#game/skills/CSkillSystem';
import { EmSkillCard, EmSkillGroup } from '#game/skills/SkillConst';
import { Core } from '#main/core/Core';
import { PostQueue } from '#main/net/http/PostQueue';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import { ExcelMLevelWave } from '#main/tables/campaign/ExcelMLevelWave';
import { MMonsterDebuffExcelData } from '#main/tables/monsters/MMonsterDebuffExcelData';
import type { Cells } from '#main/tables/store/TableRow';
import { UIID } from '#main/ui/UIID';
import { hasStoredBattle, hitWall, leave, showsVictory } from '#tests/battle/core/helpers';
import { DROPLET, GOBLIN } from '#tests/battle/enemies/arena';
import { enterCity, type Fight, startFight } from '#tests/battle/fight';
import { press } from '#tests/battle/screens/controls';
import { only } from '#tests/battle/triggers/sources';
import { expectError } from '#tests/log';
import { AutoPlayer } from '#tools/battle/AutoPlayer';
import { disarm, hasBegun, holdWaves } from '#tools/battle/staging';

/** It leaves droplets. */
const SPLITTING_BOSS = 202;

/**
 * The count in the fight's record, as opposed to the game's own count, which ItemManager holds.
 */
const staminaOf = ({ record }: Fight) => record.character.items[Item.stamina].count;

/** A browser hides a page before it closes it. */
async function closeAndReopen(fight: Fight): Promise<void> {
  screen.setShown(false);
  screen.setShown(true);
  await fight.reload();
}

/**
 * Takes a copy of what a resume has to preserve, enemies aside, so that the state before and after
 * can be compared as a whole. It is cloned because the originals go on changing with the battle.
 */
function standing() {
  const { model, enemySystem, cardSystem, skillSystem } = Combat;
  const { pipeCount, killNum, skillStat, taskStat, sData, skillDamage } = model.combatData;
  // Seconds and cooldowns are rounded, so fractions of a second do not count as a difference. A
  // cooldown below zero becomes 0: one that is overdue by 0.4 seconds equals one that has just run
  // out.
  return structuredClone({
    wall: model.defensiveWallRemainingHP,
    seconds: Math.round(model.battleDuration),
    progress: model.progress,
    newSkill: model.newSkill,
    wave: enemySystem.tally,
    skills: skillSystem
      .getAllSkills()
      .map(({ id, tally }) => ({ id, ...tally, cd: Math.max(0, Math.round(tally.cd)) })),
    cards: cardSystem.getActivatedCards().map(({ id }) => id),
    draws: cardSystem.tally,
    counts: { pipeCount, killNum, skillStat, taskStat, sData, skillDamage },
  });
}

/** Returns the ids of the cards that an open screen offers. */
const cardsOn = (fight: Fight, id: UIID, type: new () => CCardSelectView | CCardBoxView) =>
  fight
    .screen(id)
    ?.getComponent(type)
    ?.ctrl.cards.map((card) => card.id);

it('a resumed battle holds still for a breath, which the player can interrupt with a pause', async () => {
  const fight = await startFight();
  fight.run(5);
  // Logs in without a full reload, so that the test can stop at the first moment of the breath and
  // not after it.
  fight.logIn();
  await fight.eventually(() => Combat.combatSystem?.isHoldingStill);
  const seconds = Combat.model.battleDuration;
  fight.run(1);
  press(fight, 'BtnPause');
  expect(Combat.combatSystem.getPlayPause()).toBe(true);
  fight.run(3);
  press(fight, 'BtnContinue');
  // Neither the second before the pause nor the three within it may move the battle's clock, and
  // after the pause the rest of the breath is still to come.
  expect([Combat.combatSystem.isHoldingStill, Combat.model.battleDuration]).toEqual([true, seconds]);
  // One second of the breath had gone by before the pause, so another 1.5 must be enough to end
  // it.
  fight.run(1.5);
  expect(Combat.model.battleDuration).toBeGreaterThan(seconds);
});

it('a resumed battle takes its breath after the picks that were open', async () => {
  const fight = await startFight({ armed: false });
  // Enough experience for a level-up, whose pick is still open when the page dies.
  Combat.model.addCombatExp(1000);
  fight.frames(5);
  await fight.reload();
  fight.autoPlayer = new AutoPlayer({ cards: true });
  fight.until(() => !fight.screen(UIID.CombatCardSelect));
  expect(Combat.combatSystem.isHoldingStill).toBe(true);
});

it('a battle resumes with its wall, level, wave, cards and enemies, and is not started again', async () => {
  const fight = await startFight({
    skills: [EmSkillGroup.FireBall],
    cards: [EmSkillCard.Card106],
    auto: true,
  });
  fight.until(() => Combat.model.waveNow === 3 && !Combat.combatSystem.getPlayPause(), 200);
  // Waits for a moment at which nobody is dying. A dead enemy would still be in the list of health
  // values but would not return.
  fight.until(() => fight.enemies.length >= 3 && fight.enemies.every((enemy) => !enemy.isDead()));
  // Damages the wall, so that a resume with a full one would be noticed.
  hitWall(500);
  const before = standing();
  const health = fight.enemies.map(({ model }) => model.currHP);

  await closeAndReopen(fight);
  expect(standing()).toEqual(before);
  expect(Combat.model.battleDuration).toBeGreaterThan(3);
  // After a reload, sent() lists what has gone out since. An empty list means that the battle was
  // not paid for a second time.
  expect(fight.line.sent('pve_game_start')).toEqual([]);
  // Without skills nobody is hurt while the enemies return, so their health can be compared.
  // Newcomers of the wave may have joined them, hence arrayContaining.
  Combat.skillSystem.removeAllSkills();
  fight.run(2);
  expect(fight.enemies.map(({ model }) => model.currHP)).toEqual(expect.arrayContaining(health));
});

it('a level that is interrupted again and again is still passed', { timeout: 120_000 }, async () => {
  const fight = await startFight({ level: 2, player: 'advanced', auto: true, strictServer: true });
  // Each round plays about 23 seconds of battle time and then lets the page die. The clock goes on
  // from where it was saved, so the end is worked out anew after every reload. The limit of 40
  // keeps a level that makes no progress from looping forever.
  for (let i = 0; i < 40 && !fight.isOver; i++) {
    await fight.reload();
    const end = Combat.model.battleDuration + 23;
    fight.until(() => fight.isOver || Combat.model.battleDuration > end);
  }
  expect(showsVictory(fight)).toBe(true);
  expect(fight.record.character.pve[2].passCount).toBe(2);
});

it('closed again and again, a level sends no monster twice and counts each kill', {
  timeout: 120_000,
}, async () => {
  // Spied on the prototype, so the requests of every page add up in one list.
  const request = vi.spyOn(EnemySystem.prototype, 'addEnemyType02');
  const fight = await startFight({ level: 2, player: 'advanced', auto: true });
  while (!fight.isOver) {
    await closeAndReopen(fight);
    const end = Combat.model.battleDuration + 17;
    fight.until(() => fight.isOver || Combat.model.battleDuration > end);
  }
  expect(showsVictory(fight)).toBe(true);
  const waves = Array.from({ length: ExcelMLevelWave.Inst.getTotalWavesInLevel(2) }, (_, i) => i + 1);
  const least = waves.reduce((sum, wave) => sum + ExcelMLevelWave.Inst.getDataById(2, wave)!.monsterNum, 0);
  const sent = request.mock.calls.length;
  expect(sent).toBeGreaterThanOrEqual(least);
  // Waves may overshoot a little, but a wave sent again would exceed this. If the rows add up to
  // 400, fewer than 440 requests are allowed.
  expect(sent).toBeLessThan(1.1 * least);
  // Each monster requested has to be killed and counted exactly once. Enemies that come back after
  // a reload must therefore not pass through addEnemyType02 again, or there would be more requests
  // than kills.
  expect(fight.line.sent('pve_game_over')).toMatchObject([{ killNum: sent }]);
});

it('the chest of an early level comes once, whether the page closes before it, with it or while it is open', async () => {
  const fight = await startFight({ level: 2 });
  const chest = () => fight.enemies.find(({ model }) => model.isBox);
  const offer = () => cardsOn(fight, UIID.CombatCardBox, CCardBoxView);
  // Lets the automatic player fight until the condition holds and then removes it, so that it
  // answers no offer while the page is closed and opened.
  const play = (done: () => unknown) => {
    fight.autoPlayer = new AutoPlayer();
    fight.until(done, 200);
    fight.autoPlayer = undefined;
  };
  // The first of three closings: before the chest has come, then with it on the field, and last
  // while its cards are on offer.
  await closeAndReopen(fight);
  play(chest);
  await closeAndReopen(fight);
  fight.until(chest);
  chest()!.model.clearHP();
  fight.until(offer);
  const offered = offer();
  await closeAndReopen(fight);
  fight.run(1);
  // The same cards must be back, and the chest that gave them must not.
  expect([offer(), chest()]).toEqual([offered, undefined]);

  play(() => !offer());
  await closeAndReopen(fight);
  fight.run(1);
  // Once the cards are taken, neither the offer nor its bearer may return.
  expect([offer(), chest()]).toEqual([undefined, undefined]);
  expect(Combat.cardSystem._activatedCard).toEqual(expect.arrayContaining(offered!));
});

it('picks that were open come back with the same cards, and picks that were made do not', async () => {
  const fight = await startFight({ armed: false });
  const offer = () => cardsOn(fight, UIID.CombatCardSelect, CCardSelectView);
  Combat.model.addCombatExp(1000);
  Combat.model.addCombatExp(0);
  fight.frames(5);
  const offered = offer();
  await fight.reload();
  // The cards are compared by id, so a pick that was drawn anew would be noticed.
  expect(offer()).toEqual(offered);
  fight.autoPlayer = new AutoPlayer({ cards: true });
  fight.run(3);
  expect(Combat.cardSystem._activatedCard).toHaveLength(3);
  // The picks have been made by now, so this reload must neither offer them again nor drop the
  // cards they gave.
  await fight.reload();
  expect(fight.screen(UIID.CombatCardSelect)).toBeUndefined();
  expect(Combat.cardSystem._activatedCard).toHaveLength(3);
});

it('enemies survive a second interruption before they have returned to the field', async () => {
  const fight = await startFight({ armed: false });
  fight.until(() => fight.enemies.length >= 3);
  const health = fight.enemies.map(({ model }) => model.currHP);
  // The pick pauses the battle, so the enemies cannot have walked back in when the page closes for
  // the second time. They have to be saved while they are still waiting to return.
  Combat.model.combatLevelUp();
  await closeAndReopen(fight);
  await closeAndReopen(fight);
  fight.autoPlayer = new AutoPlayer({ cards: true });
  // One more than before means that the old ones are back and the waves go on as well.
  fight.until(() => fight.enemies.length > health.length);
  expect(fight.enemies.map(({ model }) => model.currHP)).toEqual(expect.arrayContaining(health));
});

it('a resumed battle whose waves are all sent waits for its enemies before it is won', async () => {
  const fight = await startFight({ armed: false });
  // Pretends that the last wave is reached and entirely sent while nobody is left. The reload
  // follows without hiding the page, so the game does not save its own state over these values.
  Core.storage.set('CombatWave', Combat.enemySystem.totalWave);
  Core.storage.set('CombatSendingTroopsState', 3);
  await fight.reload();
  // An empty field must not count as a victory at once, since enemies may still be on their way
  // back. The wait is about five seconds: between 4.5 and 5.5 passes.
  expect(fight.until(() => fight.isOver)).toBeCloseTo(5, 0);
  expect(showsVictory(fight)).toBe(true);
});

/** Resumes level 3 at the start of its last wave, which brings the boss. The hero has no skills, but a strong wall. */
async function atBossWave(): Promise<Fight> {
  const fight = await startFight();
  Core.storage.set('CombatWave', ExcelMLevelWave.Inst.getTotalWavesInLevel(3) - 1);
  await fight.reload();
  // Comes after the reload, which builds a new model and would undo both the disarming and the
  // strong wall.
  disarm();
  Combat.model.setDefensiveWallMaxHP(1e6);
  return fight;
}

/**
 * The bosses on the field: whoever is neither ordinary nor a chest.
 */
const leaders = ({ enemies }: Fight) => enemies.filter(({ model }) => !model.isOrdinary() && !model.isBox);

// The last column tells whether the page is hidden first. In the third row it dies without that,
// so what was stored when the sending ended has to be enough.
it.each([
  ['is on its way', () => !Combat.enemySystem.isFieldEmpty, true],
  ['is on the field', (fight: Fight) => fight.enemies.length > 1 && Combat.model.battleDuration > 0.6, true],
  ['and its whole wave are sent', () => Core.storage.getNumber('CombatSendingTroopsState') === 3, false],
])('interrupted when the boss %s, a battle resumes with exactly that boss', async (_, isTime, isClosed) => {
  const fight = await atBossWave();
  fight.until(() => isTime(fight));
  const before = fight.enemies.length;
  await (isClosed ? closeAndReopen(fight) : fight.reload());
  disarm();
  // They come back one after another.
  fight.run(6);
  expect(leaders(fight)).toHaveLength(1);
  // Those who were on the field must be back, together with at least one who was still on the way.
  expect(fight.enemies.length).toBeGreaterThan(before);
  expect(leaders(fight)[0].getPosition().y).toBeLessThan(1000);
});

it('the wheel of a slain boss comes back with the same prizes until they are taken, and the boss does not', async () => {
  const fight = await atBossWave();
  fight.until(() => leaders(fight).length);
  // The boss must bring its wheel and nothing else; a level-up from its experience would open a
  // pick too.
  Combat.model.addCombatExp = () => {};
  leaders(fight)[0].model.clearHP();
  const wheel = () => fight.screen(UIID.CombatCardWheel)?.getComponent(CardWheelView);
  // Ends the turning of the wheel and returns the ids it has won, but does not take them. It can
  // thus be called again after the reload, and must then give the same cards.
  const skip = () => {
    fight.run(1);
    wheel()!.doFinishCardSelect();
    return wheel()!.wonCards.map(({ id }) => id);
  };
  // Waits until the dead boss has left the field and its wheel is open.
  fight.until(() => !leaders(fight)[0]?.isDead() && wheel());
  const won = skip();
  await fight.reload();
  expect([skip(), Combat.combatSystem.getPlayPause()]).toEqual([won, true]);

  fight.autoPlayer = new AutoPlayer({ cards: true });
  fight.until(() => !fight.screen(UIID.CombatCardWheel));
  fight.autoPlayer = undefined;
  await fight.reload();
  fight.run(1);
  expect([fight.screen(UIID.CombatCardWheel), leaders(fight).length]).toEqual([undefined, 0]);
});

it('a boss that splits pays once, although the page closes before its offspring have come', async () => {
  const fight = await startFight({ armed: false, waves: false });
  fight.spawn({ id: SPLITTING_BOSS }).model.clearHP();
  fight.until(() => fight.screen(UIID.CombatCardWheel));
  await fight.reload();
  disarm();
  // Spied on after the reload, since the model is a new one. The reward was paid before the page
  // closed, so no call may follow, although the offspring still have to come.
  const gains = vi.spyOn(Combat.model, 'addCombatExp');
  fight.autoPlayer = new AutoPlayer({ cards: true });
  fight.until(() => !fight.screen(UIID.CombatCardWheel));
  fight.autoPlayer = undefined;
  fight.run(4);
  expect([gains.mock.calls, fight.screen(UIID.CombatCardWheel)]).toEqual([[], undefined]);
  expect(fight.enemies.map(({ model }) => model.id)).toContain(DROPLET);
});

describe('a monster with an affix', () => {
  const goblins = ({ enemies }: Fight) => enemies.filter(({ model }) => model.id === GOBLIN);
  const droplets = ({ enemies }: Fight) => enemies.filter(({ model }) => model.id === DROPLET);

  /**
   * Lets a goblin of 1000 HP walk for a second and hits it, and then closes the battle and opens it again, twice in
   * quick succession. `last` happens right before.
   */
  async function interrupted(
    affixes: Cells[],
    damage: number,
    seconds = 0.7,
    last = () => {},
  ): Promise<Fight> {
    // Replaces the table of affixes by the test's own rows, so that the numbers in a test are the
    // ones that the monster gets.
    vi.spyOn(EnemySystem.prototype, 'buffsData', 'get').mockReturnValue(
      MMonsterDebuffExcelData.parseList(affixes),
    );
    const fight = await startFight({ armed: false, waves: false });
    const goblin = fight.spawn({ id: GOBLIN, hp: 1000, affixes });
    fight.run(1);
    if (damage) goblin.beingHit(damage, false);
    fight.run(seconds);
    last();
    await closeAndReopen(fight);
    // Closes again as soon as the goblin is back, so that the second save is made from a monster
    // that has itself just been restored.
    fight.until(() => fight.enemies.length);
    await closeAndReopen(fight);
    disarm();
    holdWaves();
    fight.run(1);
    return fight;
  }

  it('does not gain its extra health again', async () => {
    // Half of 1000 comes on top once, which makes 1500. Applied again to the restored monster, the
    // affix would raise it further.
    const fight = await interrupted([{ id: 3001, hp: 0.5 }], 0);
    expect(goblins(fight).map(({ model }) => model.maxHP)).toEqual([1500]);
  });

  it.each([
    [3, 2],
    [1, 0],
  ])('that has used one of %i shields keeps %i, and raises no new ones', async (value, left) => {
    // The hit of 100 uses up one shield. The second row matters most: a monster with none left
    // must not be taken for one that has yet to raise its shields.
    const fight = await interrupted([{ id: 2009, value }], 100);
    expect(goblins(fight).map((goblin) => goblin.getDebuffCountByStateType(EmStateType.Shield))).toEqual([
      left,
    ]);
  });

  it('that has regenerated all it can does not begin anew', async () => {
    // The hit leaves 400 of 1000, and by the time the page closes the goblin has healed back to
    // full. A further hit of 500 must then leave 500, since its healing is used up.
    const fight = await interrupted([{ id: 2030, hp: 1, value: 0.5, time: 0.2 }], 600);
    const [goblin] = goblins(fight);
    expect(goblin.model.currHP).toBe(1000);
    goblin.beingHit(500, false);
    fight.run(1);
    expect(goblin.model.currHP).toBe(500);
  });

  it('summons nobody a second time', async () => {
    // The hit takes it from 1000 to 800, below the 0.9 at which it summons two droplets. The next
    // hit, down to 600, must bring no others.
    const fight = await interrupted([{ id: 2018, hp: 0.9, value: 2, monster: DROPLET }], 200);
    expect(droplets(fight)).toHaveLength(2);
    goblins(fight)[0].beingHit(200, false);
    fight.run(1);
    expect(droplets(fight)).toHaveLength(2);
  });

  it('rises only once, and counts as one kill', async () => {
    // The first hit kills all 1000 HP and the goblin rises. After the resume a second one must
    // kill it for good, and both deaths together count as one.
    const fight = await interrupted([{ id: 3002, hp: 0.5, value: 1 }], 1000);
    goblins(fight)[0].beingHit(1000, false);
    fight.run(2);
    expect([goblins(fight), Combat.model.combatData.killNum]).toEqual([[], 1]);
  });

  it('that has risen walks on with its health and speed', async () => {
    const affixes = [
      { id: 3001, hp: 0.5 },
      { id: 3002, hp: 0.5, value: 1 },
      { id: 3012, speed: 1 },
    ];
    // The extra health makes 1500, the hit takes all of it, and the goblin rises with half, 750.
    // The longer wait lets it get up before the page closes.
    const fight = await interrupted(affixes, 1500, 1.5);
    const [{ model }] = goblins(fight);
    expect([model.maxHP, model.currHP, Math.round(model.speed)]).toEqual([1500, 750, 132]);
  });

  it('keeps its speed if the page closes just as the wall before it falls', async () => {
    const wallFalls = () => Core.message.dispatchEvent('DamagedCityWalls');
    // In 20 seconds the goblin reaches the wall. The message goes out right before the page is
    // hidden, so the save happens in the very moment in which the wall gives way.
    const fight = await interrupted([{ id: 3012, speed: 1 }], 0, 20, wallFalls);
    expect(goblins(fight).map(({ model }) => Math.round(model.speed))).toEqual([132]);
  });

  it('still splits if the page closes just before', async () => {
    const fight = await interrupted([{ id: 2001, count: 2, monster: DROPLET }], 0);
    goblins(fight)[0].beingHit(1000, false);
    // Stops as soon as the dead goblin is gone, so the page closes between its death and the
    // arrival of the droplets.
    fight.until(() => goblins(fight).length === 0);
    await closeAndReopen(fight);
    fight.run(1);
    expect(droplets(fight)).toHaveLength(2);
  });
});

it('the wall lays its next mines when they are due, although the page was closed meanwhile', async () => {
  const lay = vi.spyOn(CSkillSystem.prototype, 'placingLandmines');
  const fight = await startFight({ armed: false, waves: false, build: only('wall skill wallskill2402') });
  // Returns the time until mines are laid once more, counted from the call.
  const untilMines = () => {
    const laid = lay.mock.calls.length;
    return fight.until(() => lay.mock.calls.length > laid);
  };
  // The first wait starts at an arbitrary point, so it is thrown away; the second runs from one
  // laying to the next and gives the period.
  untilMines();
  const period = untilMines();
  // Closes halfway. With a period of 10 seconds, the next mines must come within 6.1 after the
  // reload; a timer that began anew would take the full 10.
  fight.run(period / 2);
  await closeAndReopen(fight);
  // The wall skills take a second to slide in.
  expect(untilMines()).toBeLessThan(period / 2 + 1.1);
});

it('a wall that fell stays fallen', async () => {
  const fight = await startFight();
  // The page dies right after the blow without being hidden, so the fall must have been stored at
  // once.
  hitWall(1e6);
  await fight.reload();
  expect(showsVictory(fight)).toBe(false);
});

it.each([0, 1, 2, 3, 5, 30, 62, 64, 65, 66, 67, 68, 69, 70, 71, 72])(
  'closed %i frames after the tap, a battle is either paid and resumed, or neither',
  async (frames) => {
    const fight = await enterCity({ player: 'advanced' });
    // Waits for requests that are still under way, so that nothing but the start can change the
    // stamina that is read next.
    fight.until(() => PostQueue.postQueue.length === 0);
    const stamina = staminaOf(fight);
    Core.message.dispatchEvent('PrepareToBattle', { level: 3 });
    // Lets the given number of checks go by. eventually is awaited, so replies of the server can
    // come in between.
    let left = frames;
    await fight.eventually(() => left-- <= 0);
    const paid = stamina - staminaOf(fight);
    await fight.reload();
    // With 0 frames the request has not gone out and nothing is paid; from the first frame on the
    // price is taken.
    expect(paid).toBe(frames ? ExcelMLevel.Inst.getDataById(3)!.psCost : 0);
    expect([!!Combat.model, staminaOf(fight)]).toEqual([paid > 0, stamina - paid]);
    if (paid) expect(Combat.model.getRemainHPercentage()).toBe(100);
  },
);

it('a start that never reached the server is not resumed', async () => {
  const fight = await enterCity();
  fight.line.lose('pve_game_start', 'request');
  Core.message.dispatchEvent('PrepareToBattle', { level: 3 });
  fight.frames();
  // The battle is stored before the server has answered. That alone must not be enough to resume
  // it, because the stamina was never taken.
  expect(hasStoredBattle()).toBe(true);
  await fight.reload();
  expect([fight.isInCity, hasStoredBattle()]).toEqual([true, false]);
});

// In both rows the server has taken the stamina. In the first, fetching the character still works,
// so the game can find out and go on at once; in the second that request is lost too, and it
// returns to the city until the next login.
it.each([
  ['at once', []],
  ['after the next login, if the server stays out of reach', ['request']],
] as const)('a paid start whose reply is lost is fought %s', async (_, losses) => {
  const fight = await enterCity();
  const left = staminaOf(fight) - ExcelMLevel.Inst.getDataById(3)!.psCost;
  expectError('network error');
  fight.line.lose('pve_game_start', 'reply');
  fight.line.lose('global_get_character', ...losses);
  Core.message.dispatchEvent('PrepareToBattle', { level: 3 });
  await fight.eventually(() => fight.isInCity || hasBegun());
  expect(fight.isInCity).toBe(losses.length > 0);
  if (fight.isInCity) {
    fight.run(1);
    await fight.reload();
  }
  // The record and the game's own count must agree, and the price must have been taken just once.
  expect([hasBegun(), staminaOf(fight), ItemManager.Instance.GetItemCount(Item.stamina)]).toEqual([
    true,
    left,
    left,
  ]);
});

it.each([
  ['GameSuccess', 0],
  ['GameSuccess', 1],
  ['GameSuccess', 3],
  ['GameSuccess', 5],
  ['GameSuccess', 30],
  ['Retreat', 0],
  ['Retreat', 5],
] as const)('closed after %s and %i frames, a battle is settled exactly once', async (event, frames) => {
  const fight = await startFight();
  fight.run(2);
  // Takes 30 percent of the wall, so that a victory is recorded with an hpRate of 70.
  hitWall(Combat.model.defensiveWallMaxHP * 0.3);
  Core.message.dispatchEvent(event);
  fight.frames(frames);
  // Within the first three frames the result has not reached the record yet. Both cases are
  // wanted: a page closed before the settling and one closed after it.
  const wasSettled = !!fight.record.character.pve[3];
  expect(wasSettled).toBe(frames >= 3);

  await fight.reload();
  const isWon = event === 'GameSuccess';
  // An unsettled battle shows its end again after the reload, and confirming it settles it.
  if (!wasSettled) {
    expect(showsVictory(fight)).toBe(isWon);
    leave(fight);
  }
  expect([fight.isInCity, hasStoredBattle()]).toEqual([true, false]);
  // Counts what was sent since the reload: nothing if the result had already arrived, otherwise
  // exactly one.
  expect(fight.line.sent('pve_game_over')).toHaveLength(wasSettled ? 0 : 1);
  expect(fight.record.character.pve[3]).toMatchObject({ passCount: isWon ? 1 : 0, hpRate: isWon ? 70 : 0 });
});
