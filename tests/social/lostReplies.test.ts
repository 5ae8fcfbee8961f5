// The server may have done what was asked, so a lost reply must not be shown as its refusal.
import { beforeEach, expect, it } from 'vitest';
import { gameEvents } from '#engine/EventBus';
import { Button } from '#engine/widgets/Button';
import { EditBox } from '#engine/widgets/EditBox';
import { RichText } from '#engine/widgets/RichText';
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { acceptInvitation } from '#game/city/settings/invitation';
import { ShopManager } from '#game/shop/ShopManager';
import { FriendMgr } from '#game/social/friends/FriendMgr';
import { GameMgr } from '#game/social/GameMgr';
import { NO_REPLY } from '#main/net/http/noReply';
import { spc } from '#main/net/sproto/spc';
import { RaidTask } from '#main/tables/modes/raidTasks';
import { newPlayer } from '#server/player/newPlayer';
import type { PlayerState } from '#server/player/PlayerState';
import { enterCity } from '#tests/battle/fight';
import { find, textsOn } from '#tests/engine/headless';
import { expectError } from '#tests/log';
import { TappingPlayer } from '#tests/ui/TappingPlayer';
import { HeadlessGame } from '#tools/battle/HeadlessGame';

/**
 * One realm for the whole file. Commands given to realm.run act on the server directly, so the
 * losses set on a game's line don't touch them.
 */
const { realm } = await HeadlessGame.open();
const UNREACHABLE = '网络异常，请稍后重试';
const BOB = { id: 99, account: 'bob', platform: '' };

let ann: TappingPlayer;
let guildId: number;

const write = (box: string, text: string) => (find(box).getComponent(EditBox)!.string = text);
const written = (box: string) => find(box).getComponent(EditBox)!.string;

/** Ann leads a guild, for which Bob has applied, and is Bob's friend. */
beforeEach(async () => {
  const game = await enterCity({ level: 20, items: { 10001: 1000 } });
  const charter = { name: game.account, declaration: 'a', notice: 'b', flag: '1', publictype: 3 };
  const founded = realm.run(game.account, 'guild_create_new_guild', charter);
  guildId = (founded as never as { guild: { id: number } }).guild.id;
  // Bob is made anew for each test and put under the same account, so nothing from an earlier test
  // stays with him.
  realm.transact(({ players, call }) => {
    const bob: PlayerState = newPlayer(BOB, call);
    bob.character.name = 'Bob';
    bob.character.global.max_level = 20;
    players.put('bob', bob);
  });
  // The order matters: Bob applies to a guild that exists by now, and Ann can only permit a
  // request that he has already sent.
  realm.run('bob', 'guild_join', { id: guildId });
  realm.run('bob', 'friend_request_friend', { sidAccount: [{ sid: 1, account: game.account }] });
  realm.run(game.account, 'friend_permit_request', { sidAccount: [{ sid: 1, account: 'bob' }] });
  // The guild and the friendship were made on the server without the client, which learns of them
  // by loading again.
  await game.reload();
  ann = new TappingPlayer(game);
});

it.each(['onTapAgree', 'onTapRefuse'])('an applicant who is answered with %s', async (answer) => {
  expectError('network error');
  await ann.open('guild/guildReqList');
  // The request gets through and only its answer is lost, so the server has dealt with Bob while
  // the client can't know it.
  ann.game.line.loseNext('reply');
  await ann.tap(answer);
  expect([ann.toasts, textsOn(find('guildReqList'))]).toEqual([
    [UNREACHABLE],
    expect.arrayContaining(['Bob']),
  ]);
  // Within ten seconds the list catches up with the server, and Bob is gone whichever answer he
  // got.
  await ann.wait(10);
  expect(textsOn(find('guildReqList'))).not.toContain('Bob');
});

it("a raid task's claim, which shows once the record arrives", async () => {
  expectError('network error');
  realm.transact(({ players }) => {
    // Two tasks with the same progress, neither picked. The first line names difficulty 1 until
    // the claim is known, and then difficulty 2 moves up.
    const list = { 1: { taskId: 1, count: 2 }, 2: { taskId: 2, count: 2 } };
    const { TeamRaid } = players.get(ann.game.account)!.character.tasks;
    TeamRaid.typeList = { [RaidTask.ClearDifficulty]: { isPicked: 0, list } };
  });
  const first = () => find('teamraidTaskItem').getComponentInChildren(RichText)!.plainText;
  await ann.open('teamraid/teamraidTask');
  ann.game.line.loseNext('reply');
  await ann.tap('teamraidTaskItem/btn');
  expect([ann.toasts, first()]).toEqual([[UNREACHABLE], expect.stringContaining('难度1')]);
  await ann.wait(10);
  expect(first()).toContain('难度2');
});

it('a search for a guild, which can be repeated at once', async () => {
  expectError('network error');
  // Ann has to leave her guild, because the search is in the window for players without one.
  realm.run(ann.game.account, 'guild_leave', {});
  await ann.open('guild/guildNot');
  write('editBox', String(guildId));
  // The loss is tied to the search by its name, so other requests of the window don't use it up.
  ann.game.line.lose('guild_find_id', 'reply');
  await ann.tap('onTapFind');
  expect(ann.toasts).toEqual([UNREACHABLE]);
});

// These requests go straight through their managers with no window open, and each must give the
// one message about the network and no refusal of its own.
it.each([
  ['a player', () => FriendMgr.Instance.sendgetInfoById(99, () => {}, true)],
  ['an invitation code', () => acceptInvitation('abc', () => {})],
  ['a new workshop', () => FactoryMgr.Instance.sendUnlock('1')],
  ['feedback', () => GameMgr.Instance.global_setQuestion(1, 'more owls', () => {})],
])('the server can not be reached about %s', async (_, ask) => {
  expectError('network error');
  ann.game.line.loseNext('reply');
  ask();
  await ann.wait(1);
  expect(ann.toasts).toEqual([UNREACHABLE]);
});

// A free build takes two requests, the ad and then the build, and either can be lost.
it.each(['global_watch_ad', 'guild_build'])(
  'a free build waits for another tap if %s is lost',
  async (cmd) => {
    expectError('network error');
    ShopManager.Instance.advOpen = true;
    await ann.open('guild/guildmain');
    await ann.tap('guildmain/bar/tabs/tab4');
    // A lost reply to the ad leaves it watched but nothing built. For the build the request itself
    // is lost, since the server would otherwise have built and the count could not stay at 0.
    ann.game.line.lose(cmd, cmd === 'guild_build' ? 'request' : 'reply');
    const builds = () => ann.game.record.character.global.guildBuildNum;
    await ann.tap('freeBtn');
    // Ten seconds leave time for a repeat that nobody asked for. The count must still be 0, and
    // only the second tap builds.
    await ann.wait(10);
    expect(builds()).toBe(0);
    await ann.tap('freeBtn');
    await ann.wait(1);
    expect([builds(), find('freeBtn').getComponent(Button)!.interactable]).toEqual([1, false]);
  },
);

it('an entry of the city that gets no reply waits for the next record', async () => {
  expectError('task_getNewPlayerSignIn network error');
  const { line } = ann.game;
  const before = line.sent('task_getNewPlayerSignIn').length;
  const asked = () => line.sent('task_getNewPlayerSignIn').length - before;
  // Without the entry and with its cooldown at 0, the new day makes the client ask again.
  Object.assign(TaskMgr.Instance, { FourteenSign: undefined, fourteenSignCD: 0 });
  // Three requests in a row are lost, yet fewer than three may be sent within the first second, so
  // a failure must not lead to asking again at once.
  line.lose('task_getNewPlayerSignIn', 'request', 'request', 'request');
  gameEvents.emit('newDay');
  await ann.wait(1);
  expect(asked()).toBeLessThan(3);
  await ann.game.eventually(() => TaskMgr.Instance.FourteenSign, 20);
});

it('a private message leaves its box once it turns out that it was delivered', async () => {
  await ann.open('chat/chatExternalMain', { sid: 1, account: 'bob', accountName: 'Bob', accountUid: 99 });
  const request = spc.doRequest;
  // The request is still sent, so the message is delivered, but for chat the sender is told that
  // no reply came.
  spc.doRequest = (cmd, data, callback) => {
    request.call(spc, cmd, data, cmd === 'global_chat' ? () => callback?.({ r: NO_REPLY }) : callback);
  };
  write('editBoxSL', 'hello');
  await ann.tap('onTapsSendSL');
  expect(written('editBoxSL')).toBe('hello');
  // Until now the text had to stay, as its fate was unknown. When the chat resumes, the message
  // turns out to have arrived and the box is emptied.
  gameEvents.emit('chatResumed');
  await ann.wait(1);
  expect(written('editBoxSL')).toBe('');
  // This was a plain assignment and no spy, so it is put back by hand.
  spc.doRequest = request;
});
