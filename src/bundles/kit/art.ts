import { type KitPicture, kitFrame } from '#bundles/kit/pictures';
import { assets, Prefab, SpriteFrame } from '#engine/assets';

/** A picture of the kit, or one of a bundle as "ui:Skill/icon1". */
export type Art =
  KitPicture | `${'ui' | 'PropIcon' | 'creature' | 'Map' | 'formalUI' | 'MorvBundle'}:${string}`;

/** Nothing while the bundle isn't loaded, as in tests without pictures. */
export function frameOf(art: Art): SpriteFrame | null {
  const colon = art.indexOf(':');
  if (colon < 0) return kitFrame(art as KitPicture);
  return assets.take(art.slice(0, colon), art.slice(colon + 1), SpriteFrame);
}

/** Another layout, for a field that holds the rows of a list. Call it while a layout is built. */
export function prefabAt(path: string, bundle = 'MorvBundle'): Prefab {
  const prefab = assets.take(bundle, path, Prefab);
  if (!prefab) throw new Error(`Bundle "${bundle}" has no layout "${path}"`);
  return prefab;
}
