/*
 * Opens the player's card from the top bar and checks titles, cornucopia, name, portraits and
 * power on the screen and in the server's record. openCard prepares the player on the server, logs
 * in and taps the head; tests of the power itself enter the city without the card. Many values
 * appear both on the card and in the top bar, so tests often read the two places after one action.
 * Several tests tap twice in a row, to see that a reward is given once.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { EditBox } from '#engine/widgets/EditBox';
import { ProgressBar } from '#engine/widgets/ProgressBar';
import { Sprite } from '#engine/widgets/Sprite';
import { PlayerTitleInfoCmpt } from '#game/hero/profile/PlayerTitleInfoCmpt';
import { Core } from '#main/core/Core';
import { BuildSwitches } from '#main/core/config/BuildSwitches';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Item } from '#main/player/items/Item';
import type { GlobalPart } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { addGem, heldGem, inlay } from '#server/player/gems';
import { countOf, setCount } from '#server/player/items';
import { powerOf } from '#server/player/power';
import { followLevel } from '#server/player/progress';
import { StaticTables } from '#server/StaticTables';
import { enterCity, type FightOptions } from '#tests/battle/fight';
import { find, isOpen, isShown, tap, textOf, textsOn } from '#tests/engine/headless';
import { EquipPage } from '#tests/equip/equipPage';

/**
 * The full path is needed because the card has heads of its own, under identity and portrait.
 */
const TOP_HEAD = 'PlayerHead/content/Head';

/**
 * Fields of GlobalPart, such as PlayerTitle, go into the record as they are; openCard takes the
 * other two out first.
 */
interface Setup extends Partial<GlobalPart> {
  playerLevel?: number;
  build?: FightOptions['build'];
}

async function openCard({ playerLevel = 1, build, ...global }: Setup = {}): Promise<EquipPage> {
  const page = await EquipPage.open({
    level: 6,
    build(player, world) {
      // Level follows from experience, so the sum for the wanted level is set first and
      // followLevel then derives the level from it. The test's own build runs last and can
      // override both.
      setCount(player, Item.exp, world.tables.number('PlayerLevel', playerLevel, 'expSum'));
      followLevel(player, world.tables);
      Object.assign(player.character.global, global);
      build?.(player, world);
    },
  });
  await page.tap(TOP_HEAD);
  return page;
}

const picture = (path: string) => find(path).getComponent(Sprite)!.frame?.path;

afterEach(() => void vi.restoreAllMocks());

describe('titles', () => {
  it('rise once for a double tap, and bring an outfit', async () => {
    const page = await openCard({
      playerLevel: 6,
      PlayerTitle: 2,
      // Together with player level 6, the wall level meets the conditions for title 3, so both red
      // points are lit before the tap.
      build: ({ character }) => void (character.wall.level = 10),
    });
    expect([isShown(find(`${TOP_HEAD}/RedPoint`)), isShown(find('UpgradeBtn/RedPoint'))]).toEqual([
      true,
      true,
    ]);
    // This tap returns at once and the next one comes before the reply. The title must end at 3,
    // not 4.
    tap('UpgradeBtn');
    await page.tap('UpgradeBtn');
    expect(textOf('Note')).toContain('学徒Ⅲ');
    await page.closeRewards();
    expect([page.game.record.character.global.PlayerTitle, textOf('status/titleName')]).toEqual([3, '学徒Ⅲ']);
    expect(countOf(page.game.record, 'sk1009')).toBe(60);
    // The rise uses up the hint on the head, and the new outfit lights the one on the skin button.
    expect([isShown(find(`${TOP_HEAD}/RedPoint`)), isShown(find('BtnSkin/redPoint'))]).toEqual([false, true]);
  });

  // The conditions are checked in the order level, stage, power. The first case fails on level and
  // stage but names just the level; clearing stage 39 in the last case leaves the power as the
  // obstacle.
  it.each([
    [{ playerLevel: 1, max_level: 5 }, '角色等级需达到40级'],
    [{ playerLevel: 40, max_level: 38 }, '需要通关第39关'],
    [{ playerLevel: 40, max_level: 39 }, '战力需达到21929'],
  ])('name the first condition that fails: %j', async (setup, tip) => {
    const page = await openCard({ PlayerTitle: 19, ...setup });
    // The button is grey but still takes the tap, because the tap is what tells the player the
    // reason. Nothing may be sent.
    expect(find('UpgradeBtn').getComponent(Sprite)!.grayscale).toBe(true);
    await page.tap('UpgradeBtn');
    expect([page.toasts, page.game.line.sent('global_upgradePlayerTitle')]).toEqual([[tip], []]);
  });

  it('are complete at the top, where the preview ends', async () => {
    const page = await openCard({ PlayerTitle: 35, playerLevel: 100 });
    expect([isOpen('UpgradeBtn'), isOpen('highest'), isShown(find(`${TOP_HEAD}/RedPoint`))]).toEqual([
      false,
      true,
      false,
    ]);
    expect(textOf('identity/Exp/lab')).toBe('999/999');
    // The cornucopia has its own progress bar within the card and is left out. Comparing with a
    // list of three also fixes the number of bars that remain.
    const bars = find('status')
      .getComponentsInChildren(ProgressBar)
      .filter(({ node }) => isShown(node) && node.parent!.name !== 'CornucopiaBtn');
    expect(bars.map(({ node }) => node.width)).toEqual(Array(3).fill(bars[1].node.width));
    await page.tap('PreviewBtn');
    const preview = find('playerTitleInfo').getComponent(PlayerTitleInfoCmpt)!;
    expect(textsOn(preview.maxShow)).toEqual([
      '传奇Ⅴ',
      '工坊产出+68%',
      '巡逻产出+68%',
      '免费钻石领取上限+120',
    ]);
    expect(preview.btnArrowRight.active).toBe(false);

    // 26 taps lead from title 35 down to 9, without waiting between them. Away from the top the
    // preview compares two titles, so the diamonds show 30 and then 35.
    for (let title = 35; title > 9; title--) tap('btnArrowLeft');
    expect([isOpen('maxShow'), preview.special.string]).toEqual([false, '激活特权：装备一键升级']);
    expect(textsOn(preview.descs[2])).toEqual(['免费钻石领取上限+30', '免费钻石领取上限+35']);
    for (let title = 9; title > 1; title--) tap('btnArrowLeft');
    expect([preview.btnArrowLeft.active, preview.special.node.isLive]).toEqual([false, false]);
  });

  it.each(['starter', 'advanced'] as const)(
    'are judged by the power that the client shows: %s',
    async (player) => {
      const game = await enterCity({
        player,
        build(state) {
          // addGem gives the new gem's uid, and heldGem looks up the held gem that inlay needs.
          // With a gem in place the comparison covers the weight of gems in both calculations.
          inlay(state, heldGem(state, addGem(state, '6214_1_4', 1).uid), 1, 1);
        },
      });
      expect(powerOf(game.record, game.world.tables)).toBe(LogicFormula.calculateTotalCE());
      expect(textOf('PlayerHead/content/Power/lab')).toBe(`战力：${SPlayer.roleCE}`);
    },
  );

  it.each([
    { _id: 'CEBase', jsonValue: [900, 900, 900, 900, 900, 900, 900] },
    { _id: 'CEValueGemAdd', integerValue: 5 },
  ])('are judged by the gem weights of the server’s own tables: $_id', async (setting) => {
    const { record, world } = await enterCity({ player: 'advanced' });
    // The setting is put after the existing rows in a second set of tables. world.tables stays as
    // it was, so one record can be measured with both, and a result that ignored the server's
    // tables would not differ.
    const changed = new StaticTables({ ...staticData(), Config: [...world.tables.rows('Config'), setting] });
    expect(powerOf(record, changed)).toBeGreaterThan(powerOf(record, world.tables));
  });
});

it('a full cornucopia pays once, and explains itself afterwards', async () => {
  const page = await openCard({ CornucopiaActive: 100, PlayerTitle: 5 });
  const state = () => [picture('CornucopiaBtn/icon'), isShown(find('CornucopiaBtn/bar')), isOpen('picked')];
  // The count is taken before the first tap and compared after the second, so a second payment
  // would show up as 40 more instead of 20.
  const diamonds = countOf(page.game.record, Item.diamonds);
  expect(state()).toEqual(['player/reward1', false, false]);
  await page.tap('CornucopiaBtn');
  await page.closeRewards();
  expect(state()).toEqual(['player/reward0', false, true]);
  await page.tap('CornucopiaBtn');
  expect(textsOn(find('Cornucopia/bg/gift'))).toEqual(['20']);
  expect(countOf(page.game.record, Item.diamonds)).toBe(diamonds + 20);
});

it('a new name reaches the card and the top bar, unless it is blank or refused', async () => {
  const page = await openCard();
  // The box is looked up again on each attempt, which also requires that a refused name leaves the
  // window open.
  const confirm = (name: string) => {
    find('RenameUI/bg/EditBox').getComponent(EditBox)!.string = name;
    return page.tap('BtnConfirm');
  };
  await page.tap('RenameBtn');
  await confirm(' ');
  await confirm('<b>');
  expect(page.toasts).toEqual(['请输入昵称', '输入内容含有敏感词汇,请重新输入!']);
  await confirm('Merlin');
  expect([isOpen('RenameUI'), textOf('identity/Name'), textOf('PlayerHead/content/Name')]).toEqual([
    false,
    'Merlin',
    'Merlin',
  ]);
  expect(page.game.record.character.name).toBe('Merlin');
});

it('owned heads and frames are listed first, and only they can be chosen', async () => {
  const page = await openCard({
    headerInfo: {
      avatarList: { 1007: { id: '1007', endTime: -1 } },
      frameList: { 2003: { id: '2003', endTime: -1 } },
    },
  });
  const cells = () => find('PersonalizeUI/bg/scroll/view/content').children;
  const chosen = () => cells().flatMap((cell) => (isShown(cell.find('choose')) ? cell.name : []));
  // Commands sent before the dialog opens are not part of this test, so the count is compared with
  // a baseline.
  const sentBefore = page.game.line.sent('global_set_character').length;
  // 1001 is not owned: it gives the toast and leaves the choice alone, so 1007 remains chosen. Its
  // place in the list is behind both owned heads, although its number is lower than 1007.
  await page.tap('identity/Head', '1000', '1001', '1007', 'BtnHead');
  expect(
    cells()
      .slice(0, 4)
      .map(({ name }) => name),
  ).toEqual(['1000', '1007', '1001', '1002']);
  expect([chosen(), page.toasts]).toEqual([['1007'], ['暂未解锁']]);
  await page.tap('BtnFrame', '2003');
  // Of all these taps just two reach the server, one for the head and one for the frame.
  expect(page.game.line.sent('global_set_character')).toHaveLength(sentBefore + 2);
  for (const head of [TOP_HEAD, 'identity/Head', 'portrait/Head']) {
    expect([picture(`${head}/icon`), picture(`${head}/frame`)]).toEqual([
      'headIcon/head_1007',
      'headBorder/frame_2003',
    ]);
  }
});

it.each([
  [true, 1],
  [false, 0],
])('every tenth tap on the name opens the debug dialog if the build allows it: %s', async (isOn, times) => {
  vi.spyOn(BuildSwitches, 'IS_DEBUG_DIALOG', 'get').mockReturnValue(isOn);
  const open = vi.spyOn(DebugSwitch, 'openDebugSwitchDialog').mockResolvedValue();
  await openCard();
  // Nineteen taps pass ten once and stop short of twenty, so the count must start again after the
  // dialog opens.
  for (let i = 0; i < 19; i++) tap('identity/Name');
  expect(open).toHaveBeenCalledTimes(times);
});

it('the top widget comes back after it was hidden, and opens the power box', async () => {
  const page = await EquipPage.open();
  // The argument tells whether the widget is shown, in spite of the event's name: false hides it
  // and true brings it back.
  Core.message.dispatchEvent('HideTopPlayerNode', false);
  expect(isShown(find(TOP_HEAD))).toBe(false);
  Core.message.dispatchEvent('HideTopPlayerNode', true);
  await page.tap('PlayerHead/content/Power');
  expect(textsOn(find('PlayerRoleCEInfoUI'))).toEqual([
    `当前战力：${SPlayer.roleCE}`,
    `历史最高战力：${SPlayer.roleCE}`,
  ]);
});
