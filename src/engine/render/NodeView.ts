/*
 * Mirrors a node of the game as a display object, with its widgets' pictures and its children's
 * views inside. The constructor reads the node's whole state; after that, update() redoes only the
 * parts named by the change flags. Arranging comes last, because it needs the displays that
 * refreshing the widgets may have added or removed. Views of children are created on demand while
 * arranging, so building one view builds the active tree below it.
 */
import type { Container } from 'pixi.js';
import type { Component } from '#engine/Component';
import { Change } from '#engine/drawing';
import type { Node } from '#engine/Node';
import { Quad } from '#engine/render/Quad';
import { type WidgetView, widgetViewOf } from '#engine/render/widgets';

const RADIANS = Math.PI / 180;

/** What the screen shows of a node. A single plain picture is the view itself, all else lies in it. */
export class NodeView extends Quad {
  readonly widgets: WidgetView[] = [];
  private ownPicture: WidgetView | null = null;

  constructor(readonly owner: Node) {
    super();
    owner.view = this;
    // Everything is read afresh below, so changes noted before now are already covered.
    owner.changes = 0;
    this.place();
    this.refreshVisibility();
    this.refreshWidgets();
    this.arrange();
  }

  static of(node: Node): NodeView {
    return (node.view as NodeView | undefined) ?? new NodeView(node);
  }

  /** Takes over what changed since the last frame. */
  update(changes: number): void {
    if (changes & Change.Transform) this.place();
    if (changes & Change.Visibility) this.refreshVisibility();
    const rearranged = changes & (Change.Content | Change.Look) ? this.refreshWidgets() : false;
    if (rearranged || changes & Change.Tree) this.arrange();
  }

  private place(): void {
    const { owner } = this;
    // The node's y axis points up and the screen's points down, so both y and the angle change
    // sign.
    this.position.set(owner.x, -owner.y);
    this.scale.set(owner.scaleX, owner.scaleY);
    this.rotation = -owner.angle * RADIANS;
  }

  /** The first widget that is one plain picture is drawn by the view itself. */
  claimPicture(widget: WidgetView): Quad {
    // The view's own picture is drawn beneath its children, so a later widget that claimed it
    // would end up under the earlier ones. A widget joins the list only after its view is made, so
    // the first one still finds it empty.
    if (!this.ownPicture && !this.widgets.length) {
      this.ownPicture = widget;
      return this;
    }
    return new Quad();
  }

  release(): void {
    for (const widget of this.widgets) widget.destroy();
    this.widgets.length = 0;
    this.owner.view = undefined;
    // Destroys only this view: the children's views are detached and need their own release.
    this.destroy();
  }

  private refreshVisibility(): void {
    this.visible = this.owner.active;
    this.alpha = this.owner.opacity / 255;
  }

  /** Whether widgets came or went. */
  private refreshWidgets(): boolean {
    const { widgets, owner } = this;
    let changed = false;
    // Runs backwards, so that splicing doesn't make the loop skip a widget.
    for (let i = widgets.length - 1; i >= 0; i--) {
      if (owner.components.includes(widgets[i].widget)) continue;
      const [gone] = widgets.splice(i, 1);
      gone.destroy();
      changed = true;
      if (gone === this.ownPicture) {
        this.ownPicture = null;
        // The view itself must live on for the node's children and other widgets, so only its
        // picture goes.
        this.hide();
      }
    }
    for (const component of owner.components) {
      const known = widgets.find((view) => view.widget === component);
      if (known) known.update();
      else if (this.addWidget(component)) changed = true;
    }
    return changed;
  }

  private addWidget(component: Component): boolean {
    const view = widgetViewOf(component, this);
    if (!view) return false;
    this.widgets.push(view);
    view.update();
    return true;
  }

  /** Puts the widgets' pictures first and the children's views after them, in the order of the nodes. */
  arrange(): void {
    const wanted: Container[] = [];
    for (const { display } of this.widgets) if (display && display !== this) wanted.push(display);
    // An inactive child gets no view until it is first activated. Once it has one, it keeps its
    // place and is merely invisible.
    for (const child of this.owner.children) if (child.view || child.active) wanted.push(NodeView.of(child));
    const { children } = this;
    if (wanted.length === children.length && wanted.every((child, i) => child === children[i])) return;
    const keep = new Set(wanted);
    for (let i = children.length - 1; i >= 0; i--) if (!keep.has(children[i])) this.removeChild(children[i]);
    for (const child of wanted) if (child.parent !== this) this.addChild(child);
    // By now the children are the wanted ones, perhaps in another order. With [A, B, C] and wanted
    // [C, A, D], B is removed and D added, giving [A, C, D], which is overwritten with [C, A, D].
    for (let i = 0; i < wanted.length; i++) children[i] = wanted[i];
    const group = this.renderGroup ?? this.parentRenderGroup;
    // Writing to the array directly bypasses the library's own bookkeeping, so the render group
    // must be told to rebuild its draw order.
    if (group) group.structureDidChange = true;
  }
}
