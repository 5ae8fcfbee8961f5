/*
 * Plays three clients, ann, bob and cy, against one server to test chat, friends, blocking, guild
 * chat and raid recruitment. The tests form one story and must run in order: friendships,
 * messages, gifts, open tabs and open conversations carry over from one to the next. Actions go
 * through a client's widgets, or straight to `FriendMgr` or the realm where the widgets are not
 * the point. Because answers travel over a connection, a test waits with `party.until` for the
 * effect on the receiving side before it checks anything.
 */
import { beforeAll, expect, it } from 'vitest';
import type { Node } from '#engine/Node';
import { DAY } from '#main/core/time/seconds';
import { BlackListAction, ChatChannel, ChatTag, ChatType } from '#main/net/contracts/chat';
import { Item } from '#main/player/items/Item';
import { expectError } from '#tests/log';
import { type Client, Party } from '#tests/net/clients';

/**
 * The exports are merged into one object and reached through a client, as in `player.EditBox`. The
 * type `Player` is derived from this function, so a module added here is at once known on every
 * client.
 */
const modules = async () => ({
  ...(await import('#engine/widgets/EditBox')),
  ...(await import('#engine/widgets/RichText')),
  ...(await import('#engine/widgets/ScrollView')),
  ...(await import('#game/social/friends/FriendMgr')),
});
type Player = Client<Awaited<ReturnType<typeof modules>>>;

/**
 * Milliseconds, as vitest counts timeouts.
 */
const SLOW = 120_000;
/**
 * Holds an entity, a backslash followed by the letter n, and an unclosed tag. It must come out
 * letter for letter, so any decoding or parsing on the way shows up.
 */
const MARKED_UP = '&lt;\\n<size=99>Cy';

let party: Party<Awaited<ReturnType<typeof modules>>>;
/**
 * These three are reassigned whenever a client restarts. Helpers that should follow the current
 * client have to read the variable anew and not keep the old object.
 */
let ann: Player;
let bob: Player;
let cy: Player;

const rowsOf = (player: Player, list: string): Node[] => [...player.find(`${list}/view/content`).children];
/**
 * Joins the texts of all rows into one flat list. A row without text, such as an emoji, adds
 * nothing, so the length may be smaller than the number of rows.
 */
const heard = (player: Player) => rowsOf(player, 'messages').flatMap((row) => player.textsOn(row));
const namesIn = (player: Player, list: string) =>
  rowsOf(player, list).map((row) => player.textOf(player.find('name', row)));

async function write(player: Player, box: string, text: string): Promise<void> {
  const field = player.find(box).getComponent(player.EditBox)!;
  field.string = text;
  // Confirming is what submits the text. With an empty text nothing is sent to a channel, which
  // makes this a way to clear the box as well.
  field.confirm();
  await party.run(0.3);
}

const chatTab = (player: Player, tab: number) => party.press(player, `chatExternalMain/bg/tabs/tab${tab}`);
const closeChat = (player: Player) => party.press(player, 'chatExternalMain/bg/BtnClose');
const headOf = (player: Player, row: Node) => player.shown('playerHead', row)!;

/** `from` asks by id, and `to` accepts. Both end on the friends tab. */
async function befriend(from: Player, to: Player): Promise<void> {
  await chatTab(from, 4);
  // The search is on another page of the friends tab, and the last presses bring both players back
  // to the list, where later steps look for rows.
  await party.press(from, 'onTapChangeFriend2');
  // As it is copied from a player's panel.
  await write(from, 'editBoxFriend', `ID：${to.SPlayer.Inst.id}`);
  await party.until(() => rowsOf(from, 'candidates').length === 1);
  await party.press(from, 'onTapTJP');
  // The request has to reach `to` before their tab is opened; the red dot is the sign that it has.
  await party.until(() => to.shows('tabs/tab4/RedPoint'));
  await chatTab(to, 4);
  await party.press(to, 'onTapChangeFriend2', 'onTapTY', 'onTapChangeFriend1');
  await party.press(from, 'onTapChangeFriend1');
}

beforeAll(async () => {
  party = await Party.open(modules);
  // The name is set at registration, before cy joins, so the client starts out with it.
  party.register('cy', ({ character }) => {
    character.name = MARKED_UP;
  });
  ann = await party.join('ann');
  bob = await party.join('bob');
  cy = await party.join('cy');
  await party.run(1);
  for (const player of [ann, bob, cy]) {
    // A newcomer has a dot on the chat button from the start. Pressing the button leaves all three
    // with the chat open, as the first test expects.
    expect(player.shows('chatBtn/RedPoint')).toBe(true);
    await party.press(player, 'chatBtn');
  }
}, SLOW);

it('world chat shows what was typed to everybody, however it is marked up or long', {
  timeout: SLOW,
}, async () => {
  const long = 'W'.repeat(100);
  ann.find('editBox').getComponent(ann.EditBox)!.type(long);
  // Exactly 100 letters already bring the notice. The box is then emptied, and cy sends the same
  // text to show that all 100 letters arrive.
  expect(ann.toasts.at(-1)).toBe('最多只能输入100个字');
  await write(ann, 'editBox', '');
  await write(cy, 'editBox', '<color=red>hi</color> {val}');
  await write(cy, 'editBox', long);
  await party.press(ann, 'onTapShowEmoji1', ann.find('emojis/grid').children[31]);
  for (const player of [ann, bob, cy]) {
    // Three rows but two texts, because the third message is an emoji.
    await party.until(() => rowsOf(player, 'messages').length === 3);
    expect(heard(player)).toEqual(['<color=red>hi</color> {val}', long]);
  }
  expect(ann.shows('emojis')).toBe(false);

  const [first, wrapped, emoji] = rowsOf(bob, 'messages');
  // `plainText` holds what remains after markup is parsed, so equality with the raw name proves
  // that none of it was taken as markup.
  expect(bob.find('otherNode', first).getComponentInChildren(bob.RichText)!.plainText).toBe(
    `[S1]-${MARKED_UP}`,
  );
  const [bubble, words] = [bob.shown('bubble', wrapped)!, bob.shown('words', wrapped)!];
  // The bubble is 80 wider and 25 higher than its words: 620 becomes 700.
  expect([words.width, bubble.width, bubble.height - words.height]).toEqual([620, 700, 25]);
  // Rows are laid out downwards with falling y, so y minus height is the lower edge. It must not
  // reach below the top of the next row.
  expect(wrapped.y - wrapped.height).toBeGreaterThanOrEqual(emoji.y);
  expect(wrapped.height).toBeGreaterThan(bubble.height);
  // The child at index 31 is sent as '32', so emoji numbers start at 1.
  expect(bob.FriendMgr.Instance.chatList.at(-1)).toMatchObject({ typ: 2, content: '32', sendAccount: 'ann' });
});

it('a busy channel keeps the newest hundred messages and follows the end', { timeout: SLOW }, async () => {
  for (let number = 1; number <= 101; number++) cy.FriendMgr.Instance.sendChat(1, 1, `${number}`, 1, '');
  await party.until(() => heard(bob).at(-1) === '101');
  await party.run(0.2);
  // The three messages of the previous test and '1' have been pushed out: of 101 numbers the
  // newest hundred run from 2 to 101.
  expect([heard(bob).length, heard(bob)[0]]).toEqual([100, '2']);
  const list = bob.find('messages').getComponent(bob.ScrollView)!;
  // An offset equal to the maximum means the list is scrolled to its end.
  expect(list.getScrollOffset().y).toBeCloseTo(list.getMaxScrollOffset().y);
});

it('friends find each other by id and exchange stamina once a day', { timeout: SLOW }, async () => {
  await befriend(ann, bob);
  expect([namesIn(ann, 'friends'), namesIn(bob, 'friends')]).toEqual([['bob'], ['ann']]);
  await party.press(ann, rowsOf(ann, 'friends')[0]);
  expect(ann.textOf('playerOtherInfo/bg/identity/name')).toBe('bob');
  await party.press(ann, 'playerOtherInfo/bg/BtnClose');
  await write(ann, 'editBoxFriend', '');
  expect(ann.toasts.at(-1)).toBe('请输入玩家ID');

  await party.press(ann, 'onTapZSTL');
  expect(ann.shown('yzs')).toBeDefined();
  await party.press(ann, 'onTapYJZS');
  // The one friend has already had today's gift, so giving to all finds nobody.
  expect(ann.toasts.at(-1)).toBe('暂无可赠送体力的好友');

  const stamina = () => party.record('bob').character.items[Item.stamina].count;
  const before = stamina();
  expect(bob.shows('onTapLQTL/RedPoint')).toBe(true);
  await party.press(bob, 'onTapLQTL');
  // Both taps happen before the client runs on, so the second comes before any answer to the
  // first. The gift of 5 must still be paid once.
  bob.tap('onTapDRAW');
  bob.tap('onTapDRAW');
  await party.until(() => bob.isOpen('friendReceive') && bob.shown('empty', bob.find('friendReceive')));
  await party.run(1);
  // Checked on the server first and then in the client's own copy, which could drift apart if the
  // reward were counted twice on one side.
  expect(stamina()).toBe(before + 5);
  expect(bob.SPlayer.Inst.hItems.getItemById(Item.stamina, true).count.value).toBe(before + 5);
  expect(bob.textOf('intro/count')).toBe('今日剩余4次');

  // A restart returns a new client. Everything has been collected, so its dot must stay off after
  // loading too.
  bob = await party.restart(bob);
  await party.run(1);
  expect(bob.shows('chatBtn/RedPoint')).toBe(false);
  await party.press(bob, 'chatBtn');
});

it('a conversation lists only its two players, and what was sent while one was away', {
  timeout: SLOW,
}, async () => {
  await befriend(cy, ann);
  party.quit(bob);
  // Waits until the server has noticed the departure, so that the message is really sent to
  // somebody offline.
  await party.until(() => !party.realm.online.has('bob'));
  await party.press(ann, headOf(ann, rowsOf(ann, 'friends')[0]));
  await party.until(() => ann.shown('onTapSendChat'));
  await party.press(ann, 'onTapSendChat');
  await write(ann, 'editBoxSL', 'for bob');

  await party.press(cy, headOf(cy, rowsOf(cy, 'friends')[0]));
  await party.until(() => cy.shown('onTapSendChat'));
  await party.press(cy, 'onTapSendChat');
  await write(cy, 'editBoxSL', 'for ann');
  // Cy's message arrives while ann has the talk with bob open: it lights her tab's dot but must
  // not appear among bob's messages.
  await party.until(() => ann.shows('tabs/tab3/RedPoint'));
  expect([heard(ann), heard(cy)]).toEqual([['for bob'], ['for ann']]);

  bob = await party.restart(bob);
  await party.until(() => bob.FriendMgr.Instance.chatFriendListRed());
  await party.press(bob, 'chatBtn');
  await chatTab(bob, 3);
  // This is the list of talks, whose row shows the partner's name and the last message. Once it is
  // opened, the same list node holds the messages alone.
  expect(heard(bob)).toEqual(['ann', 'for bob']);
  await party.press(bob, rowsOf(bob, 'messages')[0]);
  await party.until(() => heard(bob).join() === 'for bob');
  await write(bob, 'editBoxSL', 'got it');
  await party.until(() => heard(ann).length === 2);
  await closeChat(bob);
  expect(bob.shows('chatBtn/RedPoint')).toBe(false);
  // Leaves bob's chat open again for the tests that follow.
  await party.press(bob, 'chatBtn');
});

it('a dropped connection comes back with the friends and the open conversation right', {
  timeout: SLOW,
}, async () => {
  // The server goes on sending, but nothing arrives.
  const socket = ann.NetworkClient.Instance.sprotoClient.socket!;
  socket.onmessage = null;
  bob.FriendMgr.Instance.sendChat(1, 1, 'lost on the way', 1, '', 1, 'ann', 2);
  cy.FriendMgr.Instance.sendRemoveFriend(1, 'ann');
  // Run on the server in ann's name, so her client has no part in it and has to learn of the block
  // after reconnecting.
  party.realm.run('ann', 'global_chat_blacklist', { type: BlackListAction.Block, account: 'cy' });
  // The removal must have reached the server before the socket closes, otherwise it could arrive
  // normally over the new connection.
  await party.until(() => !party.record('ann').social.friends.cy);
  await party.run(0.3);
  socket.close();

  await party.until(() => heard(ann).length === 3 && ann.FriendMgr.Instance.friends.length === 1);
  expect(heard(ann)).toEqual(['for bob', 'got it', 'lost on the way']);
  // The lost message belongs to the conversation that is open, so catching up marks it as read.
  expect(ann.FriendMgr.Instance.chatList.filter((message) => !message.isRead)).toEqual([]);
  await party.until(() => ann.FriendMgr.Instance.isblack(1, 'cy'));
  // Lifts the block again, since later tests need ann to hear cy and share this state.
  ann.FriendMgr.Instance.sendBlackUser(BlackListAction.Unblock, 1, 'cy');
  await party.until(() => !ann.FriendMgr.Instance.isblack(1, 'cy'));
});

it('what is typed while the connection is down stays in its box, and can be sent when it is back', {
  timeout: SLOW,
}, async () => {
  expectError('send msg error');
  // Keeps the client object and not its socket, because reconnecting replaces the socket while
  // `line` stays valid.
  const line = ann.NetworkClient.Instance.sprotoClient;
  const typed = () => ann.find('editBoxSL').getComponent(ann.EditBox)!.string;
  line.socket!.close();
  await write(ann, 'editBoxSL', 'are you there?');
  expect([typed(), ann.toasts.at(-1)]).toEqual(['are you there?', '网络异常，请稍后重试']);
  // Both ends must agree: the client has an open line and the server counts ann as online.
  await party.until(() => line.isOpen && party.realm.online.has('ann'));
  // Writes the kept text back unchanged, which serves to confirm it a second time.
  await write(ann, 'editBoxSL', typed());
  await party.until(() => heard(ann).at(-1) === 'are you there?');
  expect(typed()).toBe('');
});

it('a reload keeps the talks, and the dot on what nobody has read', { timeout: SLOW }, async () => {
  // With the chat closed, the message cannot count as read on arrival and the dot on the button
  // can appear.
  await closeChat(ann);
  bob.FriendMgr.Instance.sendChat(1, 1, 'seen?', 1, '', 1, 'ann', 2);
  await party.until(() => ann.shows('chatBtn/RedPoint'));
  ann = await party.restart(ann);
  await party.until(() => ann.shows('chatBtn/RedPoint'));
  await party.press(ann, 'chatBtn');
  await chatTab(ann, 3);
  expect([heard(ann), ann.shows('tabs/tab3/RedPoint')]).toEqual([['bob', 'seen?'], true]);
  await party.press(ann, rowsOf(ann, 'messages')[0]);
  await party.until(() => heard(ann).at(-1) === 'seen?');
  bob.FriendMgr.Instance.sendChat(1, 1, 'and this?', 1, '', 1, 'ann', 2);
  // Arrives in the open conversation and is therefore read at once. That is why no dot is left
  // after the second restart.
  await party.until(() => heard(ann).at(-1) === 'and this?');

  ann = await party.restart(ann);
  await party.press(ann, 'chatBtn');
  await party.until(() => ann.FriendMgr.Instance.getFriendChat().length === 1);
  await chatTab(ann, 3);
  expect([heard(ann), ann.shows('tabs/tab3/RedPoint')]).toEqual([['bob', 'and this?'], false]);
  await party.press(ann, rowsOf(ann, 'messages')[0]);
});

it("midnight brings the new day's gifts to a connection that stays", { timeout: SLOW }, async () => {
  const isSent = () => ann.FriendMgr.Instance.friends[0].isSend;
  // Still 1 from the gift ann gave in the stamina test.
  expect(isSent()).toBe(1);
  const { socket } = ann.NetworkClient.Instance.sprotoClient;
  party.server.clock.advance(DAY);
  await party.until(() => isSent() === 0, 60);
  // The same socket object shows that the new day came over the existing connection and not
  // through a reconnect that reloaded the friends.
  expect(ann.NetworkClient.Instance.sprotoClient.socket).toBe(socket);
});

it('a long conversation keeps a hundred rows, and nothing once it is left', { timeout: SLOW }, async () => {
  for (let n = 1; n <= 101; n++) bob.FriendMgr.Instance.sendChat(1, 1, `${n}`, 1, '', 1, 'ann', 2);
  await party.until(() => heard(ann).at(-1) === '101');
  await party.run(0.2);
  expect(heard(ann)).toHaveLength(100);
  // Bob sent all 101 messages without having the conversation open, so his client must not collect
  // them.
  expect(bob.FriendMgr.Instance.chatFirendList).toEqual([]);
});

it('nothing of a blocked player arrives until they are restored', { timeout: SLOW }, async () => {
  for (const player of [ann, cy]) await chatTab(player, 1);
  await write(ann, 'editBox', 'before');
  await party.until(() => heard(bob).includes('before'));
  await party.press(bob, headOf(bob, rowsOf(bob, 'messages').at(-1)!));
  await party.until(() => bob.shown('onTapBlock'));
  // Pressed in this order: the block comes first, so the attempt to write to ann that follows is
  // refused. The two notices checked below come from these two steps.
  await party.press(bob, 'onTapBlock', 'onTapSendChat');
  expect(bob.textOf(bob.shown('onTapBlock')!)).toBe('已拉黑');
  await party.press(bob, 'playerOtherInfo/bg/BtnClose');
  expect(bob.toasts.slice(-2)).toEqual(['拉黑成功', '该玩家已被拉黑']);

  await write(ann, 'editBox', 'blocked');
  await chatTab(ann, 3);
  await write(ann, 'editBoxSL', 'blocked');
  // Ann gets a refusal for the private message. Her world message just before was sent as usual,
  // and cy does receive it.
  expect(ann.toasts.at(-1)).toBe('无法给对方发消息');

  await chatTab(bob, 4);
  // A blocked friend is hidden from the list but still counts as a friend, hence no names beside
  // '1/99'.
  expect([namesIn(bob, 'friends'), bob.textOf('friendNum')]).toEqual([[], '1/99']);
  expect(bob.textOf(bob.shown('friendList/empty')!)).toBe('好友都在黑名单里');
  await party.press(bob, 'onTapBlack');
  await party.until(() => bob.shown('onTapHF'));
  await party.press(bob, 'onTapHF', 'friendBlack/bg/BtnClose');
  await chatTab(bob, 1);
  await chatTab(ann, 1);
  await write(ann, 'editBox', 'after');
  await party.until(() => heard(bob).includes('after') && heard(cy).includes('after'));
  // Cy's list proves that 'blocked' was sent. Bob does not get it afterwards either, though ann
  // has been restored.
  expect([heard(bob), heard(cy).slice(-3)]).toEqual([
    ['before', 'after'],
    ['before', 'blocked', 'after'],
  ]);
});

it('unfriending empties both lists, and a hidden list is not rebuilt', { timeout: SLOW }, async () => {
  for (const player of [ann, bob]) await chatTab(player, 4);
  await chatTab(bob, 1);
  // Taken while another tab is in front. The node would become invalid if the hidden list were
  // rebuilt when the friend goes.
  const [hiddenRow] = rowsOf(bob, 'friends');
  await party.press(ann, headOf(ann, rowsOf(ann, 'friends')[0]));
  await party.until(() => ann.shown('onTapNO'));
  await party.press(ann, 'onTapNO');
  await party.until(() => !bob.FriendMgr.Instance.isFriend('ann') && !ann.shown('onTapNO'));
  await party.press(ann, 'playerOtherInfo/bg/BtnClose');
  expect(hiddenRow.isValid).toBe(true);
  await chatTab(bob, 4);
  expect([namesIn(ann, 'friends'), namesIn(bob, 'friends')]).toEqual([[], []]);
});

it('guild chat stays within the guild', { timeout: SLOW }, async () => {
  const charter = { name: 'Watch', declaration: '', notice: '<b>hi', flag: 1, publictype: 1 };
  // Guild and membership are made directly on the server. The notice holds a tag that must be
  // shown as typed.
  const { guild } = party.realm.run('ann', 'guild_create_new_guild', charter) as {
    r: number;
    guild: { id: number };
  };
  expect(party.realm.run('bob', 'guild_join', { id: guild.id }).r).toBe(0);
  for (const player of [ann, bob, cy]) {
    await closeChat(player);
    await party.press(player, 'chatBtn');
    await chatTab(player, 5);
  }
  await party.until(() => bob.shows('guild/member') && cy.shows('guild/guildless'));
  expect(bob.textsOn(bob.find('guild/member')).slice(0, 2)).toEqual(['Watch', '<b>hi']);
  expect([bob, cy].map((player) => player.shows('guild/input'))).toEqual([true, false]);

  await write(ann, 'editBoxGH', 'members only');
  await write(cy, 'editBoxGH', 'let me in');
  await party.until(() => heard(bob).length && cy.toasts.at(-1) === '请先加入协会');
  // Goes past the input box, which cy does not have, and is refused with a different notice from
  // the typed text.
  cy.FriendMgr.Instance.sendChat(
    ChatTag.Chat,
    ChatType.Emoji,
    '1',
    1,
    '',
    undefined,
    undefined,
    ChatChannel.Guild,
  );
  await party.until(() => cy.toasts.at(-1) === '发送失败');
  // Neither of cy's attempts reached the members, and cy sees nothing of theirs.
  expect([ann, bob, cy].map((player) => rowsOf(player, 'messages').length)).toEqual([1, 1, 0]);
});

it('a recruitment post leads into its raid room, until its sender says something newer', {
  timeout: SLOW,
}, async () => {
  const { TeamRaidInfo } = party.realm.run('ann', 'pvp_teamRaidCreateRoom', { levelId: 1 }) as {
    r: number;
    TeamRaidInfo: { uid: string };
  };
  // The last argument carries the room's uid, which ties the post to the raid room.
  const recruit = () => ann.FriendMgr.Instance.sendChat(2, 5, '', 1, TeamRaidInfo.uid);
  recruit();
  await party.until(() => bob.shows('tabs/tab2/RedPoint'));
  // Moves the server's clock on, so the second post is newer than the first and makes it out of
  // date.
  party.server.clock.advance(2);
  recruit();
  await chatTab(bob, 2);
  await party.until(() => rowsOf(bob, 'messages').length === 2);
  await party.press(bob, bob.shown('onTapPvp', rowsOf(bob, 'messages')[0])!);
  expect(bob.toasts.at(-1)).toBe('招募已失效');
  await party.press(bob, 'onTapsJoin');
  await party.until(() => bob.isOpen('teamraidmain') && !bob.isOpen('chatExternalMain'));
});

it('a tap beside the chat closes it, unless typed text would be lost', { timeout: SLOW }, async () => {
  await chatTab(cy, 1);
  // The order matters: with text the chat has to survive the tap, so that the empty round can
  // still close it.
  for (const text of ['half a thought', '']) {
    cy.find('editBox').getComponent(cy.EditBox)!.string = text;
    await party.run(0.1);
    expect(cy.find('chatExternalMain/bg/closeHint').isLive).toBe(!text);
    // A drag over no distance is a tap. It is done in both rounds, although the hint is not live
    // while there is text.
    cy.drag('chatExternalMain/bg/closeHint', 0, 0);
    await party.run(0.8);
    expect(cy.isOpen('chatExternalMain')).toBe(!!text);
  }
});
