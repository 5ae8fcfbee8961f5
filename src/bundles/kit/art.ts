import { type KitPicture, kitPictures } from '#bundles/kit/pictures';
import { assets, Prefab, SpriteFrame } from '#engine/assets';
import type { Sprite } from '#engine/widgets/Sprite';

/** Bundle name and path: "kit/panel", "ui/Equip/Locked". */
export type Art =
  `kit/${KitPicture}` | `${'ui' | 'PropIcon' | 'creature' | 'Map' | 'formalUI' | 'MorvBundle'}/${string}`;

const SIZE = 100;

/** The placeholder for a missing picture. */
const blank = Object.assign(new SpriteFrame('', 'missing'), {
  width: SIZE,
  height: SIZE,
  picture: { width: SIZE, height: SIZE, layers: [{ radius: 16, fill: ['#8f88a8', '#6a6384'] }] },
});

const kitFrames = new Map<string, SpriteFrame>();
const reported = new Set<string>();

/** Sets a sprite's picture: immediately if its bundle is loaded, otherwise once it is. */
export function showArt(sprite: Sprite, art: Art): void {
  const [bundle] = split(art);
  if (bundle === 'kit' || assets.bundle(bundle)) {
    sprite.frame = frameAt(art);
    return;
  }
  assets.loadBundle(bundle, (error) => {
    if (!error && sprite.isValid && !sprite.frame) sprite.frame = frameAt(art);
  });
}

/** Returns a sprite frame synchronously. Its bundle must be loaded; the kit always is. */
export function frameAt(art: Art): SpriteFrame {
  const [bundle, path] = split(art);
  return (bundle === 'kit' ? kitFrame(path) : assets.take(bundle, path, SpriteFrame)) ?? missing(art);
}

/** Returns a layout as a prefab for a component's field, such as a list row: "MorvBundle/Base/item". */
export function prefabAt(layout: `MorvBundle/${string}`): Prefab {
  const [bundle, path] = split(layout);
  const prefab = assets.take(bundle, path, Prefab);
  if (!prefab) throw new Error(`There is no layout "${layout}"`);
  return prefab;
}

function kitFrame(path: string): SpriteFrame | undefined {
  const picture = kitPictures[path];
  let frame = kitFrames.get(path);
  if (!frame && picture) {
    const { width, height } = picture;
    frame = Object.assign(new SpriteFrame('kit', path), { picture, width, height });
    kitFrames.set(path, frame);
  }
  return frame;
}

function missing(art: Art): SpriteFrame {
  if (!reported.has(art)) console.error(`There is no picture "${art}"`);
  reported.add(art);
  return blank;
}

function split(path: string): [bundle: string, path: string] {
  const at = path.indexOf('/');
  return [path.slice(0, at), path.slice(at + 1)];
}
