import { RenderContainer, type WebGLRenderer } from 'pixi.js';
import { Change, drawing } from '#engine/drawing';
import { Matrix } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import { Batch } from '#engine/render/Batch';
import { place } from '#engine/render/place';
import { textures } from '#engine/render/Textures';
import { NodeView } from '#engine/render/views/NodeView';
import type { Frame } from '#engine/render/views/WidgetView';
import { stage } from '#engine/Stage';
import { screen } from '#engine/screen';

/** Culling margin: how far a row's pictures may extend beyond its size. */
const ROW_REACH = 120;
/** With more particles on the screen than this, emitters send out fewer, which nobody sees in such a crowd. */
const MANY_PARTICLES = 400;
const NONE: readonly Node[] = [];

/** Draws the stage by walking its nodes, and only in frames in which something visible changed. */
export class Scene {
  private readonly frame: Frame;
  private readonly pass: RenderContainer;
  /** The world matrix at each depth of the traversal, y down. */
  private readonly matrices = [new Matrix()];
  private drawnTime = 0;
  private drawnVersion = -1;
  private isOutdated = true;

  constructor(private readonly renderer: WebGLRenderer) {
    const batch = new Batch(renderer);
    this.frame = { batch, isMoving: false, particles: 0, density: 1 };
    this.pass = new RenderContainer(() => batch.flush());
    drawing.enabled = true;
    drawing.destroyed = (node) => (node.view as NodeView | null | undefined)?.destroy();
  }

  get isEmpty(): boolean {
    return this.frame.batch.quadCount === 0;
  }

  /** Forces a redraw on the next frame, for when the canvas has lost its content. */
  invalidate(): void {
    this.isOutdated = true;
  }

  /** Returns whether the frame had to be drawn. */
  draw(): boolean {
    this.takeChanges();
    const { frame } = this;
    const hasMoved = frame.isMoving && stage.time !== this.drawnTime;
    if (!this.isOutdated && !hasMoved && textures.version === this.drawnVersion) return false;
    this.isOutdated = frame.isMoving = false;
    this.drawnTime = stage.time;
    this.drawnVersion = textures.version;
    frame.density = Math.min(1, MANY_PARTICLES / frame.particles);
    frame.particles = 0;
    frame.batch.begin(screen.width, screen.height);
    this.visit(stage.root, 0, 1, null);
    this.renderer.render(this.pass);
    return true;
  }

  private takeChanges(): void {
    this.isOutdated ||= drawing.hasMoved;
    drawing.hasMoved = false;
    for (const node of drawing.changed) {
      const { changes, parent } = node;
      node.changes = 0;
      if (changes & Change.Tree) node.shown = null;
      if (parent) parent.shown = null;
      this.isOutdated ||= isSeen(node, changes);
      if (!(changes & Change.Content)) continue;
      if (node.view) (node.view as NodeView).invalidate();
      else node.view = undefined;
    }
    drawing.changed.length = 0;
  }

  /** `window` is the parent if that is a mask; this node's children are then culled against it. */
  private visit(node: Node, depth: number, outerAlpha: number, window: Node | null): void {
    const { placement } = node;
    if (!placement.opacity) return;
    const view = NodeView.of(node);
    const children = node.shown ?? listShown(node);
    if (!view && !children.length) {
      // Only now is it known that the node itself shows nothing.
      if (!node.children.length && node.parent) node.parent.shown = null;
      return;
    }
    const alpha = placement.opacity === 255 ? outerAlpha : (outerAlpha * placement.opacity) / 255;
    const matrix = (this.matrices[depth + 1] ??= new Matrix());
    place(matrix, this.matrices[depth], placement);
    const clip = view?.clip;
    if (clip) this.frame.batch.pushMask(clip, matrix);
    view?.draw(this.frame, matrix, alpha);
    for (let i = 0; i < children.length; i++) {
      const child = children[i];
      if (!window || !isBeside(child, window)) this.visit(child, depth + 1, alpha, clip ? node : null);
    }
    if (clip) this.frame.batch.popMask(clip, matrix);
  }
}

/** Most nodes keep their children for long, and many of these are inactive or only mark a place. */
function listShown(node: Node): readonly Node[] {
  const isShown = (child: Node) => child.active && (child.view !== null || child.children.length > 0);
  node.shown = node.children.length ? node.children.filter(isShown) : NONE;
  return node.shown;
}

/** Whether these changes to a node can affect the rendered image. */
function isSeen(node: Node, changes: number): boolean {
  if (!(node.isLive || (changes & Change.Visibility && node.parent?.isLive))) return false;
  return node.view !== null || node.children.length > 0 || (changes & (Change.Content | Change.Tree)) !== 0;
}

/** Rows that have scrolled out of their mask are culled, so they get no textures. */
function isBeside(row: Node, mask: Node): boolean {
  const { tx: x, ty: y } = row.world;
  const { a, b, tx, ty } = mask.world;
  const scale = Math.hypot(a, b);
  const reachX = (row.width + mask.width) * scale + ROW_REACH;
  const reachY = (row.height + mask.height) * scale + ROW_REACH;
  return Math.abs(x - tx) > reachX || Math.abs(y - ty) > reachY;
}
