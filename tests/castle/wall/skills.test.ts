/*
 * Exercises how wall skills are placed, activated, raised and described. Taps go through the
 * assembly, the detail screen and the level-up notice, and the outcome is compared with the
 * server's record or with the list of requests sent. Refusals are checked by their toast together
 * with an empty request list, which shows that the client decided them. The last tests call the
 * text helpers directly, without going through a screen.
 */
import { afterEach, expect, it, vi } from 'vitest';
import type { Component } from '#engine/Component';
import { Label } from '#engine/widgets/Label';
import { WallSkillDescItemCmpt } from '#game/castle/wall/skills/WallSkillDescItemCmpt';
import { WallSkillLevelUpPropCmpt } from '#game/castle/wall/skills/WallSkillLevelUpPropCmpt';
import { WallUpgradeStarUINewCmpt } from '#game/castle/wall/skills/WallUpgradeStarUINewCmpt';
import { withGreenValues } from '#game/castle/wall/wallMarkup';
import { ItemSourceHelper } from '#game/city/items/ItemSourceHelper';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelWallSkillNew } from '#main/tables/wall/ExcelWallSkillNew';
import { cell, choice, closeTop, onPage, openWall, placed, serverWall } from '#tests/castle/wall/wallPage';
import { find, isOpen, isShown, tap, textOf } from '#tests/engine/headless';

afterEach(() => vi.restoreAllMocks());

const DETAIL = 'WallUpgradeStarUINew';
const detail = () => find(DETAIL).getComponent(WallUpgradeStarUINewCmpt)!;
const strings = (...widgets: Component[]) => widgets.map(({ node }) => textOf(node));

it('the assembly fills the lowest free slot of a kind, and takes skills out again', async () => {
  const page = await openWall({ skills: { 1301: 1, 2302: 2, 2401: 1, 2501: 1 } });
  await page.tap('slot5');
  expect(isShown(choice(2401))).toBe(true);
  await page.tap('tab1', choice(1301), choice(1601));
  // 1301 is owned but 1302 fills the slot, and 1601 has no level yet. Both are turned down before
  // a request is sent.
  expect([page.game.line.sent('wall_skillUse'), page.toasts]).toEqual([[], ['槽位已满', '暂未激活']]);

  // Tapping a placed skill takes it out, so 1302 has to go first to free slot 1 for 1301.
  await page.tap(choice(1302), choice(1301), 'tab2');
  await page.tap(choice(2401), choice(2302), choice(2501));
  // 2401 and 2302 take slots 2 and 3 in the order of the taps, and 2501 finds none left.
  expect(placed(page)).toEqual(['wallskill1301', 'wallskill2401', 'wallskill2302', 0, 0, 0]);
  expect(textOf('useNumLabel')).toBe('已装配：3/3');

  await page.tap(choice(2401));
  await closeTop(page);
  // Taking out 2401 leaves a gap: 2302 stays in slot 3 and does not move up.
  expect([isShown(find('slot2/addNode')), textOf('slot3/lvLabel')]).toEqual([true, '2级']);
  expect([2401, 2302].map((number) => isShown(find('select', cell(number))))).toEqual([false, true]);
  expect(SPlayer.Inst.hWall.useSkill).toEqual(serverWall(page).useSkill);
});

it('two quick choices do not fight over one slot', async () => {
  const page = await openWall({ skills: { 2302: 1, 2401: 1 } });
  await page.tap('waiGuanBtn', 'tab2');
  // Not awaited, so the second choice comes before the first has been answered. It must be dropped
  // and not placed in slot 3, which is still free.
  tap(choice(2302));
  await page.tap(choice(2401));
  expect(placed(page).slice(1, 3)).toEqual(['wallskill2302', 0]);
  expect([2302, 2401].map((number) => isShown(find('select', choice(number))))).toEqual([true, false]);
});

it('activating spends once on a double tap, and the notice shows the step that was taken', async () => {
  const page = await openWall({ items: { WS_piece_1301: 60 } });
  await page.tap(cell(1301));
  // These widgets are read again after the upgrade, which works because the detail screen is
  // redrawn in place.
  const { lv0, lv1, btnLabel, propItemCost, desc1, desc2 } = detail();
  expect(strings(lv0, lv1, btnLabel, propItemCost)).toEqual(['Lv.0', 'Lv.1', '激活', '60/10']);
  // At level 0 there is no present effect to describe, so the first text is hidden and the second
  // previews level 1.
  expect([isShown(desc1.node), textOf(desc2.node)]).toEqual([
    false,
    expect.stringMatching(/等级1.*7秒.*40%/),
  ]);

  // The first tap of the pair is not awaited. One payment turns 60 pieces into 50, as the label
  // 50/57 confirms later; a second would show up there.
  tap('btnStarUp');
  await page.tap('btnStarUp');
  const notice = find('WallSkillLevelUpProp').getComponent(WallSkillLevelUpPropCmpt)!;
  // The notice has to keep the step from 0 to 1, although the skill has already reached level 1
  // when it is read.
  expect(strings(notice.lv0, notice.lv1, notice.attr1, notice.value10, notice.value11)).toEqual([
    'Lv.0',
    'Lv.1',
    '攻击力',
    '+0',
    '+1',
  ]);
  await page.tap('closeArea');
  expect(strings(lv0, btnLabel, propItemCost)).toEqual(['Lv.1', '升级', '50/57']);
  expect(textOf(onPage('bottomBg/bg/Label'))).toBe('城墙技能（2/16）');
  expect(SPlayer.Inst.hWall.skillList).toEqual(serverWall(page).skillList);
});

it('the detail explains why a skill can not be raised or placed', async () => {
  const lack = vi.spyOn(ItemSourceHelper, 'showItemLack').mockImplementation(() => {});
  // Nine pieces fall short of the 57 for level 2, and the starting skill 1302 fills the slot, so
  // both buttons have a reason to refuse.
  const page = await openWall({ skills: { 1301: 1 }, items: { WS_piece_1301: 9 } });
  await page.tap(cell(1301), 'btnStarUp', 'btnUse');
  expect([lack.mock.calls.map(([id]) => id), page.toasts]).toEqual([['WS_piece_1301'], ['槽位已满']]);
  await closeTop(page);
  await page.tap(cell(2301));
  expect(isShown(find('btnUse'))).toBe(false);
});

it('the last level hides its price and refuses another', async () => {
  const page = await openWall({ skills: { 1302: 10 }, items: { WS_piece_1302: 5000 } });
  expect(textOf(find('progressLabel', cell(1302)))).toBe('5000/3200');
  await page.tap('slot1');
  expect([detail().maxIcon, find('btnStarUp'), detail().propItemCost.node].map(isShown)).toEqual([
    true,
    false,
    false,
  ]);
  // The button is hidden, so the handler is called directly to prove that it has a check of its
  // own.
  detail().onStarUp();
  await page.wait(0.5);
  expect(page.game.line.sent('wall_upgradeSkill')).toEqual([]);
});

it('the long description fills each level with its values and locks those ahead', async () => {
  const page = await openWall({ skills: { 1301: 3 } });
  await page.tap(cell(1301), 'moreInfo');
  const rows = find('WallSkillDescUI').getComponentsInChildren(WallSkillDescItemCmpt);
  // One digit per row, with 1 for locked: at level 3 the first three rows are open and the seven
  // ahead are locked.
  expect(rows.map(({ lock }) => Number(lock.active)).join('')).toBe('0001111111');
  expect([rows[0].desc.string, rows[9].desc.string]).toEqual([
    '激活 寒冰陷阱',
    expect.stringMatching(/11秒.*65%/),
  ]);
  await closeTop(page);
  expect([isOpen('WallSkillDescUI'), isOpen(DETAIL)]).toEqual([false, true]);
});

it.each([
  ['Attack+{X}%', ['Attack', '+5%', '+8%']],
  ['Cooldown -{X}', ['Cooldown', '-5', '-8']],
  ['Hit-back+{X}', ['Hit-back', '+5', '+8']],
  ['+{X} gold', ['kept', 'kept', 'kept']],
])('splits the attribute "%s"', (desc, expected) => {
  // The labels start as "kept" to reveal whether format touched them. The hyphen in "Hit-back+{X}"
  // must not be taken for the sign, and "+{X} gold", with no name before the sign, leaves the
  // three labels alone.
  const [name, now, next] = expected.map(() => Object.assign(new Label(), { string: 'kept' }));
  new WallUpgradeStarUINewCmpt().format(name, now, next, desc, 5, 8);
  expect([name, now, next].map(({ string }) => string)).toEqual(expected);
});

it('a placeholder without a value stays as written', () => {
  // Zero is a value and gets filled in; undefined is not, so {val3} stays.
  expect(withGreenValues('{val1} of {val3}', { val1: 0, val3: undefined })).toBe(
    '<color=green>0</> of {val3}',
  );
});

it('each level of an active skill reads differently from the one before', async () => {
  await openWall({});
  const repeated = ExcelWallSkillNew.Inst.getWallSkillsByType(1).flatMap((skill) => {
    // Levels count from 1 and array positions from 0, hence i + 1.
    const texts = skill.skilldescs.map((text, i) => withGreenValues(text, skill.getForamt(i + 1)));
    // The first text is compared with texts[-1], which is undefined, so it does not count as a
    // repeat.
    return texts.filter((text, i) => text === texts[i - 1]);
  });
  expect(repeated).toEqual([]);
});
