export * from '#main/legacy/allModules';

// Loads every module below this folder at once, except this one, `feature.ts` and the samples.
import.meta.glob(['./**/*.ts', '!./{allModules,feature}.ts', '!./**/samples.ts'], { eager: true });
