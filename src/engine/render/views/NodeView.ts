import type { Component } from '#engine/Component';
import type { Matrix } from '#engine/Matrix';
import { Collage } from '#engine/motion/Collage';
import { Particles } from '#engine/motion/Particles';
import { Skeleton } from '#engine/motion/Skeleton';
import { Trail } from '#engine/motion/Trail';
import type { Node } from '#engine/Node';
import type { Triangles } from '#engine/render/Batch';
import { textures } from '#engine/render/Textures';
import { CollageView } from '#engine/render/views/CollageView';
import { DrawingView } from '#engine/render/views/DrawingView';
import { FigureView } from '#engine/render/views/FigureView';
import { GlyphView } from '#engine/render/views/GlyphView';
import { HoleView } from '#engine/render/views/HoleView';
import { MaskView } from '#engine/render/views/MaskView';
import { ParticlesView } from '#engine/render/views/ParticlesView';
import { SpriteView } from '#engine/render/views/SpriteView';
import { EditBoxView, LabelView, RichTextView } from '#engine/render/views/TextView';
import { TrailView } from '#engine/render/views/TrailView';
import type { Frame, WidgetView } from '#engine/render/views/WidgetView';
import { EditBox } from '#engine/widgets/EditBox';
import { HoleMask } from '#engine/widgets/HoleMask';
import { Label } from '#engine/widgets/Label';
import { Mask } from '#engine/widgets/Mask';
import { RichText } from '#engine/widgets/RichText';
import { Sprite } from '#engine/widgets/Sprite';
import { VectorDrawing } from '#engine/widgets/VectorDrawing';

/**
 * The views of a node's widgets. For a node without widgets, `view` is null (undefined until first visited).
 */
export class NodeView {
  /** The shape of the node's mask. */
  clip: Triangles | null = null;
  /** The version of the textures at the last update. */
  private version = -1;

  private constructor(private widgets: WidgetView[]) {}

  /** Returns the node's view, updating it if necessary. */
  static of(node: Node): NodeView | null {
    if (node.view === undefined) {
      const widgets: WidgetView[] = [];
      for (const component of node.components) {
        const view = viewOf(component);
        if (view) widgets.push(view);
      }
      node.view = widgets.length ? new NodeView(widgets) : null;
    }
    const view = node.view as NodeView | null;
    if (view && view.version !== textures.version) view.update(node);
    return view;
  }

  invalidate(): void {
    this.version = -1;
  }

  /** The node's only widget, if that is a sprite. */
  get onlySprite(): SpriteView | null {
    const [widget] = this.widgets;
    return this.widgets.length === 1 && widget instanceof SpriteView ? widget : null;
  }

  draw(frame: Frame, matrix: Matrix, alpha: number): void {
    const { widgets } = this;
    for (let i = 0; i < widgets.length; i++) widgets[i].draw(frame, matrix, alpha);
  }

  destroy(): void {
    for (const widget of this.widgets) widget.destroy?.();
  }

  /** A widget that throws is logged and skipped, so the rest of the screen still renders. */
  private update({ components }: Node): void {
    const old = this.widgets;
    this.version = textures.version;
    this.widgets = [];
    this.clip = null;
    for (const component of components) {
      const view = old.find(({ widget }) => widget === component) ?? viewOf(component);
      if (!view) continue;
      try {
        view.update();
        this.widgets.push(view);
        if (view instanceof MaskView) this.clip = view.shape;
      } catch (error) {
        console.error(error);
      }
    }
    for (const view of old) if (!this.widgets.includes(view)) view.destroy?.();
  }
}

type ViewMaker = new (component: never) => WidgetView;

const makers: readonly (readonly [new (...args: never[]) => Component, ViewMaker])[] = [
  [Sprite, SpriteView],
  [RichText, RichTextView],
  [EditBox, EditBoxView],
  [Collage, CollageView],
  [Particles, ParticlesView],
  [Trail, TrailView],
  [Skeleton, FigureView],
  [Mask, MaskView],
  [VectorDrawing, DrawingView],
  [HoleMask, HoleView],
];
for (const type of [Label, ...makers.map(([type]) => type)]) Object.assign(type.prototype, { isDrawn: true });

/** By class, null for those without a view. Asked whenever a component comes or goes, so it is remembered. */
const makerOf = new Map<unknown, ViewMaker | null>();

function viewOf(component: Component): WidgetView | null {
  if (component instanceof Label)
    return component.bitmap ? new GlyphView(component) : new LabelView(component);
  let Maker = makerOf.get(component.constructor);
  if (Maker === undefined) {
    Maker = makers.find(([type]) => component instanceof type)?.[1] ?? null;
    makerOf.set(component.constructor, Maker);
  }
  return Maker && new Maker(component as never);
}
