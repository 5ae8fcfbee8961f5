/*
 * Drives the glyph tab against a game server that lives in the test, and checks both ends: what
 * the nodes show, and what the server's record or its log of posts holds. openTab writes levels,
 * slots and items into the player before the page opens; the tests then act through page.tap,
 * through carry for whole drags, or through raw touches where distance or a second finger matters.
 * The tests on plans also question LineupMgr directly. The window size and the spies would outlive
 * a test, so two afterEach hooks put them back.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { input } from '#engine/input';
import type { Point } from '#engine/Matrix';
import { stage } from '#engine/Stage';
import { screen } from '#engine/screen';
import { ScrollView } from '#engine/widgets/ScrollView';
import { Sprite } from '#engine/widgets/Sprite';
import { Combat } from '#game/battle/Combat';
import { ItemSourceHelper } from '#game/city/items/ItemSourceHelper';
import { EquipReplaceMaskCmpt } from '#game/equip/upgrade/EquipReplaceMaskCmpt';
import { LineupMgr } from '#game/hero/glyphs/LineupMgr';
import { LineupSlotBarView } from '#game/hero/glyphs/LineupSlotBarView';
import { LineupUpgradeCmpt } from '#game/hero/glyphs/LineupUpgradeCmpt';
import { LineupWearHelper } from '#game/hero/glyphs/LineupWearHelper';
import { Core } from '#main/core/Core';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import type { LineupRecord } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { glyphSkills } from '#main/player/skills/skillIds';
import { GUI } from '#main/ui/layers/GUI';
import { find, isOpen, isShown, tap, textOf } from '#tests/engine/headless';
import { EquipPage } from '#tests/equip/equipPage';
import { expectError } from '#tests/log';
import { watchToasts } from '#tests/ui/toasts';

/**
 * Glyph ids, which double as keys of lineupList and as the number in node names such as glyph2. An
 * id differs from the id of the skill it brings: glyph 2 gives skill 105.
 */
const [MISSILES, FIRE_BALL, ICE_CONE, LIGHTNING] = [1, 2, 3, 4];

/**
 * A glyph missing from levels stays locked, slots lists glyph ids from slot 1 upwards, and items
 * maps an item id to a count.
 */
interface Setup {
  levels?: Record<number, number>;
  slots?: number[];
  items?: Record<string, number>;
}

/** Opens the glyph tab for a player who has the skills of the first four glyphs only. */
async function openTab({ levels = {}, slots = [], items }: Setup = {}): Promise<EquipPage> {
  const page = await EquipPage.open({
    items,
    build({ character: { lineup, skills } }) {
      for (const skill of glyphSkills.slice(0, 4)) skills.list[skill] = { id: String(skill), level: 1 };
      for (const [id, level] of Object.entries(levels)) lineup.lineupList[id] = { isUnLock: true, level };
      // Slots count from 1 but the list from 0, so [7, 2, 7] puts glyph 7 into slots 1 and 3. The
      // plan is written directly, which lets a test place a glyph that has no level.
      for (const [i, lineupId] of slots.entries()) lineup.lineupPlan[1][(i + 1) as 1 | 2 | 3] = { lineupId };
    },
  });
  await page.tap('lineupBtn');
  return page;
}

const threeGlyphs = { levels: { [MISSILES]: 1, [FIRE_BALL]: 1, [ICE_CONE]: 1 }, slots: [MISSILES] };

const at = (name: string): Point => find(name).worldPosition;

/** The glyphs in the server's first plan; 0 marks an empty slot. */
const stored = ({ game }: EquipPage) =>
  ([1, 2, 3] as const).map((slot) => game.record.character.lineup.lineupPlan[1][slot]?.lineupId ?? 0);

/**
 * Keeps the order of the posts and shortens lineup_removeLineup to "remove". Other commands yield
 * an empty list, which flatMap drops, so a test can compare the result as a whole.
 */
const slotPosts = ({ game }: EquipPage) =>
  game.line.posts.flatMap(({ cmd }) => /^lineup_(use|remove)/.exec(cmd)?.[1] ?? []);

/** Holds a glyph, moves the finger and lifts it. Positions pass through window pixels, as real ones do. */
async function carry(
  page: EquipPage,
  glyph: number,
  to: Point = at(`glyph${glyph}`),
  hold = 0.5,
): Promise<void> {
  // World y grows upwards and window y downwards, hence screen.height - y. toWorld has to undo the
  // scale and the bars again, or the finger would miss its target in a resized window.
  const seen = ({ x, y }: Point) =>
    screen.toWorld(screen.barX + x * screen.scale, screen.barY + (screen.height - y) * screen.scale);
  // Both ends are read before the press, while nothing has moved. With the default target they
  // coincide, which turns carry into a plain long press.
  const [from, end] = [seen(at(`glyph${glyph}`)), seen(to)];
  input.touchStart(1, from.x, from.y);
  await page.wait(hold);
  input.touchMove(1, end.x, end.y);
  await page.wait(0.05);
  input.touchEnd(1, end.x, end.y);
  // Callers read the server's record and the toasts straight after carry, so the posts and replies
  // of a drop need this time to arrive.
  await page.wait(0.6);
}

/**
 * The window changes first, so that the GUI lays itself out for the new size and not for the old
 * one.
 */
function resize(width: number, height: number): void {
  screen.setWindow(width, height);
  stage.root.getComponentInChildren(GUI)!.resize();
}

afterEach(() => resize(1080, 2160));

afterEach(() => void vi.restoreAllMocks());

describe('from taps to the fight', () => {
  it('a glyph that is unlocked and put into slot 1 replaces the starting skill', async () => {
    // One core is just enough for the unlock. It makes glyph 2 the one that can be unlocked, which
    // moves it to the head of the list, and once it is spent the red point has to go.
    const page = await openTab({ items: { glyph201: 1 } });
    expect(find('lineupGroupItem/list').children[0].name).toBe('glyph2');
    expect(isShown(find('glyph2/can'))).toBe(true);

    await page.tap('glyph2', 'btn1Node');
    expect(isOpen('EquipActivateSucceedUI')).toBe(true);
    Core.message.dispatchEvent('CLOSEPREFAB');
    await page.wait(0.3);
    expect(isShown(find('glyph2/RedPoint'))).toBe(false);

    // btn2Node asks for a position, and onTap1 answers with slot 1.
    await page.tap('glyph2', 'btn2Node', 'onTap1');
    expect(textOf('glyphSlot1/bonus')).toBe('伤害+8%');

    await page.game.begin();
    expect(Combat.skillSystem.getAllSkills().map(({ id }) => id)).toEqual([105]);
  });
});

describe('dragging', () => {
  // The first two windows share one shape at different scales, 432 being 0.4 of 1080. The third is
  // narrower in proportion and the fourth wider, so the bars and the scale come into play in
  // different ways.
  it.each([
    [1080, 2160],
    [432, 864],
    [390, 900],
    [768, 1024],
  ])(
    'fills the slot under the finger, and none over the list, in a window of %i × %i',
    async (width, height) => {
      const page = await openTab(threeGlyphs);
      // The resize comes after the tab is open, so the drag also depends on an existing layout
      // following the window.
      resize(width, height);
      await page.wait(0.1);
      const toasts = watchToasts();

      await carry(page, FIRE_BALL, at('slot_3'));
      expect(stored(page)).toEqual([MISSILES, 0, FIRE_BALL]);
      expect(textOf('slot_3/label')).toBe('火球术');

      // This drop lands in the list, at half the design width and at the height of a glyph. It
      // must end in a hint alone: no second post, no popup as after a tap, and no ghost left on
      // the screen.
      await carry(page, ICE_CONE, { x: 540, y: at('glyph3').y });
      expect(toasts).toEqual(['请拖到槽位上']);
      expect(slotPosts(page)).toEqual(['use']);
      expect(isOpen('lineupUpgrade')).toBe(false);
      expect(isOpen('lineupDragGhost')).toBe(false);
    },
  );

  it('takes a drop on a standing stone', async () => {
    const page = await openTab(threeGlyphs);
    await carry(page, FIRE_BALL, at('glyphSlot3'));
    expect(stored(page)[2]).toBe(FIRE_BALL);
  });

  it('replaces an occupant by removing it first', async () => {
    const page = await openTab(threeGlyphs);
    await carry(page, FIRE_BALL, at('slot_1'));
    // The order matters: the occupant leaves slot 1 before the new glyph enters, so one
    // replacement takes two posts and can fail between them.
    expect(slotPosts(page)).toEqual(['remove', 'use']);
    expect(stored(page)).toEqual([FIRE_BALL, 0, 0]);
    expect([MISSILES, FIRE_BALL].map((id) => isShown(find(`glyph${id}/use`)))).toEqual([false, true]);
  });

  // A lost request never reaches the server, while after a lost reply the server has already
  // acted. In all three cases slot 1 has changed by the time the client notices, so the old glyph
  // must be put back, not merely kept.
  it.each([
    ['lineup_useLineup', 'request'],
    ['lineup_useLineup', 'reply'],
    ['lineup_removeLineup', 'reply'],
  ] as const)('leaves the old glyph in slot 1 if %s loses its %s', async (command, loss) => {
    const page = await openTab(threeGlyphs);
    const toasts = watchToasts();
    expectError(`${command} network error`);
    page.game.line.lose(command, loss);
    await carry(page, FIRE_BALL, at('slot_1'));
    await page.wait(3);
    expect(stored(page)).toEqual([MISSILES, 0, 0]);
    expect(textOf('slot_1/label')).toBe('奥术飞弹');
    expect(toasts).toContain('装配失败，请重试');
    // The pending mark has to end with the failed attempt as well, not just with a successful one.
    expect(LineupWearHelper.isWearPending(FIRE_BALL)).toBe(false);
  });

  // The finger moves before the hold is complete. Up to 36 points it still counts as resting and
  // the glyph is picked up; from 37 on the gesture belongs to the scroll view. Exactly one of the
  // two may claim it, and neither may end as a tap that opens the popup.
  it.each([
    [36, true],
    [37, false],
  ])('after an early move of %i points, picks the glyph up: %s', async (distance, isPicked) => {
    const page = await openTab(threeGlyphs);
    const { x, y } = at('glyph2');
    input.touchStart(1, x, y);
    input.touchMove(1, x, y + distance);
    await page.wait(0.5);
    expect(isOpen('lineupDragGhost')).toBe(isPicked);
    expect(find('lineupScroll').getComponent(ScrollView)!.isScrolling).toBe(!isPicked);
    input.touchEnd(1, x, y + distance);
    await page.wait(0.3);
    expect(isOpen('lineupUpgrade')).toBe(false);
  });

  it('ignores a long press on a glyph in use, and explains one on a locked glyph', async () => {
    const page = await openTab(threeGlyphs);
    const toasts = watchToasts();
    await carry(page, MISSILES);
    expect([toasts, isOpen('lineupUpgrade')]).toEqual([[], false]);
    // watchToasts returns a live array, so this second check would also show a toast left by the
    // first press.
    await carry(page, LIGHTNING);
    expect([toasts, isOpen('lineupUpgrade')]).toEqual([['需要解锁雷击'], true]);
  });

  it('ends without a wear when a second finger leaves the tab', async () => {
    const page = await openTab(threeGlyphs);
    // The slot's position is read before the tab closes, because the finger is lifted there when
    // the bar is already gone.
    const [from, to] = [at('glyph2'), at('slot_2')];
    input.touchStart(2, from.x, from.y);
    await page.wait(0.5);
    await page.tap('bagBtn');
    expect([isOpen('lineupSlotBar'), isOpen('lineupDragGhost')]).toEqual([false, false]);
    input.touchEnd(2, to.x, to.y);
    await page.tap('lineupBtn');
    expect(slotPosts(page)).toEqual([]);
    // A new drag must work after the interrupted one, which shows that no state of finger 2 stayed
    // behind.
    await carry(page, FIRE_BALL, to);
    expect(stored(page)).toEqual([MISSILES, FIRE_BALL, 0]);
  });

  it('finds a slot by its column in the band below the slots', async () => {
    await openTab();
    const bar = find('lineupSlotBar').getComponent(LineupSlotBarView)!;
    const { x, y } = at('lineupSlotBar');
    // The offsets count from the middle of the bar, 150 points below it. From left to right the
    // columns are slots 2, 1 and 3, so -120 gives 2, -50 gives 1 and 111 gives 3; 600 is beyond
    // the last column and gives 0 for no slot.
    expect([-120, -50, 111, 600].map((dx) => bar.hitTestSlot({ x: x + dx, y: y - 150 }))).toEqual([
      2, 1, 3, 0,
    ]);
  });
});

describe('the glyph popup', () => {
  // Reduces the row of stars to one colour character per live star, so five purple ones read as
  // 紫紫紫紫紫.
  const starsOf = (stars: Sprite[]) =>
    stars
      .filter(({ node }) => node.isLive)
      .map(({ frame }) => frame?.name[0])
      .join('');

  // Each colour spans five levels: 5 is five purple stars, 6 would be the first yellow one, and 11
  // is the first red one. Level 15 is the top, so the next stars and the cost are empty there.
  it.each([
    [0, '', '紫', '0/1'],
    [5, '紫紫紫紫紫', '黄', '0/1'],
    [10, '黄黄黄黄黄', '红', '0/1'],
    [11, '红', '红红', '0/2'],
    [15, '红红红红红', '', ''],
  ])('shows level %i', async (level, now, next, cost) => {
    const page = await openTab({ levels: level ? { [MISSILES]: level } : {} });
    await page.tap('glyph1');
    const popup = find('lineupUpgrade').getComponent(LineupUpgradeCmpt)!;
    expect([starsOf(popup.star1), starsOf(popup.star2), popup.consumLabel.string]).toEqual([now, next, cost]);
    expect([popup.btn1Node.active, popup.btn2Node.active]).toEqual([level < 15, level > 0]);
    // A row is 150 points high and the list stops after 11 rows. Level 5 scrolls by 4 rows to 600,
    // level 15 is held at 1650 instead of 2100, and level 0 stays at 0.
    expect(popup.scroll.getScrollOffset().y).toBeCloseTo(150 * Math.min(11, Math.max(0, level - 1)));
    const bright = popup.list.children.map((row) => !row.find('bg')!.getComponent(Sprite)!.grayscale);
    // At level 0 no row is bright: indexOf gives -1, and adding 1 brings it to 0.
    expect(bright.indexOf(true) + 1).toBe(level);
  });

  it('pays once for a double tap, then asks for more cores', async () => {
    const page = await openTab({ levels: { [FIRE_BALL]: 1 }, items: { glyph201: 4 } });
    const lack = vi.spyOn(ItemSourceHelper, 'showItemLack').mockImplementation(() => {});
    const power = LogicFormula.calculateTotalCE();
    await page.tap('glyph2');
    // This tap does not wait, so the next one falls before the reply. Paying once takes 2 of the 4
    // cores and leaves 2/3; the third tap then lacks a core and must not send anything.
    tap('btn1Node');
    await page.tap('btn1Node');
    expect(textOf('consumLabel')).toBe('2/3');
    expect(SPlayer.roleCE).toBeGreaterThan(power);
    await page.tap('btn1Node');
    expect(lack.mock.calls.map(([id]) => id)).toEqual(['glyph201']);
    expect(page.game.line.sent('lineup_levelUp')).toHaveLength(1);
  });

  it.each([
    [[], '请选择要装配的位置'],
    [[MISSILES, ICE_CONE, LIGHTNING], '请选择要替换的雕纹'],
  ])('with the slots %j taken, asks "%s"', async (slots, question) => {
    const page = await openTab({ levels: { [FIRE_BALL]: 1 }, slots });
    await page.tap('glyph2', 'btn2Node');
    expect(textOf(find('EquipReplaceMask2').getComponent(EquipReplaceMaskCmpt)!.tips)).toBe(question);
  });

  it('removes a glyph from any slot but the first', async () => {
    const page = await openTab({ ...threeGlyphs, slots: [MISSILES, FIRE_BALL, ICE_CONE] });
    const toasts = watchToasts();
    // Slot 3 is emptied through its popup, and a tap on the empty slot then gives the first hint.
    // The same button on slot 1 gives the second hint and leaves the glyph in place.
    await page.tap('glyphSlot3', 'btn2Node', 'glyphSlot3', 'glyphSlot1', 'btn2Node');
    expect(stored(page)).toEqual([MISSILES, FIRE_BALL, 0]);
    expect(toasts).toEqual(['请选择下方已解锁的雕纹进行装配', '初始位置的技能只能替换，不能卸下']);
  });
});

it('synthesis takes five cores of one quality, and gives back those that are removed', async () => {
  const page = await openTab({ items: { glyph101: 1, glyph201: 6, glyph202: 1, glyph204: 1 } });
  const toasts = watchToasts();
  await page.tap('BtnHeCheng2');
  expect(find('lineupSynthetic').find('glyph204')).toBeNull();

  // A second quality is refused and one core is too few, so this press must not post. The list of
  // sent commands further down, with its single entry, confirms that.
  await page.tap('glyph101', 'glyph202', 'combineButton');
  expect(isOpen('glyph101')).toBe(false);
  await page.tap('onTapRemove0');
  expect(isOpen('glyph101')).toBe(true);
  // Five cores fill the slots and the sixth tap is turned away. Of six glyph201 one remains, and
  // the product joins the glyph202 already owned to make two.
  await page.tap(...Array(6).fill('glyph201'), 'combineButton');

  expect(toasts).toEqual(['只能添加同品质的雕纹进行合成', '槽位已满']);
  expect(page.game.line.sent('lineup_coreSynthetic')).toEqual([{ coreIds: { glyph201: 5 } }]);
  expect(page.game.record.character.items).toMatchObject({ glyph201: { count: 1 }, glyph202: { count: 2 } });
  expect(isOpen('onTapRemove0') && !isShown(find('onTapRemove0/icon'))).toBe(true);
});

it('a lost reply synthesises once, and the popup then shows the cores that are left', async () => {
  const page = await openTab({ items: { glyph201: 10 } });
  await page.tap('BtnHeCheng2', ...Array(5).fill('glyph201'));
  expectError(/lineup_coreSynthetic|lost/);
  page.game.line.lose('lineup_coreSynthetic', 'reply');
  await page.tap('combineButton', 'combineButton');
  await page.wait(6);
  // Five cores are still owned, but the selection was cleared after the loss, so this press has
  // nothing to send.
  await page.tap('combineButton');
  expect(page.game.line.sent('lineup_coreSynthetic')).toHaveLength(1);
  expect(isOpen('glyph202')).toBe(true);
});

describe('plans', () => {
  // Plan 1 exists but is empty unless it is the selected one, because the later key replaces it.
  const record = (selectPlan: number, glyph: number): LineupRecord => ({
    selectPlan,
    lineupList: { [glyph]: { isUnLock: true, level: 2 } },
    lineupPlan: { 1: {}, [selectPlan]: { 1: { lineupId: glyph } } },
  });

  it('each has its own slots, and a raid uses the chosen one until it has its own', async () => {
    const page = await openTab(threeGlyphs);
    const lineup = LineupMgr.Instance;
    await page.tap('bgLineup/InlayScheme/Button_2');
    expect([textOf('slot_1/label'), page.game.record.character.lineup.selectPlan]).toEqual(['1', 2]);

    vi.spyOn(SPlayer, 'Inst', 'get').mockReturnValue(
      Object.create(SPlayer.Inst, { inTeam: { value: true } }),
    );
    expect(lineup.planId).toBe('2');
    SPlayer.Inst.hGlobal.TeamRaid[2] = { planId: 3 };
    expect([lineup.planId, lineup._planId]).toEqual(['3', '2']);

    lineup.init2(record(2, 7), 2);
    lineup.showOther(record(3, 9));
    expect(lineup.getSlot(1, true)).toEqual({ lineupId: 9 });
    // With the same flag, getSlot answers from the record given to showOther, but getValueById
    // from the one given to init2. That is why glyph 7 has a value here and glyph 9 has none.
    expect([lineup.getValueById(7, true), lineup.getValueById(9, true)]).toEqual([12, null]);
  });

  it('keep a glyph only in the lowest of its slots', async () => {
    await openTab({ slots: [7, 2, 7], levels: { 7: 6 } });
    const lineup = LineupMgr.Instance;
    expect(lineup.glyphsInUse()).toEqual([
      { slot: 1, id: 7 },
      { slot: 2, id: 2 },
    ]);
    // Glyph 2 sits in a slot without a level, so its skill 105 has quality 0 and value 0. Skill
    // 101 belongs to no glyph in use and gives null, which callers must tell apart from 0.
    expect([127, 105].map((skill) => lineup.getSkillQualityBySkillId(skill))).toEqual([5, 0]);
    expect([127, 105, 101].map((skill) => lineup.getValue(skill))).toEqual([28, 0, null]);
  });
});
