/*
 * Drives the raid's screens in a headless game: the entry, the lobby, the tasks and the tip for
 * invitations. Most tests open the lobby through the challenge page, tap nodes by path, let game
 * time pass, and then compare texts, open windows, the raid manager and the server's record. The
 * last two tests open no screen and answer the manager's requests by hand, so that they choose
 * when and how a reply comes. The raid manager is one shared instance, so a room left over from
 * one test would be seen by the next.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { RichText } from '#engine/widgets/RichText';
import { ScrollView } from '#engine/widgets/ScrollView';
import { ItemSourceHelper } from '#game/city/items/ItemSourceHelper';
import { PvpEliteMgr } from '#game/modes/raid/PvpEliteMgr';
import { GameTime } from '#main/core/time/GameTime';
import { textByKey } from '#main/lang/textByKey';
import { INVITATION_SECONDS, RaidNews } from '#main/net/contracts/raid';
import { NetworkClient } from '#main/net/NetworkClient';
import { RequestNames } from '#main/net/RequestNames';
import { Item } from '#main/player/items/Item';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { RaidTask } from '#main/tables/modes/raidTasks';
import { EUIName } from '#main/ui/UIConst';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { countOf } from '#server/player/items';
import type { Fight, FightOptions } from '#tests/battle/fight';
import { find, isOpen, shown, tap, textOf, textsOn } from '#tests/engine/headless';
import { expectError } from '#tests/log';
import { beforeRaid, raid } from '#tests/raid/raidFight';
import { watchToasts } from '#tests/ui/toasts';
import { hasBegun } from '#tools/battle/staging';

/**
 * Replaced by each test that opens a screen; `press` runs whatever fight is held here, so it must
 * be set before the first tap.
 */
let game: Fight;

/**
 * Looks below `within` if it is given, which picks the right one among nodes of the same name. If
 * nothing shown matches, the bare path goes to `tap`. The 0.7 s afterwards let windows open or
 * close before the next check.
 */
function press(path: string, within?: string): void {
  tap(shown(path, within ? find(within) : undefined) ?? path);
  game.run(0.7);
}

async function onChallengePage(passed: number, options: FightOptions = {}): Promise<void> {
  // The level being played is one above the last one passed, so `passed` = 14 means level 15. A
  // `level` in the options would win, as it is spread later.
  game = await beforeRaid({ level: passed + 1, ...options });
  Morv.mainUICtrl.showCenterNode(EUIName.Challenge);
  await game.eventually(() => isOpen('TeamraidChallenge'));
  game.run(1);
  // The raid's entry is pressed from the end of the list, so the page is scrolled down and given a
  // second to settle.
  find('ScrollChallenge').getComponent(ScrollView)!.scrollToBottom();
  game.run(1);
}

async function inLobby(passed: number, options?: FightOptions): Promise<void> {
  await onChallengePage(passed, options);
  press('TeamraidChallenge/BtnEntry');
}

/**
 * Finds the title by its opening words, so the result carries the number too, as in '联合守卫·难度2'.
 */
const difficulty = () => textsOn(find('teamraidmain')).find((text) => text.startsWith('联合守卫'));

// Several tests freeze `GameTime.Now` or replace `NetworkClient.DoRequest`; left in place, either
// would reach into the tests that follow.
afterEach(() => {
  vi.restoreAllMocks();
});

describe('the entry', () => {
  it('names the level that unlocks it', async () => {
    // Nine levels passed is one short of the tenth, which the toast must name while the lobby
    // stays shut.
    await onChallengePage(9);
    const toasts = watchToasts();
    press('TeamraidChallenge/BtnEntry');
    expect([toasts, isOpen('teamraidmain')]).toEqual([['通关第10关解锁'], false]);
  });

  // The limit itself is still closed: 1800 s is exactly 00:30:00, and the lobby opens one second
  // later.
  it.each([
    [1800, false],
    [1801, true],
  ])('%i seconds after midnight opens the lobby: %s', async (seconds, opens) => {
    await onChallengePage(10);
    expect(textOf('TeamraidChallenge/CopyLevel/Level')).toBe('2');
    // The getter returns a fixed number, so this clock stands still while `press` runs the game.
    vi.spyOn(GameTime, 'Now', 'get').mockReturnValue(GameTime.TodayZeroSec + seconds);
    press('TeamraidChallenge/BtnEntry');
    expect(isOpen('teamraidmain')).toBe(opens);
  });

  it('says once that the server is out of reach, and closes the lobby', async () => {
    await onChallengePage(10);
    expectError('network error');
    const toasts = watchToasts();
    // Loses the request itself, not its answer. The toasts are compared as a whole list, so a
    // second message about the same failure would fail the test.
    game.line.lose('task_getTeamRaidBuffList', 'request');
    press('TeamraidChallenge/BtnEntry');
    expect([toasts, isOpen('teamraidmain')]).toEqual([[textByKey('network_error')], false]);
  });
});

describe('the lobby', () => {
  // Passing levels 10, 14 and 18 unlocks difficulties 1, 2 and 3. With 14 passed the lobby opens
  // at 2 and shows 3 as a preview without the start button; the second tap on the right arrow
  // leads no further.
  it('opens at the highest difficulty, previews one more, and asks before an arrow gives up a partner', async () => {
    await inLobby(14);
    expect(difficulty()).toBe('联合守卫·难度2');
    press('rightArrow');
    press('rightArrow');
    expect([difficulty(), textOf('bottomNextNode'), shown('bottomNode')]).toEqual([
      '联合守卫·难度3',
      '通关第18关解锁',
      undefined,
    ]);
    press('leftArrow');
    // Opening the invitation window creates the room, and closing the window keeps it.
    press('btnYQNode');
    press('pvpEliteMain/bg/BtnClose');
    // Writes a partner's name straight into the room, which is enough to make the arrow ask. Until
    // the question is answered, both the title and `raid.level` must stay at 2.
    raid.TeamRaidInfo!.beInviteName = 'Bob';
    press('leftArrow');
    expect([difficulty(), raid.level]).toEqual(['联合守卫·难度2', 2]);
    // In this question `btn2` agrees to give up the room, while `btn1` backs out.
    press('btn2');
    expect([difficulty(), raid.isTeam]).toEqual(['联合守卫·难度1', false]);
  });

  it('asks before it gives up a room to which somebody is invited, until the invitation lapses', async () => {
    await inLobby(14);
    press('btnYQNode');
    raid.sendInvite([{ sid: 1, account: 'bob' }], 2);
    press('pvpEliteMain/bg/BtnClose');
    press('leftArrow');
    expect([isOpen('Tips4'), difficulty()]).toEqual([true, '联合守卫·难度2']);
    press('btn1');
    // Once the invitation's whole term has run, nobody is awaited, so the same arrow works without
    // a question.
    game.run(INVITATION_SECONDS);
    press('leftArrow');
    expect([isOpen('Tips4'), difficulty()]).toEqual([false, '联合守卫·难度1']);
  });

  it('gives up a room without a partner unasked', async () => {
    await inLobby(14);
    press('btnYQNode');
    press('pvpEliteMain/bg/BtnClose');
    press('leftArrow');
    expect([difficulty(), raid.isTeam]).toEqual(['联合守卫·难度1', false]);
  });

  it.each([
    [Item.raidTickets, '组队券不足'],
    [Item.stamina, '体力不足'],
  ])('names what a player lacks (%s), and asks nothing', async (item, text) => {
    // The zero replaces the two tickets that `beforeRaid` would hand out, because the given items
    // are spread after them.
    await inLobby(14, { items: { [item]: 0 } });
    for (const button of ['bottomNode/btnNode', 'btnYQNode']) {
      press(button);
      // The lack has to be found before the question about fighting alone, so `Tips4` must not
      // open for either button.
      expect([textsOn(find('TipsNoItem')), isOpen('Tips4')]).toEqual([expect.arrayContaining([text]), false]);
      press('TipsNoItem/bg/BtnClose');
    }
    expect(raid.isTeam).toBe(false);
  });

  it('leads from the difficulty below the highest back to it', async () => {
    await inLobby(70);
    // Level 70 is well past what the last difficulty needs, so the right arrow is missing here
    // instead of showing a preview.
    expect([difficulty(), shown('rightArrow')]).toEqual(['联合守卫·难度12', undefined]);
    press('leftArrow');
    press('rightArrow');
    expect(difficulty()).toBe('联合守卫·难度12');
  });

  it('asks before a raid alone, which is charged once however fast it is confirmed', async () => {
    await inLobby(10);
    press('bottomNode/btnNode');
    expect(textsOn(find('Tips4'))).toContain('联合守卫难度较大，是否1人进入战斗？');
    press('btn2');
    // Asks for the start again in the same moment as the confirmation. Two tickets must become
    // one, not none.
    raid.withRoom(1, () => raid.sendGameStart());
    await game.eventually(hasBegun);
    expect([countOf(game.record, Item.raidTickets), isOpen('teamraidmain')]).toEqual([1, false]);
  });

  it.each([0, 1])('gives up its room when a link closes it %d s after asking for one', async (seconds) => {
    await inLobby(14);
    const serverRoom = () => game.record.character.tasks.TeamRaid.teamRaidUid;
    // Uses `tap` because `press` would add 0.7 s of its own and spoil the case of 0 s, in which
    // the lobby closes straight after the request.
    tap('btnYQNode');
    game.run(seconds);
    // Makes sure the server already holds the room; otherwise the empty id below would prove
    // nothing.
    expect(!!serverRoom()).toBe(true);
    ItemSourceHelper.mainStage().go();
    game.run(1);
    expect([raid.isTeam, serverRoom(), isOpen('pvpEliteMain')]).toEqual([false, '', false]);
  });

  it('takes a plan into raids only, once its level is passed', async () => {
    await inLobby(19);
    const toasts = watchToasts();
    press('onTapPlan');
    // Plan 3 needs level 20, and only 19 are passed, so it brings the toast; plan 2 is accepted
    // and saved.
    for (const plan of ['3', '2']) {
      press(`onToggle${plan}`);
      press('onTap', 'teamraidPlanItem');
    }
    expect([toasts, game.record.character.global.TeamRaid[1]]).toEqual([['通关第20关解锁'], { planId: 2 }]);
    // Choosing a plan changes only the raid's setting. The equipment stays on plan 1 until a room
    // is created.
    expect(SPlayer.Inst.hEquipments.planId).toBe(1);
    raid.sendCreateRoom(1);
    game.run(0.2);
    expect(SPlayer.Inst.hEquipments.planId).toBe(2);
  });

  it('offers the extra reward twice a day, with a wait between', async () => {
    await inLobby(10);
    const watch = () => press('adBtn');
    press('free_btn');
    watch();
    game.run(1);
    // A little of the 300 s has already run, so the countdown reads between 4:50 and 4:59. The
    // button for the next reward is hidden meanwhile.
    expect([textsOn(find('free_btn')).at(-1), shown('adBtn')]).toEqual([
      expect.stringMatching(/^00:04:5/),
      undefined,
    ]);
    game.hide(300);
    game.run(1);
    expect(textsOn(find('free_btn')).at(-1)).toBe('免费');
    watch();
    game.hide(300);
    game.run(1);
    // Two tickets at the start plus one for each of the two rewards make four, and the button is
    // gone for the day.
    expect([countOf(game.record, Item.raidTickets), shown('adBtn')]).toEqual([4, undefined]);
  });
});

describe('the tasks', () => {
  it('move along their chain, and their points open the chest', async () => {
    await inLobby(14, {
      build({ character }) {
        // Both tasks have a count of 2 where 1 is enough; the row must cap it and show (1/1).
        const list = { 1: { taskId: 1, count: 2 }, 2: { taskId: 2, count: 2 } };
        character.tasks.TeamRaid.typeList = { [RaidTask.ClearDifficulty]: { isPicked: 0, list } };
      },
    });
    expect(shown('taskRed')).toBeDefined();
    press('onTapTask');
    const first = () => find('teamraidTaskItem').getComponentInChildren(RichText)!.plainText;
    expect(first()).toBe('通关联合守卫难度1\n(1/1)');
    // The first row is looked up anew for each tap, as claiming task 1 brings up task 2, and
    // claiming that brings up difficulty 3.
    for (let task = 0; task < 2; task++) press('btn', 'teamraidTaskItem');
    expect([first(), textOf('progress')]).toEqual(['通关联合守卫难度3\n(0/1)', '25/20']);
    press('onTapPick');
    // Opening a chest spends no points: 25 of 20 becomes 25 of 60, and one key is added.
    expect([textOf('progress'), countOf(game.record, Item.gemKeys)]).toEqual(['25/60', 1]);
  });

  it('drop a finished chain, and say so when every chest is open', async () => {
    await inLobby(14, {
      build({ character }) {
        // Builds { 1: 1, 2: 1, … 12: 1 }, which marks each of the twelve chests as opened.
        const chests = Array.from({ length: 12 }, (_, i) => [i + 1, 1]);
        character.tasks.TeamRaid.pickAchievementList = Object.fromEntries(chests);
        character.tasks.TeamRaid.typeList = { [RaidTask.ClearDifficulty]: { isPicked: 12, list: {} } };
      },
    });
    press('onTapTask');
    press('onTapPick');
    const texts = find('teamraidTask')
      .getComponentsInChildren(RichText)
      .map(({ plainText }) => plainText);
    // The finished chain has no row, so the text after the chest notice belongs to a task of
    // another chain.
    expect(texts.slice(0, 2)).toEqual(['已领取全部成就宝箱', '组队通关联合守卫1次\n(0/1)']);
    expect(shown('rewardPop')).toBeUndefined();
  });
});

it('the tip counts one invitation for each sender, and their rows and the tip go as they lapse', async () => {
  game = await beforeRaid();
  const receive = (id: number, seconds: number) => {
    // Account and room id both derive from `id`, so a second call with the same id is a newer
    // invitation from the same sender.
    const sender = { id, account: `p${id}`, sid: 1, name: 'Mo', level: 1, avatar: '', frame: '', login: 0 };
    PvpEliteMgr.Instance.receive({
      ...sender,
      uid: `${id}`,
      levelId: 1,
      endTime: GameTime.Now + seconds,
      isTeam: true,
    });
    UIMgrCmpt.Instance.showPvpTip();
  };
  // The first entry is undefined when the tip is hidden, and its text otherwise; the second counts
  // the rows in the open list.
  const state = () => [
    shown('BtnInvitations') && textOf('BtnInvitations'),
    find('content', find('pvpEliteApply')).children.length,
  ];
  // Sender 1 invites twice, and the later invitation, of 4 s, replaces the one of 60 s. After
  // about 6 s only sender 2 is left, and after about 12 s nobody. Had the first one been kept,
  // sender 1 would still be counted.
  for (const [id, seconds] of [
    [1, 60],
    [2, 10],
    [1, 4],
  ])
    receive(id, seconds);
  game.run(0.5);
  press('BtnInvitations');
  expect(state()).toEqual(['副本邀请 (2)', 2]);
  game.run(5);
  expect(state()).toEqual(['副本邀请 (1)', 1]);
  game.run(6);
  expect(state()).toEqual([undefined, 0]);
  receive(3, 60);
  expect(textOf('BtnInvitations')).toBe('副本邀请 (1)');
});

it('awaits nobody once the invited player came and left, nor after a post that was refused', async () => {
  await beforeRaid();
  const send = vi.spyOn(NetworkClient, 'DoRequest').mockReturnValue();
  // The third argument of a request is its callback, so this answers the latest request only. The
  // code 0 means success unless the reply overrides it.
  const answer = (reply: object) => send.mock.lastCall![2]!({ r: 0, ...reply } as never);
  // Takes the handler registered for raid notices, so that news can be delivered without a
  // connection.
  const hear = NetworkClient.Instance.sprotoClient.serverRequestHandlers.get(
    RequestNames.SYNC_TEAM_RAID_NOTICE,
  )!;
  const bob = { account: 'bob', name: 'Bob' };
  raid.sendCreateRoom(1);
  answer({ TeamRaidInfo: { uid: 'room', levelId: 1 } });
  raid.sendInvite([{ sid: 1, account: 'bob' }], 1);
  answer({});
  const awaited = [raid.isInviting];
  for (const status of [RaidNews.Joined, RaidNews.Left]) hear({ status, character: bob });
  awaited.push(raid.isInviting);
  raid.onTapZM(1);
  awaited.push(raid.isInviting);
  answer({ r: 1 });
  awaited.push(raid.isInviting);
  // Read in order: an invitation is out, Bob joined and left, a post is under way, the post was
  // refused.
  expect(awaited).toEqual([true, false, true, false]);
  raid.clearRoom();
});

it('a late answer about the room that was left keeps the one entered since', async () => {
  await beforeRaid();
  const answers: ((reply: object) => void)[] = [];
  vi.spyOn(NetworkClient, 'DoRequest').mockImplementation((_name, _data, done) => {
    // Keeps each callback instead of calling it, which lets a test answer requests late and out of
    // order.
    answers.push((reply) => done?.(reply as never));
  });
  const enter = (uid: string) => {
    raid.sendJoin(uid);
    answers.pop()!({ r: 0, TeamRaidInfo: { uid, levelId: 1 } });
  };
  enter('first');
  raid.sendQuit();
  // Takes the quit request's callback off the list before the second room is entered, so that
  // `enter` pops its own answer and this one stays unanswered.
  const refuse = answers.pop()!;
  enter('second');
  // The refusal concerns 'first' but arrives when 'second' is already held; it must neither clear
  // nor replace the current room.
  refuse({ r: 1 });
  expect(raid.uid).toBe('second');
  raid.clearRoom();
});
