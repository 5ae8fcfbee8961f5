import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { RecordStore } from '#server/RecordStore';
import { startServer, TestPlayer, temporaryFolder } from '#tests/server/play';

it('a killed server has lost nothing that it confirmed', async () => {
  const dataFolder = temporaryFolder();
  const child = spawn(process.execPath, ['--import', 'tsx', 'tests/server/victim.ts', dataFolder], {
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const gone = once(child, 'exit');
  const [line] = await once(child.stdout, 'data');
  const ann = await TestPlayer.logIn({ url: String(line).trim() });
  await expect(startServer({ dataFolder })).rejects.toThrow('Another game server');
  const start = await ann.count('10001');
  let confirmed = start;
  try {
    for (;;) {
      await ann.do('global_add_items', { itemId: '10001', count: 1 });
      if (++confirmed === start + 20) setTimeout(() => child.kill('SIGKILL'), 5);
    }
  } catch {}
  await gone;

  const server = await startServer({ dataFolder });
  const again = await TestPlayer.logIn(server);
  const kept = await again.count('10001');
  expect(confirmed).toBeGreaterThanOrEqual(start + 20);
  expect([confirmed, confirmed + 1]).toContain(kept);
});

it('a login outlives a restart', async () => {
  const dataFolder = temporaryFolder();
  const first = await startServer({ dataFolder });
  const ann = await TestPlayer.logIn(first);
  const { port } = first;
  await first.close();
  await startServer({ dataFolder, port });
  expect((await ann.post('global_heartbeat')).r).toBe(0);
});

it('texts put together are finished after a crash between them', () => {
  const folder = temporaryFolder();
  const store = new RecordStore(folder);
  store.putTogether(
    new Map([
      ['giver', '{"gifts":1}'],
      ['taker', '{"gifts":0}'],
    ]),
  );
  writeFileSync(
    join(folder, 'together.journal'),
    JSON.stringify([
      ['giver', '{"gifts":0}'],
      ['taker', '{"gifts":1}'],
    ]),
  );
  const reopened = new RecordStore(folder);
  expect([reopened.get('giver'), reopened.get('taker')]).toEqual(['{"gifts":0}', '{"gifts":1}']);
  expect(new RecordStore(folder).get('taker')).toBe('{"gifts":1}');
});

it('a record of an older version gains the parts that came later', async () => {
  const dataFolder = temporaryFolder();
  const first = await startServer({ dataFolder });
  const ann = await TestPlayer.logIn(first);
  const whole = await ann.character();
  await first.close();
  const store = new RecordStore(join(dataFolder, 'players-1'));
  const { social: _, ...old } = JSON.parse(store.get('ann')!);
  delete old.character.tasks.SkillSyntheticAtlas;
  store.put('ann', JSON.stringify(old));
  const again = await TestPlayer.logIn(await startServer({ dataFolder }));
  expect({ ...(await again.character()), login: whole.login }).toEqual(whole);
  await again.do('friend_refresh_all');
});
