import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build } from 'vite';

const SERVER = '#server/';

/**
 * Bundles a script that runs the client in Node, and returns the bundle's path. A module runner would put a
 * getter in front of every import, which the built game doesn't pay for. The server stays outside, because it
 * finds its commands on the disk: run the bundle with tsx.
 */
export async function bundle(input: string, outDir: string): Promise<string> {
  await build({
    logLevel: 'error',
    publicDir: false,
    resolve: { alias: { '#tableModules': resolve('src/bundles/excel/tableModules.ts') } },
    ssr: { noExternal: true },
    plugins: [
      {
        name: 'external-server',
        enforce: 'pre',
        resolveId: (id) =>
          id.startsWith(SERVER)
            ? { id: pathToFileURL(`server/${id.slice(SERVER.length)}.ts`).href, external: true }
            : null,
      },
    ],
    build: {
      ssr: input,
      outDir,
      rolldownOptions: { output: { entryFileNames: 'main.mjs', codeSplitting: false } },
    },
  });
  return resolve(outDir, 'main.mjs');
}
