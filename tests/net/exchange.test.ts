/*
 * Checks that `exchange` decodes a body as a whole when its stream is split inside a character.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import { exchange } from '#main/net/http/exchange';

it('a reply whose parts cut a character in two is read whole', async () => {
  const bytes = new TextEncoder().encode('守城');
  const body = new ReadableStream({
    start(parts) {
      // In UTF-8 each character here takes three bytes, so a cut after two falls inside the first.
      for (const part of [bytes.slice(0, 2), bytes.slice(2)]) parts.enqueue(part);
      parts.close();
    },
  });
  vi.stubGlobal('fetch', async () => new Response(body));
  onTestFinished(() => void vi.unstubAllGlobals());
  expect(await exchange('http://game:1/', {}, 1000)).toMatchObject({ data: '守城' });
});
