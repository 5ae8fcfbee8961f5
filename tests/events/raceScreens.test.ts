/*
 * Plays the timed races and limited events as a player would: each test enters the city at a set
 * moment of an event's run, taps through the client's screens and reads captions, dots and item
 * counts. `during` builds the player and server world, moves the clock into the run and returns
 * helpers that share that run. `openRace` goes from the city to the race screen, and `until`
 * carries the open client over a deadline. The screen lookups work only after the taps that open
 * those screens. One test replaces a request of the activity manager to hold back its replies.
 */
import { describe, expect, it, onTestFinished, vi } from 'vitest';
import type { Component } from '#engine/Component';
import { ScrollView } from '#engine/widgets/ScrollView';
import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { ActivityStriveRewardItemCmpt } from '#game/events/limit/ActivityStriveRewardItemCmpt';
import { LimitActivityItemCmpt } from '#game/events/limit/LimitActivityItemCmpt';
import { activityRankItemCmpt } from '#game/events/races/activityRankItemCmpt';
import { activityRankMainCmpt } from '#game/events/races/activityRankMainCmpt';
import { activityRankRewardItemCmpt } from '#game/events/races/activityRankRewardItemCmpt';
import { limitActivityGiftItemCmpt } from '#game/events/races/limitActivityGiftItemCmpt';
import { limitActivityItemBoxCmpt } from '#game/events/races/limitActivityItemBoxCmpt';
import { limitActivityMainCmpt } from '#game/events/races/limitActivityMainCmpt';
import { limitActivityTaskItemCmpt } from '#game/events/races/limitActivityTaskItemCmpt';
import { TimeLimitActivityMgr } from '#game/events/races/TimeLimitActivityMgr';
import { ShopUICmpt } from '#game/shop/page/ShopUICmpt';
import { HOUR } from '#main/core/time/seconds';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';
import type { ReplyOf } from '#main/net/contract';
import type { RaceRecord } from '#main/net/contracts/calendar';
import type { RacerRecord } from '#main/net/contracts/races';
import { NetworkClient } from '#main/net/NetworkClient';
import { Item } from '#main/player/items/Item';
import { activityTemplateConfig } from '#main/tables/initConfig';
import { UIe } from '#main/ui/RES';
import { type EventName, nextRun } from '#server/events/schedule';
import type { PlayerState } from '#server/player/PlayerState';
import { find, isOpen, shown, tap, textsOn } from '#tests/engine/headless';
import { expectError } from '#tests/log';
import { Buyer } from '#tests/recharge/Buyer';

/**
 * Components on nodes that are not live are dropped, so an index such as `rows[0]` counts live
 * rows alone.
 */
const all = <C extends Component>(type: new () => C, screen: string): C[] =>
  find(screen)
    .getComponentsInChildren(type)
    .filter(({ node }) => node.isLive);

/**
 * This and the two helpers below search anew at each call, so a test that goes past a deadline or
 * reopens a screen reads its present state, not a component kept from earlier.
 */
const screen = () => find('activityRankMainUI').getComponent(activityRankMainCmpt)!;
const hub = () => find('limitActivityMainUI').getComponent(limitActivityMainCmpt)!;
const banners = () => all(limitActivityItemBoxCmpt, 'limitActivityMainUI');

type Run = ReturnType<typeof nextRun>;

/** A player in the city, an hour into a fresh run of an event unless `moment` says otherwise. */
async function during(
  event: EventName,
  edit?: (player: PlayerState, race: RaceRecord) => void,
  moment = ({ start }: Run) => start + HOUR,
) {
  // Assigned inside `build`, which has to run before `Buyer.enter` resolves, because the helpers
  // and the returned object use it.
  let run!: Run;
  const player = await Buyer.enter({
    level: 61,
    items: { 10001: 1000 },
    // The order matters. The run is found from the world's clock, then the clock moves into it,
    // then the record is upgraded at that time. `edit` comes last because it receives the race
    // record stored under `run.key`.
    build(record, world) {
      run = nextRun(event, world);
      world.clock.set(moment(run));
      world.families.upgrade(record, world);
      edit?.(record, record.character.tasks.CustomActivity[run.key] as RaceRecord);
    },
  });
  player.skip(0);
  await player.wait(6);
  // Skips to 2 seconds before the moment and then waits 10, so the deadline falls while the client
  // is running with its screens open, instead of being jumped over.
  const until = async (moment: number) => {
    player.skip(moment - 2 - player.game.world.clock.now);
    await player.wait(10);
  };
  // Extra taps, such as another tab of the hub, come before the banner is looked up, because
  // `banners()` reads what the hub lists at that point. The first banner is the one opened.
  const openRace = async (...taps: string[]) => {
    await player.tap('entry_limitActivity', ...taps);
    await player.tap(banners()[0].node.find('raceBanner')!);
  };
  return { player, run, until, openRace };
}

describe('a race, by taps from the city', () => {
  it('passes its finish and its last day with the screen open, and pays once', async () => {
    // The name holds rich-text markup. The assertions below expect it escaped as
    // `&lt;size=200&gt;Ann` on the ranking and on the hub, where raw markup would change the size
    // of the text.
    const { player, run, until, openRace } = await during('stageRush', ({ character }, race) => {
      character.name = '<size=200>Ann';
      race.startLevel = 50;
    });
    await openRace();
    expect(screen().titleName.string).toBe(activityTemplateConfig.GetConfig(501001)!.name);
    expect([screen().myRank1_value.string, screen().myRank2_value.string]).toEqual(['1', '60']);
    const rows = all(activityRankItemCmpt, 'activityRankMainUI');
    expect(rows[0].playerName.string).toContain('&lt;size=200&gt;Ann');
    expect(hub().steps[0].topRankName.string).toContain('&lt;size=200&gt;Ann');
    expect(rows[1].playerName.string).toContain(lang.format('Mage'));
    await player.tap('ToggleReward');
    const tiers = all(activityRankRewardItemCmpt, 'activityRankMainUI').map(
      ({ rankText }) => rankText.string,
    );
    // Index 3 is the tier of ranks 4 to 10. The last tier has no upper end, so its caption is an
    // open `201+`.
    expect([tiers[3], tiers.at(-1)]).toEqual([
      textByIndex(Caption.rank, '4 - 10'),
      textByIndex(Caption.rank, '201+'),
    ]);
    // Claiming during the race brings only a toast. Moving on to `ToggleGift` leaves the gift
    // panel open, so the check after the finish can show that the panel closes by itself.
    await player.tap('pickBtn', 'ToggleGift');
    expect(player.toasts).toContain(textByIndex(Caption.eventNotEnded));

    await until(run.finish);
    expect([screen().limitTime.string, screen().pickBtnLabel.string]).toEqual([
      textByIndex(Caption.overSeeResults),
      textByIndex(Caption.claimNow),
    ]);
    // At the finish the gift tab and its panel are gone, and the first dot lights for the waiting
    // prize.
    expect([screen().ToggleGift.node.active, screen().otherPanel.active, screen().red1.active]).toEqual([
      false,
      false,
      true,
    ]);
    expect([banners()[0].status.string, banners()[0].redIcon.active]).toEqual([
      textByIndex(Caption.resultsOnShow),
      true,
    ]);

    // The first tap is not awaited and the second follows at once, as with an impatient player. A
    // total of 500 star diamonds shows that the prize was paid once.
    tap('pickBtn');
    await player.tap('pickBtn');
    expect([player.count(Item.starDiamonds), screen().pickBtn.interactable, screen().red1.active]).toEqual([
      500,
      false,
      false,
    ]);
    await player.dismissRewards();

    // The results end here: the race screen closes by itself and the hub lists the next race. A
    // `rankId` has the edition after its dash, which is the part compared.
    await until(run.showTime);
    expect(isOpen('activityRankMainUI')).toBe(false);
    expect(banners().map(({ rankId }) => rankId.split('-')[1])).toEqual(['502001']);
  });

  it("fetches a leader's outfit once, and a late reply dresses nobody else", async () => {
    const { player } = await during('stageRush');
    await player.tap('entry_limitActivity');
    const fetched = () => player.game.line.sent('global_rank_info').length;
    // The count must be the same before and after the hub is shown again, which proves that the
    // outfits already fetched are reused.
    expect(fetched()).toBe(3);
    hub().show();
    await player.wait(1);
    expect(fetched()).toBe(3);

    // Reply callbacks are kept here instead of being called, so the test decides when each answer
    // arrives.
    const replies: ((reply: ReplyOf<'global_rank_info'>) => void)[] = [];
    const lookUp = vi.spyOn(TimeLimitActivityMgr.Instance, 'getRankInfo');
    // Registered before the replacement is put in, so the shared manager gets its own method back
    // even if an assertion fails.
    onTestFinished(() => lookUp.mockRestore());
    lookUp.mockImplementation((_account, _sid, reply) => void replies.push(reply));
    const [step] = hub().steps;
    // The same step shows ann and then bob, so ann's request is already out of date when its reply
    // comes.
    for (const account of ['ann', 'bob']) {
      const racer = { account, sid: 1, score: 1 } as RacerRecord;
      step.show(racer, '', false);
      step.fetchOutfit(racer);
    }
    await player.wait(1);
    // The look before any reply, kept for comparison by identity.
    const plain = step.topRankSkin.frame;
    // Both replies carry the same outfit, so a difference in the result can only come from whose
    // reply it is.
    const dressed = { userdata: { skin: { skinList: { sk1002: { skinId: 'sk1002', isUsed: true } } } } };
    const figures = [];
    for (const reply of replies) {
      reply(dressed as unknown as ReplyOf<'global_rank_info'>);
      await player.wait(1);
      figures.push(step.topRankSkin.frame === plain);
    }
    // Ann's reply comes first and leaves the figure plain (`true`). Bob, who is on the step now,
    // gets the outfit (`false`).
    expect(figures).toEqual([true, false]);
  });

  it('leads to the chests in the shop, wherever that was left', async () => {
    const { player, openRace } = await during('gemRush');
    // Leaves the shop on another tab first, so that the link from the race has a wrong position to
    // correct.
    await player.tap('ToggleShop', 'shopTab6', 'ToggleFight');
    await openRace();
    await player.tap('MainShop');
    await player.wait(2);
    const { sorBox } = find('shopUI').getComponent(ShopUICmpt)!;
    // The race screen has closed and the shop list stands at its top, with the offset rounded to
    // ignore fractions.
    expect([isOpen('activityRankMainUI'), Math.round(sorBox.getScrollOffset().y)]).toEqual([false, 0]);
  });

  it('is listed also when the first reply is lost', async () => {
    const { player } = await during('stageRush');
    // The error has to be announced before the tap that causes it.
    expectError('network error');
    player.game.line.lose('task_getCustomActivity', 'reply');
    await player.tap('entry_limitActivity');
    expect(banners()).toEqual([]);
    // No further tap is made, so the banner that appears during this wait comes from the client's
    // own retry.
    await player.wait(12);
    expect(banners()).toHaveLength(1);
  });

  it('between servers shows both lists, and its prize is claimed from the personal one', async () => {
    const { player, run, until, openRace } = await during('serverRush', (_, race) => {
      Object.assign(race, { taskScore: 100, startPower: 0 });
    });
    // This race is listed under a different tab of the hub, so that tab is tapped before the
    // banner.
    await openRace('limitActivityMainUI/bar/tabs/ToggleFight');
    await player.tap(screen().btn2.node);
    expect([screen().myRank1.string, screen().list6_c.children.length > 1]).toEqual([
      textByIndex(Caption.serverRanking),
      true,
    ]);
    await until(run.finish);
    // Counted after the finish and just before the claim, so the increase can come only from the
    // prize.
    const before = player.count(Item.diamonds);
    await player.tap('pickBtn');
    expect([player.count(Item.diamonds) > before, screen().red2.active, screen().red3.active]).toEqual([
      true,
      false,
      false,
    ]);
  });

  it('between servers lights its dots before its own screen was opened', async () => {
    let rankKey = '';
    const { player, until, run } = await during('serverRush', (_, race) => {
      Object.assign(race, { taskScore: 100, startPower: 0 });
      // Kept from inside the callback, since the request below needs the key before any screen has
      // shown it.
      rankKey = race.rankKey;
    });
    // The server ranks the player, and the client keeps nothing of it.
    NetworkClient.DoGamePostAsync('global_getTimeLimitRank', { rankKey }, () => {});
    await until(run.finish);
    await player.tap('entry_limitActivity');
    // Only the second tab has something to claim, so its dot is lit and the first one's is not.
    expect([hub().red1.active, hub().red2.active]).toEqual([false, true]);
    await player.tap('limitActivityMainUI/bar/tabs/ToggleFight');
    expect(banners()[0].redIcon.active).toBe(true);
    hub().doClose();
    await player.wait(1);
    expect(shown('entry_limitActivity/icon/RedPoint')).toBeDefined();
  });

  it('between servers has no prize for who came after its finish, and no dot', async () => {
    // The player enters an hour after the finish, so there was no time to take part.
    const { openRace } = await during('serverRush', undefined, ({ finish }) => finish + HOUR);
    await openRace('limitActivityMainUI/bar/tabs/ToggleFight');
    const { red1, red2, red3, pickRed } = screen();
    expect([red1, red2, red3, pickRed, banners()[0].redIcon].map(({ active }) => active)).toEqual(
      Array(5).fill(false),
    );
    expect(screen().pickBtnLabel.string).toBe(textByIndex(Caption.claim));
  });

  it('opens the next cycle of tasks with the last claim', async () => {
    const { player, openRace } = await during('gemRush', (_, race) => {
      // Set high enough that each task of the first cycle can be claimed at once.
      race.taskScore = 1500;
    });
    await openRace();
    await player.tap('ToggleTask');
    const tasks = () => all(limitActivityTaskItemCmpt, 'activityRankMainUI');
    // The list is read once, before the first claim, so the loop walks the rows of the first cycle
    // even as claims change them.
    for (const [i, task] of tasks().entries()) {
      if (i === 2) screen().otherCmpt.panel3.getComponentInChildren(ScrollView)!.scrollToBottom();
      // Odd rows are claimed by their button and even rows by tapping the item cell, so both ways
      // are covered.
      await player.tap(i % 2 ? task.btn : task.Content.getComponentInChildren(ItemCmpt)!.node);
      await player.dismissRewards();
    }
    expect([screen().otherCmpt.CircleNum.string, player.count(Item.starDiamonds)]).toEqual(['2/3', 30]);
    // The score is exactly the next cycle's first target.
    expect([tasks()[0].PB.progress, tasks()[0].redIcon.active, tasks()[0].soldout.active]).toEqual([
      1,
      true,
      false,
    ]);
    await player.tap(screen().rulesBtn);
    expect(textsOn(find('rule'))).toContain('完成一轮全部任务后进入下一轮。');
  });

  it('counts each gift once, however it is paid', async () => {
    const { player, openRace } = await during('powerRush');
    await openRace();
    await player.tap('ToggleGift');
    const [free, forDiamonds, forMoney] = all(limitActivityGiftItemCmpt, 'activityRankMainUI');
    // Two quick taps on the free gift, of which one may count.
    tap(free.Buy.node);
    await player.tap(free.Buy.node);
    await player.dismissRewards();
    await player.buy(forDiamonds.Buy.node);
    await player.dismissRewards();
    // A gift for money takes two steps: the tap places the order and `pay` completes it. The wait
    // gives the purchase time to arrive.
    await player.tap(forMoney.Buy.node);
    await player.pay();
    await player.wait(3);
    expect([free.BuyCost.string, free.BuyRed.active]).toEqual([lang.format('Claimed'), false]);
    // The captions show what is left: one of three bought leaves `2/3`, and one of two leaves
    // `1/2`.
    expect([forDiamonds.Desc.string, forMoney.Desc.string]).toEqual(
      ['2/3', '1/2'].map((val) => lang.format('xgcs2', { val })),
    );
    expect(screen().otherPanel.active).toBe(true);
  });
});

describe('the limited events', () => {
  it('order their tasks, move a sold-out pack to the end, and caption the prizes', async () => {
    const { player } = await during('limitChallenge', ({ character }) => {
      // Tasks 2, 4 and 5 are finished and 2 is also claimed. So 4 and 5 lead as claimable, 2
      // follows, and the unfinished 1 and 3 come last.
      const { taskList } = character.tasks.LimitTimeChallenge!.LimitTimeChallenge1;
      for (const id of [2, 4, 5]) taskList[id].isFinish = true;
      taskList[2].isPicked = true;
    });
    const rows = () => all(LimitActivityItemCmpt, 'limitActivityUI');
    const ids = () => rows().map(({ data }) => data.id);
    await player.open(UIe.Prefab.limitActivityUI);
    await player.tap('limitActivityUI/bar/tabs/btn1');
    expect(ids()).toEqual(['4', '5', '2', '1', '3']);

    await player.tap('limitActivityUI/bar/tabs/btn2');
    // `rows()[0]` is read anew on each pass. It is LS1 until the third purchase uses up its limit,
    // and then LS1 moves behind LS4.
    for (let i = 0; i < 3; i++) {
      await player.buy(rows()[0].btn.node);
      await player.dismissRewards();
    }
    expect([ids(), player.count(Item.diamonds)]).toEqual([['LS2', 'LS3', 'LS4', 'LS1'], 400]);

    await player.tap('limitActivityUI/bar/tabs/btn3', 'openReward');
    // Six tiers are captioned by rank or range, while the seventh has a text of its own.
    expect(
      all(ActivityStriveRewardItemCmpt, 'activityStriveReward').map(({ rankText }) => rankText.string),
    ).toEqual([...['No.1', 'No.2', 'No.3', 'No.4 - 10', 'No.11 - 50', 'No.51 - 200'], lang.format('cyj')]);
  });
});
