import { expect, test, vi } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { stage } from '#engine/Stage';
import { Core } from '#main/core/Core';
import { SPlayer } from '#main/player/SPlayer';
import { textOf } from '#tests/engine/headless';
import { enterCity, launch, playUntil } from '#tests/launch/game';
import { startServer } from '#tests/server/play';

vi.spyOn(console, 'log').mockImplementation(() => {});

test('a newcomer gets past a server that was down, through the login and to the city', async () => {
  const complaints = vi.spyOn(console, 'error').mockImplementation(() => {});
  const server = await startServer({ tables: staticData(), developer: false });
  const fetchNow = globalThis.fetch;
  globalThis.fetch = () => Promise.reject(new Error('down'));
  await launch(server.url);
  await playUntil(() => stage.root.find('RetryNote'), 30);
  globalThis.fetch = fetchNow;
  complaints.mockClear();

  stage.root.find('Retry')!.emit('click');
  await enterCity('ann');
  expect(textOf('PlayerHead/Name')).toBe(SPlayer.Inst.name.value);
  expect(textOf('PlayerHead/Level')).toBe('Lv.1');
  expect(textOf('PropertyCell02')).toBe(String(SPlayer.Inst.hItems.getItemById('10002', true).count.value));
  expect(Core.storage.get('MorvServerID')).toBe('');
  expect(complaints.mock.calls).toEqual([]);
}, 60_000);
