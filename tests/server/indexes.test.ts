/*
 * Checks that the lists built from many records, such as rankings, recommendations and pass
 * counts, stay equal to what the records say. One test compares a Board with a plain sort; the
 * others change records through commands, often restart the server on the same data folder, and
 * ask for the lists again. Spies on Store show which records were read on the way, or cut a write
 * short.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import { randomInt, seed } from '#engine/random';
import { Board } from '#server/store/Board';
import { Store } from '#server/store/Store';
import { clubFamily, clubs, familiesWith } from '#tests/server/clubs';
import { startServer, TestPlayer, temporaryFolder } from '#tests/server/play';

it('a board agrees with a full sort after any changes', () => {
  // A fixed seed repeats the same 500 steps in every run, so a failure can be reproduced.
  seed(3);
  const board = new Board([]);
  const scores = new Map<number, number>();
  for (let step = 0; step < 500; step++) {
    const [seniority, score] = [randomInt(0, 30), randomInt(0, 6)];
    board.set({ member: `m${seniority}`, score, seniority });
    scores.set(seniority, score);
    // The plain model of a board: members without points are left out, more points come first, and
    // on a tie the lower seniority does. With m4 and m2 at 5 and m7 at 0, m2 is first, m4 second
    // and m7 absent.
    const expected = [...scores]
      .filter(([, points]) => points > 0)
      .sort((a, b) => b[1] - a[1] || a[0] - b[0])
      .map(([number, points], index) => ({ member: `m${number}`, score: points, rank: index + 1 }));
    expect(board.top(100)).toEqual(expected);
    // For a member whose score is 0 both sides are undefined.
    expect(board.placeOf(`m${seniority}`)).toEqual(expected.find(({ member }) => member === `m${seniority}`));
  }
});

it("lists follow each commit, outlive a restart and read nobody else's record", async () => {
  const dataFolder = temporaryFolder();
  const first = await startServer({ dataFolder });
  for (const [account, level] of Object.entries({ ann: 1, bob: 2, cat: 1 })) {
    const player = await TestPlayer.logIn(first, account);
    for (let levelId = 1; levelId <= level; levelId++) await player.do('pve_quick_pass', { levelId });
    await player.do('global_set_character', { name: account.toUpperCase() });
  }
  // The spies come after the setup, whose own reads would otherwise count.
  const read = vi.spyOn(Store.prototype, 'read');
  const readAll = vi.spyOn(Store.prototype, 'readAll');
  onTestFinished(() => void vi.restoreAllMocks());

  async function expectLists(server: { url: string }) {
    const cat = await TestPlayer.logIn(server, 'cat');
    // The two places asked for do not include cat, who still learns her own rank. She ties with
    // ann at 1 and comes after her, having joined later.
    expect(await cat.do('global_top100', { typ: 'server', count: 2 })).toMatchObject({
      ranks: [
        { name: 'BOB', rank: 1, score: 2 },
        { name: 'ANN', rank: 2, score: 1 },
      ],
      rank: 3,
      score: 1,
    });
    expect((await cat.do('pve_perfect_pass_count')).pveList).toEqual({ 1: { count: 3 }, 2: { count: 1 } });
    expect((await cat.do('global_getInfoById', { id: 1_000_000_002 })).character).toMatchObject({
      name: 'BOB',
    });
    expect(await cat.post('global_getInfoById', { id: 1_000_000_009 })).toMatchObject({ r: 1 });
    const { recommendList } = await cat.do('friend_recommendList');
    // Cat is not recommended to herself.
    expect(recommendList).toMatchObject([{ name: 'ANN' }, { name: 'BOB' }]);
  }
  await expectLists(first);
  await first.close();
  await expectLists(await startServer({ dataFolder }));

  const reads = [...read.mock.calls, ...readAll.mock.calls].filter(([shelf]) => shelf.endsWith('/players'));
  // A `readAll` of the players has no account argument and would add undefined to the set, so this
  // rules out bulk reads too.
  expect(new Set(reads.map(([, account]) => account))).toEqual(new Set(['cat']));
});

it('a board that is added later ranks the players who have not been back', async () => {
  const dataFolder = temporaryFolder();
  const first = await startServer({ dataFolder });
  await (await TestPlayer.logIn(first, 'bob')).do('global_set_character', { name: 'Robert' });
  await first.close();
  // Bob does not log in again, so his 6 letters have to be counted from his stored record.
  const families = await familiesWith({ scores: ({ character }) => ({ letters: character.name.length }) });
  const ann = await TestPlayer.logIn(await startServer({ dataFolder, families }));
  const { ranks } = await ann.do('global_top100', { typ: 'letters', count: 10 });
  expect(ranks).toMatchObject([{ account: 'bob', score: 6 }]);
});

it('a rebuilding of the lists that is cut off is repeated, also by the version before', async () => {
  const dataFolder = temporaryFolder();
  const first = await startServer({ dataFolder });
  await (await TestPlayer.logIn(first, 'bob')).do('global_set_character', { name: 'Robert' });
  await first.close();

  // The original is kept before the spy replaces it, since the mock passes the other writes on to
  // it.
  const write = Store.prototype.write;
  const readAll = vi.spyOn(Store.prototype, 'readAll');
  const writing = vi.spyOn(Store.prototype, 'write').mockImplementation(function (this: Store, changes) {
    // Writes of the versions that contain `""` pass; the first one without it is taken for the end
    // of the rebuilding. It fails before anything of it is stored, as if the process had died
    // there.
    const isEnd = changes.some(({ shelf, text }) => shelf === 'realm-1/versions' && !text?.includes('""'));
    if (isEnd) throw new Error('Killed');
    write.call(this, changes);
  });
  onTestFinished(() => void vi.restoreAllMocks());
  const families = await familiesWith({ card: () => ({ name: 'Renamed' }) });
  await expect(startServer({ dataFolder, families })).rejects.toThrow('Killed');
  // All records at once could fill the memory.
  expect(readAll.mock.calls.flat()).not.toContain('realm-1/players');
  writing.mockRestore();

  // This start uses the usual families again. "Renamed" may already be in the lists, so they must
  // be rebuilt for the name to be Robert.
  const ann = await TestPlayer.logIn(await startServer({ dataFolder }));
  expect((await ann.do('friend_recommendList')).recommendList).toMatchObject([{ name: 'Robert' }]);
});

it('shared records are ranked too, until they are removed', async () => {
  const server = await startServer({ families: await familiesWith(clubFamily) });
  const ann = await TestPlayer.logIn(server);
  const order = () =>
    server.realms
      .get(1)!
      .transact(({ call }) => call.board('funds', clubs).top(9))
      .map(({ member }) => member);
  // The inner call founds a club and its reply supplies the id, so the clubs 1, 2 and 3 receive 5,
  // 9 and 5. The tie goes to the older club, 1.
  for (const count of [5, 9, 5]) await ann.do('club_donate', { ...(await ann.do('club_found')), count });
  expect(order()).toEqual(['2', '1', '3']);
  // One more lifts club 3 to 6, above the 5 of club 1; then club 2 leaves the board together with
  // its record.
  await ann.do('club_donate', { id: '3', count: 1 });
  await ann.do('club_disband', { id: '2' });
  expect(order()).toEqual(['3', '1']);
});
