import type { BundleLoader } from '#engine/assets';

const nothing: BundleLoader = async () => ({ default: {} });

/** Development servers and builds with switches have the developers' panels. The bundler drops them elsewhere. */
const hasDeveloperTools = import.meta.env.VITE_SWITCHES || import.meta.env.DEV;

/** The loader of each bundle. Each bundle is a separate chunk. */
export const bundles: Record<string, BundleLoader> = {
  resources: () =>
    hasDeveloperTools ? import('#bundles/resources/developer') : import('#bundles/resources/index'),
  MorvGame: () => import('#game/index'),
  BundleMain: () => import('#bundles/BundleMain/index'),
  BundleLoading: () => import('#bundles/BundleLoading/index'),
  excel: () => import('#bundles/excel/index'),
  MorvBundle: () =>
    hasDeveloperTools ? import('#bundles/MorvBundle/developer') : import('#bundles/MorvBundle/index'),
  PropIcon: () => import('#bundles/PropIcon/index'),
  formalUI: () => import('#bundles/formalUI/index'),
  sound: () => import('#bundles/sound/index'),
  ui: () => import('#bundles/ui/index'),
  creature: () => import('#bundles/creature/index'),
  Map: nothing,
  Plot: () => import('#bundles/Plot/index'),
  legacy: () => import('#bundles/legacy/index'),
};

/**
 * The parts of the larger bundles that the login screen needs. The rest loads in the background afterwards.
 */
export const firstParts: Record<string, BundleLoader> = {
  resources: () => import('#bundles/resources/first'),
  MorvBundle: () => import('#bundles/MorvBundle/first'),
  ui: () => import('#bundles/ui/first'),
  PropIcon: nothing,
  formalUI: nothing,
  creature: nothing,
  Map: nothing,
  Plot: nothing,
};
