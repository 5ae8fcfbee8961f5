import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { TableModule } from '#bundles/excel/table';

const folder = join(import.meta.dirname, '../src/bundles/excel/tables');
const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) =>
  file.endsWith('.ts'),
);

/** Every table's module, for Node, which has no `import.meta.glob`. "#tableModules" of package.json picks this file. */
export const tableModules: TableModule[] = await Promise.all(
  files.map((file) => import(pathToFileURL(join(folder, file)).href)),
);
