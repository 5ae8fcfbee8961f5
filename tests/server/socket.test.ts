/*
 * Runs the server's friend, chat, family and ranking commands against a server that each test
 * starts for itself, so no player state passes from one test to the next. A Line sends commands
 * with ask and collects what the server sends unasked, which pushed then waits for by number;
 * TestPlayer.do and realm.run reach the same commands without an open Line. Order matters in most
 * scenarios: private chat needs a friendship and an unlocked chat first, and a new verified Line
 * for an account ends the one before it.
 */
import { expect, it } from 'vitest';
import { DAY } from '#main/core/time/seconds';
import { Item } from '#main/player/items/Item';
import type { Call } from '#server/Call';
import { ReplyCode } from '#server/Refusal';
import { familiesWith } from '#tests/server/clubs';
import { Line } from '#tests/server/Line';
import { startServer, TestPlayer, unlockChat } from '#tests/server/play';
import { soon } from '#tests/soon';

/**
 * Logs ann in before bob, one after the other. The ranking test relies on this order, as it
 * expects id 1_000_000_002 for bob, the second to arrive.
 */
async function twoPlayers() {
  const server = await startServer();
  const [ann, bob] = [await TestPlayer.logIn(server, 'ann'), await TestPlayer.logIn(server, 'bob')];
  return { server, ann, bob, annLine: await Line.verified(ann), bobLine: await Line.verified(bob) };
}

/**
 * The accounts must come in the same order as the lines, asker first. Replies are not checked
 * here, so a refused request shows up as a push that never arrives.
 */
async function befriend(asker: Line, asked: Line, [askerAccount, askedAccount]: string[]): Promise<void> {
  await asker.ask('friend_request_friend', { sidAccount: [{ sid: 1, account: askedAccount }] });
  await asked.ask('friend_permit_request', { sidAccount: [{ sid: 1, account: askerAccount }] });
  // Waiting here proves that the friendship exists and also takes the push off the asker's line.
  // The chat test depends on that when it expects annLine.pushes to end up empty.
  await asker.pushed(21);
}

const toBob = { sid: 1, account: 'bob' };
const toAnn = { sid: 1, account: 'ann' };

it('an unverified connection is told to log in, and a damaged message does no harm', async () => {
  const server = await startServer();
  const ann = await TestPlayer.logIn(server);
  const line = await Line.open(ann.login);
  // The heartbeat that follows must still get an answer on this same socket, which shows that an
  // unreadable message neither closes the connection nor stops the server.
  line.socket.send('garbage');
  expect(await line.ask('heartbeat')).toEqual({ r: -1 });
  expect(await line.ask('verify_token', { token: 'guess', account: 'ann', sid: 1 })).toEqual({ r: -1 });
  expect(await line.ask('friend_refresh_all')).toEqual({ r: -1 });
  const verified = await Line.verified(ann);
  expect(await verified.ask('heartbeat')).toEqual({ r: 0 });
  // A second verified connection for the same account takes over: the first one drops back to -1
  // while the new one gets 0.
  const later = await Line.verified(ann);
  expect(await verified.ask('heartbeat')).toEqual({ r: -1 });
  expect(await later.ask('heartbeat')).toEqual({ r: 0 });
  // Logging in again is enough to end the verified connection, even though no new Line is opened.
  await TestPlayer.logIn(server);
  expect(await later.ask('friend_refresh_all')).toEqual({ r: -1 });
});

it('two players become friends and give each other stamina', async () => {
  const { ann, bob, annLine, bobLine } = await twoPlayers();
  expect((await annLine.ask('friend_recommendList')).recommendList).toMatchObject([{ account: 'bob' }]);
  expect((await annLine.ask('friend_request_friend', { sidAccount: [toBob] })).r).toBe(0);
  // Asking the same player twice is answered with 101, and bob's list below still holds a single
  // request from ann.
  expect((await annLine.ask('friend_request_friend', { sidAccount: [toBob] })).r).toBe(101);
  expect(await bobLine.pushed(20)).toMatchObject({ friends: [], requests: [{ account: 'ann' }] });
  await bobLine.ask('friend_permit_request', { sidAccount: [toAnn] });
  expect(await annLine.pushed(21)).toMatchObject({ status: 1, friend: { account: 'bob', isSend: 0 } });

  expect(await annLine.ask('friend_sendPower', toBob)).toMatchObject({ r: 0, friendSendCount: 1 });
  // A second gift to the same friend is refused with 1, so the push checked next belongs to the
  // first gift.
  expect((await annLine.ask('friend_sendPower', toBob)).r).toBe(1);
  expect(await bobLine.pushed(21)).toMatchObject({
    status: 5,
    friend: { account: 'ann', isGet: 1, isPick: 0 },
  });
  // Taken before collecting, so that the later check measures both attempts together: one gift
  // adds 5 stamina and the refused second pick adds nothing.
  const before = await bob.count(Item.stamina);
  expect(await bobLine.ask('friend_pickAllPower')).toMatchObject({ r: 0, friendPickCount: 1 });
  expect((await bobLine.ask('friend_pickPower', toAnn)).r).toBe(1);
  expect(await bob.count(Item.stamina)).toBe(before + 5);
  await annLine.ask('friend_remove_friend', toBob);
  expect(await bobLine.pushed(21)).toEqual({ status: 2 });
  // The count of gifts sent stays at 1 after the friend is gone, because it belongs to the giver
  // and not to the friendship.
  expect((await ann.character()).global.friendSendCount).toBe(1);

  // Parting and becoming friends again must not renew the gift. Both sending and picking still
  // answer 1, otherwise a pair could repeat this for 5 stamina each time.
  await befriend(annLine, bobLine, ['ann', 'bob']);
  expect((await annLine.ask('friend_sendPower', toBob)).r).toBe(1);
  expect((await bobLine.ask('friend_pickPower', toAnn)).r).toBe(1);
});

it("a friend's gift waits until it is collected, and can then be sent again", async () => {
  const { server, annLine, bobLine } = await twoPlayers();
  await befriend(annLine, bobLine, ['ann', 'bob']);
  await annLine.ask('friend_sendPower', toBob);
  // The gift is left uncollected over two changes of day. It must survive them, while ann's right
  // to send must come back.
  server.clock.advance(2 * DAY);
  expect(await bobLine.ask('friend_pickPower', toAnn)).toMatchObject({ r: 0, friendPickCount: 1 });
  expect((await bobLine.ask('friend_pickPower', toAnn)).r).toBe(1);
  expect((await annLine.ask('friend_sendPower', toBob)).r).toBe(0);
  // The second gift is collected on the same day as the first, so bob's count goes from 1 to 2:
  // the limit is on each gift, not on picking from this friend once a day.
  expect(await bobLine.ask('friend_pickAllPower')).toMatchObject({ r: 0, friendPickCount: 2 });
});

it("blocking a player drops their request from the blocker's list", async () => {
  const { annLine, bobLine } = await twoPlayers();
  await annLine.ask('friend_request_friend', { sidAccount: [toBob] });
  // Takes the push for the first request off the line, so that the last check sees a later push
  // 20.
  await bobLine.pushed(20);
  await bobLine.ask('global_chat_blacklist', { type: 2, ...toAnn });
  expect(await bobLine.pushed(21)).toEqual({ status: 2 });
  // After the block a new request must leave no trace: permitting it creates no friend, and the
  // refreshed lists are both empty.
  await annLine.ask('friend_request_friend', { sidAccount: [toBob] });
  await bobLine.ask('friend_permit_request', { sidAccount: [toAnn] });
  await bobLine.ask('friend_refresh_all');
  expect(await bobLine.pushed(20)).toMatchObject({ friends: [], requests: [] });
});

// Bob's 120 messages lie between the single ones of ann and cy. If the server kept only the newest
// messages overall, ann's older one would be pushed out.
it("a returning player gets every friend's messages despite a flood, and none of a blocked one", async () => {
  const server = await startServer();
  const dee = await TestPlayer.logIn(server, 'dee');
  for (const [account, count] of [
    ['ann', 1],
    ['bob', 120],
    ['cy', 1],
  ] as const) {
    const friend = await TestPlayer.logIn(server, account);
    unlockChat(server, account);
    await friend.do('friend_request_friend', { sidAccount: [{ sid: 1, account: 'dee' }] });
    await dee.do('friend_permit_request', { sidAccount: [{ sid: 1, account }] });
    // The levelId and uid sent here are deliberately untrue. The last check expects levelId 1 and
    // an empty uid, so the server fills in these fields itself.
    const message = { tag: 1, typ: 1, content: 'hi', levelId: 7, uid: 'x', toAccount: 'dee', channel: 2 };
    for (let sent = 0; sent < count; sent++) server.realms.get(1)!.run(account, 'global_chat', message);
  }
  await dee.do('global_chat_blacklist', { type: 2, account: 'cy' });
  const { pushes } = await Line.verified(dee);
  // A Set keeps the order of first appearance, so this checks both who is heard and that ann comes
  // before bob. It also makes pushes[0] ann's message.
  expect([...new Set(pushes.map(({ body }) => body.sendAccount))]).toEqual(['ann', 'bob']);
  expect(pushes[0].body).toMatchObject({ levelId: 1, uid: '' });
});

it('a private message stays unread from login to login, until its conversation is read', async () => {
  const { server, ann, bob, annLine, bobLine } = await twoPlayers();
  for (const account of ['ann', 'bob']) unlockChat(server, account);
  await befriend(annLine, bobLine, ['ann', 'bob']);
  const write = (line: Line, content: string, to: object) =>
    line.ask('global_chat', { tag: 1, typ: 1, content, channel: 2, toAccount: '', ...to });
  // Opens a new connection and returns what the server pushes on it. This ends the player's
  // earlier Line, so annLine and bobLine are no longer usable once their owner has passed through
  // here.
  const broughtTo = async (player: TestPlayer) => {
    const { pushes } = await Line.verified(player);
    return pushes.map(({ body }) => [body.content, body.isRead]);
  };
  for (const content of ['one', 'two']) await write(annLine, content, { toAccount: 'bob' });
  expect(await bobLine.pushed(40)).not.toHaveProperty('isRead');
  // With nothing unread, a conversation brings only its newest message, marked as read; here that
  // is ann's own 'two'.
  expect(await broughtTo(ann)).toEqual([['two', true]]);
  // Two rounds show that delivery alone does not mark a message as read; only global_chat_read
  // does.
  for (let login = 0; login < 2; login++) {
    expect(await broughtTo(bob)).toEqual([
      ['one', false],
      ['two', false],
    ]);
  }
  const line = await Line.verified(bob);
  await line.ask('global_chat_read', toAnn);
  expect(await broughtTo(bob)).toEqual([['two', true]]);
  await ann.do('global_chat', { tag: 1, typ: 1, content: 'three', channel: 2, toAccount: 'bob' });
  // The message 'three' is still unread at this point, yet ending the friendship removes the whole
  // conversation from what a login brings.
  await ann.do('friend_remove_friend', toBob);
  expect(await broughtTo(bob)).toEqual([]);
});

it('chat reaches everybody, private words one player, and nobody who blocks them', async () => {
  const { server, annLine, bobLine } = await twoPlayers();
  const say = (content: string, more: object = {}) => {
    const message = { tag: 1, typ: 1, content, levelId: '', uid: '', toSid: '', toAccount: '', channel: 1 };
    return annLine.ask('global_chat', { ...message, ...more });
  };
  // Must run before unlockChat, since it checks the refusal of a player whose chat is still
  // locked.
  expect((await say('too early')).r).toBe(ReplyCode.Locked);
  unlockChat(server, 'ann');
  await say('hello, Admin');
  expect(await bobLine.pushed(40)).toMatchObject({ content: 'hello, *****', sendAccount: 'ann', channel: 1 });
  expect(await annLine.pushed(40)).toMatchObject({ chatCharacter: { account: 'ann' } });
  // A private message to someone who is not a friend gets 44. Being blocked gives the same 44
  // further down.
  expect((await say('a stranger', { channel: 2, toAccount: 'bob' })).r).toBe(44);
  await befriend(annLine, bobLine, ['ann', 'bob']);
  await say('one', { channel: 2, toAccount: 'bob' });
  await say('two', { channel: 2, toAccount: 'bob' });
  expect(await bobLine.pushed(40)).toMatchObject({ content: 'one' });
  // History runs from newest to oldest, the reverse of the order in which pushes arrive.
  const { histories } = await bobLine.ask('global_chat_history', { tag: 1, typ: 1, toAccount: 'ann' });
  expect(histories).toMatchObject([{ content: 'two' }, { content: 'one' }]);
  const cyLine = await Line.verified(await TestPlayer.logIn(server, 'cy'));
  // Cy took no part in the conversation. The fallback accepts a reply without a list as well as an
  // empty one.
  expect((await cyLine.ask('global_chat_history', { toAccount: 'ann' })).histories ?? []).toEqual([]);
  const blocked = await bobLine.ask('global_chat_blacklist', { type: 2, ...toAnn });
  expect(blocked.blacklist).toMatchObject([{ account: 'ann' }]);
  expect((await say('three', { channel: 2, toAccount: 'bob' })).r).toBe(44);
  // Ann got her own copy of the public message but none of her private ones, and no push tells her
  // that bob blocked her.
  expect(annLine.pushes).toEqual([]);
});

it.each([
  { tag: 1, typ: 1, content: ' \n ' },
  { tag: 1, typ: 2, content: '33' },
  { tag: 1, typ: 2, content: '../item/item_10001' },
  { tag: 1, typ: 5, content: 'hello' },
  { tag: 2, typ: 1, content: 'hello' },
])('chat refuses %j', async (message) => {
  const server = await startServer();
  const line = await Line.verified(await TestPlayer.logIn(server));
  // Chat is unlocked first so that the refusal can only come from the message itself and not from
  // the lock.
  unlockChat(server, 'ann');
  expect((await line.ask('global_chat', { ...message, channel: 1 })).r).toBe(ReplyCode.Malformed);
});

/**
 * The repeated character takes four bytes in UTF-8 and two UTF-16 units, so longAccount('a') has
 * 64 characters but 127 units and 253 bytes.
 */
const longAccount = (first: string) => first + '𠮷'.repeat(63);
/**
 * Each index gives a different first character, which keeps the accounts distinct. That character
 * takes four bytes too, so every account is 256 bytes long.
 */
const longAccounts = (length: number) =>
  Array.from({ length }, (_, index) => longAccount(String.fromCodePoint(0x20000 + index)));

it("a history of the longest messages fits its reply and lies in neither player's record", async () => {
  const server = await startServer();
  const [ann, bob] = [longAccount('a'), longAccount('b')];
  const annLine = await Line.verified(await TestPlayer.logIn(server, ann));
  const bobLine = await Line.verified(await TestPlayer.logIn(server, bob));
  await befriend(annLine, bobLine, [ann, bob]);
  unlockChat(server, ann);
  const message = { tag: 1, typ: 1, uid: 'u'.repeat(100), toAccount: bob, channel: 2 };
  // Starts with the number so that messages can be told apart, then fills up to 200 characters.
  // Number 60 gives 2 + 198 × 3 = 596 bytes in UTF-8.
  const content = (number: number) => String(number).padEnd(200, '城');
  for (let number = 1; number <= 60; number++) {
    expect((await annLine.ask('global_chat', { ...message, content: content(number) })).r).toBe(0);
  }
  const { r, histories } = await bobLine.ask('global_chat_history', { toAccount: ann });
  expect(r).toBe(0);
  // Age 0 is message 60 and age 29 is message 31. Only these 30 are compared, so a longer history
  // also passes.
  const newest = Array.from({ length: 30 }, (_, age) => ({ content: content(60 - age) }));
  expect((histories as object[]).slice(0, 30)).toMatchObject(newest);
  const realm = server.realms.get(1)!;
  // Every message contains this pair of characters and neither account does, so finding it would
  // mean that chat text is stored in a player's record.
  expect(JSON.stringify([realm.find(ann), realm.find(bob)])).not.toContain('城城');
});

it('a reply that is too long for a packet becomes a refusal that changes nothing', async () => {
  const { server, annLine } = await twoPlayers();
  const realm = server.realms.get(1)!;
  const pests = longAccounts(250);
  for (const account of pests) realm.enter(account, 'debug');
  // Writes the list straight into ann's record. The 250 accounts alone come to 64,000 bytes,
  // before any other part of the reply.
  realm.transact(({ call }) => call.other('ann')!.blocked.push(...pests));
  expect(await annLine.ask('global_chat_blacklist', { type: 3, account: pests[0] })).toMatchObject({
    r: 500,
    msg: expect.stringContaining('too long'),
  });
  // The list must still be whole and in order, so a change made by a call is not kept when its
  // reply is refused.
  expect(realm.find('ann')!.blocked).toEqual(pests);
});

it('the longest lists of friends and requests fit one push', async () => {
  const { server, annLine } = await twoPlayers();
  const realm = server.realms.get(1)!;
  const accounts = longAccounts(160);
  for (const account of accounts) {
    realm.enter(account, 'debug');
    realm.run(account, 'global_set_character', { name: '城'.repeat(32) });
  }
  // splice takes 99 accounts out of the array, which leaves 61 for the loop below to send
  // requests. No account is both friend and requester.
  const friends = accounts.splice(0, 99).map((account) => [account, { isSend: 0, isGet: 0, isPick: 0 }]);
  realm.transact(({ call }) => Object.assign(call.other('ann')!.social.friends, Object.fromEntries(friends)));
  for (const account of accounts) realm.run(account, 'friend_request_friend', { sidAccount: [toAnn] });
  // Discards the pushes that have already come in for the requests, so they are not taken for the
  // answer to the refresh.
  annLine.pushes.length = 0;
  await annLine.ask('friend_refresh_all');
  expect((await annLine.pushed(20)).friends).toHaveLength(99);
});

it('families hear of logins and of connections that come and go', async () => {
  const heard: string[] = [];
  // Builds one listener for each event. The size of call.online shows the timing: a login counts
  // no connection yet, an arrival already counts itself, and a departure is already taken off.
  const hear = (event: string) => (call: Call) =>
    void heard.push(`${call.player.account} ${event}, ${call.online.size} online`);
  const families = await familiesWith({
    loggedIn: hear('logged in'),
    connected: hear('came'),
    disconnected: hear('left'),
  });
  const line = await Line.verified(await TestPlayer.logIn(await startServer({ families })));
  line.socket.close();
  // The server learns of the closed socket only some time later, so the check goes through soon
  // instead of being made at once.
  await soon(() =>
    expect(heard).toEqual(['ann logged in, 0 online', 'ann came, 1 online', 'ann left, 0 online']),
  );
});

it('players stand in the ranks by what they reached', async () => {
  const { ann, bob } = await twoPlayers();
  await bob.win(1);
  // Ann has won nothing, so she is missing from the list and her own rank is 0.
  expect(await ann.do('global_top100', { typ: 'server', targetId: 'ann', count: 100 })).toMatchObject({
    ranks: [{ account: 'bob', rank: 1, score: 1, id: 1_000_000_002 }],
    rank: 0,
  });
});
