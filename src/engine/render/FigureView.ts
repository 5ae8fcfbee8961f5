/*
 * Gives each part of a skeleton's figure a container that takes the pose and, inside it, a sprite
 * that holds the picture. The containers are rebuilt when the widget shows another figure;
 * otherwise an update only places, fades and tints them.
 */
import { Container, Matrix, Sprite } from 'pixi.js';
import type { Figure, FigurePart } from '#engine/motion/Figure';
import type { Skeleton } from '#engine/motion/Skeleton';
import { drawPicture } from '#engine/render/recipe';
import { textureOf } from '#engine/render/Textures';
import type { WidgetView } from '#engine/render/widgets';

/** Draws the parts of a skeleton's figure in their current pose. */
export class FigureView implements WidgetView {
  readonly display = new Container();
  private figure: Figure | null = null;

  constructor(readonly widget: Skeleton) {}

  update(): void {
    const { figure, shownClip, phase, color } = this.widget;
    if (figure !== this.figure) {
      this.display.removeChildren();
      for (const part of figure?.parts() ?? [])
        this.display.addChild(new Container()).addChild(spriteOf(part));
      this.figure = figure;
    }
    if (!figure) return;
    this.display.tint = color;
    // With no clip shown, the figure rests in 'idle' or, lacking that, in its first clip.
    const clip = shownClip || (figure.clips.idle ? 'idle' : Object.keys(figure.clips)[0]);
    for (const [i, { matrix, alpha }] of figure.place(clip, phase).entries()) {
      // The index pairs a placement with its container, so place() must yield parts in the order
      // of parts().
      this.display.children[i].setFromMatrix(new Matrix(...matrix));
      this.display.children[i].alpha = alpha;
    }
  }

  destroy(): void {
    this.display.destroy({ children: true, texture: true, textureSource: true });
  }
}

function spriteOf({ picture, pivot }: FigurePart): Sprite {
  const sprite = new Sprite(textureOf(drawPicture(picture, 2), 2));
  const bleed = picture.bleed ?? 0;
  // Puts the pivot at the container's origin, so the pose turns the part about it: pivot [10, 20]
  // with bleed 2 gives (-12, -22).
  sprite.position.set(-pivot[0] - bleed, -pivot[1] - bleed);
  return sprite;
}
