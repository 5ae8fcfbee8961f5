/*
 * Runs StateLoadConfigA with packaged tables and a server's corrections, and records what reaches
 * the translations and the table factory.
 */
import { expect, it, vi } from 'vitest';
import { StateLoadConfigA } from '#game/states/StateLoadConfigA';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import { ServerConfig } from '#main/net/ServerConfig';
import { ExcelFactory } from '#main/tables/ExcelFactory';

const rows = (...texts: string[]) => texts.map((text, i) => ({ id: `${i}`, _id: `${i}`, text }));

it('the server corrects packaged texts row by row, and other tables as a whole', async () => {
  const packaged = { translate: rows('a', 'b', 'c'), Item: rows('old', 'old'), Gem: rows('old') };
  const corrections = { translate: rows('A', 'B'), Item: rows('new'), Gem: [], Story: rows('unknown') };
  const fetched = vi.fn(async (_url: string) => new Response(JSON.stringify(corrections)));
  vi.stubGlobal('fetch', fetched);
  Core.res = { loadAsync: async () => ({ json: packaged }) } as never;
  DebugSwitch.isUseLocalConfig = true;
  // The request asks from one version below this: 200 becomes 199.
  Object.assign(ServerConfig, { serverUrl: 'http://data.test', configVersion: 200 });
  const fed: unknown[] = [];
  vi.spyOn(TranslateConfigs, 'Init').mockImplementation(() => void fed.push('the translations'));
  vi.spyOn(ExcelFactory, 'jsonToClassFactory').mockImplementation((...table) => void fed.push(table));

  const state = new StateLoadConfigA({} as never);
  state.stateBegin();
  // Each try also updates the state, which nothing else drives here.
  await vi.waitFor(() => {
    state.stateUpdate(0);
    expect(fed).toHaveLength(4);
  });
  expect(fetched.mock.calls[0][0]).toBe('http://data.test/conf-hot-update?version=199');
  // The translations come first. Of the texts a, b, c the first two are corrected and c stays.
  // Item shrinks from two rows to the one sent, Gem keeps its row because its correction is empty,
  // and Story is dropped because no packaged table has that name.
  expect(fed).toEqual([
    'the translations',
    ['Gem', rows('old')],
    ['Item', rows('new')],
    ['translate', rows('A', 'B', 'c')],
  ]);
});
