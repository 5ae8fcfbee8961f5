import { AnimationClip, Prefab, SpriteFrame } from '#engine/Asset';
import { drawing } from '#engine/drawing';
import { Collage } from '#engine/motion/Collage';
import type { Figure } from '#engine/motion/Figure';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import { Skeleton } from '#engine/motion/Skeleton';
import { Node } from '#engine/Node';
import type { Picture } from '#engine/Picture';
import { Label } from '#engine/widgets/Label';
import { Sprite } from '#engine/widgets/Sprite';

/**
 * A prefab or a node covers every picture it can show, hidden or not; a label covers its text, and a string its
 * glyphs in bitmap labels.
 */
export type Warmable = Prefab | Node | SpriteFrame | AnimationClip | Figure | Enlarged | Label | string;

/** For figures that will be scaled up, such as bosses. */
export interface Enlarged {
  thing: Prefab | Figure;
  scale: number;
}

/** Receives the progress, from 0 to 1. */
export type WarmProgress = (share: number) => void;

export interface WarmPictures {
  /** Frees the textures. Anything still visible is then rasterised on demand again. */
  release(): void;
}

/**
 * Creates textures ahead of time, in short slices so a loading screen keeps animating. They share a few
 * sheets, to keep draw calls low, and stay until released. Does nothing without a renderer.
 */
export async function warmPictures(
  things: Iterable<Warmable>,
  onProgress: WarmProgress = () => {},
): Promise<WarmPictures> {
  const warm = await drawing.warm?.(new Wanted(things), onProgress);
  onProgress(1);
  return warm ?? { release() {} };
}

/** The pictures, figures and texts that the renderer has to prepare. */
export class Wanted {
  /** Each picture with the heights at which it is sliced; 0 means the picture's own size. */
  readonly pictures = new Map<Picture, Set<number>>();
  /** By name, with the largest scale at which each is shown. */
  readonly figures = new Map<string, { figure: Figure; scale: number }>();
  readonly texts: Label[] = [];
  readonly letters = new Set('0123456789+-.,:/%xKMBT');

  constructor(things: Iterable<Warmable>) {
    for (const thing of things) this.add(thing);
  }

  private add(thing: Warmable, scale = 1): void {
    if (typeof thing === 'string') for (const letter of thing) this.letters.add(letter);
    else if (thing instanceof Prefab) {
      const sample = thing.create();
      this.addNode(sample, scale);
      sample.destroy();
    } else if (thing instanceof Node) this.addNode(thing, scale);
    else if (thing instanceof Label) this.texts.push(thing);
    else if (thing instanceof AnimationClip) for (const frame of thing.frames) this.add(frame);
    else if (thing instanceof SpriteFrame) this.addFrame(thing, thing.picture?.slice ? thing.height : 0);
    else if ('thing' in thing) this.add(thing.thing, thing.scale);
    else this.addFigure(thing, scale);
  }

  private addNode(node: Node, outerScale: number): void {
    const scale = outerScale * Math.abs(node.scaleY);
    for (const part of node.components) {
      if (part instanceof Sprite && part.frame) this.addFrame(part.frame, part.isSliced ? node.height : 0);
      else if (part instanceof Collage && part.pictures) this.addNode(part.pictures, scale);
      else if (part instanceof Skeleton && part.figure) this.addFigure(part.figure, scale);
      else if (part instanceof Label && part.bitmap) this.add(String(part.string));
      else if (part instanceof FrameAnimation) {
        for (const clip of [part.defaultClip, ...Object.values(part.clips)]) if (clip) this.add(clip);
      }
    }
    for (const child of node.children) this.addNode(child, scale);
  }

  private addFrame({ picture }: SpriteFrame, height: number): void {
    if (picture)
      this.pictures.set(picture, (this.pictures.get(picture) ?? new Set<number>()).add(Math.round(height)));
  }

  private addFigure(figure: Figure, scale: number): void {
    this.figures.set(figure.name, {
      figure,
      scale: Math.max(scale, this.figures.get(figure.name)?.scale ?? 1),
    });
  }
}
