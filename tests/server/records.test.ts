/*
 * Checks that what a server has confirmed outlives kills, failed writes, refusals, restarts and
 * damaged records. A typical test fills a temporary folder through one server, ends that server,
 * sometimes alters the stored rows with tamper, and starts another on the same folder to see what
 * it makes of them. The club commands come in through the families setting and give the tests a
 * shared record, a board and ids to watch. A folder serves one server at a time, so the first must
 * be gone before the next starts.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { symlinkSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it, onTestFinished, vi } from 'vitest';
import { Item } from '#main/player/items/Item';
import { Store } from '#server/store/Store';
import { expectError } from '#tests/log';
import { clubFamily, clubs, familiesWith, tamper } from '#tests/server/clubs';
import { startServer, TestPlayer, temporaryFolder } from '#tests/server/play';

/**
 * Built once for the file. Tests that need deadlines, login hooks or other boards build their own.
 */
const families = await familiesWith(clubFamily);

async function startVictim(dataFolder: string) {
  // A process of its own, because SIGKILL would otherwise end the test run as well. The tsx import
  // lets Node run the TypeScript file.
  const child = spawn(process.execPath, ['--import', 'tsx', 'tests/server/victim.ts', dataFolder], {
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const kill = () => void child.kill('SIGKILL');
  // Leaves no child behind when the test fails before its own kill.
  onTestFinished(kill);
  // Listens from the start, so that an exit can't slip by before somebody waits for it.
  const gone = once(child, 'exit');
  // The first output of the victim is taken as its URL, so it must print nothing before that.
  const [line] = await once(child.stdout, 'data');
  return { url: String(line).trim(), kill, gone };
}

it('a killed server has lost nothing that it confirmed, and kept no half of a command', async () => {
  const dataFolder = temporaryFolder();
  const donors = ['ann', 'bob', 'cat', 'dan'];
  const first = await startServer({ dataFolder, families });
  let total = 0;
  for (const account of donors) {
    const donor = await TestPlayer.logIn(first, account);
    await donor.give({ [Item.diamonds]: 100_000 });
    // Counts what the donors hold after the gift, including any diamonds they started with. From
    // here on diamonds only move between donors and the club, so this sum must hold after every
    // kill.
    total += await donor.count(Item.diamonds);
  }
  const { id } = await (await TestPlayer.logIn(first)).do('club_found');
  await first.close();

  let kept = 0;
  // Milliseconds between the twentieth confirmation of a round and the kill, varied to hit
  // different moments of the work.
  for (const delay of [1, 4, 9]) {
    const victim = await startVictim(dataFolder);
    // While the victim runs, its hold on the folder keeps a second server out.
    await expect(startServer({ dataFolder })).rejects.toThrow('Another game server');
    const players = await Promise.all(donors.map((account) => TestPlayer.logIn(victim, account)));
    // Starts from the funds that the last round left, so that it can be compared with the funds
    // after this one.
    let confirmed = kept;
    // Concurrent donors keep the server busy, so the kill lands inside a command.
    await Promise.allSettled(
      players.map(async (player) => {
        // Has no exit of its own: once the victim is dead, the request rejects and ends the loop.
        // allSettled takes these rejections as the normal end.
        for (;;) {
          await player.do('club_donate', { id, count: 1 });
          // The comparison is for equality, so just one timer is set in a round although donations
          // go on. With kept at 0, the twentieth reply sets it.
          if (++confirmed === kept + 20) setTimeout(victim.kill, delay);
        }
      }),
    );
    expect(confirmed).toBeGreaterThanOrEqual(kept + 20);
    // The folder is free only after the process has ended, and the next start would be refused
    // before that.
    await victim.gone;

    const server = await startServer({ dataFolder, families });
    server.realms.get(1)!.transact(({ call }) => {
      kept = call.shared(clubs).look(String(id))!.funds;
      const held = donors.map((account) => call.look(account)!.character.items[Item.diamonds].count);
      // A donation takes one diamond from the donor and adds one to the funds. If only half of a
      // command had been stored, the sum would be off by one.
      expect(held.reduce((sum, count) => sum + count, kept)).toBe(total);
      expect(call.board('funds', clubs).top(1)).toMatchObject([{ score: kept }]);
    });
    expect(kept).toBeGreaterThanOrEqual(confirmed);
    // Each donor waits for a reply before donating again, so at most one donation per donor can be
    // stored but unconfirmed. With 23 confirmed and four donors, the funds lie between 23 and 27.
    expect(kept).toBeLessThanOrEqual(confirmed + donors.length);
    await server.close();
  }
}, 90_000);

it('a write that fails halfway leaves no trace, and the server goes on', async () => {
  const dataFolder = temporaryFolder();
  // Opening the store once creates the records table, which the trigger needs.
  new Store(dataFolder).close();
  // Fails the update that would bring the club's funds to 13, and lets other amounts pass.
  tamper(
    dataFolder,
    `CREATE TRIGGER fault BEFORE UPDATE ON records WHEN NEW.text LIKE '%"funds":13%'
     BEGIN SELECT RAISE(ABORT, 'disk fault'); END`,
  );
  const server = await startServer({ dataFolder, families });
  const realm = server.realms.get(1)!;
  realm.onPush = vi.fn();
  const ann = await TestPlayer.logIn(server);
  const { id } = await ann.do('club_found');
  const before = await ann.count(Item.diamonds);

  expect(await ann.post('club_donate', { id, count: 13 })).toMatchObject({ r: 500 });
  expectError('disk fault', 1);
  expect(await ann.count(Item.diamonds)).toBe(before);
  expect(realm.onPush).not.toHaveBeenCalled();
  // The failed donation must not leave the club on the board either.
  expect(realm.transact(({ call }) => call.board('funds', clubs).size)).toBe(0);

  await ann.do('club_donate', { id, count: 2 });
  // 2 and not 15, so the next donation was added to the stored funds and not to a leftover of the
  // failed one.
  expect(await ann.do('club_info', { id })).toMatchObject({ funds: 2 });
});

it('a refusal drops the drafts, the ids, the pushes and the announcements', async () => {
  const server = await startServer({ families });
  const realm = server.realms.get(1)!;
  realm.onPush = vi.fn();
  const ann = await TestPlayer.logIn(server);
  const before = await ann.count(Item.diamonds);
  await ann.do('global_heartbeat');

  expect(await ann.post('club_found', { refuse: true })).toMatchObject({ r: 17 });
  // The refused founding had drawn an id too. It was given back, so this club still gets 1.
  expect(await ann.do('club_found')).toMatchObject({ id: '1' });
  expect(await ann.post('club_donate', { id: '1', count: 5, refuse: true })).toMatchObject({ r: 17 });
  await ann.do('club_donate', { id: '1', count: 7 });

  // Only the donation of 7 shows in the diamonds, the push and the notice. The refused 5 would
  // make it 12, or add a second push or notice.
  expect(await ann.count(Item.diamonds)).toBe(before - 7);
  expect(realm.onPush).toHaveBeenCalledExactlyOnceWith(21, { status: 7 });
  expect((await ann.do('global_heartbeat')).notice_list).toMatchObject([{ quality: 7 }]);
});

it('ids are never given twice, and each realm has its own records', async () => {
  const dataFolder = temporaryFolder();
  const first = await startServer({ dataFolder, families });
  const ann = await TestPlayer.logIn(first);
  await ann.do('club_found');
  await ann.do('club_donate', { id: '1', count: 5 });
  // The inner founding makes club 2, and its reply is passed on as the data that names the club to
  // disband.
  await ann.do('club_disband', await ann.do('club_found'));
  await first.close();

  const server = await startServer({ dataFolder, families });
  const bob = await TestPlayer.logIn(server, 'bob');
  // Id 2 is free again but was given once, so the next club gets 3, even after a restart.
  expect(await bob.do('club_found')).toMatchObject({ id: '3' });
  expect((await bob.character()).id).toBe(1_000_000_002);
  const elsewhere = await TestPlayer.logIn(server, 'bob', 2);
  // Club 1 of the first realm holds 5. The second realm has founded none yet and reports 0.
  expect(await elsewhere.do('club_info', { id: '1' })).toMatchObject({ funds: 0 });
  expect(await elsewhere.do('club_found')).toMatchObject({ id: '1' });
});

it('a login outlives a restart', async () => {
  const dataFolder = temporaryFolder();
  const first = await startServer({ dataFolder });
  const ann = await TestPlayer.logIn(first);
  const { port } = first;
  await first.close();
  // The same port, since ann keeps the URL and the token of the first server.
  await startServer({ dataFolder, port });
  expect((await ann.post('global_heartbeat')).r).toBe(0);
});

it('a second server is refused, also through a link to the folder', async () => {
  const dataFolder = temporaryFolder();
  const link = join(temporaryFolder(), 'link');
  // The type matters on Windows only, where a junction needs no special rights.
  symlinkSync(dataFolder, link, 'junction');
  const server = await startServer({ dataFolder });
  await expect(startServer({ dataFolder: link })).rejects.toThrow('Another game server');
  // The refused start must not have disturbed the server that holds the folder.
  await (await TestPlayer.logIn(server)).do('global_heartbeat');
});

it('keys that differ in a lone surrogate stay apart, and no account can have one', async () => {
  const store = new Store(temporaryFolder());
  // UTF-8 has no form for a lone surrogate, and encoders put U+FFFD in its place. The first two
  // keys would then both turn into the third.
  const keys = ['a\ud800', 'a\ud801', 'a\ufffd'];
  store.write(keys.map((key, index) => ({ shelf: 'things', key, text: String(index) })));
  expect(keys.map((key) => store.read('things', key))).toEqual(['0', '1', '2']);
  store.close();

  const { url } = await startServer();
  // JSON writes the lone surrogate as an escape, so it reaches the server. postForm can't send it,
  // as encodeURIComponent throws on it.
  const body = JSON.stringify({ sdk: 'debug', sid: 1, uid: keys[0] });
  const reply = await fetch(`${url}/login`, { method: 'POST', body });
  expect(await reply.json()).toEqual({ error_code: 'no account' });
});

/** Overwrites the stored text of Bob's record, then restarts the server with a new board to index. */
async function afterDamage(text: string) {
  const dataFolder = temporaryFolder();
  const first = await startServer({ dataFolder });
  for (const account of ['ann', 'bob', 'cat']) await TestPlayer.logIn(first, account);
  await first.close();
  // The text is an SQL expression, so damage can be worked out from what is stored. Keys are
  // stored as JSON, hence the double quotes around bob.
  tamper(dataFolder, `UPDATE records SET text = ${text} WHERE shelf = 'realm-1/players' AND key = '"bob"'`);
  const server = await startServer({
    dataFolder,
    families: await familiesWith({ scores: ({ mails }) => ({ mails: mails.length }) }),
  });
  return { server, ann: await TestPlayer.logIn(server) };
}

it.each([
  ['is cut off', 'substr(text, 1, 100)'],
  ['holds no object', `'null'`],
  ['has a byte that is no text', `json_set(text, '$.character.name', CAST(x'ff' AS TEXT))`],
  ['holds no character', `'{}'`],
  ['holds null for a list', `json_set(text, '$.mails', json('null'))`],
  ['holds a list for an object', `json_set(text, '$.social', json('[]'))`],
  ['holds a count that is no number', `json_set(text, '$.character.items.10001.count', 'many')`],
  ['holds a piece that is none', `json_set(text, '$.equipments.e1', 3)`],
  ['holds a level that is none', `json_set(text, '$.character.pve.1', json('null'))`],
  ['names another account', `json_set(text, '$.account', 'ann')`],
])('a record that %s shuts out its player and nobody else', async (_, text) => {
  const { server, ann } = await afterDamage(text);
  // Tried twice, so that the first failure doesn't lead to a fresh record for the same name.
  for (let attempt = 0; attempt < 2; attempt++) {
    expect((await TestPlayer.logIn(server, 'bob')).login).toEqual({ error_code: 'record damaged' });
  }
  const { ranks } = await ann.do('global_top100', { typ: 'mails', count: 10 });
  expect(ranks).toMatchObject([{ account: 'ann' }, { account: 'cat' }]);
  expect(await ann.post('global_rank_info', { accountId: 'bob', sid: 1 })).toMatchObject({ r: 1 });
  // One request names both the damaged account and a sound one, and must still succeed.
  await ann.do('friend_request_friend', {
    sidAccount: ['bob', 'cat'].map((account) => ({ account, sid: 1 })),
  });
});

/** Starts a server again after the records of one shelf were replaced. Each login reads club 1. */
async function afterReplacing(shelf: string, text: string) {
  const settings = {
    dataFolder: temporaryFolder(),
    families: await familiesWith(clubFamily, {
      deadlines: { hourly: { next: (after) => after + 3600, settle() {} } },
      loggedIn: (call) => void call.shared(clubs).look('1'),
    }),
  };
  const first = await startServer(settings);
  await (await TestPlayer.logIn(first)).do('club_found');
  await first.close();
  // Here the text is a plain string, unlike in afterDamage, and it replaces every row of the
  // shelf.
  tamper(settings.dataFolder, `UPDATE records SET text = '${text}' WHERE shelf = '${shelf}'`);
  return startServer(settings);
}

it.each(['listings', 'deadlines'])('damaged %s shut nobody out', async (shelf) => {
  // An empty object parses as JSON, so only a look at its shape can tell that it is damaged.
  const server = await afterReplacing(`realm-1/${shelf}`, '{}');
  server.clock.advance(60);
  const ann = await TestPlayer.logIn(server);
  await ann.do('global_getInfoById', { id: 1_000_000_001 });
});

it('a damaged shared record does not shut out the players whose login reads it', async () => {
  // A single brace doesn't even parse. The login hook reads the club, logs one error, and the
  // login goes on.
  const ann = await TestPlayer.logIn(await afterReplacing('realm-1/clubs', '{'));
  expectError('"clubs" is damaged', 1);
  await ann.do('global_heartbeat');
});

it('a damaged counter gives no id', async () => {
  const ann = await TestPlayer.logIn(await afterReplacing('realm-1/counters', '{}'));
  expectError('"counters" is damaged', 1);
  // Ann has her record and can log in, but a new club needs an id from the damaged counter.
  expect((await ann.post('club_found')).r).toBe(500);
});

it('damaged settings are named as a fault of the data folder', async () => {
  await expect(afterReplacing('server/settings', '{}')).rejects.toMatchObject({ setting: 'dataFolder' });
});

it('a walk over a collection may read others, and may stop early', async () => {
  const dataFolder = temporaryFolder();
  const server = await startServer({ dataFolder, families });
  const realm = server.realms.get(1)!;
  // More than the driver fetches in one batch.
  const count = 250;
  realm.transact(({ call }) => {
    for (let i = 0; i < count; i++) call.shared(clubs).add((id) => ({ id, funds: 0 }));
  });
  realm.transact(({ call }) => {
    // The mapping function asks for a board at each step, while the walk is still open.
    expect(Array.from(call.shared(clubs).lookAll(), () => call.board('funds', clubs))).toHaveLength(count);
    // Taking just the first entry ends the walk after one step.
    const [[oldest]] = call.shared(clubs).lookAll();
    expect(oldest).toBe('1');
  });
  await server.close();
  // The abandoned walk must not keep the store from closing, or the folder could not be opened
  // again.
  await startServer({ dataFolder });
});

it("a change of the machine's time zone starts no new day", async () => {
  const dataFolder = temporaryFolder();
  // The offset is in minutes from local time to UTC, so -60 is one hour ahead of UTC and -120 is
  // two.
  const offset = vi.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-60);
  onTestFinished(() => offset.mockRestore());
  await (await startServer({ dataFolder, timeZone: undefined })).close();
  offset.mockReturnValue(-120);
  const server = await startServer({ dataFolder, timeZone: undefined });
  expect((await TestPlayer.logIn(server)).login.timezone).toBe(1);
  // Midnight one hour ahead of UTC is 23:00 UTC. The machine's new zone would give 22:00.
  expect(server.clock.today % 86_400).toBe(23 * 3600);
});
