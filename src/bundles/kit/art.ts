import { type KitPicture, kitPictures } from '#bundles/kit/pictures';
import { assets, Prefab, SpriteFrame } from '#engine/assets';
import type { Sprite } from '#engine/widgets/Sprite';

/** The bundle's name and the path in it: "kit/panel", "ui/Equip/Locked". */
export type Art =
  `kit/${KitPicture}` | `${'ui' | 'PropIcon' | 'creature' | 'Map' | 'formalUI' | 'MorvBundle'}/${string}`;

const SIZE = 100;

/** What shows where a picture is missing. */
const blank = Object.assign(new SpriteFrame('', 'missing'), {
  width: SIZE,
  height: SIZE,
  picture: { width: SIZE, height: SIZE, layers: [{ radius: 16, fill: ['#8f88a8', '#6a6384'] }] },
});

const kitFrames = new Map<string, SpriteFrame>();
const reported = new Set<string>();

/** Shows a picture of a layout: at once when its bundle is loaded, else as soon as it is. */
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

/** A picture at once, for a field that keeps it for later. Its bundle has to be loaded; the kit always is. */
export function frameAt(art: Art): SpriteFrame {
  const [bundle, path] = split(art);
  return (bundle === 'kit' ? kitFrame(path) : assets.take(bundle, path, SpriteFrame)) ?? missing(art);
}

/** A layout that another one hands to its component, such as a list's row: "MorvBundle/Base/item". */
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
