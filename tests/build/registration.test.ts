import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';
import { findFamilies } from '#server/findFamilies';

const game = join(import.meta.dirname, '../../src/MorvGame');
const families = import.meta.glob<Record<string, object>>('../../server/commands/**/*.ts', { eager: true });

it('the server answers the commands of every family', async () => {
  const { commands } = await findFamilies();
  const names = Object.values(families)
    .flatMap(Object.entries<object>)
    .filter(([name]) => name.endsWith('Commands'))
    .flatMap(([, family]) => Object.keys(family));
  expect(names.length).toBeGreaterThan(0);
  expect(names.filter((name) => !commands.has(name))).toEqual([]);
});

it('features that announce themselves are loaded with the game', () => {
  const index = readFileSync(join(game, 'index.ts'), 'utf8');
  const announcing = readdirSync(game, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith('.ts'))
    .filter((file) =>
      /^(features|managerStarts|cityPages)(\.\w+|\[.+\]) = /m.test(readFileSync(join(game, file), 'utf8')),
    )
    .map((file) => `#game/${file.slice(0, -3).replaceAll('\\', '/')}`);
  expect(announcing.length).toBeGreaterThan(0);
  expect(announcing.filter((name) => !index.includes(`'${name}'`))).toEqual([]);
});
