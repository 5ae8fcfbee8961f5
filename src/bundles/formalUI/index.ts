import { mirrored, pictureOf } from '#bundles/art/pen';
import { companion, type Stance } from '#bundles/icons/companions';
import { palette } from '#bundles/icons/icon';
import type { BundleContent } from '#engine/assets';
import type { Picture } from '#engine/Picture';

const animations: Readonly<Record<string, readonly Stance[]>> = {
  idle: [{}, { bob: 2, swing: 2 }, { bob: 4, swing: 4 }],
  run: [{ step: 9 }, { step: -9, bob: 3, swing: 8 }],
  hit: [
    { swing: -30, bob: -2 },
    { swing: 70, bob: 5 },
    { swing: 30, bob: 2 },
  ],
};

/** All frames share this area, so that the feet stay in place. */
const frame = { left: -125, top: -175, width: 250, height: 185 };

/** A frame of a hero's animation; the folders that end in "_f" are mirrored. */
function picture(path: string): Picture | undefined {
  const [, id, name, flip, index] = /^hero\/avater\/hero_(\d+)\/(idle|run|hit)(_f)?\/(\d)$/.exec(path) ?? [];
  const stance = animations[name]?.[Number(index)];
  const figure = stance && companion(Number(id), stance);
  return figure && pictureOf(flip ? mirrored(figure) : figure, { palette, frame, scale: 2.4 });
}

const content: BundleContent = { picture };

export default content;
