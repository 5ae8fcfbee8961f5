import type { Container } from 'pixi.js';
import type { Component } from '#engine/Component';
import { EditBox } from '#engine/EditBox';
import { Label } from '#engine/Label';
import { Particles } from '#engine/Particles';
import { GlyphView } from '#engine/render/GlyphView';
import type { NodeView } from '#engine/render/NodeView';
import { ParticlesView } from '#engine/render/ParticlesView';
import { SpriteView } from '#engine/render/SpriteView';
import { EditBoxView, LabelView } from '#engine/render/TextView';
import { Sprite } from '#engine/Sprite';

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
  if (component instanceof EditBox) return new EditBoxView(component, host);
  if (component instanceof Particles) return new ParticlesView(component);
  return null;
}
