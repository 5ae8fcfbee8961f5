/*
 * Works the challenge page of a headless client by taps and checks what its abyss and phantom
 * panels show, pay and refuse. `openPage` enters the city and switches to the page's tab, while
 * `withAbyss` and `withPhantom` supply build steps that set the player's counters before that tab
 * is pressed. The tests then compare labels, badges and toasts with expected texts, and item
 * counts with the server's record. A new day is made by advancing the world's clock, never by
 * waiting for it.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { Sprite } from '#engine/widgets/Sprite';
import { Combat } from '#game/battle/Combat';
import { BossChallengeView } from '#game/modes/phantom/BossChallengeView';
import { Core } from '#main/core/Core';
import { DAY } from '#main/core/time/seconds';
import { textByKey } from '#main/lang/textByKey';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMPlayerTitle } from '#main/tables/hero/ExcelMPlayerTitle';
import { EUIName } from '#main/ui/UIConst';
import { UIID } from '#main/ui/UIID';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { refreshPhantom } from '#server/player/phantom';
import { enterCity, type Fight, type FightOptions } from '#tests/battle/fight';
import { press } from '#tests/battle/screens/controls';
import { find, isShown, shows, tap, textOf } from '#tests/engine/headless';
import { countOf } from '#tests/modes/modes';
import { watchToasts } from '#tests/ui/toasts';
import { hasBegun } from '#tools/battle/staging';

const ABYSS_ENTRY = 'AbyssChallenge/BtnEntry';
const SWEEP = 'AbyssChallenge/BtnQuickSweep';
const PHANTOM_ENTRY = 'BossChallenge/BtnEntry';

/**
 * The options are spread after the default, so a test can replace level 14, as the one for locked
 * modes does with 12.
 */
async function openPage(options: FightOptions = {}): Promise<Fight> {
  const fight = await enterCity({ level: 14, ...options });
  press(fight, 'ToggleChallenge');
  return fight;
}

/**
 * The counters are merged into `character.global`, so those a test does not name keep their
 * values.
 */
const withAbyss = (counters: object): FightOptions => ({
  build: ({ character }) => Object.assign(character.global, counters),
});

const withPhantom = (maxLevel: number, count = 3): FightOptions => ({
  build(player, world) {
    const { phatom } = player.character.tasks;
    // The refresh comes before the two overrides, so nothing that it writes can undo them.
    refreshPhantom(player, world);
    Object.values(phatom.monsterList)[0].maxLevel = maxLevel;
    phatom.count = count;
  },
});

/**
 * Tells for the first four reward cells, in order, whether the child called `mark` is shown. At
 * level 5 `Waiting` gives true, true, true, false: three tiers are reached and the fourth is not.
 */
const marked = (mark: string) =>
  find('Bottom/Panel/Reward')
    .find('Props')!
    .children.map((cell) => isShown(cell.find(mark)))
    .slice(0, 4);

afterEach(() => vi.restoreAllMocks());

it('locked modes are grey and say which level opens them', async () => {
  const fight = await openPage({ level: 12 });
  const toasts = watchToasts();
  for (const button of [ABYSS_ENTRY, SWEEP, PHANTOM_ENTRY]) {
    expect(find(button).getComponent(Sprite)!.grayscale).toBe(true);
    press(fight, button);
  }
  // The toasts follow the order of the buttons: entry and sweep of the abyss name 12, the phantom
  // names 13. A player entered at level 12 still finds all three locked, whereas the default of 14
  // opens them for the other tests.
  expect(toasts).toEqual([12, 12, 13].map((level) => textByKey('morv_common_tips_25', level)));
  expect(shows(`${ABYSS_ENTRY}/RedPoint`)).toBe(false);
});

it('the abyss is entered at the layer that its panel shows', async () => {
  // The counters differ, so the test can tell them apart: both the panel and the started battle
  // must take layer 4 from `abysmTodayStart`, not 6 from `abysmHistoryMax`.
  const fight = await openPage(withAbyss({ abysmTodayStart: 4, abysmHistoryMax: 6 }));
  expect(textOf('LevelNumBg/LevelNums')).toBe(textByKey('morv_tips_3', 4));
  expect(textOf('AbyssChallenge/LevelDayTimeNum')).toBe('2/2');
  expect(find('AbyssChallenge/CardTips/Props').children).toHaveLength(3);
  tap(ABYSS_ENTRY);
  await fight.eventually(hasBegun);
  expect([Combat.model.isAbyss, Combat.model.level]).toEqual([true, 4]);
});

it('without attempts the first tap still puts the badge out, and a new day brings them back', async () => {
  const fight = await enterCity({ level: 14, ...withAbyss({ abysmCount: 0, abysmHistoryMax: 2 }) });
  // As a link does: a tap on the tab would put the badge out by itself.
  Morv.mainUICtrl.showCenterNode(EUIName.Challenge);
  fight.run(1);
  const toasts = watchToasts();
  expect(shows(`${ABYSS_ENTRY}/RedPoint`)).toBe(true);
  press(fight, ABYSS_ENTRY);
  press(fight, SWEEP);
  // The mapped numbers are not used; the same text is expected twice, once for the entry and once
  // for the sweep.
  expect(toasts).toEqual([1, 2].map(() => textByKey('challenge_abyss_no_count')));
  expect([shows(`${ABYSS_ENTRY}/RedPoint`), fight.isInCity]).toEqual([false, true]);

  // The clock moves first, so that the renewal already sees the new day. The label may take some
  // frames to follow, which is why it is awaited with a limit instead of read at once.
  fight.world.clock.advance(DAY);
  UIMgrCmpt.Instance.renewRecord();
  fight.until(() => textOf('AbyssChallenge/LevelDayTimeNum') === '2/2', 10);
});

it('a sweep needs a cleared layer', async () => {
  const fight = await openPage();
  const toasts = watchToasts();
  press(fight, SWEEP);
  // Having no cleared layer has a text of its own, different from the `challenge_abyss_no_count`
  // shown when the attempts are used up.
  expect(toasts).toEqual([textByKey('challenge_abyss_no_count1')]);
});

it('a sweep spends one attempt on the best run', async () => {
  const fight = await openPage(withAbyss({ abysmHistoryMax: 6 }));
  const before = countOf(fight.record, Item.wallStones);
  // The second tap comes with no `fight.run` in between and must not be charged: the label ends at
  // 1/2, not at 0/2.
  tap(SWEEP);
  tap(SWEEP);
  fight.run(1);
  expect(Core.gui.has(UIID.AwardDialog)).toBe(true);
  expect(ItemManager.Instance.GetItemCount(Item.wallStones)).toBeGreaterThan(before);
  expect(textOf('AbyssChallenge/LevelDayTimeNum')).toBe('1/2');
  expect(textOf('LevelNumBg/LevelNums')).toBe(textByKey('morv_tips_3', 6));
});

it("the phantom's screen claims every reached reward with one tap, and leads into the battle", async () => {
  const fight = await openPage(withPhantom(5));
  expect([textOf('BossChallenge/CopyLevel/Level'), shows(`${PHANTOM_ENTRY}/RedPoint`)]).toEqual([
    'Lv.5',
    true,
  ]);
  press(fight, PHANTOM_ENTRY);
  expect(find('BuffContainer').children.filter(isShown)).toHaveLength(3);
  expect(find('BossContainer').children).toHaveLength(1);
  expect(marked('Waiting')).toEqual([true, true, true, false]);

  // One cell is pressed, but all three waiting tiers must turn to `over`. The fourth stays
  // unmarked because level 5 has not reached it, and with nothing left to claim the badge on the
  // page goes out.
  press(fight, find('Bottom/Panel/Reward').find('Item02')!);
  expect(Core.gui.has(UIID.AwardDialog)).toBe(true);
  // Compares the client's count with the server's record, so a reward that reached one side alone
  // would fail here.
  expect(ItemManager.Instance.GetItemCount(Item.wallStones)).toBe(countOf(fight.record, Item.wallStones));
  expect(marked('over')).toEqual([true, true, true, false]);
  expect([marked('Waiting').includes(true), shows(`${PHANTOM_ENTRY}/RedPoint`)]).toEqual([false, false]);

  Core.gui.remove(UIID.AwardDialog);
  fight.run(1);
  tap('Bottom/Panel/BtnEntry');
  await fight.eventually(hasBegun);
  expect([Combat.model.isPhantom, Core.gui.has(UIID.PhantomBossInfo)]).toEqual([true, false]);
});

it('the phantom refuses a player without attempts, whatever their title adds', async () => {
  // The title raises the total and not what is left: 3 attempts plus 2 make the 5 in "0/5", while
  // the remaining count stays 0 and the battle is refused.
  vi.spyOn(ExcelMPlayerTitle.Inst, 'getBossCount').mockReturnValue(2);
  const fight = await openPage(withPhantom(0, 0));
  const toasts = watchToasts();
  expect(textOf('BossChallenge/LevelDayTimeNum')).toBe('0/5');
  press(fight, PHANTOM_ENTRY);
  expect(textOf('Bottom/Panel/BtnEntry/CountLabel')).toBe('(0/5)');
  press(fight, 'Bottom/Panel/BtnEntry');
  expect(toasts).toEqual([textByKey('phantom_no_times')]);
  press(fight, 'Bottom/BtnClose');
  expect(Core.gui.has(UIID.PhantomBossInfo)).toBe(false);
});

it("the phantom's screen turns to the next boss when the day ends", async () => {
  const fight = await openPage(withPhantom(5));
  press(fight, PHANTOM_ENTRY);
  const name = textOf('Container/Title/BossName');
  // Together with the clock, this widens the gap between the boss's stored time and the present by
  // ten days. The screen stays open and gets no tap, so it has to turn to the next boss by itself
  // while the client runs.
  SPlayer.Inst.hPhantom.monster!.time -= 9 * DAY;
  fight.world.clock.advance(DAY);
  fight.run(2);
  expect(textOf('Container/Title/BossName')).not.toBe(name);
  // Level 5 was reached against the previous boss and must not leave rewards waiting under the new
  // one.
  expect(marked('Waiting')).not.toContain(true);
});

it('the page shows the next boss when it is opened again after midnight', async () => {
  const fight = await openPage(withPhantom(5));
  // Leaves the page before the day changes, so this covers the refresh on opening, where the test
  // above covers a screen that stays open. The old boss's Lv.5 must give way to Lv.0.
  press(fight, 'ToggleFight');
  SPlayer.Inst.hPhantom.monster!.time -= 9 * DAY;
  fight.world.clock.advance(DAY);
  press(fight, 'ToggleChallenge');
  expect(textOf('BossChallenge/CopyLevel/Level')).toBe('Lv.0');
});

it("the phantom's sweep, which has no button, pays the best tier once for a double tap", async () => {
  const fight = await openPage(withPhantom(5));
  const before = countOf(fight.record, Item.wallStones);
  expect(shows('BossChallenge/BtnQuickSweep')).toBe(false);
  // With the button hidden there is nothing to tap, so the sweep is called on the view's
  // controller. Two calls in a row must take one attempt, from 3 to 2.
  const { ctrl } = find('BossChallenge').getComponent(BossChallengeView)!;
  ctrl.btnSweep();
  ctrl.btnSweep();
  fight.run(1);
  expect(ItemManager.Instance.GetItemCount(Item.wallStones)).toBeGreaterThan(before);
  expect(textOf('BossChallenge/LevelDayTimeNum')).toBe('2/3');
});
