/*
 * Drives the loading state through three failed downloads and a good one, with `fetch` and the
 * question to the player replaced. Each failure has to log one error and ask once, and the
 * callback handed to that question starts the next attempt. The state moves on when the tables are
 * in.
 */
import { strToU8, zipSync } from 'fflate';
import { afterEach, expect, it, vi } from 'vitest';
import { StateLoadConfigA } from '#game/states/StateLoadConfigA';
import { itemConfigs } from '#main/tables/initConfig';
import { expectError, logged } from '#tests/log';

/**
 * Mocks are moved above the imports, so the function they use has to be created there too.
 */
const retry = vi.hoisted(() => vi.fn<(again: () => void) => void>());
vi.mock('#boot/askToRetry', () => ({ askToRetry: retry }));

afterEach(() => {
  vi.unstubAllGlobals();
});

it('a failed download of the tables is told, and a retry gets them', async () => {
  expectError('[StateLoadConfigA]', 3);
  const archive = zipSync({ 'ABC.txt': strToU8(JSON.stringify({ Item: [{ _id: '10001' }] })) });
  // In order: a refused request, a body that is no archive, an archive without the expected file,
  // and the good one.
  const answers = [
    new Response('busy', { status: 503 }),
    new Response('no archive'),
    new Response(zipSync({ 'other.txt': strToU8('{}') }) as BodyInit),
    new Response(archive as BodyInit),
  ];
  vi.stubGlobal('fetch', async () => answers.shift());

  const setState = vi.fn();
  const state = new StateLoadConfigA({ setState } as never);
  state.stateBegin();
  for (let failures = 1; failures <= 3; failures++) {
    state.stateUpdate(0);
    await vi.waitFor(() => expect(retry).toHaveBeenCalledTimes(failures));
    expect(logged('error')).toHaveLength(failures);
    retry.mock.lastCall![0]();
  }
  await vi.waitFor(() => {
    state.stateUpdate(0);
    expect(setState).toHaveBeenCalled();
  });
  expect(itemConfigs.GetConfig('10001')).toBeDefined();
});
