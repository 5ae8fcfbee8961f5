import { readdirSync } from 'node:fs';
import { describe, expect, it, vi } from 'vitest';

const modules = readdirSync(new URL('../../src/main/core', import.meta.url), {
  recursive: true,
  encoding: 'utf8',
})
  .filter((file) => file.endsWith('.ts'))
  .map((file) => file.slice(0, -3));

describe('core modules', () => {
  // Classes extend `Singleton()` at load time, so an import cycle fails only for some entry modules.
  it.each(modules)('%s can be the first module that loads', async (name) => {
    vi.resetModules();
    expect(await import(/* @vite-ignore */ `../../src/main/core/${name}.ts`)).toBeDefined();
  });
});
