import type { TableModule } from '#bundles/excel/table';

/** Every module of `tables`, as the browser's build finds them. Node gets `tools/tableModules.ts` instead. */
export const tableModules = Object.values(import.meta.glob<TableModule>('./tables/**/*.ts', { eager: true }));
