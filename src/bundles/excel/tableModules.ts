import type { TableModule } from '#bundles/excel/table';

/** Every module in `tables`, for the browser build. Node uses `tools/tableModules.ts` instead. */
export const tableModules = Object.values(import.meta.glob<TableModule>('./tables/**/*.ts', { eager: true }));
