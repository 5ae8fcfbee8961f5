/*
 * Drives the Morv screens through taps and compares what they show with the record on the server.
 * Each test begins with withRecord, which prepares the player's season record, logs in and opens
 * the main screen. From there the tests choose and save decks, claim rewards, and start battles.
 * Several move the server's clock over the end of a season while a screen or dialog is open.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { widgetOf } from '#engine/layout';
import { stage } from '#engine/Stage';
import { Combat } from '#game/battle/Combat';
import { MorvSelectCardCmpt } from '#game/modes/morv/deck/MorvSelectCardCmpt';
import { MorvSelectCmpt } from '#game/modes/morv/deck/MorvSelectCmpt';
import { MorvMgr } from '#game/modes/morv/MorvMgr';
import { SkillSelectMgr } from '#game/modes/morv/SkillSelectMgr';
import { MorvmainCmpt } from '#game/modes/morv/screen/MorvmainCmpt';
import { MorvRewardItemCmpt } from '#game/modes/morv/screen/MorvRewardItemCmpt';
import { PhantomBuffItemCmpt } from '#game/modes/morv/screen/PhantomBuffItemCmpt';
import { PhantomTipsCmpt } from '#game/modes/morv/screen/PhantomTipsCmpt';
import { GameTime } from '#main/core/time/GameTime';
import { WEEK } from '#main/core/time/seconds';
import { lang } from '#main/lang/Language';
import { textByKey } from '#main/lang/textByKey';
import { SPlayer } from '#main/player/SPlayer';
import { UIID } from '#main/ui/UIID';
import { recordIn } from '#server/morv/seasons';
import type { Fight } from '#tests/battle/fight';
import { find, isOpen, isShown, tap } from '#tests/engine/headless';
import { expectError } from '#tests/log';
import { watchToasts } from '#tests/ui/toasts';
import { hasBegun } from '#tools/battle/staging';
import { enterAs, press, serverRecord } from './morv';

const WRITE = 'task_limitRankWrite';

/**
 * Both helpers look the widget up anew on each call, so a test never holds one from a screen that
 * has since been closed.
 */
const screen = () => widgetOf(find('morvmain'), MorvmainCmpt);
const card = (name: string) => widgetOf(find(name), MorvSelectCardCmpt);

afterEach(() => void vi.restoreAllMocks());

/**
 * The fields are merged into this week's record, and passed replaces the campaign level that
 * enterAs has set, because this build runs after its own.
 */
async function withRecord(fields: object = {}, passed = 14): Promise<Fight> {
  const fight = await enterAs({
    build(player, { clock }) {
      player.character.global.max_level = passed;
      Object.assign(recordIn(player, clock.week)!, fields);
    },
  });
  fight.run(1);
  press(fight, 'morvBtn');
  return fight;
}

it('leads from an empty deck to the battle, which takes only what was saved', async () => {
  const fight = await withRecord();
  const toasts = watchToasts();
  // Closing the deck without saving discards 101_0, so the start is refused with a toast, and the
  // card is unchecked when the deck is opened again.
  press(fight, 'onTapSelect', '101_0', 'morvSelect/bg/BtnClose', 'gotoBtn');
  expect(toasts).toEqual([lang.format('morvtip05')]);

  press(fight, 'onTapSelect', 'skill164');
  expect(isShown(card('101_0').checkmask)).toBe(false);
  press(fight, 'skill105', '107_1');
  // 107_1 has brought its skill 105_0 along, and now marks 106_1 as excluded.
  expect([card('105_0').checkmask, card('106_1').huchi].map(isShown)).toEqual([true, true]);
  press(fight, 'onTapChangePage2', '217_1', 'onTapSave');
  expect(serverRecord(fight).cardList).toEqual(['105_0', '107_1', '217_1']);
  expect([isOpen('morvSelect'), screen().label.string]).toEqual([false, lang.format('yixuan', '3/20')]);

  press(fight, 'gotoBtn', 'cancel');
  expect(Combat.model).toBeFalsy();
  // The toggle keeps its effect although the dialog is cancelled: the next tap on gotoBtn starts
  // without a confirmation.
  press(fight, 'gotoBtn', 'Toggle', 'cancel');
  // Saving the deck used the same command, so earlier posts are cleared before the writes are
  // counted. Two quick taps must send just one.
  fight.line.posts.length = 0;
  tap('gotoBtn');
  tap('gotoBtn');
  expect(fight.line.sent(WRITE)).toHaveLength(1);
  await fight.eventually(hasBegun);
  expect([Combat.model.isMorv, isOpen('morvmain')]).toEqual([true, false]);
});

it('keeps the deck on the screen when its saving is lost', async () => {
  const fight = await withRecord();
  const toasts = watchToasts();
  // The error must be announced before it is logged.
  expectError(/network error/);
  fight.line.lose(WRITE, 'request');
  press(fight, 'onTapSelect', '102_1', 'onTapSave');
  fight.run(8);
  expect(toasts).toEqual([textByKey('network_error')]);
  // The character is fetched a second time, yet the chosen deck survives on the screen, so a
  // second tap on onTapSave can send it.
  expect(fight.line.sent('global_get_character')).toHaveLength(2);
  press(fight, 'onTapSave');
  expect(SkillSelectMgr.Instance.skillsServer).toEqual(['101_0', '102_1']);
});

it('claims all reached rewards with one tap', async () => {
  const fight = await withRecord({ maxLevel: 7 });
  const rows = stage.root.getComponentsInChildren(MorvRewardItemCmpt).slice(0, 3);
  expect(screen().maxLvLb.string).toBe('Lv.7');
  // The rewards stand at levels 1, 5 and 15. Level 7 fills the first bar, and covers (7 - 5) / (15
  // - 5) = 0.2 of the way from the second to the third.
  expect(rows.map((row) => row.phantomProgressBar.progress)).toEqual([1, expect.closeTo(0.2), 0]);
  expect(rows.map((row) => isShown(row.getNode))).toEqual([true, true, false]);
  press(fight, 'getNode');
  expect(fight.screen(UIID.AwardDialog)).toBeDefined();
  expect(rows.map((row) => isShown(row.okNode))).toEqual([true, true, false]);
  // The claims are stored under the level of each reward. With both taken, no red mark remains.
  expect([serverRecord(fight).pickList, MorvMgr.Instance.checkRed()]).toEqual([{ 1: 1, 5: 1 }, false]);
});

it('explains the tiers and the buffs', async () => {
  const fight = await withRecord();
  const toasts = watchToasts();
  press(fight, 'onTapStage1', 'onTapStage2', 'onTapStage3');
  // At level 14 the first tier gives no toast, while the others name the levels 15 and 30 that
  // they need.
  expect(toasts).toEqual([lang.format('morvtip03', 15), lang.format('morvtip03', 30)]);
  SPlayer.Inst.hGlobal.max_level = 40;
  press(fight, 'onTapStage2', 'onTapStage3');
  expect(toasts.slice(2)).toEqual([lang.format('morvtip02'), lang.format('morvtip01')]);
  for (const [i, badge] of screen().buffList.children.entries()) {
    tap(badge);
    fight.run(0.6);
    const note = widgetOf(find('phantomTips'), PhantomTipsCmpt).activationLabel.node;
    const { activationLabel, arrowNode_2 } = widgetOf(badge, PhantomBuffItemCmpt);
    expect([isShown(note), isShown(arrowNode_2)]).toEqual([i === 0, i === 0]);
    expect(activationLabel.string).toBe(i === 0 ? lang.format('jrjc') : '');
    // Each note is closed before the next badge is tapped, so find meets only the current one.
    press(fight, 'phantomTips/BtnClose');
  }
});

it('lets nobody in while the season settles', async () => {
  // A stopTime of 1 is long past, which puts the season into its settling phase. Both buttons must
  // then answer with the same toast.
  const fight = await withRecord({ cardList: ['101_0'], stopTime: 1 });
  const toasts = watchToasts();
  press(fight, 'gotoBtn', 'onTapSelect');
  expect([screen().djsLabel.string, ...toasts]).toEqual(
    (['JSZ', 'morvtip06', 'morvtip06'] as const).map((key) => lang.format(key)),
  );
});

it('shows the new season after a start that came too late for the old one', async () => {
  const fight = await withRecord({ cardList: ['101_0'], maxLevel: 3 });
  const { clock } = fight.world;
  // Three seconds remain in the season, and GameTime is set to agree with the server. The dialog
  // opens in time, but its confirmation arrives after the end.
  clock.set(clock.week + WEEK - 3);
  GameTime.Init(clock.now);
  const boss = screen().namelabel.string;
  const toasts = watchToasts();
  press(fight, 'gotoBtn');
  clock.advance(3);
  press(fight, 'confirm');
  expect([toasts, Combat.model]).toEqual([[lang.format('morv_refused')], undefined]);
  fight.run(8);
  expect([screen().namelabel.string === boss, screen().maxLvLb.string]).toEqual([false, 'Lv.0']);
  // The deck has moved into the new season, so this start needs no new choice of cards.
  press(fight, 'gotoBtn', 'confirm');
  await fight.eventually(hasBegun);
});

it('gives an open deck the size of the new season', async () => {
  // The record still has tier 1, while campaign level 40 earns tier 3 next week. The open deck
  // must grow from 20 to 24 places and keep its chosen card.
  const fight = await withRecord({ rankType: 1 }, 40);
  const { clock } = fight.world;
  clock.set(clock.week + WEEK - 3);
  GameTime.Init(clock.now);
  press(fight, 'onTapSelect', '101_0');
  const size = () => widgetOf(find('morvSelect'), MorvSelectCmpt).label.string;
  expect(size()).toBe(lang.format('yixuan', '1/20'));
  clock.advance(3);
  fight.run(8);
  expect(size()).toBe(lang.format('yixuan', '1/24'));
});
