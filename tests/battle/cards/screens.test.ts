/*
 * Plays the card screens of a running battle by taps on a headless game, and checks which cards
 * the hero ends up with and whether the battle stays paused. A test sets the pool with `offer` if
 * the default one does not suit it, pauses the battle and shows a screen with `open` or one of its
 * short forms, then taps and lets time pass. Time moves only by `fight`, so two taps in a row fall
 * into the same instant. The cards taken and the pause state are read from the global `Combat`,
 * which is why a new fight starts before each test.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { assets, Prefab } from '#engine/assets';
import type { Component } from '#engine/Component';
import { tween } from '#engine/motion/Tween';
import { Label } from '#engine/widgets/Label';
import { RichText } from '#engine/widgets/RichText';
import { Sprite } from '#engine/widgets/Sprite';
import { Combat } from '#game/battle/Combat';
import { CombatState } from '#game/battle/CombatConst';
import type { CCardCtrl } from '#game/battle/cards/CCardCtrl';
import { CCardModel } from '#game/battle/cards/CCardModel';
import { CCardBoxView } from '#game/battle/cards/chest/CCardBoxView';
import { type SkillCardOptions, SkillCardView } from '#game/battle/cards/list/SkillCardView';
import { SkillListView } from '#game/battle/cards/list/SkillListView';
import { CCardSelectView } from '#game/battle/cards/select/CCardSelectView';
import { CardWheelView } from '#game/battle/cards/wheel/CardWheelView';
import { slotAt } from '#game/battle/cards/wheel/spin';
import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { lang } from '#main/lang/Language';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { noLeaning } from '#main/player/skills/skillLeaning';
import { SDKMgr } from '#main/sdk/SDKMgr';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';
import { setCount } from '#server/player/items';
import { expectEveryCardToFit } from '#tests/battle/cards/everyCardFits';
import { type Fight, startFight } from '#tests/battle/fight';
import { find, isOpen, isShown, tap, textOf } from '#tests/engine/headless';
import { expectError } from '#tests/log';

let fight: Fight;

const isPaused = () => Combat.combatSystem.state === CombatState.Pause;
/** The cards taken besides the starting skill. */
const applied = () => Combat.cardSystem._activatedCard.slice(1);
const idsOf = (cards: readonly CCardCtrl[]) => cards.map(({ id }) => id);

/**
 * Pauses the battle and opens a screen over it, then returns its view once the cards can be
 * tapped. The callback may come late, hence the wait. `prepare` runs inside the callback, before
 * the 0.7 seconds, so its stubs are in place when the screen plays its opening.
 */
async function open<V extends Component>(
  id: UIID,
  type: new () => V,
  prepare?: (view: V) => void,
): Promise<V> {
  let view: V | undefined;
  Combat.combatSystem.playPause();
  openScreen(id, type, (added) => {
    view = added;
    prepare?.(added);
  });
  await fight.eventually(() => view);
  // The cards fly in for more than 0.5 and at most 0.6 seconds, and reject taps until then.
  fight.run(0.7);
  return view!;
}

const openPick = () => open(UIID.CombatCardSelect, CCardSelectView);
const openChest = () => open(UIID.CombatCardBox, CCardBoxView);
/**
 * Fixes the number of cards to win, which is otherwise drawn by chance. The stub has to wait for
 * the view, since the controller comes with it.
 */
const openWheel = (wins: number) =>
  open(UIID.CombatCardWheel, CardWheelView, ({ ctrl }) =>
    vi.spyOn(ctrl, 'drawCardCount').mockReturnValue(wins),
  );

/**
 * Replaces the whole pool that hands are drawn from, so it must come before the screen opens.
 * Without arguments the pool is empty.
 */
function offer(...pool: number[]): void {
  Object.assign(DebugSwitch, { isDebugCard: true, debugCards: pool });
  Combat.cardSystem.createCardPool();
}

/**
 * Taps and gives the tap 0.15 seconds to take effect. Use `tap` alone where a second touch must
 * come before the first has had its effect.
 */
function press(path: string): void {
  tap(path);
  fight.run(0.15);
}

beforeEach(async () => {
  fight = await startFight({
    level: 6,
    waves: false,
    build: (player) => setCount(player, Item.chestKeys, 2),
  });
  SDKMgr.Inst.setSDKPlatformId('local', '');
  // The default pool for tests that don't care which cards they get. A later `offer` replaces it.
  offer(201, 202, 206, 102, 103, 217, 214, 213, 108);
});

describe('the pick', () => {
  it('takes one card however many are tapped', async () => {
    const picked = (await openPick()).ctrl.cards[0].id;
    tap('CardItem01');
    tap('CardItem02');
    fight.run(0.15);
    // The battle goes on 0.15 seconds after the tap, while the check that the screen is gone waits
    // for another 0.6.
    expect(isPaused()).toBe(false);
    fight.run(0.6);
    expect(applied()).toEqual([picked]);
    expect(Core.gui.has(UIID.CombatCardSelect)).toBe(false);
  });

  // Opens the screen by hand, because `open` would run past the flight. The tap fails at 0.5
  // seconds and works at 0.6.
  it('ignores a tap on a card that is still flying in', async () => {
    offer(201, 202, 206);
    Combat.combatSystem.playPause();
    let view: CCardSelectView | undefined;
    openScreen(UIID.CombatCardSelect, CCardSelectView, (added) => {
      view = added;
    });
    await fight.eventually(() => view?.isStarted);
    fight.run(0.5);
    expect(() => tap('CardItem01')).toThrow('reaches');
    fight.run(0.1);
    press('CardItem01');
    fight.run(0.7);
    expect(applied()).toHaveLength(1);
  });

  it('pauses again for a queued pick', async () => {
    await openPick();
    // Asks for a second pick while the first is open. It has to wait its turn, so the battle
    // resumes after the first card and is paused again within 1.2 seconds.
    Combat.uiRootCtrl.showCardSelectUI();
    press('CardItem01');
    fight.run(1.2);
    expect(isPaused()).toBe(true);
    press('CardItem01');
    expect(applied()).toHaveLength(2);
  });

  it('grants the free refreshes, then one for an ad, one to a screen', async () => {
    vi.spyOn(Combat.triggerSystem, 'getSkillRefreshCount').mockReturnValue(2);
    // With two free refreshes, the label counts 2/2 and 1/2, and the third round shows 1/1 with
    // the ad's sign. The fourth screen has no button left.
    for (const [used, left] of ['2/2', '1/2', '1/1'].entries()) {
      const { ctrl } = await openPick();
      const before = ctrl.cards[0];
      expect(textOf('RemainCount')).toContain(left);
      expect(isShown(find('BtnRefresh/AD'))).toBe(used === 2);
      press('BtnRefresh');
      // A second request straight to the controller must not count: the stored number rises by one
      // a round, to 1, 2 and 3, though the first two refreshes are free.
      ctrl.btnRefreshClick(2);
      await fight.eventually(() => ctrl.cards[0] !== before);
      expect(textOf('CardItem01/Title/Label')).toBe(ctrl.cards[0].model.skillName);
      expect(isShown(find('BtnRefresh'))).toBe(false);
      expect(Core.storage.getNumber('CombatAdWatchCount')).toBe(used + 1);
      // Closes the screen without taking a card, so that the next round opens a new one.
      Core.gui.popup.clear2();
    }
    await openPick();
    expect(isShown(find('BtnRefresh'))).toBe(false);
  });

  it('waits for an ad that pays for other cards, and goes on without them if it fails', async () => {
    const { ctrl } = await openPick();
    const [before] = ctrl.cards;
    expectError('network error');
    fight.line.lose('global_watch_ad', 'request');
    // Both taps fall into the same instant, so the card is tapped while the ad's request is still
    // pending. That tap must be dropped, not kept for later: nothing is applied even after the
    // request has failed.
    for (const button of ['BtnRefresh', 'CardItem01']) tap(button);
    fight.run(1);
    expect(applied()).toEqual([]);
    expect(ctrl.cards[0]).toBe(before);
    press('CardItem01');
    expect(applied()).toEqual([before.id]);
  });

  it('keeps the battle paused when a pause screen that opened over it is closed', async () => {
    await openPick();
    Combat.uiTopCtrl.btnGamePause();
    fight.run(0.7);
    press('BtnContinue');
    // The pause screen is gone, but the pick below it still needs the battle to stand still.
    expect([fight.screen(UIID.CombatPauseDialog), isPaused()]).toEqual([undefined, true]);
    press('CardItem02');
    expect(isPaused()).toBe(false);
  });

  it('leaves the battle paused if it is made under an open pause screen', async () => {
    const [card] = (await openPick()).ctrl.cards;
    Combat.uiTopCtrl.btnGamePause();
    fight.run(0.7);
    // Selects the card through its controller, as the pause screen lies over the cards. Only
    // closing that screen may then resume the battle.
    card.beSelected();
    fight.run(1);
    expect(isPaused()).toBe(true);
    press('BtnContinue');
    expect(isPaused()).toBe(false);
  });

  it('lists the cards of a taken skill until the battle goes on', async () => {
    fight.take(201);
    await openPick();
    press('CardSelect/SkillList/Skill01');
    expect(isOpen('CombatSkillList')).toBe(true);
    press('CombatSkillList/bg/BtnClose');
    fight.run(0.5);
    press('CardItem01');
    // The pick was made 0.15 seconds ago and its screen is on the way out. Opening the list now
    // would leave it over a running battle.
    tap('CardSelect/SkillList/Skill01');
    fight.run(0.1);
    expect([isOpen('CombatSkillList'), isPaused()]).toEqual([false, false]);
  });

  it('is deaf once the end of a battle has closed it', async () => {
    const [card] = (await openPick()).ctrl.cards;
    Core.gui.popup.clear2();
    // The test still holds a card of the closed screen. Selecting it must not resume the battle,
    // while the chest opened next still can.
    card.beSelected();
    expect(isPaused()).toBe(true);
    (await openChest()).ctrl.btnSkipClick();
    expect(isPaused()).toBe(false);
  });

  it('recommends only the middle card in the first battle, and nothing to veterans', async () => {
    const marks = () => [1, 2, 3].map((n) => isShown(find(`CardItem0${n}/recommend`)));
    const { hGlobal } = SPlayer.Inst;
    const passed = hGlobal.max_level;
    fight.take(105, 201, 201, 202);
    offer(202, 203, 206);
    await openPick();
    expect(marks()).toEqual([false, false, false]);
    // The starting skill shows 3, for card 201 taken twice and 202 once. Skill 105 has no cards
    // yet, so its count stays blank.
    expect([1, 2].map((n) => textOf(find(`Skill0${n}/Count`, Core.gui.popup)))).toEqual(['3', '']);
    Core.gui.popup.clear2();

    // A highest level of 0 marks the first battle, and the forced index 1 counts from 0, so it
    // means the middle card. The level is put back as soon as the screen has opened.
    hGlobal.max_level = 0;
    Combat.cardSystem.guideForceIndex = 1;
    await openPick();
    hGlobal.max_level = passed;
    expect(marks()).toEqual([false, true, false]);
  });

  // Each row has a hand and the one card in it that must bear the ribbon. Only skill 105 is leaned
  // to, by the 9 set below, so 110 in the last row is passed over although it is a new skill.
  it.each([
    ['a new skill before its cards', [105, 217, 215], 105],
    ['else the rarest card', [217, 214, 215], 215],
    ['also beside a new skill that is not recommended', [217, 214, 110], 214],
  ])('gives newcomers one ribbon a hand: %s', async (_, pool, best) => {
    const { hGlobal } = SPlayer.Inst;
    const passed = hGlobal.max_level;
    offer(...pool);
    LogicFormula.skillLeaning = { ...noLeaning(), 105: 9 };
    hGlobal.max_level = 3;
    const { cards } = (await openPick()).ctrl;
    hGlobal.max_level = passed;
    const marked = cards.filter((_card, i) => isShown(find(`CardItem0${i + 1}/recommend`)));
    expect(idsOf(marked)).toEqual([best]);
  });
});

// `open` pauses the battle first, so a screen with nothing to offer must undo that by itself,
// without a tap.
it.each([
  ['pick', UIID.CombatCardSelect, CCardSelectView],
  ['chest', UIID.CombatCardBox, CCardBoxView],
  ['wheel', UIID.CombatCardWheel, CardWheelView],
])('an empty %s closes at once and resumes', async (_, id, type) => {
  offer();
  await open<Component>(id, type);
  expect(Core.gui.has(id)).toBe(false);
  expect(isPaused()).toBe(false);
});

describe('the chest', () => {
  // By default the chest's cards are not free, and an ad counts as watched the moment it is
  // opened. What remains to be tested is the request to the server.
  beforeEach(() => {
    vi.spyOn(ShopManager.Instance, 'checkAD').mockReturnValue(false);
    vi.spyOn(SDKMgr.Inst, 'openAd').mockImplementation(({ success }) => success?.());
  });

  it('offers neither a key nor a skip beside free cards, until taking them has failed', async () => {
    vi.mocked(ShopManager.Instance.checkAD).mockReturnValue(true);
    await openChest();
    const buttons = () => ['BtnRefresh', 'BtnItem', 'skip'].map((name) => isShown(find(name)));
    expect(buttons()).toEqual([true, false, false]);
    expectError('network error');
    fight.line.lose('global_watch_ad', 'request');
    press('Layout/BtnRefresh');
    await fight.eventually(() => isShown(find('skip')));
    expect(buttons()).toEqual([true, true, true]);
  });

  // The payment is tapped first and the other buttons in the same instant, so only the payment may
  // count. Of two keys, a key leaves 1 and an ad leaves 2.
  it.each([
    ['one key', 'Layout/BtnItem', 1],
    ['one ad', 'Layout/BtnRefresh', 2],
  ])('gives all its cards for %s, whatever is tapped meanwhile', async (_, payment, keysLeft) => {
    const keys = () => ItemManager.Instance.GetItemCount(Item.chestKeys);
    expect(keys()).toBe(2);
    const { ctrl } = await openChest();
    const cards = idsOf(ctrl.cards);
    for (const button of [payment, 'skip', 'Layout/BtnRefresh', 'Layout/BtnItem']) tap(button);
    await fight.eventually(() => !Core.gui.has(UIID.CombatCardBox));
    expect(applied()).toEqual(cards);
    expect(isPaused()).toBe(false);
    // A click that arrives after the chest has closed must not spend another key.
    ctrl.btnKeyClick();
    fight.run(1);
    expect(keys()).toBe(keysLeft);
  });

  it.each([
    ['an ad', 'Layout/BtnRefresh', 'global_watch_ad'],
    ['a key', 'Layout/BtnItem', 'global_useItem'],
  ] as const)('gives its cards for %s that was taken unheard', async (_, button, command) => {
    const { ctrl } = await openChest();
    const cards = idsOf(ctrl.cards);
    expectError('network error');
    // The server carries out the command, but its reply is lost, and so is the request for the
    // character that follows. The client cannot tell yet that it has paid, so it gives nothing.
    fight.line.lose(command, 'reply');
    fight.line.lose('global_get_character', 'request');
    press(button);
    fight.run(1);
    expect(applied()).toEqual([]);
    // Presses the same button until the chest closes. The cards must come in the end, yet the
    // command may have been sent only once, or the player would pay twice.
    while (Core.gui.has(UIID.CombatCardBox)) {
      press(button);
      await fight.eventually(() => true);
      fight.run(1);
    }
    expect([applied(), fight.line.sent(command)]).toEqual([cards, [expect.anything()]]);
  });

  it('shows a single card in the middle, and gives it for an ad', async () => {
    offer(201);
    await openChest();
    // The other two places and the plus signs between the cards are hidden.
    expect(['CardItem02', 'CardItem03', 'add1', 'add2'].filter((name) => isShown(find(name)))).toEqual([]);
    expect(find('CardItem01').worldPosition.x).toBeCloseTo(540);
    press('Layout/BtnRefresh');
    await fight.eventually(() => !isPaused());
    expect(applied()).toEqual([201]);
  });

  it('gives nothing for a missing key or a skip', async () => {
    await openChest();
    const keys = vi.spyOn(ItemManager.Instance, 'GetItemCount').mockReturnValue(0);
    // Without a key the button does nothing and the chest stays open, so the skip below still has
    // something to close.
    press('Layout/BtnItem');
    keys.mockRestore();
    press('skip');
    expect(applied()).toEqual([]);
    expect(isPaused()).toBe(false);
  });
});

describe('the wheel', () => {
  it('wins the card under the pointer with each spin, and applies them on a tap', async () => {
    const wheel = await openWheel(3);
    for (let won = 0; won < 3; won++) {
      await fight.eventually(() => wheel.wonCards.length > won);
      // The card must match where the pointer stands now, before the tap on the backdrop leads on
      // to the next spin.
      expect(wheel.wonCards[won]).toBe(wheel.ctrl.getCCardCtrl(slotAt(find('Wheel/Pointer').angle)));
      tap('MaskBg');
    }
    const cards = idsOf(wheel.wonCards);
    // Wins are only collected during the spins. They are applied together by the tap that closes
    // the screen.
    expect(applied()).toEqual([]);
    await fight.eventually(() => isShown(find('CloseNote')));
    tap('MaskBg');
    expect(applied()).toEqual(cards);
    expect(isPaused()).toBe(false);
    expect(new Set(cards).size).toBe(3);
  });

  it("skips to the end in mid-win, leaving the battle's own tweens running", async () => {
    const wheel = await openWheel(3);
    await fight.eventually(() => wheel.wonCards.length > 0);
    // A tween that has nothing to do with the wheel and far outlasts the 12 seconds below. It
    // would stop if the skip ended every tween instead of the wheel's own.
    const slide = tween({ x: 0 }).to(60, { x: 1 }).start();
    press('BtnSure');
    fight.run(12);
    const cards = find('CardItems').children.filter(isShown);
    // All three cards lie in a centred row at their final scale, including those whose spins were
    // skipped.
    expect(cards.map(({ x, scaleX }) => [x, scaleX])).toEqual([-280, 0, 280].map((x) => [x, 0.7]));
    tap('MaskBg');
    expect(applied()).toHaveLength(3);
    expect(slide.isRunning).toBe(true);
  });

  it('wins a card no more often than the hero can use it', async () => {
    offer(206, 207);
    const { ctrl } = await openWheel(3);
    const wins = ctrl.drawWins().map((slot) => ctrl.getCCardCtrl(slot).id);
    // Three wins from a pool of two cards: 206 can be used twice and 207 once, so no other outcome
    // is possible, whatever the draw.
    expect(wins.sort()).toEqual([206, 206, 207]);
  });

  it('closes without a prize after the battle has ended', async () => {
    vi.spyOn(Combat.combatSystem, 'isGameEnd').mockReturnValue(true);
    await openWheel(1);
    expect(Core.gui.has(UIID.CombatCardWheel)).toBe(false);
    expect(applied()).toEqual([]);
    // Unlike an empty wheel, this one must not resume the battle, which is over.
    expect(isPaused()).toBe(true);
  });
});

describe('card faces', () => {
  it('fit the text of every card', expectEveryCardToFit);

  it('tell a drawback until an upgrade cancels it', () => {
    const note = (id: number) =>
      new CCardModel(id).skillDesc.replace(new CCardModel(id).cardInfo!.skillDescription, '');
    expect([note(269), note(218), note(201)]).toEqual(['，持续时间-20%。', '，伤害-25%。', '']);
    vi.spyOn(Combat.skillSystem, 'isSkillUpgradeEffectUnlock').mockImplementation((id) => id === 606);
    expect(note(218)).toBe('');
  });

  // Shows a single card face, made from the prefab used outside battle, in the card list of an
  // open pick. The options are set before the two frames in which the face draws itself.
  async function browse(options: SkillCardOptions): Promise<SkillCardView> {
    const node = assets.take('MorvBundle', 'Castle/skill/SkillCard', Prefab)!.create();
    await openPick();
    find('CardList', Core.gui.popup).addChild(node);
    const face = node.addComponent(SkillCardView);
    face.setOptions(options);
    fight.frames(2);
    return face;
  }

  // Card 202 belongs to spell 101, whose level decides about the drawback: at 1 the text ends with
  // 25% less damage, at 80 that part is gone.
  it.each([
    [1, '奥术飞弹额外施放1轮，伤害-25%。'],
    [80, '奥术飞弹额外施放1轮'],
  ])('tell the drawback to a player whose spell has level %i', async (level, text) => {
    vi.spyOn(Morv.skillSystem.getSkillDataById(101)!, 'level', 'get').mockReturnValue(level);
    await browse({ cardId: 202, activated: 1 });
    expect(find('Container/Desc/Label').getComponent(RichText)!.plainText).toBe(text);
  });

  it('show the tier and frame of an ultimate card, or hide an unknown one', async () => {
    const face = await browse({ cardId: 106, activated: 0, isShowTag: true });
    expect(find('Container/tag/tagName').getComponent(Label)).toMatchObject({
      string: lang.format('skillTag4'),
      color: '#ff4040',
    });
    expect(['FrameS', 'Frame', 'Title/unknown'].map((path) => isShown(find(`Container/${path}`)))).toEqual([
      true,
      false,
      true,
    ]);
    // A card that is not activated keeps its name and description to itself. Activating it later
    // must fill in the name on the same face.
    expect(textOf('Container/Desc/Label')).toBe('');
    face.setActivated(1);
    expect(textOf('Container/Title/Label')).toBe(new CCardModel(106).skillName);
  });

  it('show a skill as a basic card', async () => {
    await browse({ cardId: 110, activated: 1, isShowTag: true });
    expect(textOf('Container/tag/tagName')).toBe(lang.format('skillTag1'));
    // The icon arrives after the face is drawn, so its frame has to be awaited.
    await fight.eventually(
      () => find('Container/SkillIcon/Icon/Sprite').getComponent(Sprite)!.frame?.path === 'skillIcon/110',
    );
  });

  it('report an invalid card once', async () => {
    // The face is drawn over two frames, and an error repeated in each would exceed the one
    // allowed here.
    expectError('no card 9999', 1);
    await browse({ cardId: 9999, activated: 1 });
    expect(textOf('Container/Title/Label')).toBe('');
  });
});

it('the list of taken skills unfolds one row at a time and resumes on closing', async () => {
  fight.take(105, 201, 201, 202);
  const skills = Combat.skillSystem.getAllUseSkillAndCard();
  await open(UIID.SelectedSkillList, SkillListView, (list) => list.setOptions({ skills }));
  expect(textOf(find('Container/Title', fight.screen(UIID.SelectedSkillList)))).toBe('卡牌');
  const rows = find('SkillScrollView/view/content').children.filter(isShown);
  const heights = () => rows.map(({ height }) => height);
  tap(find('BtnExpand', rows[0]));
  fight.run(0.4);
  // A folded row is 180 high. Unfolding the first makes it 540, and unfolding the second folds the
  // first again.
  expect(heights()).toEqual([540, 180]);
  // The taller row must push the next one down, not cover it.
  expect(rows[0].worldBox.bottom).toBeGreaterThan(rows[1].worldBox.top);
  tap(find('BtnExpand', rows[1]));
  fight.run(0.4);
  expect(heights()).toEqual([180, 180]);
  press('Container/BtnClose');
  expect(Core.gui.has(UIID.SelectedSkillList)).toBe(false);
  expect(isPaused()).toBe(false);
});
