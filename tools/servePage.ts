import { mkdtemp, rm } from 'node:fs/promises';
import type { RequestListener } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { build, preview } from 'vite';

/** Cross-origin isolation, which browsers require for high-resolution timers. */
const headers = {
  'Cross-Origin-Opener-Policy': 'same-origin',
  'Cross-Origin-Embedder-Policy': 'require-corp',
};

export interface ServedPage {
  address: string;
  /** Lets another server serve the page, at its root. */
  handle: RequestListener;
  close(): Promise<void>;
}

/** Builds one page of the project and serves it on loopback until it is closed. */
export async function servePage(input: string): Promise<ServedPage> {
  const outDir = await mkdtemp(join(tmpdir(), 'page-'));
  await build({ logLevel: 'error', build: { outDir, rolldownOptions: { input } } });
  const server = await preview({ build: { outDir }, preview: { port: 0, host: '127.0.0.1', headers } });
  return {
    address: server.resolvedUrls!.local[0] + input,
    handle(request, response) {
      if (request.url === '/') request.url += input;
      server.middlewares(request, response);
    },
    async close() {
      await server.close();
      await rm(outDir, { recursive: true });
    },
  };
}
