/*
 * Plays the skill research event through the screens of a headless client and checks labels,
 * badges, item counts and the commands sent. The helpers build on one another: inCity moves the
 * world's clock into a chosen run and seeds the player's record, and atWheel then opens the wheel
 * tab with a skill already chosen. From there the tests tap nodes by path, wait in game time and
 * compare what the page shows with what the player owns. The clock has to be in place before the
 * player enters, because the page and the entry depend on the current run.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { scrollOf } from '#bundles/excel/things/scrolls';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { sharesOf, slotAt } from '#game/events/research/researchRules';
import { SkillResearchCmpt } from '#game/events/research/SkillResearchCmpt';
import { SkillResearchItemCmpt } from '#game/events/research/SkillResearchItemCmpt';
import { SkillResrearchShopItemCmpt } from '#game/events/research/SkillResrearchShopItemCmpt';
import { GameTime } from '#main/core/time/GameTime';
import { DAY, HOUR } from '#main/core/time/seconds';
import { lang } from '#main/lang/Language';
import type { ResearchRecord } from '#main/net/contracts/calendar';
import { SKILL_RESEARCH } from '#main/net/contracts/research';
import { Item } from '#main/player/items/Item';
import type { MailContent } from '#main/player/records';
import { dailyTaskConfig } from '#main/tables/initConfig';
import { UIID } from '#main/ui/UIID';
import { latestRun, nextRun } from '#server/events/schedule';
import type { PlayerState } from '#server/player/PlayerState';
import { enterCity } from '#tests/battle/fight';
import { find, isOpen, shown, tap, textsOn } from '#tests/engine/headless';
import { expectError } from '#tests/log';
import { Buyer, type Setup } from '#tests/recharge/Buyer';

afterEach(() => void vi.restoreAllMocks());

const SKILL = 101;
const DRAW = 'task_drawSkillResearchWheel';
const DRAW_BUTTON = 'Node2/draw';
const WHEEL_TAB = 'skillResearch/bar/tabs/tab2';
const OK = 'Tips4/bg/footer/btn2';
const ENTRY_BADGE = 'entry_SkillResearch/icon/RedPoint';

/**
 * The record is found by its activity type, so no test needs to know the key it is filed under.
 * The cast hides that the search can come back empty.
 */
const recordOf = ({ character }: PlayerState) =>
  Object.values(character.tasks.CustomActivity).find(
    ({ activityType }) => activityType === SKILL_RESEARCH,
  ) as ResearchRecord;

/**
 * Looked up again at each call, because a test that closes and reopens the page would otherwise
 * hold on to the component of the closed one.
 */
const screen = () => find('skillResearch').getComponent(SkillResearchCmpt)!;
const rows = () => screen().list1.getComponentsInChildren(SkillResearchItemCmpt);

/** A player in the city on the first day of the first edition, with the first skill at level 8. */
async function inCity(record: Partial<ResearchRecord> = {}, { items, build }: Setup = {}): Promise<Buyer> {
  const { world } = await enterCity();
  // Each pass jumps an hour past the start of the next run, so the following pass finds a later
  // one. The loop ends once the run just entered is edition 601001.
  do world.clock.set(nextRun('research', world).start + HOUR);
  while (latestRun('research', world).edition !== 601001);
  // The client keeps its own time, so it has to hear of the jump before the player enters.
  GameTime.OnSyncHeartBeat(world.clock.now);
  return Buyer.enter({
    level: 18,
    items,
    build(player) {
      player.character.skills.list[SKILL].level = 8;
      // The caller's fields go over the fresh record, and its build step runs last, so a test can
      // override anything set here.
      Object.assign(recordOf(player), record);
      build?.(player, world);
    },
  });
}

async function atWheel(items: Setup['items'], record: Partial<ResearchRecord> = {}): Promise<Buyer> {
  // The chosen skill spares the tests the target dialog. The caller's record is spread after it
  // and may replace it.
  const player = await inCity({ skillId: SKILL, ...record }, { items });
  await player.tap('entry_SkillResearch', WHEEL_TAB);
  return player;
}

// Shares are cut to two decimals and the last weight above zero takes the rest, so the sum stays
// 100. For [2, 1, 0] the first share is 66.666…, cut to 66.66, the second gets 33.34, and the zero
// weight keeps 0 instead of receiving the remainder.
it.each([
  [
    [1, 1, 1],
    [33.33, 33.33, 33.34],
  ],
  [
    [5, 3, 2],
    [50, 30, 20],
  ],
  [
    [2, 1, 0],
    [66.66, 33.34, 0],
  ],
  [
    [57, 43],
    [57, 43],
  ],
])('weights %j are shown as %j percent', (weights, shares) => {
  expect(sharesOf(weights)).toEqual(shares);
});

it('lights the slot whose sector holds the pointer', () => {
  // The eight sectors are 45 degrees wide and centred on their slots, and the slots follow falling
  // angles. Slot 0 therefore reaches down to -22.5 inclusive, and -22.6 is slot 1. Full turns drop
  // out: -1845 is five turns and -45, which is slot 1 again.
  expect([20, -22.5, -22.6, -67.5, -67.6, -337.5, -337.6, -1845].map(slotAt)).toEqual([
    0, 0, 1, 1, 2, 7, 0, 1,
  ]);
});

describe('the research page', () => {
  it('asks for a target, then hands out each level reward once', async () => {
    // The scrolls start at zero so that the final count of 50 is exactly what the two rewards
    // gave. Of the 130 diamonds, 120 pay for the second reward and 10 remain.
    const player = await inCity({}, { items: { [Item.diamonds]: 130, [scrollOf(SKILL)]: 0 } });
    await player.tap('entry_SkillResearch', WHEEL_TAB, DRAW_BUTTON, 'skillResearch/bar/tabs/tab1');
    expect(player.toasts).toEqual([lang.format('srt3')]);

    await player.tap('room/target');
    // Confirming with nothing picked must send no command, so the dialog is opened a second time
    // to pick a skill.
    await player.tap('skillResearchSelect/bg/footer/confirm');
    expect(player.game.line.sent('task_selectSkillResearch')).toEqual([]);
    await player.tap('room/target');
    await player.tap(find('skill', find('skillResearchSelect')), 'skillResearchSelect/bg/footer/confirm');
    expect(screen().skillLvLabel.string).toBe(lang.format('Lv', { val: 8 }));

    // At level 8 the first row is reached and the second is not, so the second offers no free
    // button and its paid one can't be pressed.
    const [first, second] = rows();
    expect([first.progress1.node.active, first.progress2.progress]).toEqual([false, 1]);
    expect(second.progress1.progress).toBeCloseTo(0.2);
    expect([second.freeBtn.active, second.paidBtn.interactable]).toEqual([false, false]);
    // This tap isn't awaited, so the next one follows before any reply. A reward handed out twice
    // would push the scroll count above 50.
    tap(first.freeBtn);
    await player.tap(first.freeBtn);
    await player.dismissRewards();
    await player.buy(first.paidBtn.node);
    await player.dismissRewards();
    expect([player.count(scrollOf(SKILL)), player.count(Item.diamonds)]).toEqual([50, 10]);
    expect([first.claimed.active, first.bought.active]).toEqual([true, true]);
  });
});

it('a player buys the reward that the question was about, though its cell shows another by then', async () => {
  const player = await inCity({ skillId: SKILL });
  await player.tap('entry_SkillResearch');
  const [asked, other] = rows();
  const { _id: id } = asked._params.config;
  await player.tap(asked.paidBtn.node);
  // Giving the cell another row while the question is open imitates a list that reuses its cells.
  // The purchase must carry the id noted before the tap, not the one the cell holds when OK is
  // pressed.
  asked.initParams(other._params);
  await player.tap(OK);
  expect(player.game.line.sent('task_pickSkillResearchLv')).toEqual([
    expect.objectContaining({ SkillResearchLvId: id }),
  ]);
});

describe('the wheel', () => {
  it('stops on the drawn prize before it shows the gains, and a double tap draws once', async () => {
    // Nine draws without the grand prize make the tenth certain, so the result doesn't depend on
    // chance: slot 7 with 40 scrolls, which turns 7 into 47.
    const player = await atWheel({ [Item.researchTickets]: 3, [scrollOf(SKILL)]: 7 }, { DrawCount: 9 });
    expect(screen().drawCountLabel.string).toMatch(/^再抽1次.*×40$/);
    tap(DRAW_BUTTON);
    await player.tap(DRAW_BUTTON);
    // A tap that can't get through to its node throws, which shows that the page can't be closed
    // while the wheel turns.
    expect(() => tap('skillResearch/bar/BtnClose')).toThrow('reaches');
    expect([screen().isPlay, player.showsRewards]).toEqual([true, false]);
    await player.wait(4);
    expect(slotAt(screen().pointerNode.angle)).toBe(7);
    expect(screen().selects.filter(({ active }) => active)).toEqual([screen().selects[7]]);
    expect(textsOn(player.game.screen(UIID.AwardDialog)!)).toContain('40');
    expect([player.count(Item.researchTickets), player.count(scrollOf(SKILL))]).toEqual([2, 47]);
    expect(screen().drawCountLabel.string).toMatch(/^再抽10次/);
  });

  it('asks for the diamonds of the draws that are left, and stops at the limit', async () => {
    // With 997 of 1000 draws used, the ten-draw option shrinks to three. One ticket is there and
    // the two others cost 60 diamonds apiece, so 120 are spent.
    const player = await atWheel(
      { [Item.researchTickets]: 1, [Item.diamonds]: 120 },
      { DrawTotalCount: 997 },
    );
    await player.tap(screen().isTen.node, screen().isSkip.node, DRAW_BUTTON);
    expect(textsOn(find('Tips4')).join()).toContain('120钻石补足2个研究券并抽取3次');
    await player.tap(OK);
    await player.wait(0.6);
    expect([player.showsRewards, player.count(Item.diamonds)]).toEqual([true, 0]);
    await player.dismissRewards();
    // Reopening the page shows that both check boxes are remembered, and at the limit the draw
    // button only produces a toast.
    await player.tap('skillResearch/bar/BtnClose', 'entry_SkillResearch', WHEEL_TAB, DRAW_BUTTON);
    expect([screen().isTen.isChecked, screen().isSkip.isChecked]).toEqual([true, true]);
    expect([screen().btnLabel.string, ...player.toasts]).toEqual([lang.format('bqycm'), lang.format('srt4')]);
  });

  it("an agreement to the price of one draw doesn't cover ten", async () => {
    const player = await atWheel({ [Item.researchTickets]: 0, [Item.diamonds]: 1000 });
    // The agreement for the day is given at the price of a single draw. Two single draws take 1000
    // diamonds to 880, and the ten-draw must ask again before it takes more.
    await player.tap(screen().isSkip.node, DRAW_BUTTON, 'TipOfTheDay', OK);
    await player.dismissRewards();
    await player.tap(DRAW_BUTTON);
    await player.dismissRewards();
    await player.tap(screen().isTen.node, DRAW_BUTTON);
    expect([isOpen('Tips4'), player.count(Item.diamonds)]).toEqual([true, 880]);
  });

  it('catches up after a lost reply without drawing again', async () => {
    expectError(DRAW);
    const player = await atWheel({ [Item.researchTickets]: 3 });
    // Losing the reply means that the server has already drawn and only the client doesn't know. A
    // repeated draw would leave one ticket and a count of 2.
    player.game.line.lose(DRAW, 'reply');
    await player.tap(DRAW_BUTTON);
    await player.wait(12);
    expect([player.count(Item.researchTickets), screen().item2CountLabel.string]).toEqual([2, '2']);
    expect(screen().drawLeftLabel.string).toContain('1/1000');
  });
});

describe('midnight in the middle of a spin', () => {
  async function spinInto(player: Buyer, days: number): Promise<void> {
    await player.tap(DRAW_BUTTON);
    // Skips the seconds that are left until the midnight the given number of days after today's,
    // so 1 is the coming midnight and 7 is the end of the run.
    player.skip(GameTime.TodayZeroSec + days * DAY - GameTime.Now);
    await player.wait(5);
    expect(player.showsRewards).toBe(true);
    await player.dismissRewards();
  }

  it('shows the prize and keeps the count', async () => {
    const player = await atWheel({ [Item.researchTickets]: 3 });
    await spinInto(player, 1);
    await player.tap(DRAW_BUTTON);
    await player.wait(4);
    // One draw fell before midnight and one after it, so 2 proves that the count isn't reset by
    // the day.
    expect(screen().drawLeftLabel.string).toContain('2/1000');
  });

  it('at the end shows the prize, says that it is over and mails what was unclaimed', async () => {
    // 170 points are worth two tickets at 80 each and one is already claimed, so the mail carries
    // one ticket besides the 10 scrolls of the reached level.
    const player = await atWheel({ [Item.researchTickets]: 3 }, { activityCount: 170, pickCount: 1 });
    await spinInto(player, 7);
    await player.tap(DRAW_BUTTON, 'skillResearch/bar/tabs/tab1');
    expect(screen().timeLabel.string).toBe(lang.format('EventoverZhanShi'));
    expect([player.toasts, player.count(Item.researchTickets)]).toEqual([[lang.format('Eventover')], 2]);
    const mail = player.game.record.mails.find(({ type }) => type === 'SkillResearchMail')!;
    expect((JSON.parse(mail.content) as MailContent).items).toMatchObject([
      { id: scrollOf(SKILL), count: 10 },
      { id: Item.researchTickets, count: 1 },
    ]);
    await player.tap('skillResearch/bar/BtnClose');
    expect(shown('entry_SkillResearch')).toBeUndefined();
  });
});

describe("the entry's badge", () => {
  it('is lit by the free pack and then by its ticket; a paid pack counts once', async () => {
    const player = await inCity({ skillId: SKILL });
    expect(shown(ENTRY_BADGE)).toBeDefined();
    await player.tap('entry_SkillResearch', WHEEL_TAB, 'Node2/packs');
    const [free, paid] = find('skillResearchShop').getComponentsInChildren(SkillResrearchShopItemCmpt);
    await player.tap(free.btn_Buy);
    await player.dismissRewards();
    // Taking the free pack puts out the pack's dot, while the ticket inside it lights the one for
    // drawing.
    expect([free.soldout.node.active, screen().redPack.active, screen().redDraw.active]).toEqual([
      true,
      false,
      true,
    ]);
    await player.tap(paid.btn_Buy);
    await player.pay();
    expect(paid.limitNum.string).toBe(lang.format('xgcs2', { val: '2/3' }));
    // One ticket came from the free pack and five from the paid one, so a purchase counted twice
    // would show here as 11.
    expect(screen().item2CountLabel.string).toBe('6');
  });

  it("is lit when a daily task's points earn a ticket", async () => {
    let taskId = '';
    // The points stand one short of the 80 a ticket costs, and the free pack is marked as taken,
    // so that nothing but the points can light the badge.
    const player = await inCity(
      { activityCount: 79 },
      {
        build({ character }, { tables }) {
          taskId = String(tables.rows('DailyTask')[0]._id);
          character.tasks.dailyTask[taskId] = { count: 99, isFinish: true, isPicked: false };
          character.global.shopNewExchange[601001] = { id: '601001', count: 1 };
        },
      },
    );
    await player.tap('entry_SkillResearch', WHEEL_TAB, 'points/claim');
    expect(isOpen('Tips4')).toBe(true);
    await player.tap(OK, 'skillResearch/bar/BtnClose');
    expect(shown(ENTRY_BADGE)).toBeUndefined();

    TaskMgr.Instance.pickTaskReward(taskId);
    await player.wait(1);
    await player.dismissRewards();
    expect(shown(ENTRY_BADGE)).toBeDefined();
    await player.tap('entry_SkillResearch', WHEEL_TAB, 'points/claim');
    expect([player.count(Item.researchTickets), screen().redActivity.active]).toEqual([1, false]);
    // With 79 points before the task and 80 spent on the ticket, the task's own points minus one
    // remain on the bar.
    expect(screen().activityProgress.progress).toBe(
      (dailyTaskConfig.GetConfig(taskId)!.DailyActivity - 1) / 80,
    );
  });
});
