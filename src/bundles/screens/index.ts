import type { Pictures } from '#bundles/battle/index';

export type { Pictures };

interface ArtModule {
  /** Pictures by their path in "MorvBundle". */
  pictures?: Pictures;
  /** Pictures by their path in "ui". They take precedence over that bundle's folder rules. */
  uiPictures?: Pictures;
}

const modules = Object.values(import.meta.glob<ArtModule>('./*/**/*.ts', { eager: true }));

const collect = (kind: keyof ArtModule) => new Map(modules.flatMap((art) => Object.entries(art[kind] ?? {})));

/** The art of the screens around the battle, gathered from every module in a feature's subfolder. */
export const screenPictures = collect('pictures');
export const screenUiPictures = collect('uiPictures');
