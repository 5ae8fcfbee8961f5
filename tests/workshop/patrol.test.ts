/*
 * Plays the patrol screen through taps and then checks its labels, its reward list and the
 * player's record. inCity prepares the record and enters the city, onPatrol also opens the screen,
 * and screen and listed read what it shows. A patrol gets its age either from a backdated start or
 * from a system clock that is moved on. Coins start at zero, so the balance is what claims and
 * sweeps have paid. The amounts rest on 240 coins an hour plus 2% for each three-star level, so
 * five such levels give 264.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { stage } from '#engine/Stage';
import { Combat } from '#game/battle/Combat';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { FactoryPatrolMainCmpt } from '#game/castle/workshop/patrol/FactoryPatrolMainCmpt';
import { patrolRewards } from '#game/castle/workshop/patrol/patrolRules';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { bookCard } from '#game/recharge/cards/bookCard';
import { Core } from '#main/core/Core';
import { HOUR } from '#main/core/time/seconds';
import { lang } from '#main/lang/Language';
import { MainTask } from '#main/net/contracts/tasks';
import { Item } from '#main/player/items/Item';
import { Card } from '#main/player/progress/monthCards';
import type { GlobalPart } from '#main/player/records';
import { UIID } from '#main/ui/UIID';
import { setCount } from '#server/player/items';
import { leave } from '#tests/battle/core/helpers';
import { enterCity, startFight } from '#tests/battle/fight';
import { find, isShown, tap, textOf } from '#tests/engine/headless';
import { expectError } from '#tests/log';
import { owned } from '#tests/player/owned';
import { stubFeatures } from '#tests/stubFeatures';
import { TappingPlayer } from '#tests/ui/TappingPlayer';

/**
 * Goes into the month card fields, where it keeps a card valid for the whole test.
 */
const NEVER = 2 ** 32;

afterEach(() => vi.restoreAllMocks());

interface Setup {
  /** How long the patrol has lasted; without it, the patrol is still locked. */
  seconds?: number;
  /** How many of the five passed levels have three stars. */
  perfect?: number;
  stamina?: number;
  global?: Partial<GlobalPart>;
}

async function inCity({ seconds, perfect = 5, stamina = 60, global }: Setup): Promise<TappingPlayer> {
  const game = await enterCity({
    level: 6,
    build(player, { clock }) {
      const { character } = player;
      const chests = { pickReward1: true, pickReward2: true, pickReward3: true };
      // Writes one record per level from 1 to `perfect`: 20 goes beyond the five passed levels,
      // and 0 writes none.
      for (let levelId = 1; levelId <= perfect; levelId++)
        character.pve[levelId] = { levelId, hpRate: 100, time: 1, passCount: 1, pipeCount: 20, ...chests };
      // The spread comes last, so a value in the test's `global` wins over the sweep level set
      // here.
      Object.assign(character.global, { max_sweep_level: perfect, ...global });
      // Counted in seconds, like the clock. A `seconds` of 0 would count as missing, so tests that
      // want a started patrol with nothing to claim yet pass 1.
      if (seconds) character.studio.lastPatalTime = clock.now - seconds;
      setCount(player, Item.coins, 0);
      setCount(player, Item.stamina, stamina);
    },
  });
  return new TappingPlayer(game);
}

async function onPatrol(setup: Setup): Promise<TappingPlayer> {
  const player = await inCity(setup);
  await player.tap('BtnSweep');
  return player;
}

/**
 * Looked up anew on each call, so a test reads the screen that is open now. It has to be open: the
 * `!` only silences the type check.
 */
const screen = () => stage.root.getComponentInChildren(FactoryPatrolMainCmpt)!;
const listed = () => screen().list1.children.map((node) => node.getComponent(ItemCmpt)!.getNum);

it('the patrol earns from the moment its level is passed, and its button shows what waits', async () => {
  const fight = await startFight({ level: 5 });
  // No wave is fought here. The count is set to the total and the victory is announced by hand.
  Combat.model.combatData.pipeCount = Combat.enemySystem.totalWave;
  Core.message.dispatchEvent('GameSuccess');
  leave(fight);
  expect(fight.record.character.studio.lastPatalTime).toBeDefined();
  vi.setSystemTime(Date.now() + 2 * HOUR * 1000);
  await fight.reload();
  // One level adds 2%: 2 * 240 * 1.02 = 489.6, and the button shows the whole coins, 489.
  const withUnhurtLevel = Math.floor(2 * 240 * 1.02);
  expect(isShown(find('BtnSweep/load'))).toBe(true);
  expect(textOf('BtnSweep/load/coins')).toBe(String(withUnhurtLevel));
});

it('the first visit starts the patrol, which earns nothing before its first hour', async () => {
  const player = await onPatrol({});
  expect([isShown(screen().patrolNode), screen().lab_10002.string]).toEqual([true, '264/小时']);
  // Only whole hours count, so after 59 minutes the progress is still 0 and a claim brings a toast
  // instead of coins.
  vi.setSystemTime(Date.now() + 59 * 60_000);
  await player.tap('claimBtn');
  expect([screen().pb.progress, isShown(screen().noEarnNode)]).toEqual([0, true]);
  expect(player.toasts).toEqual([lang.format('myklq')]);

  // The sixtieth minute completes the first of eight hours. Nothing is tapped, so the open screen
  // has to notice this by itself.
  vi.setSystemTime(Date.now() + 60_000);
  await player.wait(0.1);
  expect([screen().pb.progress, isShown(screen().noEarnNode), listed()]).toEqual([
    1 / 8,
    false,
    [264, 33, 1],
  ]);
});

it('a full patrol lights the button, pays what it showed once, and carries fractions over', async () => {
  const player = await inCity({ seconds: 30 * HOUR });
  const isLit = () => isShown(find('BtnSweep/RedPoint'));
  expect(isLit()).toBe(true);
  await player.tap('BtnSweep');
  expect([screen().pbDesc.string, screen().pb.progress]).toEqual([lang.format('patrolend'), 1]);
  // The 30 hours are cut to 8: 8 * 264 = 2112 coins, 8 * 33 = 264, and 8 * 1.1 = 8.8, of which 8
  // are shown.
  expect(listed()).toEqual([2112, 264, 8]);

  // The first tap isn't awaited, so the second one comes before the claim has been answered.
  tap('claimBtn');
  await player.tap('claimBtn');
  expect([owned(Item.coins), isLit(), screen().rewardCount]).toEqual([2112, false, 0]);
  // The rest of 8.8 is kept for the next claim. In binary, 8.8 - 8 is slightly more than 0.8, so
  // this exact match needs a rounded remainder.
  expect(FactoryMgr.Instance.patalResidueReward[40000]).toBe(0.8);
  // Two more hours earn 2.2, which together with the kept 0.8 make 3.
  expect([patrolRewards(0), patrolRewards(2).at(-1)]).toEqual([[], { id: '40000', count: 3 }]);
});

it('a claim that brings a level shows its new skill', async () => {
  const player = await onPatrol({ seconds: 8 * HOUR });
  await player.tap('claimBtn');
  expect(player.game.screen(UIID.NewUnlockUI)).toBeDefined();
});

it('the list shows the coin that binary fractions would hide', async () => {
  // Twenty levels add 40%: 3 * 240 * 1.4 = 1008. In binary the product can land just below that,
  // and rounding down would then lose a coin.
  const player = await onPatrol({ seconds: 3 * HOUR, perfect: 20 });
  const [coins] = listed();
  await player.tap('claimBtn');
  expect([coins, owned(Item.coins)]).toEqual([1008, 1008]);
});

it('the screen tells what a title and the privilege card add to a claim', async () => {
  const player = await onPatrol({
    seconds: 2 * HOUR,
    global: { PlayerTitle: 26, monthcard_special: NEVER },
  });
  expect(screen().pitch.string).toBe(lang.format('patrol_extra', { val: 65 }));
  // The list leaves the extra out: it shows 2 * 264 = 528, while the claim pays 528 * 1.65 =
  // 871.2, rounded down to 871.
  const [coins] = listed();
  await player.tap('claimBtn');
  expect(owned(Item.coins)).toBe(Math.floor(Number(coins) * 1.65));
});

it('a sweep pays once for a double tap, counts for the main task, and stops at the daily limit', async () => {
  // Nine of ten sweeps are used, so one is left. The patrol is one second old and adds no coins of
  // its own.
  const player = await onPatrol({ seconds: 1, global: { sweepCount: 9 } });
  const setMainTaskDate = vi.fn();
  const restore = stubFeatures({ mainTasks: { setMainTaskDate } });
  expect([screen().lab_quickTime.string, isShown(screen().toggleTen.node)]).toEqual(['1/10', false]);
  tap('quickSweepBtn');
  await player.tap('quickSweepBtn');
  restore();
  expect([owned(Item.stamina), screen().lab_quickTime.string]).toEqual([60 - screen().psCost, '0/10']);
  expect(owned(Item.coins)).toBeGreaterThan(0);
  expect(setMainTaskDate).toHaveBeenCalledWith(MainTask.sweptCoins, owned(Item.coins));

  // Calls the handler directly, whatever state the button is in. With no sweep left, the offer
  // opens and the number of requests stays at one.
  screen().onQuickSweep();
  await player.wait(0.5);
  expect(player.game.line.sent('pve_sweep')).toHaveLength(1);
  expect([isShown(find('specialOfferUI')), player.toasts]).toEqual([true, []]);
});

it('a month card sweeps as often as the stamina allows, without a daily limit', async () => {
  const player = await onPatrol({ seconds: 1, stamina: 29, global: { monthcard: NEVER, sweepCount: 50 } });
  expect([screen().psCostLabel.string, isShown(screen().psInfoGroup)]).toEqual(['5', false]);
  // Ten sweeps would cost 50, but 29 stamina pay for five, hence 25. The 4 left over are too few
  // for another sweep.
  await player.tap('toggleTen');
  expect(screen().psCostLabel.string).toBe('25');
  await player.tap('quickSweepBtn');
  expect([owned(Item.stamina), screen().psCostLabel.string]).toEqual([4, '5']);

  screen().onQuickSweep();
  await player.wait(0.5);
  expect(player.game.line.sent('pve_sweep')).toHaveLength(1);
});

it('follows the monthly cards that are bought from it', async () => {
  await onPatrol({ seconds: 1 });
  // Read right after each purchase without waiting, so the open screen has to follow at once. The
  // privilege card changes only the pitch, the value card only the sweep controls.
  const seen = () => [isShown(screen().toggleTen.node), isShown(screen().psInfoGroup), screen().pitch.string];
  expect(seen()).toEqual([false, true, lang.format('patrol_pitch')]);
  bookCard(Card.privilege);
  expect(seen()).toEqual([false, true, lang.format('patrol_extra', { val: 10 })]);
  bookCard(Card.value);
  expect(seen()).toEqual([true, false, lang.format('patrol_extra', { val: 10 })]);
});

it('without a three-star level there is no sweep', async () => {
  await onPatrol({ seconds: 1, perfect: 0 });
  expect(isShown(screen().sweepNode)).toBe(false);
});

it('a tap after a lost reply does not sweep again before the record is refetched', async () => {
  const player = await onPatrol({ seconds: 1 });
  expectError('pve_sweep');
  // The server carries out the sweep, but the game never hears of it and still shows the old
  // count.
  player.game.line.lose('pve_sweep', 'reply');
  await player.tap('quickSweepBtn');
  // Presses sweep again on every look until the refetched record shows 9/10. A repeat that got
  // through would raise sweepCount above 1.
  await player.game.eventually(() => {
    if (screen().lab_quickTime.string === '9/10') return true;
    screen().onQuickSweep();
  }, 60);
  expect(player.game.record.character.global.sweepCount).toBe(1);
});
