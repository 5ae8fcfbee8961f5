import type { Container } from 'pixi.js';
import type { Component } from '#engine/Component';
import { Particles } from '#engine/motion/Particles';
import { Skeleton } from '#engine/motion/Skeleton';
import { FigureView } from '#engine/render/FigureView';
import { GlyphView } from '#engine/render/GlyphView';
import type { NodeView } from '#engine/render/NodeView';
import { ParticlesView } from '#engine/render/ParticlesView';
import { DrawingView, HoleView, MaskView } from '#engine/render/ShapeView';
import { SpriteView } from '#engine/render/SpriteView';
import { EditBoxView, LabelView, RichTextView } from '#engine/render/TextView';
import { EditBox } from '#engine/widgets/EditBox';
import { HoleMask } from '#engine/widgets/HoleMask';
import { Label } from '#engine/widgets/Label';
import { Mask } from '#engine/widgets/Mask';
import { RichText } from '#engine/widgets/RichText';
import { Sprite } from '#engine/widgets/Sprite';
import { VectorDrawing } from '#engine/widgets/VectorDrawing';

/** What the screen shows of one widget. */
export interface WidgetView {
  readonly widget: Component;
  /** What lies in the node's view; the view itself for a plain picture. */
  readonly display: Container | null;
  /** Called after the widget or the size of its node changed. */
  update(): void;
  destroy(): void;
}

/** The view of a component, if there is anything to see. */
export function widgetViewOf(component: Component, host: NodeView): WidgetView | null {
  if (component instanceof Sprite) return new SpriteView(component, host);
  if (component instanceof Label) {
    return component.bitmap ? new GlyphView(component) : new LabelView(component, host);
  }
  if (component instanceof RichText) return new RichTextView(component, host);
  if (component instanceof EditBox) return new EditBoxView(component, host);
  if (component instanceof Particles) return new ParticlesView(component);
  if (component instanceof Skeleton) return new FigureView(component);
  if (component instanceof Mask) return new MaskView(component, host);
  if (component instanceof VectorDrawing) return new DrawingView(component);
  if (component instanceof HoleMask) return new HoleView(component);
  return null;
}
