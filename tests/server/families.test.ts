/*
 * Checks how a server finds, merges and runs families, with their fields, hooks, migrations and
 * deadlines. The later tests register a small family that writes into a `diary` field of the
 * player's record, so the list of entries shows which hooks ran and in what order. `restarts`
 * keeps one data folder for a whole test, so what one server stored is what the next one reads.
 * Time moves through the server's clock, or through `Date.now` where it has to pass while no
 * server runs. The `prizes` family writes to the best player's diary, so somebody must be on the
 * board before a midnight can leave an entry.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it, onTestFinished, vi } from 'vitest';
import { DAY, HOUR } from '#main/core/time/seconds';
import { Families } from '#server/Families';
import type { Blank, Family } from '#server/family';
import { findFamilies } from '#server/findFamilies';
import type { GameServer } from '#server/GameServer';
import type { PlayerState } from '#server/player/PlayerState';
import { expectError } from '#tests/log';
import { clubFamily, familiesWith } from '#tests/server/clubs';
import { startServer, TestPlayer, temporaryFolder } from '#tests/server/play';
import { soon } from '#tests/soon';

/**
 * The cast is needed because `PlayerState` does not declare a field that only a test family adds.
 * Without a record for the account, reading `diary` throws and the test fails there.
 */
const diaryOf = (player: PlayerState | undefined) =>
  (player as unknown as { diary: { entries: string[]; ink?: number } }).diary;

const note = (entry: string) => (player: PlayerState) => void diaryOf(player).entries.push(entry);

/** Logs every hook that the framework runs on its fields. */
const diary: Family = {
  blank: { diary: { entries: [] } } as Blank,
  begin: note('begin'),
  newDay: note('day'),
  newWeek: note('week'),
};

const diaryOn = (server: GameServer, account = 'ann') => diaryOf(server.realms.get(1)!.find(account));

/** Returns a function that restarts the server on the same records with the given extra families. */
function restarts() {
  const dataFolder = temporaryFolder();
  let server: GameServer | undefined;
  return async (...more: Family[]) => {
    // The old server is closed before the next one opens the same folder, so two servers never
    // work on the same records at once.
    await server?.close();
    server = await startServer({ dataFolder, families: await familiesWith(...more) });
    return server;
  };
}

it('finds the families of a folder and its subfolders', async () => {
  const folder = temporaryFolder();
  mkdirSync(join(folder, 'guild'));
  writeFileSync(join(folder, 'shop.ts'), 'export default { commands: { shop_buy: {} } };');
  writeFileSync(join(folder, 'guild/join.ts'), 'export default { commands: { guild_join: {} } };');
  writeFileSync(join(folder, 'guild/rules.ts'), 'export const most = 30;');
  expect([...(await findFamilies(folder)).commands.keys()]).toEqual(['guild_join', 'shop_buy']);
});

it.each<[string, Family]>([
  ['command "club_found"', clubFamily],
  ['part "character.global.sweepCount"', { blank: { character: { global: { sweepCount: 0 } } } }],
  ['migration "ink"', { migrations: { ink: note('ink') } }],
])('two families can not both declare the %s', (what, twice) => {
  expect(() => new Families([twice, twice])).toThrow(what);
});

it('a day, a week and a season each start once, also in a record that is only looked at', async () => {
  let season = 1;
  const seasons = { race: { current: () => season, start: note('season') } };
  const server = await restarts()({ ...diary, seasons });
  const { clock } = server;
  clock.set(clock.week + 7 * DAY);
  const ann = await TestPlayer.logIn(server);
  const entries = ['begin', 'season', 'week', 'day'];
  async function expectNew(...more: string[]) {
    entries.push(...more);
    // The diary is read before the heartbeat and again after it. The first check shows that a look
    // at the record is enough to start a period, the second that a command does not start it
    // again.
    expect(diaryOn(server).entries).toEqual(entries);
    await ann.do('global_heartbeat');
    expect(diaryOn(server).entries).toEqual(entries);
  }
  clock.advance(DAY - 600);
  await expectNew();
  clock.advance(600);
  await expectNew('day');
  season++;
  await expectNew('season');
  // One day of the week has passed, so 20 more end exactly three weeks after its start. The
  // periods skipped on the way are not made up for: one `week` and one `day` are added.
  clock.advance(20 * DAY);
  await expectNew('week', 'day');
});

it('an older record gains a new family, its later fields and each migration once', async () => {
  const restart = restarts();
  await TestPlayer.logIn(await restart());

  const withDiary = await restart(diary);
  await TestPlayer.logIn(withDiary);
  expect(diaryOn(withDiary)).toEqual({ entries: ['begin', 'week', 'day'] });

  const later: Family = {
    ...diary,
    blank: { diary: { entries: [], ink: 3 } } as Blank,
    migrations: { ink: note('migrated') },
  };
  await TestPlayer.logIn(await restart(later));
  // A second restart with the same family would add another `migrated` if the record did not
  // remember that the migration had run.
  const server = await restart(later);
  await TestPlayer.logIn(server, 'bob');
  expect(diaryOn(server)).toEqual({ entries: ['begin', 'week', 'day', 'migrated'], ink: 3 });
  expect(diaryOn(server, 'bob').entries).not.toContain('migrated');
});

/** Logs each midnight in the diary of the campaign's top player. */
const prizes = (afterwards = () => {}): Family => ({
  blank: diary.blank,
  deadlines: {
    prizes: {
      // The midnight after the day that holds `after`. For a moment that is itself a midnight this
      // is the following one, so a deadline does not name itself as its successor.
      next: (after, { clock }) => clock.dayOf(after) + DAY,
      settle(at, call) {
        for (const { member } of call.board('server').top(1)) {
          // Written before `afterwards` runs, so that a callback that throws shows whether the
          // entry is undone.
          diaryOf(call.other(member)).entries.push(String(at));
          afterwards();
        }
      },
    },
  },
});

it('deadlines that passed while the server was off are settled once, before any command', async () => {
  const restart = restarts();
  const first = await restart(prizes());
  const { today } = first.clock;
  await (await TestPlayer.logIn(first)).do('pve_quick_pass', { levelId: 1 });

  // Taken out before the spy is set, because the replacement calls it and would otherwise call
  // itself without end.
  const { now } = Date;
  const later = vi.spyOn(Date, 'now').mockImplementation(() => now() + 2 * DAY * 1000);
  onTestFinished(() => later.mockRestore());
  for (let run = 0; run < 2; run++) {
    const server = await restart(prizes());
    // Bob passes a higher level than Ann. If the missed midnights were settled only after his
    // command, he could be the one who gets the entries.
    await (await TestPlayer.logIn(server, 'bob')).do('pve_quick_pass', { levelId: 2 });
    expect(diaryOn(server).entries).toEqual([String(today + DAY), String(today + 2 * DAY)]);
    expect(diaryOn(server, 'bob').entries).toEqual([]);
  }
});

it('what was settled on a wrong date is settled again, but not when the clock was only hours ahead', async () => {
  const restart = restarts();
  let server = await restart(prizes());
  const tomorrow = server.clock.today + DAY;
  await (await TestPlayer.logIn(server)).do('pve_quick_pass', { levelId: 1 });
  async function settledBy(...moments: number[]): Promise<number> {
    for (const moment of moments) {
      server.clock.set(moment);
      await TestPlayer.logIn(server);
    }
    // Counts over the whole test, so the expected numbers 1, 2 and 3 are running totals.
    return diaryOn(server).entries.filter((entry) => entry === String(tomorrow)).length;
  }

  expect(await settledBy(tomorrow, tomorrow - HOUR, tomorrow)).toBe(1);
  expect(await settledBy(tomorrow + 40 * DAY, tomorrow - HOUR, tomorrow)).toBe(2);
  await settledBy(tomorrow + 40 * DAY);
  // The wrong date was reached before this restart, so the new server can know of it only from the
  // records.
  server = await restart(prizes());
  expect(await settledBy(tomorrow)).toBe(3);
});

it('a settlement that fails changes nothing, stops nobody, and is tried again while nobody plays', async () => {
  let isBroken = true;
  const server = await restarts()(
    prizes(() => {
      if (isBroken) throw new Error('No prize');
    }),
  );
  const ann = await TestPlayer.logIn(server);
  await ann.do('pve_quick_pass', { levelId: 1 });
  server.clock.set(server.clock.today + DAY);
  await ann.do('global_heartbeat');
  await ann.do('global_heartbeat');
  expectError('No prize', 1);
  expect(diaryOn(server).entries).toEqual([]);

  isBroken = false;
  // No command follows, so the server has to try again by itself. An hour later it is still the
  // same day, and the entry is therefore the midnight that failed.
  server.clock.advance(3600);
  await soon(() => expect(diaryOn(server).entries).toEqual([String(server.clock.today)]));
});
