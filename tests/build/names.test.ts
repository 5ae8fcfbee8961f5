import { mkdtemp, readdir, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build } from 'vite';
import { expect, it } from 'vitest';

it('a shrunk build still tells functions and classes apart by name', async () => {
  const outDir = await mkdtemp(join(tmpdir(), 'names-'));
  try {
    await build({
      logLevel: 'error',
      build: {
        outDir,
        minify: 'oxc',
        lib: { entry: 'tests/build/sample.ts', formats: ['es'], fileName: 'sample' },
      },
    });
    const [file] = (await readdir(outDir)).filter((name) => /^sample\.m?js$/.test(name));
    const { useNames } = await import(/* @vite-ignore */ pathToFileURL(join(outDir, file)).href);
    expect(useNames()).toEqual({ heard: 1, group: 'SampleMgr_undefined' });
  } finally {
    await rm(outDir, { recursive: true });
  }
});
