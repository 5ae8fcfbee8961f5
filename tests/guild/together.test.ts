// One story, told by taps on two clients: each test goes on where the one before it ended.
import { beforeAll, expect, it, vi } from 'vitest';
import type { Node } from '#engine/Node';
import { DAY, HOUR } from '#main/core/time/seconds';
import { ownGuild } from '#server/guild/guilds';
import { type Client, Party } from '#tests/net/clients';

/**
 * Passed to Party.open as a function, not awaited here. The exports are spread into one object, so
 * tests reach the client's classes through a player, as in ann.GuildMgr; of two equal export names
 * the later would win.
 */
const modules = async () => ({
  ...(await import('#engine/widgets/Button')),
  ...(await import('#engine/widgets/EditBox')),
  ...(await import('#game/activity/tasks/TaskMgr')),
  ...(await import('#game/city/cells/ItemCmpt')),
  ...(await import('#game/city/items/ItemSourceHelper')),
  ...(await import('#game/shop/ShopManager')),
  ...(await import('#game/social/guild/GuildMgr')),
  ...(await import('#main/core/time/GameTime')),
  ...(await import('#main/lang/Language')),
  ...(await import('#main/player/mail/HMail')),
  ...(await import('#main/ui/UIID')),
});
type Player = Client<Awaited<ReturnType<typeof modules>>>;

/**
 * Both texts carry markup, and the notice a placeholder too. They must come back exactly as typed,
 * so neither the tags nor {val} may be interpreted on the way to a label.
 */
const NAME = '<b>Owls</b>';
const NOTICE = '<color=red>{val}</color>';

vi.setConfig({ testTimeout: 120_000, hookTimeout: 180_000 });

/**
 * Filled once by beforeAll and never reset, so the guild, the items, open panels and the clock
 * carry over between tests.
 */
let party: Party<Awaited<ReturnType<typeof modules>>>;
let ann: Player;
let bob: Player;

const guilds = (player: Player) => player.GuildMgr.Instance;
/**
 * Gives an empty list while nothing of that name is shown, so a wait on its contents goes on
 * instead of throwing.
 */
const texts = (player: Player, name: string) =>
  player.shown(name) ? player.textsOn(player.shown(name)!) : [];
/**
 * Takes one shown row and returns it with its siblings in child order, or nothing when no row is
 * shown. The array is a copy and doesn't follow later sorting, so call it again after a change.
 */
const rows = (player: Player, name: string): Node[] => [...(player.shown(name)?.parent?.children ?? [])];
const sees = (player: Player, name: string, text: string) =>
  party.until(() => texts(player, name).includes(text));
const isCityLit = () => ann.find('guildBtn/RedPoint').active;
const serverGuild = () => party.realm.transact(({ call }) => ownGuild(call.as('ann')!).guild);

/** Changes only who may join. */
function admitBy(publictype: number): void {
  // The request carries the whole charter, so the other fields are read first and sent back
  // unchanged; the flag is a number in the guild but goes out as a string. With publictype 1 quick
  // joining works at once, with 3 an application waits.
  const { declaration, notice, flag } = serverGuild();
  const charter = { declaration, notice, flag: String(flag), publictype };
  expect(party.realm.run('ann', 'guild_modify_info', charter).r).toBe(0);
}

/**
 * A name is awaited until it is shown; a Node is tapped as it is. Arguments are evaluated before
 * the first tap, so a Node must exist already: for something that an earlier target brings up,
 * pass a name or make a second call.
 */
async function press(player: Player, ...targets: (string | Node)[]): Promise<void> {
  for (const target of targets) {
    if (typeof target === 'string') await party.until(() => player.shown(target));
    await party.run(0.4);
    player.tap(target);
    await party.run(0.4);
  }
}

/**
 * Empties the list first, so that an older toast can't satisfy the check, then judges the first
 * new one. A string matches as a substring: '失败' accepts any toast that contains it.
 */
async function expectToast(player: Player, target: string | Node, toast: string | RegExp): Promise<void> {
  player.toasts.length = 0;
  await press(player, target);
  await party.until(() => player.toasts.length > 0);
  expect(player.toasts[0]).toMatch(toast);
}

function type(player: Player, box: string, text: string): void {
  player.shown(box)!.getComponent(player.EditBox)!.string = text;
}

/**
 * Takes the last child in the footer of Tips4 as the confirming button.
 */
async function confirm(player: Player): Promise<void> {
  await party.until(() => player.shown('Tips4'));
  await press(player, player.find('footer', player.shown('Tips4')).children.at(-1)!);
}

const closePanel = (player: Player, name: string) =>
  press(player, player.find('BtnClose', player.shown(name)));

/** Waits for either kind of reward dialog, and closes it. */
async function takeRewards(player: Player): Promise<void> {
  const { gui } = player.Core;
  await party.until(() => player.shown('rewardPop') || gui.has(player.UIID.AwardDialog));
  // A dialog that opens during this half second is removed too, as both kinds are closed whichever
  // came first. One left behind would end the next wait too early.
  await party.run(0.5);
  player.shown('rewardPop')?.destroy();
  gui.remove(player.UIID.AwardDialog);
}

/** The client's patched copy must equal what a fetch would bring. */
function expectInStep(player: Player): void {
  const { guild } = party.realm.run(player.account, 'guild_my_guild', {}) as { r: number; guild: object };
  const { exp, GActivity } = guilds(player).guildData!;
  // The login time is left out. The client's values are the expected side: exp, GActivity and the
  // player's own entry must appear in the server's answer, where other members may stand in any
  // order.
  const { logintime: _, ...self } = guilds(player).getSelf()!;
  expect(guild).toMatchObject({
    exp,
    GActivity,
    members: expect.arrayContaining([expect.objectContaining(self)]),
  });
}

beforeAll(async () => {
  party = await Party.open(modules);
  // Clock and hour are set before anyone joins. From here on getHours answers 16, whatever the
  // hour or time zone of the machine.
  party.server.clock.advance(4 * HOUR);
  vi.spyOn(Date.prototype, 'getHours').mockReturnValue(16);
  ann = await party.join('ann');
  bob = await party.join('bob');
});

it('founds a guild once, whose name and notice show as typed', async () => {
  await press(ann, 'guildBtn');
  await party.until(() => ann.shown('guildNot') && ann.shown('empty', ann.shown('guildNot')));
  await expectToast(ann, 'onTapQuick', '暂无协会');
  await press(ann, 'onTapCreate', 'onTapChangeFlag2', 'quickToggle');
  const create = ann.find('footer/onTap', ann.shown('guildCreate'));
  await expectToast(ann, create, '请输入名字');
  type(ann, 'guildNameEdit', 'admin');
  await expectToast(ann, create, '敏感词汇');
  type(ann, 'guildNameEdit', NAME);
  type(ann, 'guildNoticeEdit', NOTICE);
  // Writes straight to ann's entry on the server: an end one hour ahead makes the founding fail,
  // and 0 lets the next try through.
  const waitUntil = (time: number) =>
    party.realm.transact(({ call }) => Object.assign(call.as('ann')!.player.guildLife, { waitUntil: time }));
  waitUntil(party.server.clock.now + HOUR);
  await expectToast(ann, create, '失败');
  waitUntil(0);
  // Two taps without a pause must found one guild and charge one fee: the count falls from
  // 1,000,000 to 999,700, not to 999,400.
  ann.tap(create);
  ann.tap(create);

  await party.until(() => ann.shown('guildmain') && !ann.shown('guildNot'));
  expect(texts(ann, 'guildmain')).toEqual(
    expect.arrayContaining([NAME, NOTICE, '协会成员(1/20)', '会长', '在线']),
  );
  expect(serverGuild()).toMatchObject({ flag: 6, publictype: 3 });
  expect(party.record('ann').character.items['10001'].count).toBe(1_000_000 - 300);
});

it('finds a guild by its id, at most every ten seconds', async () => {
  await press(bob, 'guildBtn');
  await sees(bob, 'guildListItem', NAME);
  // None of these starts the ten-second wait: the next try still gets the same answer, and the
  // valid search afterwards goes through.
  for (const id of ['', 'abc', '999999', '10000000']) {
    type(bob, 'editBox', id);
    await expectToast(bob, 'onTapFind', '您输入的ID有误');
  }
  type(bob, 'editBox', String(serverGuild().id));
  await press(bob, 'onTapFind');
  await sees(bob, 'guildReqInfo', '会长：ann');
  await closePanel(bob, 'guildReqInfo');
  await expectToast(bob, 'onTapFind', /^\d+秒后可以操作$/);
});

it('keeps the open list of guilds up to date', async () => {
  // The change is made by a direct request. Bob's clock then moves on together with the server's,
  // and his open list must show the new text without a tap.
  admitBy(1);
  party.server.clock.advance(31);
  bob.GameTime.OnSyncHeartBeat(party.server.clock.now);
  await party.until(() => texts(bob, 'guildListItem').includes('允许快速加入'), 60, 30);
  // The next test needs an application that waits for ann's answer.
  admitBy(3);
});

it('shows an application, its refusal and its approval on the other side at once', async () => {
  expect(ann.shows('onTapReq/RedPoint')).toBe(false);
  await press(bob, 'reqBtnNode');
  await party.until(() => !bob.shown('reqBtnNode') && ann.shows('onTapReq/RedPoint'));
  await press(ann, 'onTapReq');
  await sees(ann, 'guildReqListItem', 'bob');
  await press(ann, 'onTapRefuse');
  await party.until(() => !ann.shows('onTapReq/RedPoint'));
  // The refusal reaches bob as a letter, whose text the client's HMail builds from the stored
  // record; the guild's name must keep its tags there.
  const letter = party.record('bob').mails.at(-1);
  expect(new bob.HMail(letter!).getContent()).toContain(`${NAME}没有通过你的申请`);

  // A refusal doesn't bar bob from applying again. Ann's list is still open, so the new request
  // appears in it by itself.
  await press(bob, 'reqBtnNode');
  await press(ann, 'onTapAgree');

  await party.until(() => bob.shown('guildmain') && !bob.shown('guildNot'));
  await sees(ann, 'guildmain', '协会成员(2/20)');
  expect(rows(ann, 'guildReqListItem')).toEqual([]);
  await closePanel(ann, 'guildReqList');
});

it('keeps the officers’ buttons from a member, and shows an appointment and new settings to them', async () => {
  for (const button of ['onTapReq', 'onTapMgr']) await expectToast(bob, button, '权限不足');
  for (const player of [ann, bob]) {
    await press(player, rows(player, 'guildMemberItem')[0]);
    expect(['guildAppoint', 'playerOtherInfo'].map((name) => !!player.shown(name))).toEqual([false, true]);
    await closePanel(player, 'playerOtherInfo');
  }

  await press(ann, rows(ann, 'guildMemberItem')[1]);
  await expectToast(ann, 'onTapFh', '累计贡献需达到200');
  await press(ann, 'onTapJy');
  await confirm(ann);
  await sees(bob, 'guildmain', '精英');

  await press(ann, 'onTapMgr');
  type(ann, 'guildNoticeEdit', 'Line\n\n\nbreaks');
  // The footer button is looked up before the toggle is tapped, which works because the panel is
  // already open. The toggle takes publictype from 3 to 1.
  await press(ann, 'quickToggle', ann.find('footer/onTap', ann.shown('guildChange')));
  await sees(bob, 'guildmain', 'Line breaks');
  expect(serverGuild().publictype).toBe(1);

  await press(bob, 'onTapDT');
  await party.until(() => bob.shown('guildDTItem'));
  // The first twelve characters of a row come before the message and are cut off. The newest entry
  // stands on top.
  expect(rows(bob, 'guildDTItem').map((row) => bob.textOf(row).slice(12))).toEqual([
    'ann将bob任命为精英',
    'bob 加入了协会',
    'ann 加入了协会',
  ]);
  await closePanel(bob, 'guildDT');
});

it('builds once for an ad and four times for diamonds; without ads the paid build shows at once', async () => {
  // Set on bob's client alone, so ann still gets the ad offer. It stays off until the midnight
  // test.
  bob.ShopManager.Instance.advOpen = false;
  await press(bob, 'guildmain/bar/tabs/tab4');
  expect(bob.eachShows('adNode', 'costNode')).toEqual([false, true]);

  await press(ann, 'guildmain/bar/tabs/tab4');
  expect(ann.eachShows('adNode', 'costNode')).toEqual([true, false]);
  expect([ann.shows('guildmain/bar/tabs/tab4/RedPoint'), isCityLit()]).toEqual([true, true]);
  expect(texts(ann, 'freeBtn')).toContain('免费');
  await press(ann, 'freeBtn');
  await takeRewards(ann);
  expect(texts(ann, 'freeBtn')).not.toContain('免费');
  // TipOfTheDay is tapped before confirming, and the paid builds that follow no longer ask; the
  // loop below has no step for a dialog.
  await press(ann, 'costNode', 'TipOfTheDay');
  await confirm(ann);
  await takeRewards(ann);
  // The label counts down after the first paid build. Each pair of taps must count as one, or a
  // number would be skipped.
  for (const left of [3, 2, 1]) {
    expect(texts(ann, 'costNode')).toContain(`剩余次数:${left}`);
    ann.tap('costNode');
    ann.tap('costNode');
    await takeRewards(ann);
  }
  expect(ann.find('costNode').getComponent(ann.Button)!.interactable).toBe(false);
  expect(guilds(ann).getSelf()).toMatchObject({ contribute: 100 });
  expectInStep(ann);
});

it("lights the city's icon while an application waits", async () => {
  const { id } = serverGuild();
  expect(isCityLit()).toBe(false);
  party.register('cy');
  admitBy(3);
  expect(party.realm.run('cy', 'guild_join', { id }).r).toBe(0);
  await party.until(isCityLit);
  guilds(ann).sendRefuse(['cy'], () => {});
  await party.until(() => !isCityLit());
  // Bob's quick return after his expulsion, in a later test, relies on this.
  admitBy(1);
});

it('claims a task and then a box that the other member has filled', async () => {
  party.realm.transact(({ call }) => {
    const own = call.as('ann')!;
    // Object.values here and Object.keys below run in the same order, so the tasks that are
    // finished are the ones claimed.
    for (const task of Object.values(own.player.character.tasks.dailyTask).slice(0, 2)) task.isFinish = true;
  });
  for (const taskId of Object.keys(party.record('ann').character.tasks.dailyTask).slice(0, 2)) {
    expect(party.realm.run('ann', 'task_pick_daily_task', { taskId }).r).toBe(0);
  }
  // The claims were run directly on the server, so ann's client has to fetch the tasks to catch
  // up.
  await new Promise<void>((resolve) => ann.TaskMgr.Instance.getDailyTaskInfo(resolve));
  guilds(bob).sendGM(350, 0, 79, () => {});
  await party.until(() => ann.shown('guildmain/bar/tabs/tab2/RedPoint'));
  expect(isCityLit()).toBe(true);
  await press(ann, 'guildmain/bar/tabs/tab2', 'onTapTask');
  // Looks the row up anew for each tap, because a claimed task moves to the end and another takes
  // its place at the top.
  const button = (row: number) => ann.find('receiveBtn', rows(ann, 'guildTaskItem')[row]);
  const box = () => ann.find('boxs').children[0];
  const glows = () => box().getComponent(ann.ItemCmpt)!.effect2!.active;

  expect([button(0), button(2)].map((node) => ann.textsOn(node))).toEqual([['领取'], ['未完成']]);
  await expectToast(ann, button(2), '任务未完成');
  await press(ann, button(0));
  await takeRewards(ann);
  // Two claims against a goal of one: the count isn't capped at the goal.
  expect(ann.textOf(rows(ann, 'guildTaskItem').at(-1)!)).toBe('领取1个每日任务的奖励 (2/1)');
  expect(glows()).toBe(false);
  guilds(bob).sendGM(0, 0, 1, () => {});
  await party.until(glows);

  await press(ann, box());
  await takeRewards(ann);
  await press(ann, button(0));
  await takeRewards(ann);
  expect([glows(), ann.shows('guildmain/bar/tabs/tab2/RedPoint'), isCityLit()]).toEqual([
    false,
    false,
    false,
  ]);
  expectInStep(ann);
  await closePanel(ann, 'guildTask');
});

it("keeps today's claims when the record is renewed after a lost reply", async () => {
  // Renewal puts a new object in place of the old one, so a changed reference tells that it has
  // happened.
  const before = guilds(ann).guildData;
  ann.UIMgrCmpt.Instance.renewRecord();
  await party.until(() => guilds(ann).guildData !== before, 30);
  await party.run(2);
  expect([guilds(ann).getTaskPicked(1), guilds(ann).getBuildData().adData?.count]).toEqual([true, 1]);
});

it('sells up to the limit, and locks offers above the guild’s level', async () => {
  await press(ann, 'guildmain/bar/tabs/tab5');
  const offer = (index: number) => rows(ann, 'guildShopItem')[index];
  for (const left of [3, 2, 1]) {
    expect(ann.textsOn(offer(1))).toContain(`每日限购次数：${left}/3`);
    await press(ann, ann.find('buyBtn', offer(1)));
    await takeRewards(ann);
  }
  expect(ann.textsOn(offer(1))).toContain('已售罄');
  expect(ann.textsOn(offer(5))).toContain('协会3级解锁');
  expectInStep(ann);
  // Changes the client's copy alone, which then differs from the server's; that is why it comes
  // after expectInStep.
  guilds(ann).getSelf()!.GCoin = 59;
  await expectToast(ann, ann.find('buyBtn', offer(0)), '道具不足');
});

it('cuts the bargain together, and buys at the price that both have reached', async () => {
  for (const player of [ann, bob]) await press(player, 'guildmain/bar/tabs/tab2', 'onTapHDD');
  await expectToast(ann, 'btnNode', '当日加入协会，不能砍价。');
  // Moves each member's joining back by a day on the server. Ann's panel stays open, and her next
  // tap is accepted.
  party.realm.transact(({ call }) => {
    for (const seat of ownGuild(call.as('ann')!).guild.seats) seat.joinedAt -= DAY;
  });
  await expectToast(ann, 'btnNode', /你用力一刀砍掉了\d+/);
  // The same button later serves for buying, so a quick second tap after the cut must not open the
  // purchase dialog.
  ann.tap('btnNode');
  await party.run(0.4);
  expect(ann.shown('Tips4')).toBeUndefined();
  await press(ann, 'onTapNot');
  expect(rows(ann, 'guildPDDNotItem').map((row) => ann.textOf(row))).toEqual(['bob']);
  await closePanel(ann, 'guildPDDNot');
  await press(bob, 'btnNode');
  // The limit of 22 is the 20 of a new guild plus the 2 that level 2 adds.
  await sees(ann, 'guildPDD', '砍价人数:2/22');

  const diamonds = () => party.record('ann').character.items['10001'].count;
  const expected = diamonds() - Number(ann.textOf('priceNow'));
  expect(ann.textOf(ann.shown('btnNode')!)).toBe('购买');
  await press(ann, 'btnNode');
  await confirm(ann);
  await takeRewards(ann);
  expect([diamonds(), ann.shows('ygm')]).toEqual([expected, true]);
  await sees(bob, 'guildPDD', '已购买');
  for (const player of [ann, bob]) await closePanel(player, 'guildPDD');
});

it('ranks the guild, and offers a member no application', async () => {
  await press(ann, 'guildmain/bar/tabs/tab3');
  await sees(ann, 'panel3', NAME);
  await press(ann, 'guildRankItem');
  await sees(ann, 'guildReqInfo', '2级');
  expect(ann.shown('btnNode')).toBeUndefined();
  await closePanel(ann, 'guildReqInfo');
});

it('hands the presidency to a member who has contributed enough, and back', async () => {
  const memberRow = (player: Player, name: string) =>
    rows(player, 'guildMemberItem').find((row) => player.textsOn(row).includes(name))!;
  party.realm.transact(({ call }) => {
    for (const seat of ownGuild(call.as('ann')!).guild.seats) seat.contribute = 5000;
  });
  // The second round undoes the first: ann must be president again to expel bob in the next test.
  for (const [from, to] of [
    [ann, bob],
    [bob, ann],
  ]) {
    await new Promise<void>((resolve) => guilds(from).refresh(resolve));
    await press(from, 'guildmain/bar/tabs/tab1');
    await press(from, memberRow(from, to.account), 'onTapZr');
    await confirm(from);
    await party.until(() => guilds(to).getJobSelf() === 1 && guilds(from).getJobSelf() !== 1);
    await expectToast(from, 'onTapMgr', '权限不足');
  }
});

it('closes the hub of an expelled member, who may come back at once; a leaver must wait', async () => {
  await press(ann, 'guildmain/bar/tabs/tab1');
  await press(ann, rows(ann, 'guildMemberItem')[1], 'onTapTc');
  await sees(ann, 'Tips4', '是否将bob踢出协会？');
  await confirm(ann);
  await party.until(() => !bob.shown('guildmain'));
  await sees(bob, 'Tips4', '你已不在协会中');
  await confirm(bob);
  await press(bob, 'guildBtn', 'onTapQuick');
  await party.until(() => bob.shown('guildmain'));

  await press(ann, 'onTapQuit');
  await confirm(ann);
  await party.until(() => !ann.shown('guildmain') && guilds(bob).getJobSelf() === 1);
  await press(ann, 'guildBtn');
  for (const button of ['onTapQuick', 'onTapCreate', 'reqBtnNode']) {
    // Hours 01 or 02 mean that between one and three hours of the wait are left, whichever way in
    // she tries.
    await expectToast(ann, button, /^0[12]:\d\d:\d\d后可以操作$/);
  }
});

it("leads from the shard's sources to the guild shop", async () => {
  await closePanel(bob, 'guildmain');
  bob.ItemSourceHelper.guildShop().go();
  await sees(bob, 'guildShop', '每日限购次数：5/5');
});

it('previews the levels from the current one on, and shows the rules', async () => {
  await closePanel(bob, 'guildShop');
  await press(bob, 'guildBtn', 'onTapLevelInfo');
  await sees(bob, 'guildLevelInfo', '2级');
  const levels = rows(bob, 'guildLevelInfoItem').map((row) => bob.textsOn(row));
  expect([levels[0], levels.at(-1)]).toEqual([
    ['2级', '协会人数上限+2', '协会商店解锁新商品', '会多多解锁新商品'],
    ['15级', '协会人数上限+2'],
  ]);
  await press(bob, bob.find('tab2', bob.shown('guildLevelInfo')));
  await sees(bob, 'guildLevelInfo', '任务、活跃度和建设次数每日零点重置。');
  await closePanel(bob, 'guildLevelInfo');
});

it("renews the free build and today's contribution in an open hub at midnight", async () => {
  bob.ShopManager.Instance.advOpen = true;
  await press(bob, 'guildmain/bar/tabs/tab4', 'freeBtn');
  await takeRewards(bob);
  const isFree = () => bob.find('freeBtn').getComponent(bob.Button)!.interactable;
  expect([isFree(), guilds(bob).getSelf()!.todayGCoin]).toEqual([false, 20]);

  // Nine hours take the server past midnight; the heartbeat brings bob's clock along while his hub
  // stays open.
  party.server.clock.advance(9 * HOUR);
  bob.GameTime.OnSyncHeartBeat(party.server.clock.now);

  await party.until(isFree, 30);
  expect([bob.shows('costNode'), guilds(bob).getSelf()!.todayGCoin]).toEqual([false, 0]);
});

it('tells the last member that the guild ends with them', async () => {
  await press(bob, 'guildmain/bar/tabs/tab1', 'onTapQuit');
  await sees(bob, 'Tips4', bob.lang.format('guildLeaveLast'));
  await confirm(bob);
  await party.until(() => !bob.shown('guildmain') && !guilds(bob).guildData);
});
