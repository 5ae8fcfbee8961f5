/*
 * These tests check a battle's end screen, the doubled reward behind its button, and the steps
 * that run once the screen is left. Screen tests go through `finish`, which starts a battle
 * without waves, sets the wall and wave count, dispatches the outcome and hands back the fight
 * with the dialog at rest. The reward tests then compare three views: the cells on screen, the
 * items the player holds, and the record and requests reached through the fight. The last group
 * skips the screen and calls `afterVictory` and `afterDefeat` from the city. Spies sit on shared
 * singletons, so they are restored after each test.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { Combat } from '#game/battle/Combat';
import { afterDefeat, afterVictory } from '#game/battle_ui/end/afterBattle';
import { giftAdvice } from '#game/battle_ui/end/freeHelp';
import { patrolIncomeText } from '#game/battle_ui/end/patrolIncome';
import { PropItemView } from '#game/city/cells/PropItemView';
import { EquipItemView } from '#game/equip/cells/EquipItemView';
import { openWaitingOffer } from '#game/recharge/quietOffers';
import { AdSign } from '#game/shop/AdSign';
import { FreeSign } from '#game/shop/FreeSign';
import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { textByKey } from '#main/lang/textByKey';
import { Item } from '#main/player/items/Item';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { SDKMgr } from '#main/sdk/SDKMgr';
import { systemConfigs } from '#main/tables/initConfig';
import { UIe } from '#main/ui/RES';
import { UIID } from '#main/ui/UIID';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { enterCity, type FightOptions, startFight } from '#tests/battle/fight';
import { press } from '#tests/battle/screens/controls';
import { eachShows, find, shown as findShown, isShown, textOf } from '#tests/engine/headless';
import { expectError } from '#tests/log';
import { watchToasts } from '#tests/ui/toasts';

/**
 * The request that claims the second reward. Tests drop it or its reply on `fight.line`, and count
 * how often it was sent.
 */
const DOUBLE = 'global_watch_ad';

/** A passed level whose boxes are open. */
const OPENED = {
  time: 1,
  passCount: 1,
  pipeCount: 20,
  pickReward1: true,
  pickReward2: true,
  pickReward3: true,
};

/** Ends a battle with this much of the wall left, and waits for the end screen to come to rest. */
async function finish(wallPercent: number, options: FightOptions = {}) {
  // The options are spread last, so a test can replace the level or even the lack of waves.
  const fight = await startFight({ level: 7, waves: false, ...options });
  const { model } = Combat;
  fight.run(1);
  // Zero is falsy and stands for a defeat: the wave count stays at 5 instead of the full total,
  // and GameFailed is dispatched below.
  model.combatData.pipeCount = wallPercent ? Combat.enemySystem.totalWave : 5;
  // The method receives a change in health, not the health left: 48 percent passes -0.52 of the
  // maximum. A full wall needs no change.
  if (wallPercent < 100)
    model.setDefensiveWallRemainingHP(model.defensiveWallMaxHP * (wallPercent / 100 - 1));
  Core.message.dispatchEvent(wallPercent ? 'GameSuccess' : 'GameFailed');
  // Time is advanced only after the dialog exists, so the two seconds go to its own animation and
  // not to its loading.
  await fight.eventually(() => fight.screen(UIID.CombatEndDialog));
  fight.run(2);
  return fight;
}

/**
 * Reads the data behind the item cells. Equipment has cells of another class and is missing from
 * this list.
 */
const cells = () =>
  find('PropsLayout')
    .getComponentsInChildren(PropItemView)
    .map(({ ctrl }) => ctrl.getData());
const coinsShown = () => cells().find(({ id }) => id === Item.coins)!.num;
/**
 * What the player owns, apart from what the cells claim, so that a test can tell a real grant from
 * a changed number.
 */
const coinsHeld = () => SPlayer.Inst.hItems.getItemById(Item.coins, true).count.value;

/**
 * Makes the double cost a video and fakes its end. The chosen callback runs synchronously inside
 * the tap; without an outcome the video stays open, and a test can fire a callback later from the
 * recorded request.
 */
function playVideo(outcome?: 'success' | 'fail' | 'error') {
  vi.spyOn(ShopManager.Instance, 'checkAD').mockReturnValue(false);
  return vi.spyOn(SDKMgr.Inst, 'openAd').mockImplementation((request) => outcome && request[outcome]?.());
}

// The spies replace methods of objects that outlive a test, so a leftover one would change the
// price or the video of the next.
afterEach(() => {
  vi.restoreAllMocks();
});

describe('the end screen', () => {
  // The fractions pin the edges: 99.5 must still earn three stars and 49.5 two, while 48 earns
  // one.
  it.each([
    [99.5, [true, true, true]],
    [49.5, [true, true, false]],
    [48, [true, false, false]],
  ])('gives a wall at %d percent the stars %j', async (percent, stars) => {
    await finish(percent);
    expect(eachShows('Stars_1', 'Stars_2', 'Stars_3')).toEqual(stars);
    // The patrol income under `hourRewards` appears along with the third star and is hidden
    // without it.
    expect(eachShows('ArtTitleVictory', 'FailForm', 'wybq', 'hourRewards')).toEqual([
      true,
      false,
      false,
      stars[2],
    ]);
  });

  it('shows what the newest three-star level adds to the patrol', async () => {
    await enterCity({ level: 3 });
    systemConfigs.ThreeStar_Pass = 10;
    // Levels 1 and 3 count as three-star passes, while 99 leaves level 2 out. Two levels at 10
    // percent turn 100 into 120, of which the newest adds 10.
    for (const [i, hpRate] of [100, 99, 100].entries())
      SPlayer.Inst.hPve.updateOneLevel({ ...OPENED, levelId: i + 1, hpRate });
    expect(patrolIncomeText(100)).toBe(
      '<outline width=3 color=black>120<color=#00ff00>(+10)</color>/小时</>',
    );
    // For a base of 2 the same 20 percent gives 2.4, shown as 2, and the newest level's share of
    // 0.2 vanishes, so no bonus is printed.
    expect(patrolIncomeText(2)).toBe('<outline width=3 color=black>2/小时</>');
  });

  it('leads from a defeat to the page that makes the player stronger', async () => {
    const fight = await finish(0);
    expect(eachShows('FailForm', 'VictoryForm', 'btn1', 'btn2', 'btn3')).toEqual([
      true,
      false,
      true,
      true,
      true,
    ]);
    // There are pieces to wear, but neither scrolls nor gems.
    expect(eachShows('btn1/Up', 'btn2/Up', 'btn3/Up')).toEqual([true, false, false]);
    press(fight, 'btn3');
    await fight.eventually(() => fight.isInCity);
    // The gem page opens after the city has been entered, hence two separate waits.
    await fight.eventually(() => !!findShown('gemstoneScroll'));
    expect(findShown('equipScroll')).toBeUndefined();
  });

  it('tells a beaten player of chests first, and then of rewards of tasks', async () => {
    await finish(0);
    expect(textOf('Advice')).toBe(lang.format('end_claimTasks'));
    // Level 6 now has one unopened box, which must outrank the task rewards that were advised a
    // moment ago.
    SPlayer.Inst.hPve.updateOneLevel({ ...OPENED, levelId: 6, hpRate: 100, pickReward1: false });
    expect(giftAdvice()).toBe('end_openChests');
  });

  it('offers only a centred OK and advice to a player who has passed just one level', async () => {
    await finish(0, { level: 2 });
    expect(eachShows('BtnDoubleFree', 'wybq', 'BtnSureF')).toEqual([false, false, true]);
    expect(find('BtnSureF').x).toBe(0);
    expect(textOf('Advice')).toBe(lang.format('end_upgradeSpells'));
  });
});

describe('the doubled reward', () => {
  it.each([
    ['a video', false],
    ['nothing', true],
  ])('that costs %s says so on its button', async (_, isSpared) => {
    // The answer is fixed before the battle starts, so it already holds when the button is set up.
    // True means that no video is needed.
    vi.spyOn(ShopManager.prototype, 'checkAD').mockReturnValue(isSpared);
    await finish(100);
    // Both signs exist under the button in either case, so the test must look at their visibility
    // and not at their presence.
    const signs = [AdSign, FreeSign].map((sign) => find('BtnDoubleFree').getComponentInChildren(sign)!);
    expect(signs.map(({ node }) => isShown(node))).toEqual([!isSpared, isSpared]);
  });

  it('grants the rewards again, shows them doubled and counts the video', async () => {
    const fight = await finish(100);
    // The first share is already among the held coins here. Doubling therefore adds one reward to
    // them, while the screen goes from one reward to two.
    const [reward, held] = [coinsShown(), coinsHeld()];
    playVideo('success');
    press(fight, 'BtnDoubleFree');
    expect([coinsShown(), coinsHeld()]).toEqual([2 * reward, held + reward]);
    expect(SPlayer.Inst.hGlobal.adList.getAdCount(11)).toBe(1);
    expect([find('BtnDoubleFree').active, find('BtnSure').x]).toEqual([false, 0]);
  });

  it('grants a second piece of equipment, but changes only the counts of items', async () => {
    const fight = await finish(100, { level: 4 });
    const pieces = () => find('PropsLayout').getComponentsInChildren(EquipItemView).length;
    // Sums the counts in the record, so a second copy is noticed whether it raises a count or adds
    // an entry.
    const held = () => Object.values(fight.record.equipments).reduce((sum, { count }) => sum + count, 0);
    const before = held();
    expect(pieces()).toBe(1);
    press(fight, 'BtnDoubleFree');
    fight.run(2);
    // The screen keeps its single equipment cell although the record has gained a piece.
    expect([pieces(), held()]).toEqual([1, before + 1]);
  });

  it('stays in view until it is collected, also where it is free', async () => {
    const fight = await finish(100);
    const held = coinsHeld();
    const reward = coinsShown();
    press(fight, 'BtnDoubleFree');
    await fight.eventually(() => coinsShown() === 2 * reward);
    // Five idle seconds show that the dialog doesn't close by itself after a doubling.
    fight.run(5);
    expect(fight.screen(UIID.CombatEndDialog)).toBeDefined();
    press(fight, 'BtnSure');
    await fight.eventually(() => fight.isInCity);
    // Collecting adds nothing more: the coins have grown by the one extra reward from the
    // doubling.
    expect(coinsHeld()).toBe(held + reward);
  });

  it('can be tried again after a closed video, a broken one and a lost request', async () => {
    const fight = await finish(100);
    const reward = coinsShown();
    const toasts = watchToasts();
    for (const outcome of ['fail', 'error'] as const) {
      playVideo(outcome);
      press(fight, 'BtnDoubleFree');
    }
    // A closed video and a broken one have different messages, and neither blocks the next tap.
    expect(toasts).toEqual([textByKey('combat_card_ad_watch_error1'), textByKey('double_bonus_ad_error')]);
    playVideo('success');
    expectError(/network error/);
    // The claim never arrives, so nothing is granted and the screen must keep the single reward
    // until the next tap succeeds.
    fight.line.lose(DOUBLE, 'request');
    press(fight, 'BtnDoubleFree');
    fight.run(5);
    expect(coinsShown()).toBe(reward);
    press(fight, 'BtnDoubleFree');
    expect(coinsShown()).toBe(2 * reward);
  });

  it.each([
    ['at once', []],
    ['at the next tap, if the record is lost too', ['request']],
  ] as const)('that was granted unheard shows %s, and costs one use', async (_, losses) => {
    const fight = await finish(100);
    const [reward, held] = [coinsShown(), coinsHeld()];
    playVideo('success');
    expectError(/network error/);
    fight.line.lose(DOUBLE, 'reply');
    // With an empty list nothing is lost here, so the record can be fetched and the doubling shows
    // at once. With 'request' this fetch fails too, and the screen learns of the grant at the next
    // tap.
    fight.line.lose('global_get_character', ...losses);
    press(fight, 'BtnDoubleFree');
    expect(coinsShown()).toBe(losses.length ? reward : 2 * reward);
    if (losses.length) press(fight, 'BtnDoubleFree');
    // One sent claim in both cases: the second tap finds the grant already made and doesn't ask
    // for another.
    expect([coinsShown(), coinsHeld(), fight.line.sent(DOUBLE)]).toEqual([
      2 * reward,
      held + reward,
      [expect.anything()],
    ]);
    expect(fight.record.character.global.adList[11].count).toBe(1);
  });

  it('ignores taps during the video, and is still granted if the screen has closed by its end', async () => {
    const fight = await finish(100);
    const [reward, held] = [coinsShown(), coinsHeld()];
    // No outcome is given, so the video is still running during both taps and while the screen
    // closes.
    const video = playVideo();
    press(fight, 'BtnDoubleFree');
    press(fight, 'BtnDoubleFree');
    expect(video).toHaveBeenCalledOnce();
    press(fight, 'BtnSure');
    // Ends the video by hand after the dialog was confirmed. The callback must not depend on the
    // screen.
    video.mock.calls[0][0].success!();
    await fight.eventually(() => fight.isInCity);
    expect(coinsHeld()).toBe(held + reward);
  });

  it('is refused beyond the daily limit', async () => {
    const fight = await finish(100, {
      build({ character }) {
        character.global.adList[11] = { id: '11', count: 999 };
      },
    });
    const toasts = watchToasts();
    press(fight, 'BtnDoubleFree');
    // The non-digit before the zero rules out a text such as 10/20: exactly none may be left,
    // although the count of 999 lies far beyond the limit.
    expect(textOf('DoubleNum')).toMatch(/\D0\/\d+$/);
    // The refusal happens before any request is sent.
    expect([toasts, fight.line.sent(DOUBLE)]).toEqual([[textByKey('number_of_times_used_up')], []]);
  });
});

describe('after the end screen', () => {
  it('a victory starts the guide of the level just passed, around the gift of the shop', async () => {
    await enterCity();
    const guides = vi.spyOn(Morv.mainUICtrl, 'openGuideNode');
    // The stub never runs the callback it receives, which lets the test see what waits for the
    // gift.
    const sendOpenGiftInShop = vi
      .spyOn(ShopManager.Instance, 'sendOpenGiftInShop')
      .mockImplementation(() => {});

    SPlayer.Inst.hGlobal.max_level = systemConfigs.GemBox_Unlocking;
    afterVictory();
    expect(sendOpenGiftInShop).toHaveBeenLastCalledWith(undefined, true);
    SPlayer.Inst.hGlobal.max_level = systemConfigs.TeamRaid_unlock;
    afterVictory();
    // After both victories just one guide has started. The guide for TeamRaid_unlock was handed
    // over as a callback and starts when that is called below.
    expect(guides.mock.calls).toEqual([['40021', true]]);
    sendOpenGiftInShop.mock.lastCall![0]!();
    expect(guides).toHaveBeenLastCalledWith('5003', true);
  });

  it("the shop's gift waits for the return to the city, also if the page closes before", async () => {
    const fight = await enterCity({ level: 16 });
    const opened = vi.spyOn(UIMgrCmpt.Instance, 'openUnasked').mockImplementation(() => {});
    const gifts = () => opened.mock.calls.filter(([panel]) => panel === UIe.Prefab.giftInShop).length;
    ShopManager.Instance.setOpenGiftInShop(15);
    afterVictory();
    // A fresh ShopManager also reports the waiting gift, so the mark is kept outside the instance
    // and survives the page being closed.
    expect([gifts(), new ShopManager().openGiftInShop]).toEqual([0, true]);
    // The count is cumulative: the first press opens the gift, and the second must not open it
    // again.
    for (const shown of [1, 1]) {
      press(fight, 'ToggleFight');
      expect(gifts()).toBe(shown);
    }
  });

  it("the first victory runs the level list's waiting guide step once", async () => {
    await enterCity({ level: 2 });
    const step = vi.fn();
    UIMgrCmpt.Instance.Guide2004 = step;
    afterVictory();
    afterVictory();
    // The field holds first the waiting step and then `true`, which marks it as done and keeps the
    // second victory from calling it.
    expect([step.mock.calls.length, UIMgrCmpt.Instance.Guide2004]).toEqual([1, true]);
  });

  it('a defeat offers the first gift at the next return to the city, once a day, and only to newcomers', async () => {
    await enterCity();
    systemConfigs.First_Charge_Unlocking = 5;
    const opened = vi.spyOn(UIMgrCmpt.Instance, 'openUnasked').mockImplementation(() => {});
    // With the unlocking level at 5, 4 is too early and 9 is too late. The first 5 gets the offer,
    // the second falls on the same day and gets none.
    const offers = [4, 9, 5, 5].map((level) => {
      SPlayer.Inst.hGlobal.max_level = level;
      afterDefeat();
      const atOnce = opened.mock.calls.length;
      openWaitingOffer();
      return [atOnce, opened.mock.calls.length];
    });
    // The pairs are running totals before and after `openWaitingOffer`. In the third, 0 then 1
    // shows that the defeat itself opens nothing.
    expect(offers).toEqual([
      [0, 0],
      [0, 0],
      [0, 1],
      [1, 1],
    ]);
  });
});
