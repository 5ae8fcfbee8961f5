import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build } from 'vite';

/** Builds a module of this folder as the game is built, and calls `use` with its exports. */
export async function withBuilt<Exports>(name: string, use: (exports: Exports) => unknown): Promise<void> {
  const outDir = await mkdtemp(join(tmpdir(), `${name}-`));
  try {
    await build({
      logLevel: 'error',
      build: {
        outDir,
        minify: 'oxc',
        lib: { entry: `tests/build/${name}.ts`, formats: ['es'], fileName: () => 'built.js' },
      },
    });
    await use(await import(/* @vite-ignore */ pathToFileURL(join(outDir, 'built.js')).href));
  } finally {
    await rm(outDir, { recursive: true });
  }
}
