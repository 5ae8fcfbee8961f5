import type { Texture } from 'pixi.js';
import type { Figure, FigurePart } from '#engine/motion/Figure';
import type { PathLayer, Picture } from '#engine/Picture';
import { Patch } from '#engine/render/Patch';
import { drawPicture } from '#engine/render/recipe';
import type { Cutout } from '#engine/render/sheets';

/** How far the rim extends beyond the dark outline, in points. */
const RIM = 3;
const POSES_A_SECOND = 60;
const MOST_POSES = 240;

/** A placement in a table of poses: a, b, c, d, x, y, alpha. */
export const PLACEMENT_SIZE = 7;

/** The placements of all parts at `steps` + 1 evenly spaced phases of a clip. */
export interface Poses {
  steps: number;
  table: Float32Array;
}

/** Data shared by all skeletons of one figure: its part textures and its baked pose tables. */
export class FigureArt {
  readonly parts: readonly Patch[];
  /** Each part's rim, a wider white outline; null for a part without one. */
  readonly rims: readonly (Patch | null)[];
  private readonly poses = new Map<string, Poses>();

  /** `textures` correspond to `cutoutsOf(figure)`, rasterised for display at `scale`. */
  constructor(
    private readonly figure: Figure,
    textures: readonly Texture[],
    readonly scale: number,
  ) {
    const parts = figure.parts();
    let nextRim = parts.length;
    this.parts = parts.map((part, i) => patchOf(part, part.picture, textures[i]));
    this.rims = parts.map((part) => {
      const rim = rimOf(part.picture);
      return rim && patchOf(part, rim, textures[nextRim++]);
    });
  }

  posesOf(clip: string): Poses {
    let poses = this.poses.get(clip);
    if (!poses) this.poses.set(clip, (poses = this.sample(clip)));
    return poses;
  }

  private sample(clip: string): Poses {
    const seconds = this.figure.clips[clip]?.duration || 1;
    const steps = Math.min(Math.ceil(seconds * POSES_A_SECOND), MOST_POSES);
    const table = new Float32Array((steps + 1) * this.parts.length * PLACEMENT_SIZE);
    let at = 0;
    for (let step = 0; step <= steps; step++) {
      for (const { matrix, alpha } of this.figure.place(clip, step / steps)) {
        table.set(matrix, at);
        table[at + 6] = alpha;
        at += PLACEMENT_SIZE;
      }
    }
    return { steps, table };
  }
}

/** Rasterises the parts of a figure, then their rims. */
export function cutoutsOf(figure: Figure, density: number): Cutout[] {
  const pictures = figure.parts().map((part) => part.picture);
  const rims = pictures.flatMap((picture) => rimOf(picture) ?? []);
  return [...pictures, ...rims].map((picture) => ({ canvas: drawPicture(picture, density), density }));
}

/** The part's thickest line runs around all of it. */
function rimOf(picture: Picture): Picture | null {
  const paths = picture.layers.filter((layer): layer is PathLayer => 'path' in layer);
  const outline = Math.max(0, ...paths.map((layer) => layer.outline ?? 0));
  if (!outline) return null;
  const layers = paths
    .filter((layer) => layer.outline === outline)
    .map(({ path, alpha }) => ({ path, alpha, outline: outline + RIM, outlineColor: '#ffffff' }));
  return { ...picture, bleed: Math.ceil(outline + RIM) + 1, layers };
}

function patchOf({ pivot }: FigurePart, { width, height, bleed = 0 }: Picture, texture: Texture): Patch {
  const [left, top] = [-pivot[0] - bleed, -pivot[1] - bleed];
  return new Patch(texture, {
    left,
    top,
    right: left + width + 2 * bleed,
    bottom: top + height + 2 * bleed,
  });
}
