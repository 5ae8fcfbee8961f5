import type { Outfit } from '#bundles/creature/heroes/Outfit';

const found = import.meta.glob<Outfit>('./outfits/*.ts', { eager: true, import: 'default' });

/** Every module in "outfits" is an outfit, keyed by its image in the table "PlayerSkin". */
export const outfits: ReadonlyMap<string, Outfit> = new Map(
  Object.values(found).map((outfit) => [outfit.image, outfit]),
);
