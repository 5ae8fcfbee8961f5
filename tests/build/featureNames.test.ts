/*
 * Checks a table in the architecture document against the sources: titles against the texts, names
 * against the code of their folder, layouts against files and commands against the contracts. What
 * is not found is gathered in one list, so a failure names every lost entry.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';

const sources = (folder: string): string =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith('.ts'))
    .map((name) => readFileSync(join(folder, name), 'utf8'))
    .join('\n');
const codeIn = (cell: string): string[] => Array.from(cell.matchAll(/`(.+?)`/g), ([, code]) => code);

it('the guide to the names leads to what exists', () => {
  const [, guide] = readFileSync('docs/architecture.md', 'utf8').split('## One feature, many names\n');
  const rows = guide.split('\n## ')[0].match(/^\|.*`.*$/gm) ?? [];
  // Without this, a pattern that matched no rows would leave the list empty and let the test pass.
  expect(rows.length).toBeGreaterThan(20);
  const contracts = sources('src/main/net/contracts');
  const texts = sources('src/bundles/resources/lang') + sources('src/main/lang');
  const lost = rows.flatMap((row) => {
    const title = row.split('|')[1].trim();
    // A row starts with a bar, so part 0 is empty, part 1 is the title and parts 2 to 5 hold the
    // code.
    const [folder, names, layouts, commands] = row.split('|').slice(2, 6).map(codeIn);
    const code = sources(join('src/MorvGame', folder[0]));
    return [
      ...(texts.includes(`'${title}'`) ? [] : [title]),
      ...names.filter((name) => !new RegExp(`\\b${name}`).test(code)),
      ...layouts.filter((path) => !existsSync(join('src/bundles/MorvBundle', path))),
      ...commands.filter(
        (name) => !new RegExp(`^  ${name.replace('…', '\\w*')}\\w*: contract`, 'm').test(contracts),
      ),
    ];
  });
  expect(lost).toEqual([]);
});
