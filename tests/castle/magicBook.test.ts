/*
 * Plays the castle's skill books in the whole game, from the shelf and a skill's details to the
 * card tree, the atlas, secret research and the skill packs. The tests open the page with a
 * prepared player, tap nodes by name, and compare what is shown with the server's record and the
 * commands sent. The bare `tap` isn't awaited, so a `page.tap` right behind it makes a double tap,
 * which must not pay or claim twice.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { lastSkillLevel } from '#bundles/excel/balance';
import { scrollOf } from '#bundles/excel/things/scrolls';
import { input } from '#engine/input';
import type { Node } from '#engine/Node';
import { RichText } from '#engine/widgets/RichText';
import { ScrollView } from '#engine/widgets/ScrollView';
import { Sprite } from '#engine/widgets/Sprite';
import { VirtualList } from '#engine/widgets/VirtualList';
import { BookList } from '#game/castle/book/BookList';
import { cardsOf } from '#game/castle/book/details/cardTab';
import { type EffectLine, effectLinesOf, markupOf } from '#game/castle/book/details/effectLines';
import { kindOf } from '#game/castle/book/skillKinds';
import { UnLockMgr } from '#game/city/gates/UnLockMgr';
import { ItemSourceHelper } from '#game/city/items/ItemSourceHelper';
import { LineupMgr } from '#game/hero/glyphs/LineupMgr';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { PayType } from '#main/net/contracts/shop';
import { Item } from '#main/player/items/Item';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { type GrowingSkill, levelGains } from '#main/player/skills/skillGrowth';
import { SDKMgr } from '#main/sdk/SDKMgr';
import { shopNewConfig } from '#main/tables/initConfig';
import { ExcelMSkillStrengthen } from '#main/tables/skills/ExcelMSkillStrengthen';
import { UIID } from '#main/ui/UIID';
import { CastlePage } from '#tests/castle/castlePage';
import { find, isShown, shows, tap, textOf } from '#tests/engine/headless';
import { expectError } from '#tests/log';

const FIRE = 105;
const SCROLL = scrollOf(FIRE);
const RICH = { [Item.coins]: 1e6, [SCROLL]: 1e3 };
const UPGRADE = 'bottomNode/upgradeBtn';

afterEach(() => vi.restoreAllMocks());

/**
 * Reads the server's record, which can be ahead of the page while a reply is missing.
 */
const levelOnServer = (page: CastlePage) => page.game.record.character.skills.list[FIRE].level;

/** Sets the player's level without the city's pop-up about a new skill. */
function reachLevel(level: number): void {
  SPlayer.Inst.level.setNewData(level);
  SPlayer.Inst.lastLevel = level;
}

/** Touches the first link of a rich text. */
function tapLink(node: Node): void {
  const link = node.getComponent(RichText)!.fragments.find(({ text }) => /\[|技能/.test(text))!;
  // A fragment is placed from the text's top left corner with y downwards, but `toWorld` takes a
  // point relative to the anchor with y upwards. In a node 200 wide with its anchor at 0.5, a
  // fragment at x 40 that is 20 wide has its middle at 50 - 100 = -50.
  const { x, y } = node.toWorld(
    link.x + link.width / 2 - node.anchorX * node.width,
    (1 - node.anchorY) * node.height - link.y - link.height / 2,
  );
  input.touchStart(1, x, y);
  input.touchEnd(1, x, y);
}

it('the shelf has the lineup first and locked skills last, and a book shows what it lacks', async () => {
  const page = await CastlePage.open({
    skills: { 101: lastSkillLevel, [FIRE]: 1 },
    items: { [Item.coins]: 0, [SCROLL]: 999 },
  });
  reachLevel(5);
  vi.spyOn(LineupMgr.Instance, 'getUseBySkillId').mockImplementation((id) => id === 110);
  // Leaving the tab and coming back makes the shelf take up the new level and the mocked lineup.
  await page.tap('ToggleFight', 'ToggleCastle');
  // The keys sort as text: "false3" comes before "true1", so open skills precede locked ones, and
  // the kinds rise within each group.
  const order = page.shelf.infos.map(({ unlockSkills, level }) => `${level > 5}${kindOf(unlockSkills)}`);
  expect([page.shelf.infos[0].unlockSkills, kindOf(110)]).toEqual([110, 3]);
  // The first book is left out, because the lineup puts skill 110 in front whatever its kind.
  expect(order.slice(1)).toEqual(order.slice(1).toSorted());

  const look = (id: number) => {
    const book = page.book(id);
    const bar = find('studyBar', book).getComponent(Sprite)!;
    const shown = ['use', 'up', 'lockNode', 'studyBar'].filter((name) => isShown(find(name, book)));
    return { shown, fill: bar.fillRange, text: textOf(find('barValue', book)) };
  };
  expect(look(110).shown).toContain('use');
  expect(look(101)).toEqual({ shown: ['studyBar'], fill: 1, text: 'Max' });
  // The 999 scrolls fill the bar, but `up` stays hidden, as the player has no coins.
  expect(look(FIRE)).toMatchObject({ shown: ['studyBar'], fill: 1 });
  expect(look(164).shown).toEqual(['lockNode']);

  await page.openDetails(164);
  expect([textOf('bottomNode/lockLabel'), shows(UPGRADE), shows('costs')]).toEqual([
    '21级解锁',
    false,
    false,
  ]);
  await page.tap('CastleSkillDetails/bg/closeBtn');
  await page.openDetails(101);
  // At the last level the button gives way to `maxLevel`, and no costs are listed.
  expect([shows('maxLevel'), shows(UPGRADE), find('costs').children]).toEqual([true, false, []]);
  expect(find('attributes').children.some((row) => isShown(find('next', row)))).toBe(false);
  await page.tap('CastleSkillDetails/bg/closeBtn');

  // Skill 164 opens at exactly level 21, the number that its details gave.
  reachLevel(21);
  await page.tap('ToggleFight', 'ToggleCastle');
  expect(look(164).shown).toEqual(['studyBar']);
});

it('an upgrade is paid once, and shows in the details, on the book and in the badge', async () => {
  const page = await CastlePage.open({ skills: { [FIRE]: 3 }, items: RICH });
  // Clears the marks of all other skills, so that the tab's badge depends on this one alone.
  for (const id of Morv.skillSystem.getAllSkillData().keys())
    if (id !== FIRE) Morv.skillSystem.updateSkillRedPointData(id, 0);
  expect([isShown(find('up', page.book(FIRE))), shows('btn_magic/RedPoint')]).toEqual([true, true]);
  await page.openDetails(FIRE);
  // Opening the details is enough to put out the badge; it needs no upgrade.
  expect(shows('btn_magic/RedPoint')).toBe(false);

  const damage = () => Number(textOf(find('value', find('attributes'))));
  const before = damage();
  // `slice(2)` drops the sign and the space before the gain. The promised damage is then compared
  // with what the upgrade really brings.
  const promised = before + Number(textOf(find('next', find('attributes'))).slice(2));
  // The second tap comes before the reply to the first. Only one may count, so level 3 becomes 4
  // and not 5.
  tap(UPGRADE);
  await page.tap(UPGRADE);
  expect([levelOnServer(page), textOf('top/level'), damage()]).toEqual([4, 'Lv.4', promised]);
  expect(textOf('gains/Label')).toContain(`${before} → ${promised}`);
  expect([textOf(find('skillLV', page.book(FIRE))), shows('btn_magic/RedPoint')]).toEqual(['4', true]);
  expect(find('costs').children).toHaveLength(2);

  // After a lost reply the player taps again, before the refetched record has brought the level.
  page.game.line.lose('skill_upgrade', 'reply');
  expectError('network error');
  // The server has already gone from 4 to 5 when the first reply is lost. The second tap still
  // starts from the old level on the page, and must not be paid as a step to 6.
  await page.tap(UPGRADE, UPGRADE);
  expect(levelOnServer(page)).toBe(5);
  // The page catches up by itself, without a further tap.
  await page.game.eventually(() => textOf('top/level') === 'Lv.5', 40);
  expect([levelOnServer(page), textOf(find('skillLV', page.book(FIRE)))]).toEqual([5, '5']);
});

it('from level 5 an upgrade asks first, until the question is silenced for the day', async () => {
  const page = await CastlePage.open({ skills: { [FIRE]: 5 }, items: RICH });
  await page.openDetails(FIRE);
  await page.tap(UPGRADE, 'cancelBtn');
  expect(levelOnServer(page)).toBe(5);
  // The confirmed upgrade leads from 5 to 6. The last tap then upgrades to 7 without a question,
  // since the box was ticked.
  await page.tap(UPGRADE, 'TipOfTheDay', 'sureBtn', UPGRADE);
  expect(levelOnServer(page)).toBe(7);
  // An earlier day in the storage ends the silence, so the question returns.
  Core.storage.set('ShowTipOfTheDaySkillUpgrade', '2020-01-01');
  await page.tap(UPGRADE);
  expect(Core.gui.has(UIID.CommonDoubleDialog)).toBe(true);
});

it('a tap beside the question of an upgrade closes it', async () => {
  const page = await CastlePage.open({ skills: { [FIRE]: 5 }, items: RICH });
  await page.openDetails(FIRE);
  await page.tap(UPGRADE);
  input.touchStart(1, 540, 40);
  input.touchEnd(1, 540, 40);
  await page.wait(0.3);
  // Closing the question this way counts as a refusal: the level stays at 5.
  expect([Core.gui.has(UIID.CommonDoubleDialog), levelOnServer(page)]).toEqual([false, 5]);
});

it.each([
  [{ [Item.coins]: 0, [SCROLL]: 0 }, Item.coins],
  [{ [Item.coins]: 1e6, [SCROLL]: 0 }, SCROLL],
])('after the question, a player with %o learns where to get %s', async (items, lacking) => {
  // The spy only records; the real method still runs.
  const lack = vi.spyOn(ItemSourceHelper, 'showItemLack');
  const page = await CastlePage.open({ skills: { [FIRE]: 5 }, items });
  await page.openDetails(FIRE);
  await page.tap(UPGRADE);
  // The lack isn't mentioned until the player has confirmed.
  expect(lack).not.toHaveBeenCalled();
  await page.tap('sureBtn');
  // One call with one item: if coins and scrolls are both missing, only the coins are named. No
  // upgrade is sent.
  expect([lack.mock.calls, page.game.line.sent('skill_upgrade')]).toEqual([[[lacking]], []]);
});

it('the effect list looks ahead, and its links and cards lead to their pop-ups', async () => {
  const page = await CastlePage.open({ skills: { [FIRE]: 15 } });
  const levels = (level: number) =>
    effectLinesOf({ id: FIRE, level } as GrowingSkill).map((line) => line.level);
  // Growing from level 0 gives the levels of all effects, as a measure for the shortened list.
  const all = levelGains({ id: FIRE, level: 0 } as GrowingSkill).map(({ level }) => level);
  // At level 24 the list ends with the effects of level 25. Reaching 25 reveals all the rest.
  expect([levels(24), levels(25)]).toEqual([all.filter((level) => level <= 25), all]);
  expect(
    cardsOf({ id: FIRE, level: 3 })
      .slice(-4)
      .map(({ id }) => id),
  ).toEqual([106, 109, 174, 219]);
  // The name A is also the beginning of AB. Each must become a link as a whole, with a handler of
  // its own.
  const twoLinks = { attrType: 2, effect: { skillDescription: '<u>A</> feeds <u>AB</>' } } as EffectLine;
  expect(markupOf(twoLinks)).toMatch(/click=onClicked1>.*\[A\].* feeds .*click=onClicked>.*\[AB\]/);

  await page.openDetails(FIRE);
  const cells = find('effects/view/content').children;
  // An effect at level 15 itself is already open; the lock begins above it.
  expect(cells.map((cell) => isShown(find('lock', cell)))).toEqual(levels(15).map((level) => level > 15));
  // Nobody has scrolled yet: the list moves past the earlier effects on its own.
  expect(find('effects').getComponent(ScrollView)!.getScrollOffset().y).toBeGreaterThan(200);
  tapLink(find('text', cells[levels(15).indexOf(15)]));
  await page.wait(0.5);
  expect(textOf('CardItem/Desc')).toBe('多掷出1个火球，伤害-25%。');
  await page.tap('SkillCard/BackGround', 'btnSecretScript');

  const faces = find('cards/view/content').children;
  await page.tap(faces[0]);
  expect(Core.gui.has(UIID.SpecialSkillsTree)).toBe(false);
  const sparks = faces[cardsOf({ id: FIRE, level: 15 }).findIndex(({ id }) => id === 107)];
  // Brings the card to the height of the first one. With y pointing upwards, cards at -100 and
  // -700 give an offset of -100 + 700 = 600.
  find('cards')
    .getComponent(ScrollView)!
    .scrollToOffset({ y: faces[0].y - sparks.y });
  await page.tap(sparks);
  expect(textOf('TriggerSkill/CardItem01/Container/Title')).toBe('火花四溅');
});

it.each([
  { needs: [], not: [], shown: ['TriggerSkill'], faces: 0 },
  { needs: [105], not: [107], shown: ['PreSkill', 'TriggerSkill', 'MutualExclusion'], faces: 1 },
  { needs: [105, 214], not: [], shown: ['PreSkill', 'route2', 'TriggerSkill'], faces: 2 },
  { needs: [105, 214, 213, 217], not: [], shown: ['PreSkill', 'route3', 'TriggerSkill'], faces: 3 },
])('the tree of a card that needs $needs and excludes $not', async ({ needs, not, shown, faces }) => {
  const page = await CastlePage.open();
  const cards = ExcelMSkillStrengthen.Inst;
  // Bound before the spy replaces the method, so the mock can call the original without calling
  // itself.
  const rowOf = cards.getDataById.bind(cards);
  // The copy inherits all other fields from row 106 and overrides just these two, which leaves the
  // table's row unchanged.
  const changed = Object.assign(Object.create(rowOf(106)!), {
    preSkill: needs,
    skillsMutuallyExclusive: not,
  });
  vi.spyOn(cards, 'getDataById').mockImplementation((id) => (id === 106 ? changed : rowOf(id)));
  features.specialSkills.openList(FIRE);
  await page.wait(0.5);
  await page.tap('Card106');
  // No case expects `BtnAward`, so its place in this list checks that it stays hidden.
  const parts = [
    'PreSkill',
    'PreSkill/route2',
    'PreSkill/route3',
    'TriggerSkill',
    'TriggerSkill/BtnAward',
    'MutualExclusion',
  ];
  expect(parts.filter((path) => shows(`SkillShow/${path}`)).map((path) => path.split('/').at(-1))).toEqual(
    shown,
  );
  expect(find('PreSkill/SkillList').children.filter(isShown)).toHaveLength(faces);
  await page.tap('SpecialSkillsTree/Container/BtnClose');
  // Closing the tree uncovers the list it was opened from.
  expect([Core.gui.has(UIID.SpecialSkillsTree), Core.gui.has(UIID.SpecialSkillsList)]).toEqual([false, true]);
});

it('a card picked in battle lights the atlas, and its reward is claimed once', async () => {
  const page = await CastlePage.open({
    build: ({ character }) =>
      Object.assign(character.tasks.SkillSyntheticAtlas, { 109: { pickNum: 3, count: 20 } }),
  });
  const { game } = page;
  const row = (index: number) => find('mjNewUI').find('list')!.getComponent(VirtualList)!.itemAt(index)!;
  expect([shows('NewMJ/RedPoint'), shows('NewMJ/RedPoint/New')]).toEqual([true, true]);
  await page.tap('NewMJ');
  // Card 109 begins with 20 picks in the record: its row is finished, and the count runs on past
  // the goal of 15.
  expect([
    isShown(find('btn', row(0))),
    isShown(find('finish', row(0))),
    textOf(find('progress', row(0))),
  ]).toEqual([false, true, '20/15']);
  expect([textOf(find('btn', row(1))), textOf(find('progress', row(1)))]).toEqual(['未完成', '0/1']);
  await page.tap('mjNewUI/bg/BtnClose');
  // Looking at the atlas is enough to clear its dot.
  expect(shows('NewMJ/RedPoint')).toBe(false);

  await game.begin();
  features.cardAtlas.setSyntheticAtlasCount(217);
  features.cardAtlas.setSyntheticAtlasCount(106);
  await page.wait(1);
  // Two cards were reported to the atlas, but only 106 leads to a command.
  expect(game.line.sent('task_setSyntheticAtlas')).toEqual([{ id: '106', skillId: '106' }]);
  Core.message.dispatchEvent('Retreat');
  await game.eventually(() => Core.gui.has(UIID.CombatEndDialog));
  // The dialog at the end of the fight is removed by hand before the battle is left.
  Core.gui.remove(UIID.CombatEndDialog);
  Core.message.dispatchEvent('LeavingTheBattle');
  await game.eventually(() => game.isInCity);
  await page.wait(2);
  await page.tap('ToggleCastle');
  // The dot is back for the reward to claim, but without the mark `New`.
  expect([shows('NewMJ/RedPoint'), shows('NewMJ/RedPoint/New')]).toEqual([true, false]);

  await page.tap('NewMJ', 'tabs/tab2');
  expect([shows('tab1/RedPoint'), shows('tab2/RedPoint')]).toEqual([false, true]);
  tapLink(find('label', row(0)));
  await page.wait(0.5);
  expect(textOf('TriggerSkill/CardItem01/Container/Title')).toBe('烈焰爆破');
  await page.tap('SpecialSkillsTree/Container/BtnClose');
  // Two taps before a reply must send a single claim.
  tap(find('btn', row(0)));
  await page.tap(find('btn', row(0)));
  expect(game.line.sent('task_pickSyntheticAtlasReward')).toEqual([{ id: '106' }]);
  // After the claim the same single pick is measured against the next goal, 5.
  expect([Core.gui.has(UIID.AwardDialog), textOf(find('progress', row(0)))]).toEqual([true, '1/5']);
  expect([shows('tab2/RedPoint'), shows('NewMJ/RedPoint')]).toEqual([false, false]);
});

it('secret research is closed; once open, it raises a lowest skill for scrolls, and an ad pays scrolls', async () => {
  const page = await CastlePage.open({
    items: { 200001: 3 },
    // Leaves 105 and 110 as the lowest skills at level 3, with the others at 5, so that exactly
    // two are candidates.
    build({ character }) {
      for (const skill of Object.values(character.skills.list))
        skill.level = ['105', '110'].includes(skill.id) ? 3 : 5;
    },
  });
  await page.tap('titleBtn');
  expect([Core.gui.has(UIID.MiYanLayer), page.toasts]).toEqual([false, ['该功能暂未开放']]);

  vi.spyOn(UnLockMgr, 'checkRedModelIsUnlocked').mockReturnValue(true);
  await page.tap('titleBtn', 'startBtn');
  const candidates = () => find('MiYanLayer/bg/scroll/view/content').children.length;
  // The player owns 3 scrolls and needs 4, so the start fails with a message.
  expect([candidates(), textOf('RLab'), page.toasts.at(-1)]).toEqual([2, '3/4', '卷轴不足']);

  // Stands in for an ad that is watched to its end at once.
  vi.spyOn(SDKMgr.Inst, 'openAd').mockImplementation(({ success }) => success?.());
  const { limit } = page.game.world.tables.row('Ad', 9)!;
  // Uses up all views that the table allows. The button must still be there before each one.
  for (let view = 0; view < limit; view++) {
    expect(shows('adBtn')).toBe(true);
    await page.tap('adBtn');
    Core.gui.remove(UIID.AwardDialog);
    await page.wait(0.3);
  }
  expect(page.game.line.sent('global_watch_ad')).toHaveLength(limit);
  // With no views left, the ad's button goes and the upgrade moves to the middle.
  expect([shows('adBtn'), find('upgradeNode').x]).toEqual([false, 0]);

  tap('startBtn');
  await page.tap('startBtn');
  // Only one of the two lowest skills has risen, so one candidate is left. A second paid start
  // would have raised that one too.
  expect([candidates(), textOf('lastLv'), textOf('curLv'), levelOnServer(page)]).toEqual([
    1,
    'Lv.3',
    'Lv.4',
    4,
  ]);
});

it('the button of the skill packs has a dot while one is free, and goes with the last pack', async () => {
  await CastlePage.open();
  const looks = () => [shows('skillZl'), shows('skillZl/RedPoint')];
  const sellOut = (isSold: (payType: number) => boolean) => {
    // Skill 164 is still locked.
    for (const { _id, SPValue, payType, payTimes = 0 } of shopNewConfig.GetTypeArrConfig(203))
      if (SPValue !== 164 && isSold(payType))
        SPlayer.Inst.hGlobal.shopNewExchange[_id] = { id: String(_id), count: payTimes, time: 0 };
    // The counts were written straight into the player's data, so the shelf has to be told to look
    // again.
    find('skillZl').parent!.parent!.getComponent(BookList)!.showZL();
    return looks();
  };
  expect(looks()).toEqual([true, true]);
  // The packs paid by an ad are the free ones. Once they are used up, the dot goes, but the button
  // stays for the others.
  expect(sellOut((payType) => payType === PayType.Ad)).toEqual([true, false]);
  expect(sellOut(() => true)).toEqual([false, false]);
});
