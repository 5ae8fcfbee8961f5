/*
 * These tests cover the panels that tell a player about enemies: monster notes, boss banners with
 * their health bar, and the abyss panels. `quietFight` supplies a battle without waves, so that
 * the monsters are those a test spawns. Notes, banners, card picks and pausing screens compete for
 * the same moment, and many tests here raise two of them and check which waits. They advance the
 * battle's clock by hand, so the durations passed to `run` must leave time for a panel to come or
 * go.
 */
import { describe, expect, it, vi } from 'vitest';
import { stage } from '#engine/Stage';
import { ProgressBar } from '#engine/widgets/ProgressBar';
import { Sprite } from '#engine/widgets/Sprite';
import { Combat } from '#game/battle/Combat';
import { FloatingDigitalSystem } from '#game/battle/effects/FloatingDigitalSystem';
import { offerCards } from '#game/battle/owedPicks';
import { introductions, setIntroduced } from '#game/battle_ui/enemies/introductions';
import { chestMonster } from '#game/modes/campaign/monstersOfLevel';
import { WALL_LINE } from '#game/skills/drag/DragType';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { Core } from '#main/core/Core';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { UIID } from '#main/ui/UIID';
import { floatingTexts } from '#tests/battle/enemies/arena';
import { type Fight, type FightOptions, startFight } from '#tests/battle/fight';
import { press } from '#tests/battle/screens/controls';
import { find, isShown, shown, textOf } from '#tests/engine/headless';

/**
 * Spawning takes the bare number, whereas tables and names use the id with a suffix, here 201_1.
 */
const BOSS = 201;

/**
 * The default is replaced as a whole: a test that passes its own options must repeat `armed:
 * false` if it wants it.
 */
async function quietFight(options: FightOptions = { armed: false }) {
  const fight = await startFight({ waves: false, ...options });
  fight.run(1.2);
  return fight;
}

const nameOf = (monsterId: string) => ExcelMMonster.Inst.getDataById(monsterId)!.name;

describe('monster notes', () => {
  it('introduce a monster once per player, one after another', async () => {
    const fight = await quietFight();
    const note = find('MonsterDesc');
    const introduce = () => {
      // The list holds a repeat and an unknown id on purpose. Both must be dropped without a note
      // and without holding up the queue.
      for (const id of ['102_1', '103_1', '102_1', 'nobody']) Combat.uiRootCtrl.showDebuffNote(id);
      fight.run(1);
    };
    introduce();
    // Six seconds suffice for one note to leave and the next to take its place at x 0, with a
    // single monster in it.
    for (const id of ['102_1', '103_1']) {
      expect([note.x, textOf(note), find('Monster', note).children.length]).toEqual([0, nameOf(id), 1]);
      fight.run(6);
    }
    introduce();
    expect(note.active).toBe(false);
    // 102_2 differs from an introduced id just in its suffix, and it gets no note of its own; nor
    // does 322_1.
    for (const id of ['102_2', '322_1']) Combat.uiRootCtrl.showDebuffNote(id);
    fight.run(1);
    expect(note.active).toBe(false);
  });

  it('introduce a relative of the same name if it is stronger', async () => {
    const fight = await quietFight();
    const texts = ['2112_2', '5112_5', '5112_6'].map((id) => {
      Combat.uiRootCtrl.showDebuffNote(id);
      fight.run(1);
      // Yields false when no note is in view, which is how the third id shows up in the result.
      const text = isShown(find('MonsterDesc')) && textOf('MonsterDesc/Sprite/Label-001');
      fight.run(6);
      return text;
    });
    expect(texts).toEqual([expect.stringContaining('9次'), expect.stringContaining('27次'), false]);
  });

  // The last column names the button that ends the interruption. A boss's entrance has none, since
  // it ends by itself.
  it.each([
    ['a hand of cards', () => offerCards(1), 'CardItem01'],
    ['a pause screen', (fight: Fight) => press(fight, 'BtnPause'), 'BtnContinue'],
    ['the entrance of a boss', (fight: Fight) => void fight.spawn({ id: BOSS }), undefined],
  ])('wait for %s', async (_, cover, close) => {
    const fight = await quietFight();
    // Full opacity is required, so a note that is still fading doesn't count as readable.
    const isRead = () => isShown(find('MonsterDesc')) && find('MonsterDesc').opacity === 255;
    Combat.uiRootCtrl.showDebuffNote('102_1');
    fight.run(1);
    cover(fight);
    // A screen waits for the player, so ten seconds must not bring the note back. The entrance is
    // checked after two, before it is over.
    fight.run(close ? 10 : 2);
    expect(isRead()).toBe(false);
    if (close) press(fight, close);
    fight.run(3);
    expect([isRead(), textOf('MonsterDesc')]).toEqual([true, nameOf('102_1')]);
    // The resumed note has its usual stay and then goes, instead of remaining in view.
    fight.run(3);
    expect(isRead()).toBe(false);
  });

  it('introduce a boss once one of its abilities has acted', async () => {
    const fight = await quietFight();
    const boss = fight.spawn({ id: BOSS });
    fight.run(4);
    expect(find('MonsterDesc').active).toBe(false);
    // Takes 60 percent of the health in one hit, which sets off an ability. The entrance alone
    // brought no note.
    boss.beingHit(0.6 * boss.model.maxHP, false);
    fight.run(1);
    expect([find('MonsterDesc').active, textOf('MonsterDesc')]).toEqual([true, nameOf(`${BOSS}_1`)]);
  });

  it('and banners can be drawn before the battle that shows them', async () => {
    await quietFight();
    const boss = ExcelMMonster.Inst.getDataById(`${BOSS}_1`)!;
    const chest = chestMonster()!;
    // Keeps just the texts that equal one of the two names, in order, so the other strings of the
    // panels don't matter.
    const titles = () =>
      introductions([boss, chest])
        .map(({ string }) => string)
        .filter((text) => text === boss.name || text === chest.name);
    // The boss is listed twice, once for its banner and once for its note; the chest has a single
    // announcement.
    expect(titles()).toEqual([boss.name, boss.name, chest.name]);
    setIntroduced(boss.id);
    // The note is dropped once the boss is known, but the banner is needed at every entrance.
    expect(titles()).toEqual([boss.name, chest.name]);
    Combat.model.combatMode = 'abyss';
    expect(titles()).toEqual([boss.name]);
  });

  it('hide neither the field nor the health of the wall', async () => {
    const fight = await quietFight();
    Combat.uiRootCtrl.showDebuffNote('102_1');
    fight.run(1);
    const { top, bottom } = find('MonsterDesc/Sprite').worldBox;
    // The y axis points up: the note has to fit between the wall line above it and the top of the
    // health bar below it.
    expect(top).toBeLessThan(Combat.areaCtrl.rootNode.toWorld(0, WALL_LINE).y);
    expect(bottom).toBeGreaterThan(Combat.areaCtrl.rootNode.find('ProgressBar')!.worldBox.top);
  });

  it.each([0.1, 1])('lie over the floating texts, %f s after they set out', async (seconds) => {
    const fight = await quietFight();
    Combat.uiRootCtrl.showDebuffNote('102_1');
    fight.run(seconds);
    // The column is taken from the parent, because the note rests at x 0 in it but may still be
    // moving after 0.1 s.
    const { x } = find('MonsterDesc').parent!.worldPosition;
    const { y } = find('MonsterDesc/Sprite').worldPosition;
    const hit = () => {
      // The depths are distances below the note's centre. While the note is there, 0 and 100 are
      // covered and just 300 is shown; once it has gone, all three are.
      for (const depth of [0, 100, 300])
        FloatingDigitalSystem.Inst.floatingDigital({ x, y: y - depth }, String(depth), false);
      return floatingTexts();
    };
    expect(hit()).toEqual(['300']);
    fight.run(6);
    expect(hit()).toEqual(['0', '100', '300']);
  });

  it('announce the chest every time, but only in the campaign', async () => {
    const fight = await quietFight();
    const shown = (['pve', 'pve', 'abyss'] as const).map((mode) => {
      Combat.model.combatMode = mode;
      Combat.uiRootCtrl.showBoxNote();
      const { active } = find('MonsterDesc');
      // The mode goes back to the campaign before time runs, so a note that was started plays out
      // there and is gone for the next round.
      Combat.model.combatMode = 'pve';
      fight.run(6);
      return active;
    });
    expect(shown).toEqual([true, true, false]);
  });
});

describe('a boss', () => {
  it('enters under a banner that blocks no touch, and keeps its health on the top bar until it dies', async () => {
    const fight = await quietFight();
    const boss = fight.spawn({ id: BOSS, hp: 1000 });
    expect(textOf(find('Name', fight.screen(UIID.BossAppears)))).toBe(nameOf(`${BOSS}_1`));
    // Both taps are made while the banner is up. If it caught touches, the pause screen would not
    // open and BtnContinue could not be pressed.
    press(fight, 'BtnPause');
    press(fight, 'BtnContinue');
    fight.run(2);
    expect(fight.screen(UIID.BossAppears)).toBeUndefined();

    // A quarter of the health is lost, so the bar has to stand at 0.75 after the next frames.
    boss.model.hurt(boss.model.maxHP / 4);
    fight.frames();
    expect(find('BossBar/Bar/Health').getComponent(ProgressBar)!.progress).toBeCloseTo(0.75);
    boss.model.clearHP();
    fight.run(0.5);
    expect(find('BossBar/Bar').active).toBe(false);
  });

  it("doesn't wear the head of the one before it while its own loads", async () => {
    const fight = await quietFight();
    const head = () => find('Face', find('BossBar/Bar')).getComponent(Sprite)!.frame;
    fight.spawn({ id: BOSS, hp: 1000 });
    fight.run(0.3);
    // The first head must really be in place, or the later null would prove nothing.
    await fight.eventually(head);
    // Without a frame to return, the second boss's picture stays unloaded while the bar is already
    // set up for it.
    const loading = vi.spyOn(PoolSystem.Inst, 'getSpriteFrame').mockReturnValue();
    const stronger = fight.spawn({ id: BOSS + 1, hp: 2000 });
    fight.run(0.3);
    loading.mockRestore();
    // The name has changed to the new boss, and the face is empty instead of showing the old one.
    expect([textOf('BossBar/Bar/Name'), head()]).toEqual([nameOf(stronger.model.idInLevel), null]);
  });
});

it('the card pick waits for the entrance of a boss', async () => {
  const fight = await quietFight();
  fight.spawn({ id: BOSS });
  offerCards(1);
  fight.run(1);
  // The battle must go on during the entrance: a pause here would stop it without any cards to
  // choose from.
  expect([fight.screen(UIID.CombatCardSelect), Combat.combatSystem.getPlayPause()]).toEqual([
    undefined,
    false,
  ]);
  fight.run(4);
  expect(fight.screen(UIID.BossAppears)).toBeUndefined();
  expect(fight.screen(UIID.CombatCardSelect)).toBeDefined();
  expect(Combat.combatSystem.getPlayPause()).toBe(true);
});

it.each([
  ['a pause screen', 'BtnPause', 'CombatPauseUI', 'BtnContinue'],
  ["the month card's offer", 'BtnLayout/FastForward', 'specialOfferUI', 'BtnClose'],
  ["a skill's cards", 'CombatUIRight/SkillList/Skill01', 'CombatSkillList', 'BtnClose'],
])('a pick that waited for a boss waits for %s too', async (_, button, screen, close) => {
  const fight = await quietFight({ cards: [201] });
  // The month card's offer needs this level; the card passed above fills the slot that the third
  // case presses.
  SPlayer.Inst.hGlobal.max_level = systemConfigs.Privileges_Unlocking;
  fight.spawn({ id: BOSS });
  offerCards(1);
  press(fight, button);
  await fight.eventually(() => shown(screen));
  const state = () => [!!fight.screen(UIID.CombatCardSelect), Combat.combatSystem.getPlayPause()];
  fight.run(5);
  // After five seconds the banner is over, yet the open screen still holds the pause and the pick
  // stays back.
  expect(state()).toEqual([false, true]);
  press(fight, find(close, shown(screen)));
  // Closing the screen hands over to the pick with the battle still paused. It resumes when a card
  // is taken.
  expect(state()).toEqual([true, true]);
  press(fight, 'CardItem01');
  expect(Combat.combatSystem.getPlayPause()).toBe(false);
});

describe('the abyss panels', () => {
  it('explain an affix at its current grade, until a touch elsewhere', async () => {
    const fight = await quietFight();
    Combat.uiRootCtrl.initAllAbyssUI();
    let grade = 'I';
    // The text comes from a function, so the bubble can show the grade at the time of the tap: II,
    // although the buff was set at I.
    Combat.enemyAffixCtrl.setBuffs([{ buffId: 'stunProof', getContent: () => `Tough ${grade}` }]);
    fight.frames();
    const bubble = find('EnemyAffix/AffixDesc');
    // One buff fills one slot, so the third has nothing to explain.
    press(fight, 'EnemyAffix/Content/Item03');
    expect(bubble.active).toBe(false);
    grade = 'II';
    press(fight, 'EnemyAffix/Content/Item01');
    expect([bubble.active, textOf(bubble)]).toEqual([true, 'Tough II']);
    // One tap does both: it closes the bubble and still reaches the pause button.
    press(fight, 'BtnPause');
    expect([bubble.active, !!fight.screen(UIID.CombatPauseDialog)]).toEqual([false, true]);

    // Hiding the panel must also remove its listener from the root, which is checked with the
    // guide's own out of the way.
    Combat.enemyAffixCtrl.hideUI();
    // The guide's overlay is the only other listener to every touch.
    Core.gui.guide.active = false;
    expect(stage.root.capturePhase.has('touch-start')).toBe(false);
    Core.gui.guide.active = true;
  });

  it("list each layer's monsters afresh", async () => {
    const fight = await quietFight();
    Combat.uiRootCtrl.initAllAbyssUI();
    const list = Combat.enemyListCtrl;
    const monsters = ['101_1', '102_1', '103_1'].map((monsterId) => ({
      monsterId,
      image: ExcelMMonster.Inst.getDataById(monsterId)!.image,
    }));
    // The second layer is shorter, two after three, so a cell left over from the first would be
    // counted.
    for (const layer of [monsters, monsters.slice(1)]) {
      list.setEnemies(layer);
      fight.frames(2);
      expect(list.getContent().children.filter(isShown)).toHaveLength(layer.length);
      list.hideUI(false);
    }
    expect(find('EnemyList').active).toBe(false);
  });

  it('give a removed skill its slot back', async () => {
    const fight = await startFight({
      waves: false,
      build: ({ character }) => {
        for (const id of [105, 146]) character.skills.list[id] = { id: String(id), level: 1 };
      },
    });
    Combat.uiRootCtrl.initAllAbyssUI();
    Combat.skillListCtrl.showUI();
    const shown = () =>
      Combat.skillListCtrl.getSkillList().map((slot) => slot.node.active && slot.getData()!.id);
    fight.take(105, 146, 106);
    fight.frames();
    expect(textOf(Combat.skillListCtrl.getSkillList()[0].node)).toBe('1');
    Core.message.dispatchEvent('abyssRemoveNewSkill', 105);
    Core.message.dispatchEvent('abyssRemoveNewSkill', 146);
    Core.message.dispatchEvent('abyssCreateNewSkill', Combat.skillSystem.getSkillOrHelper(146)!);
    // The returning 146 takes the second slot although the first is free too. 106 was taken as
    // well but fills no slot.
    expect(shown()).toEqual([false, 146, false, false, false]);
  });
});
