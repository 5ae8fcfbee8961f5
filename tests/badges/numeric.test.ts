/*
 * Checks when the badges of entries and tabs light up, by attaching nodes to the shared `redPoint`
 * and reading whether they are active. Before each test the city is entered with nothing waiting.
 * A test then adds rules, mocks a manager or marks an entry as opened, and compares the nodes or
 * the result of `check`.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { entryBadge } from '#bundles/kit/itemCell';
import { bare } from '#bundles/kit/Layout';
import { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { Sprite } from '#engine/widgets/Sprite';
import { AvyBtnConfigs } from '#game/activity/entries/AvyBtnConfigs';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { WelfareBadge } from '#game/activity/welfare/badges';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { OfferPage } from '#game/recharge/pass/offerPages';
import { SmartGiftPushMgr } from '#game/recharge/push/SmartGiftPushMgr';
import { Badge, type BadgeId, INSIDE, tableBadge } from '#game/redpoint/badges';
import { redPoint } from '#game/redpoint/RedPointMgr';
import { ShopManager } from '#game/shop/ShopManager';
import { GameMgr } from '#game/social/GameMgr';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { enterCity } from '#tests/battle/fight';
import { textOf } from '#tests/engine/headless';

/** The tabs of the activity screen on which something waits. */
let waiting: number[];
// These rules are added once, but read the variable `waiting` each time they run, so a test can
// simply assign a new array. Tab 0 gets no rule here, as it stands for the entry itself.
for (const tab of [1, 2, 3, 4]) redPoint.addRule(Badge.Welfare, () => waiting.includes(tab), tab);

beforeEach(async () => {
  waiting = [];
  await enterCity();
});

/**
 * Builds the least that a badge needs: a node with a child "Number" that has a label. The badge is
 * attached last, when the label is in place.
 */
function dot(id: BadgeId, sub = 0, showNumber = false): Node {
  const [node, number] = [new Node('RedPoint'), new Node('Number')];
  number.addComponent(Label);
  node.addChild(number);
  redPoint.addRed(id, node, showNumber, sub);
  return node;
}

it('some entries are lit until their feature is first opened, whatever their rule says', () => {
  const [firstOpen, inside, other] = [dot(Badge.Spare31), dot(Badge.Spare31, INSIDE), dot(Badge.Races)];
  expect([firstOpen.active, inside.active, other.active]).toEqual([true, false, false]);
  redPoint.markOpened(Badge.Spare31);
  expect(firstOpen.active).toBe(false);
});

it('a feature never opened wears a tag, which something to take turns into a dot', () => {
  const badge = bare((ui) => entryBadge(ui)).create();
  redPoint.addRule(Badge.Spare32, () => waiting.length > 0);
  redPoint.addRed(Badge.Spare32, badge);
  // The tag's visibility, then the dot's: [true, false] is the tag alone, [false, true] the dot
  // alone.
  const look = () => [badge.find('New')!.active, badge.getComponent(Sprite)!.enabled];
  expect([badge.active, ...look()]).toEqual([true, true, false]);
  waiting = [1];
  redPoint.updateRed(Badge.Spare32);
  expect([badge.active, ...look()]).toEqual([true, false, true]);
});

it('what waits on a page that is still locked lights nothing', () => {
  // With something always to receive, only the player's level can keep the badge dark.
  vi.spyOn(GameMgr.Instance, 'getCanReceive').mockReturnValue(true);
  const { MustBuy_unlock, War_Order_Unlocking } = systemConfigs;
  for (const [id, page, level] of [
    [Badge.Welfare, WelfareBadge.packs, MustBuy_unlock],
    [Badge.SpecialOffers, OfferPage.pass, War_Order_Unlocking],
  ] as const) {
    // One level below the unlocking level, then exactly at it, so the limit itself must count as
    // unlocked.
    const lit = [level - 1, level].map((max_level) => {
      SPlayer.Inst.hGlobal.max_level = max_level;
      return redPoint.check(id, page);
    });
    expect(lit).toEqual([false, true]);
  }
});

it('a pushed pack is news, and wears the tag even while it is unread', () => {
  vi.spyOn(SmartGiftPushMgr.Instance, 'hasRedPoint').mockReturnValue(true);
  const badge = bare((ui) => entryBadge(ui)).create();
  redPoint.addRed(Badge.PushedPacks, badge);
  expect([badge.active, badge.find('New')!.active]).toEqual([true, true]);
});

it('a tab lights itself and the entry, and its event refreshes the first three tabs', () => {
  // The tabs' own rules must be dark.
  vi.spyOn(ShopManager.Instance, 'dailyGiftRed').mockReturnValue(false);
  TaskMgr.Instance.SevenDaysSign.SevenDaysSignList[TaskMgr.Instance.getSevenSignDay()] = { freeRewards: 1 };
  redPoint.markOpened(Badge.Welfare);
  const dots = [0, 1, 2, 3, 4].map((sub) => dot(Badge.Welfare, sub));
  waiting = [2, 4];
  Dispatcher.dispatch('ACTIVITY_MODIFIED');
  // The entry is lit because tab 2 is. Tab 4 has something waiting too, but its dot was attached
  // before that and the event doesn't refresh it, so it stays dark.
  expect(dots.map(({ active }) => active)).toEqual([true, false, true, false, false]);
});

it('shows a number only if it is asked for and the rule gives one', () => {
  redPoint.addRule(Badge.Spare31, () => 7);
  redPoint.addRule(Badge.Spare32, () => true);
  // The rule that gives 7 shows it only where a number was asked for; a rule that gives just
  // `true` leaves the label empty.
  expect([dot(Badge.Spare31, 0, true), dot(Badge.Spare31), dot(Badge.Spare32, 0, true)].map(textOf)).toEqual([
    '7',
    '',
    '',
  ]);
});

it('each table of the workshop has badges of its own', () => {
  const tables = FactoryMgr.Instance.studioTables.slice(0, 2);
  // Only the second table has a reward. If the tables shared a badge, both checks would give the
  // same result.
  for (const [i, table] of tables.entries()) vi.spyOn(table, 'canReward').mockReturnValue(i === 1);
  expect(tables.map(({ id }) => redPoint.check(tableBadge(Badge.TableRewards, id)))).toEqual([false, true]);
});

it('the hall of honour is lit while it has entries that the player has not seen', () => {
  const { global } = SPlayer.Inst.playerInfo;
  Object.assign(FactoryMgr.Instance.honor_list, { 2: [{ time: 1 }, { time: 2 }] });
  // Two entries exist under key 2. With no record or 1 seen, something is still new; with 2 seen,
  // the badge goes dark.
  const lit = [undefined, { 2: 1 }, { 2: 2 }].map((honor_worship) => {
    Object.assign(global, { honor_worship, max_level: 9 });
    return redPoint.check(Badge.HallOfHonor);
  });
  expect(lit).toEqual([true, true, false]);
});

it('refreshes neither a replaced node nor a destroyed one', () => {
  // Both dots have the same id and tab, so the second takes the place of the first.
  const [replaced, destroyed] = [dot(Badge.NewcomerOffers), dot(Badge.NewcomerOffers)];
  destroyed.destroy();
  redPoint.markOpened(Badge.Spare31);
  expect([replaced.active, destroyed.active]).toEqual([true, true]);
});

it('the badge of every entry button has a rule', () => {
  // Brackets reach private members that a dot would not compile for.
  const byId = redPoint['rules']['byId'];
  // Buttons without a `redId` yield an empty list and so drop out.
  const ids = Object.values(AvyBtnConfigs).flatMap(({ button }) => button?.redId ?? []);
  // Comparing the ids that are left with an empty list makes a failure name those without a rule.
  expect(ids.filter((id) => !byId.has(id))).toEqual([]);
});
