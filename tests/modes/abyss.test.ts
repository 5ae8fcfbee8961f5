/*
 * Plays the abyss mode through a headless game and a simulated server, from the start request to
 * the paid result. Each layer passes through the same phases: its affixes are shown, cards are
 * picked on the early layers, then the waves are fought. The helpers advance time until the game
 * reaches one of these phases, so a test has to call them in that order. Results are read from the
 * screen, the combat model and the server's record, often across a reload or after messages were
 * lost on purpose.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { abyssAffixes, FIRST_ABYSS_AFFIX } from '#bundles/PropIcon/marks';
import type { Node } from '#engine/Node';
import { Combat } from '#game/battle/Combat';
import { EnemyState } from '#game/battle/CombatConst';
import { type CEnemyModel, Generation } from '#game/battle/enemies/CEnemyModel';
import type { ACCombatModel } from '#game/modes/abyss/ACCombatModel';
import { ACEnemyBuff } from '#game/modes/abyss/ACEnemyBuff';
import type { ACEnemySystem } from '#game/modes/abyss/ACEnemySystem';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { GM } from '#main/core/config/GM';
import { DAY } from '#main/core/time/seconds';
import { lang } from '#main/lang/Language';
import { textByKey } from '#main/lang/textByKey';
import { Item } from '#main/player/items/Item';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { EUIName } from '#main/ui/UIConst';
import { UIID } from '#main/ui/UIID';
import { hasStoredBattle, hitWall, overhear } from '#tests/battle/core/helpers';
import { floatingTexts } from '#tests/battle/enemies/arena';
import { enterCity, type Fight, type FightOptions, startFight } from '#tests/battle/fight';
import { press } from '#tests/battle/screens/controls';
import { find, isShown, shows, tap, textOf } from '#tests/engine/headless';
import { countOf, isFighting, losePosts, retreat, slayUntil } from '#tests/modes/modes';
import { watchToasts } from '#tests/ui/toasts';
import { AutoPlayer } from '#tools/battle/AutoPlayer';
import { hasBegun } from '#tools/battle/staging';

const [HARDY, SWIFT, FLURRY] = [301, 302, 304];
const GOBLIN = 106;

/**
 * Looked up on each call, so that checks after a reload read the current battle and not the one
 * before it.
 */
const model = () => Combat.model as ACCombatModel;
const sender = () => Combat.enemySystem as ACEnemySystem;
const turnsLeft = (text: string) => lang.format('syfbxzsycs', text);
const skillIds = () => Combat.skillSystem.getAllSkills().map(({ id }) => id);

function descend(options: FightOptions = {}): Promise<Fight> {
  // Fixes the affixes, which makes health and buffs predictable. The caller's options are spread
  // last and can override the strict server.
  GM.AbyssBuffArr = [HARDY, SWIFT, FLURRY];
  return startFight({ mode: 'abyss', strictServer: true, ...options });
}

/**
 * The run starts on this very layer: from 3, the screen shows layer 8 once five are beaten.
 */
const startingAt = (layer: number): FightOptions => ({
  build: ({ character }) =>
    Object.assign(character.global, { abysmTodayStart: layer, abysmHistoryMax: layer }),
});

/** Plays until this many layers are beaten, and stops as the next one's affixes show. */
function clearLayers(fight: Fight, layers: number): void {
  fight.autoPlayer = new AutoPlayer({ cards: true });
  slayUntil(fight, () => model().currLayer === layers);
  // The automatic player has to go before the next pick opens, or it would take the cards that the
  // test wants to find untouched.
  fight.autoPlayer = undefined;
  fight.until(() => shows('AffixCardShow'));
}

function openPick(fight: Fight): void {
  fight.until(() => shows('AbyssCardSelect'));
  fight.run(1);
}

function takeTwo(fight: Fight): void {
  // A turn takes exactly two cards; with only one, the button just shows a hint.
  tap('CardItemEx01');
  tap('CardItemEx02');
  press(fight, 'AbyssCardSelect/BtnOK');
}

function seeEnd(fight: Fight): void {
  fight.until(() => fight.screen(UIID.AbyssChallengeEndDialog));
  fight.run(2);
}

/**
 * Waits for the end dialog itself, so it works whether or not a test has already looked at that
 * dialog.
 */
function collect(fight: Fight): void {
  seeEnd(fight);
  tap('BtnSure');
  fight.until(() => fight.isInCity);
  fight.frames(5);
}

afterEach(() => {
  // These switches are global and outlive the fight. Left set, they would decide the affixes,
  // monsters or cards of the next test.
  Object.assign(GM, { AbyssBuffArr: undefined, AbyssMonsterArr: undefined });
  DebugSwitch.isDebugCard = false;
  vi.restoreAllMocks();
});

describe('a layer opens', () => {
  it('with its affixes, which close once: by the button or after five seconds', async () => {
    const fight = await descend();
    // Has to listen before the first display closes, because the count below includes that
    // closing.
    const closings = overhear('AffixCardShowViewClosed');
    const button = (seconds: number) => `${textByKey('challenge_abyss_affix_btn_ok')} (${seconds})`;
    fight.until(() => shows('AffixCardShow'));
    expect(textOf('AffixCardShow/BtnOK')).toBe(button(5));
    expect(textOf('AffixCard01/AffixName')).toBe('强壮I');
    expect(textOf('AffixCard01/AffixDesc')).toBe('血量提高10%');
    expect(Combat.enemyListCtrl.getEnemies()).toHaveLength(3);
    fight.until(() => textOf('AffixCardShow/BtnOK') === button(3));
    press(fight, 'AffixCardShow/BtnOK');
    // Six seconds go beyond the countdown's remaining three. A timer that survived the button
    // would add a second closing.
    fight.run(6);
    expect(closings).toHaveLength(1);
    expect(model().battleDuration).toBe(0);

    clearLayers(fight, 1);
    expect(floatingTexts()).toEqual([]);
    // Nobody presses the button this time, so the second closing comes from the countdown.
    fight.until(() => shows('AbyssCardSelect'), 5);
    expect(closings).toHaveLength(2);
  });

  it('with a pick of exactly two cards a turn, whose skills are previewed', async () => {
    Object.assign(DebugSwitch, { isDebugCard: true, debugCards: [105, 201, 202, 206] });
    const fight = await descend({
      build: ({ character }) => Object.assign(character.skills.list, { 105: { id: '105', level: 1 } }),
    });
    const toasts = watchToasts();
    // Reads the visible slots, not the learned skills. The two differ while a selected card is
    // only previewed.
    const listed = () =>
      Combat.skillListCtrl.getSkillList().flatMap((slot) => (slot.node.active ? slot.getData()!.id : []));
    openPick(fight);
    const faces = Combat.abyssCardSelectCtrl.offered;
    const skill = faces.find(({ ctrl }) => ctrl!.model.isSkill())!;
    const [second, third] = faces.filter((face) => face !== skill);
    const { id } = skill.ctrl!;

    press(fight, skill.node);
    expect(listed()).toEqual([101, id]);
    press(fight, 'AbyssCardSelect/BtnOK');
    expect(toasts).toEqual([textByKey('challenge_abyss_card_select_tips')]);
    // Pressing a selected card again deselects it and takes its preview back out of the list.
    press(fight, skill.node);
    expect(listed()).toEqual([101]);

    // The third press comes when two cards are already selected, and it changes nothing.
    for (const face of [skill, second, third]) press(fight, face.node);
    expect([skill, second, third].map(({ isSelected }) => isSelected)).toEqual([true, true, false]);
    expect(skillIds()).toEqual([101]);
    press(fight, 'AbyssCardSelect/BtnOK');
    expect(skillIds()).toContain(id);
    expect(listed()).toEqual(skillIds());
    expect(faces.some(({ isSelected }) => isSelected)).toBe(false);
    // Confirming uses up one of the five turns and clears the selection. The loop below plays the
    // other four.
    expect(textOf('AbyssCardSelect/CountLabel')).toBe(turnsLeft('4/5'));

    for (let turn = 0; turn < 4; turn++) takeTwo(fight);
    expect(isFighting()).toBe(true);
    expect(Core.storage.get('CombatCTCSC')).toBe('0');
    expect(['bgMask', 'EnemyList', 'CombatUI/SkillList'].filter(shows)).toEqual([]);
  });

  // The first layer has five turns. With one card per draw each turn yields one, so five are
  // taken; an empty draw must not leave the player stuck in the pick.
  it.each([
    [0, 0],
    [1, 5],
  ])('when a draw has only %i cards, and takes %i in all', async (drawn, taken) => {
    const fight = await descend({ auto: { cards: true } });
    // Bound to its system because the method is replaced on the same object and still needs its
    // receiver.
    const draw = Combat.cardSystem.getFourCardForAbyssChallenge.bind(Combat.cardSystem);
    Combat.cardSystem.getFourCardForAbyssChallenge = () => draw().slice(0, drawn);
    fight.until(isFighting);
    expect(Combat.cardSystem._activatedCard).toHaveLength(1 + taken);
    expect(shows('bgMask')).toBe(false);
  });

  it('undisturbed by a pause screen that comes and goes meanwhile', async () => {
    const fight = await descend();
    // Comes while the affixes are on show. The resume must not start the fight and so skip the
    // pick.
    Core.message.dispatchEvent('GamePause');
    Core.message.dispatchEvent('GameResume');
    openPick(fight);
    expect(isFighting()).toBe(false);
  });
});

it('layers grow, bring their bosses, and offer cards only at first', async () => {
  const fight = await descend({ auto: { cards: true }, ...startingAt(3) });
  const layers = Array.from({ length: 5 }, () => ({ cards: 0, sent: new Set<CEnemyModel>() }));
  slayUntil(fight, () => {
    // The index counts layers beaten in this run, from 0 to 4. At 5 there is no entry left, which
    // ends the play.
    const layer = layers[model().currLayer];
    if (!layer) return true;
    if (isFighting()) layer.cards = Combat.cardSystem._activatedCard.length;
    // The set counts a monster once although it is seen in many frames. Monsters with a generation
    // type, such as split ones, did not come with a wave and are left out.
    for (const { model } of fight.enemies) if (!model.enemyGenerationType) layer.sent.add(model);
    return false;
  });
  const sent = (isBoss: boolean) =>
    layers.map((layer) => [...layer.sent].filter((each) => each.isBoss() === isBoss));
  const { tables } = fight.world;
  const total = (name: 'basic' | 'add') =>
    (tables.settingValue(`Abyss_Monster_number_${name}`) as number[]).reduce((a, b) => a + b);
  // One card is there from the start. The first layer adds five turns of two, making 11, the next
  // three add two turns each, making 15, 19 and 23, and the fifth adds none.
  expect(layers.map(({ cards }) => cards)).toEqual([11, 15, 19, 23, 23]);
  expect(sent(false).map(({ length }) => length)).toEqual(
    layers.map((_, i) => total('basic') + i * total('add')),
  );
  expect(sent(true).map(({ length }) => length)).toEqual([0, 0, 1, 0, 1]);
  expect(sent(true)[4][0].id).toBe(214);
  expect(model().buffs.map(({ grade }) => grade)).toEqual([2, 1, 1]);
  expect(textOf('CombatUITop/PlayerLevel/LevelNum')).toBe(textByKey('challenge_abyss_layer_number', 8));

  // Copied because the settlement changes the record; the payment is the difference between the
  // two. The promised reward is likewise read before the retreat.
  const before = structuredClone(fight.record);
  const promised = model().getAllReward();
  retreat();
  seeEnd(fight);
  expect(shows('VictoryForm')).toBe(true);
  expect(fight.line.sent('pve_abysm_over')).toMatchObject([{ abysmNum: 8, isPass: true }]);
  for (const id of ['10001', '10002', 'wallup']) {
    expect(countOf(fight.record, id) - countOf(before, id)).toBe(
      promised.find((each) => each.id === id)!.num,
    );
  }
  collect(fight);
  // The run is left on layer 8, so 7 is the last one beaten and the one that is recorded.
  expect(SPlayer.Inst.hGlobal).toMatchObject({ abysmTodayStart: 7, abysmHistoryMax: 7, abysmCount: 1 });
  expect(hasStoredBattle()).toBe(false);
}, 60_000);

it('a monster has the health, the attack and the affixes of its layer', async () => {
  GM.AbyssMonsterArr = [GOBLIN, GOBLIN, GOBLIN];
  const fight = await descend({ auto: { cards: true }, ...startingAt(10) });
  fight.until(() => fight.enemies[0]?.state === EnemyState.Walking);
  const { maxHP, attack, buffs } = fight.enemies[0].model;
  const { tables } = fight.world;
  const goblin = tables.row('MonsterAttributes', GOBLIN)!;
  const depth =
    tables.setting('Abyss_HP_Coefficient1', 0) * (1 + tables.setting('Abyss_HP_Coefficient2', 0) / 100);
  // The factor 1.1 is the 10% of the first affix. What remains is the random spread, whose setting
  // is in thousandths: health at 1.03 times the expected value needs a setting of at least 30.
  const deviation = maxHP / (Number(goblin.hp) * depth * 1.1) - 1;
  expect(Math.abs(deviation)).toBeLessThanOrEqual(tables.setting('Level_Monster_HP_Float', 0) / 1000);
  expect(attack).toBeCloseTo(Number(goblin.attack) * 1.6);
  expect(buffs.map(({ data }) => data.id)).toEqual([3001, 3012, 2010]);

  const affix = new ACEnemyBuff(1, HARDY);
  // Grades outside the range are clamped: 0 reads like the first grade and 9 like the third.
  const at = (grade: number) => Object.assign(affix, { grade }).getContent();
  expect([0, 1, 9].map(at)).toEqual(['强壮I：血量提高10%', '强壮I：血量提高10%', '强壮III：血量提高30%']);
  // An icon's place is its row id minus the first id, so the list has to follow the order of the
  // ids.
  for (const { _id, icon } of tables.rows('AbyssBuffGrade'))
    expect(abyssAffixes[Number(_id) - FIRST_ABYSS_AFFIX]).toBe(icon);
});

it('monsters that split off are no tougher for the layers that a run has completed', async () => {
  GM.AbyssMonsterArr = [GOBLIN, GOBLIN, GOBLIN];
  const fight = await descend({ auto: { cards: true } });
  fight.until(() => fight.enemies.length);
  const [parent] = fight.enemies;
  // Measured before the jump in layers. The layers' own factors differ by 18.6 / 2.6, about 7.2,
  // so a limit of ten times leaves room for them but not for the run's factor.
  const goblin = parent.model.maxHP;
  model().currLayerIncrease(10);
  sender().doSpawnSplitEnemy(parent, 2, GOBLIN, Generation.Split);
  fight.run(1);
  const children = fight.enemies.filter((enemy) => enemy.model.enemyGenerationType === Generation.Split);
  const toughest = Math.max(...children.map((child) => child.model.maxHP));
  // The layers' own factors are 2.6 and 18.6. With the run's, this would be 50 times the health or more.
  expect([children.length, toughest < 10 * goblin]).toEqual([2, true]);
});

it.each([2, 16])('after %i layers the boss is far tougher than those before it', async (layers) => {
  const fight = await descend({ auto: { cards: true } });
  fight.until(isFighting);
  model().currLayerIncrease(layers);
  const health: Record<'boss' | 'others', number> = { boss: 0, others: 0 };
  slayUntil(fight, () => {
    for (const { model } of fight.enemies) {
      const kind = model.isBoss() ? 'boss' : 'others';
      health[kind] = Math.max(health[kind], model.maxHP);
    }
    // Zero keeps the play going; the first boss seen ends it. By then the other maximum covers the
    // monsters that came before.
    return health.boss;
  });
  expect(health.boss).toBeGreaterThan(2 * health.others);
});

it('a boss grows out of the gate, and its node is pooled at full size', async () => {
  const fight = await descend({ auto: { cards: true }, waves: false });
  fight.until(isFighting);
  const send = () => {
    // The huge health keeps the boss alive while it grows, and with the waves off no other monster
    // is sent.
    const boss = fight.spawn({ id: 201, hp: 1e9 });
    fight.run(0.3);
    return boss;
  };
  const looksOf = (node: Node) => [node.find('spine')!.scaleY, Math.round(node.find('HPBar')!.y)];

  const walker = send();
  const [small, lowBar] = looksOf(walker.node);
  expect(small).toBeLessThan(0.6);
  fight.run(12);
  const grown = looksOf(walker.node);
  expect(grown[0]).toBe(1);
  expect(grown[1]).toBeGreaterThan(lowBar);

  slayUntil(fight, () => !fight.enemies.length);
  // This boss is slain soon after its entry, when it may still be small. Its node must show the
  // grown size and bar height all the same, as the next user of the node relies on them.
  const { node } = send();
  slayUntil(fight, () => !fight.enemies.length);
  expect(looksOf(node)).toEqual(grown);
});

it('a developer can skip a layer', async () => {
  const fight = await descend({ auto: { cards: true }, strictServer: false });
  fight.until(() => fight.enemies.length > 1);
  sender().doNext();
  fight.until(() => model().currLayer === 1, 5);
  // The skip must leave this global switch off.
  expect(GM.REMOVE).toBe(false);
});

describe('a run resumes', () => {
  it('at its affixes, and in its pick with the turns that were left', async () => {
    const fight = await descend();
    clearLayers(fight, 1);
    // Both are taken before the reload, to show that the layer is restored and not drawn anew.
    const { map } = model();
    const monsters = model().getMonsters();
    await fight.reload();
    fight.until(() => shows('AffixCardShow'));
    expect([model().showLayer, model().map, model().getMonsters()]).toEqual([2, map, monsters]);
    openPick(fight);
    takeTwo(fight);
    // Sorted copies, so that the comparison does not depend on the order in which cards are
    // restored.
    const cards = Combat.cardSystem._activatedCard.toSorted();

    await fight.reload();
    fight.frames(5);
    expect(['AffixCardShow', 'EnemyList', 'AbyssCardSelect'].map(shows)).toEqual([false, true, true]);
    // The second layer has two turns and one was used before the reload. The affixes stay closed,
    // since the pick had already begun.
    expect(textOf('AbyssCardSelect/CountLabel')).toBe(turnsLeft('1/2'));
    expect(Combat.cardSystem._activatedCard.toSorted()).toEqual(cards);
    fight.run(1);
    takeTwo(fight);
    fight.until(() => fight.enemies.length);
    expect([model().showLayer, sender().currWave]).toEqual([2, 1]);
    // A resumed run must not ask for a start again, as each start costs an attempt.
    expect(fight.line.sent('pve_abysm_start')).toEqual([]);
  });

  it('in the fight, without using up the picks of later layers', async () => {
    const fight = await descend({ auto: { cards: true } });
    slayUntil(fight, () => sender().currWave === 2);
    fight.autoPlayer = undefined;
    // Damages the wall so that a restored value can be told from a fresh wall.
    hitWall(100);
    const wall = model().defensiveWallRemainingHP;
    // Four layers of a run offer cards. If each reload used up one pick, four of them would leave
    // none for the layer opened below.
    for (let i = 0; i < 4; i++) {
      await fight.reload();
      fight.until(isFighting, 1);
    }
    expect([sender().currWave, model().defensiveWallRemainingHP]).toEqual([2, wall]);
    clearLayers(fight, 1);
    openPick(fight);
  });

  it('against the boss that was on the field', async () => {
    const fight = await descend({ auto: { cards: true } });
    const boss = () => fight.enemies.find(({ model }) => model.isBoss())?.model;
    slayUntil(fight, boss);
    const { id, attack, buffs } = boss()!;
    await fight.reload();
    fight.until(boss, 5);
    expect([boss()!.id, boss()!.attack, boss()!.buffs.length]).toEqual([id, attack, buffs.length]);
    // The run began on layer 1, and its first boss comes with the third.
    expect(model().showLayer).toBe(3);
  }, 60_000);

  it('on its own layer after midnight, and is settled with its earlier kills', async () => {
    const fight = await descend(startingAt(6));
    clearLayers(fight, 1);
    fight.world.clock.advance(DAY);
    await fight.reload();
    // Midnight resets the day's starting layer to 1, but the stored run goes on from 6 with one
    // layer beaten, so it shows 7.
    expect(SPlayer.Inst.hGlobal.abysmTodayStart).toBe(1);
    expect(model().showLayer).toBe(7);
    fight.until(() => shows('AffixCardShow'));
    retreat();
    seeEnd(fight);
    // Outlasts the five seconds of the affix display, whose closing must not open a pick behind
    // the end dialog.
    fight.run(6);
    expect(shows('AbyssCardSelect')).toBe(false);
    collect(fight);
    expect(fight.record.character.global).toMatchObject({ abysmTodayStart: 6, abysmRunStart: 0 });
  });
});

describe('a start', () => {
  const request = () => Core.message.dispatchEvent('PrepareToAbyssBattle');

  it.each([
    ['is refused', 5],
    ['never arrives', 14],
  ])('that %s leads back to the city', async (_, level) => {
    const fight = await enterCity({ mode: 'abyss', level });
    const toasts = watchToasts();
    // The request is repeated once, so both posts have to be lost for the start to fail.
    if (level === 14) losePosts(fight, 'pve_abysm_start', 'request', 'request');
    request();
    await fight.eventually(() => fight.isInCity);
    fight.run(1);
    expect(toasts).toContain(textByKey('challenge_abyss_server_error'));
    expect([fight.isInCity, hasStoredBattle(), fight.record.character.global.abysmCount]).toEqual([
      true,
      false,
      2,
    ]);
  });

  it('whose reply is lost still begins the run that was paid for', async () => {
    const fight = await enterCity({ mode: 'abyss' });
    // The server has already taken the attempt when its reply is lost. The repeat must join that
    // run: the count falls from 2 to 1 and not to 0.
    losePosts(fight, 'pve_abysm_start', 'reply');
    await fight.begin();
    expect(SPlayer.Inst.hGlobal.abysmCount).toBe(1);
  });

  it('that spent the last attempt unheard is there to be entered after the next login', async () => {
    const fight = await enterCity({
      mode: 'abyss',
      build: ({ character }) => Object.assign(character.global, { abysmCount: 1 }),
    });
    // Both replies are lost, so the game returns to the city without knowing that its last attempt
    // has become a run.
    losePosts(fight, 'pve_abysm_start', 'reply', 'reply');
    request();
    await fight.eventually(() => fight.isInCity);
    await fight.reload();
    Morv.mainUICtrl.showCenterNode(EUIName.Challenge);
    fight.run(1);
    press(fight, 'AbyssChallenge/BtnEntry');
    await fight.eventually(hasBegun);
    // No attempt is left, yet the entry works, because the run that was paid for is still open on
    // the server.
    expect(SPlayer.Inst.hGlobal).toMatchObject({ abysmCount: 0, abysmRunStart: 1 });
  });

  it('that the page did not outlive begins after the next login', async () => {
    const fight = await enterCity({ mode: 'abyss' });
    request();
    // Reloads as soon as the request is out, before the game has acted on any reply.
    fight.until(() => fight.line.sent('pve_abysm_start').length);
    await fight.reload();
    openPick(fight);
    expect(textOf('AbyssCardSelect/CountLabel')).toBe(turnsLeft('5/5'));
    expect(fight.record.character.global.abysmCount).toBe(1);
  });
});

describe('a result is paid once', () => {
  async function loseResult(...losses: ('request' | 'reply')[]) {
    const fight = await descend();
    clearLayers(fight, 1);
    // What the player must own in the end: the coins held now plus those promised. It is worked
    // out before the retreat, and paying twice would exceed it.
    const coins =
      countOf(fight.record, Item.coins) +
      model()
        .getAllReward()
        .find(({ id }) => id === '10002')!.num;
    losePosts(fight, 'pve_abysm_over', ...losses);
    retreat();
    // Returned as a function, so that a test can first retry or log in again.
    const expectPaid = () => {
      seeEnd(fight);
      expect(isShown(fight.screen(UIID.AbyssChallengeEndDialog)!.find('NoRewards'))).toBe(false);
      collect(fight);
      expect([countOf(fight.record, Item.coins), SPlayer.Inst.hGlobal.abysmHistoryMax]).toEqual([coins, 1]);
      expect([fight.isInCity, hasStoredBattle()]).toEqual([true, false]);
    };
    return { fight, expectPaid };
  }

  // A lost request never reached the server, while a lost reply means that it has already paid.
  // The repeat has to end with the same coins in both cases.
  it.each(['request', 'reply'] as const)('when its %s is lost', async (loss) => {
    (await loseResult(loss)).expectPaid();
  });

  it.each(['a retry', 'the next login'])('after %s, when the line stays down', async (way) => {
    // Losing the repeat as well leaves the result unsettled until the player retries or logs in
    // again.
    const { fight, expectPaid } = await loseResult('request', 'request');
    fight.run(1);
    if (way === 'a retry') tap(find('RetryNote/Panel/Retry'));
    else await fight.reload();
    expectPaid();
  });
});
