/*
 * Turns three widgets into Pixi graphics: strokes drawn by code, a mask that clips a node's
 * contents, and a dark sheet with a hole. Each `update` clears the old shape and builds it anew
 * from the widget, so nothing accumulates. Masks and holes trace the same outline, in screen
 * coordinates around the node's origin. A mask also enters itself in a shared set on update,
 * leaves it when destroyed, and flags rows as culled by comparing world positions.
 */
import { Container, Graphics, Sprite, type Texture } from 'pixi.js';
import type { Node } from '#engine/Node';
import type { NodeView } from '#engine/render/NodeView';
import { textures } from '#engine/render/Textures';
import type { WidgetView } from '#engine/render/widgets';
import type { HoleMask } from '#engine/widgets/HoleMask';
import type { Mask } from '#engine/widgets/Mask';
import type { Stroke, VectorDrawing } from '#engine/widgets/VectorDrawing';

/** Lines and shapes that code draws. */
export class DrawingView implements WidgetView {
  readonly display = new Graphics();

  constructor(readonly widget: VectorDrawing) {}

  update(): void {
    this.display.clear();
    this.display.visible = this.widget.enabled;
    // Order matters, since a fill or stroke applies to the path that the entries before it have
    // built.
    for (const stroke of this.widget.strokes) draw(this.display, stroke);
  }

  destroy(): void {
    this.display.destroy();
  }
}

const RADIANS = Math.PI / 180;

/** The engine's y runs upwards and its angles against the clock, the screen's the other way. */
function draw(graphics: Graphics, stroke: Stroke): void {
  switch (stroke.kind) {
    case 'move':
      graphics.moveTo(stroke.x, -stroke.y);
      break;
    case 'line':
      graphics.lineTo(stroke.x, -stroke.y);
      break;
    case 'arc': {
      const { x, y, radius, from, to, clockwise } = stroke;
      // Mirroring y negates both angles but keeps the visible direction, and Pixi's last argument
      // asks for counterclockwise. From 0 to 90 with `clockwise` false gives 0 to -π/2
      // counterclockwise, the upper right quarter.
      graphics.arc(x, -y, radius, -from * RADIANS, -to * RADIANS, !clockwise);
      break;
    }
    case 'rect': {
      const { x, y, width, height, radius } = stroke;
      // The stroke's y is its lower edge, so the top on the screen is -(y + height): y 10 and
      // height 30 span -40 to -10.
      if (radius) graphics.roundRect(x, -y - height, width, height, radius);
      else graphics.rect(x, -y - height, width, height);
      break;
    }
    case 'close':
      graphics.closePath();
      break;
    case 'fill':
      graphics.fill(stroke.color);
      break;
    case 'stroke':
      graphics.stroke({ color: stroke.color, width: stroke.width });
  }
}

/** The outline of a node's size. */
function tracePath(graphics: Graphics, node: Node, shape: Mask['shape'], radius: number): Graphics {
  const { width, height, anchorX, anchorY } = node;
  // With anchorX 0.5 and width 100 the left edge is -50. Vertically, anchorY 0 puts the origin on
  // the bottom edge and 1 on the top edge.
  const left = -anchorX * width;
  const top = (anchorY - 1) * height;
  if (shape === 'ellipse') graphics.ellipse(left + width / 2, top + height / 2, width / 2, height / 2);
  else if (radius) graphics.roundRect(left, top, width, height, radius);
  else graphics.rect(left, top, width, height);
  return graphics;
}

/** Cuts everything in the node's view to the node's size. What scrolled out of it isn't even looked at. */
export class MaskView implements WidgetView {
  /**
   * Views stay here from their first update until they are destroyed, even while their widget is
   * disabled.
   */
  static readonly shown = new Set<MaskView>();

  readonly display = new Graphics();

  constructor(
    readonly widget: Mask,
    private readonly host: NodeView,
  ) {}

  update(): void {
    const { widget, host, display } = this;
    tracePath(display.clear(), widget.node, widget.shape, widget.radius).fill('#ffffff');
    // When disabled, the shape is both detached as a mask and hidden; otherwise the white fill
    // could show up as a picture.
    host.mask = widget.enabled ? display : null;
    display.visible = widget.enabled;
    MaskView.shown.add(this);
  }

  /** Leaves out the rows that lie wholly beside the mask. */
  cull(): void {
    const { node } = this.widget;
    // A disabled mask still goes through its rows, because the test then yields false and brings
    // back those culled earlier.
    if (node?.isLive) this.leaveOut((row) => this.widget.enabled && isBeside(row, node));
  }

  destroy(): void {
    MaskView.shown.delete(this);
    // The rows may outlive the mask, so their culled flags are reset before it goes.
    this.leaveOut(() => false);
    this.host.mask = null;
    this.display.destroy();
  }

  private leaveOut(isOut: (row: Node) => boolean): void {
    // Rows are the grandchildren of the masked node: its children are the contents, and their
    // children are the rows.
    for (const content of this.host.owner.children) {
      for (const row of content.children) {
        const view = row.view as NodeView | undefined;
        if (view) view.culled = isOut(row);
      }
    }
  }
}

/** How far a row's pictures may reach beyond its size. */
const REACH = 120;

function isBeside(row: Node, mask: Node): boolean {
  const { tx: x, ty: y } = row.world;
  const { a, b, tx, ty } = mask.world;
  const scale = Math.hypot(a, b);
  // Origins are compared, not edges. Adding full sizes instead of halves allows for different
  // anchors: a row 200 wide in a mask 300 wide at scale 1 is out beyond 620.
  const reachX = (row.width + mask.width) * scale + REACH;
  const reachY = (row.height + mask.height) * scale + REACH;
  return Math.abs(x - tx) > reachX || Math.abs(y - ty) > reachY;
}

/**
 * Half the side of the dark square, which is centred on the node's origin and not on the screen.
 */
const FAR = 4000;

/** Darkens everything but the node. */
export class HoleView implements WidgetView {
  readonly display = new Container();
  private readonly dark = this.display.addChild(new Graphics());
  private cutter: Sprite | null = null;

  constructor(readonly widget: HoleMask) {}

  update(): void {
    const { widget, display, dark } = this;
    const { node, frame } = widget;
    display.visible = widget.enabled;
    dark
      .clear()
      .rect(-FAR, -FAR, 2 * FAR, 2 * FAR)
      .fill(widget.color);
    // A cutter from the last update would otherwise remain next to the new hole.
    this.removeCutter();
    if (frame?.picture) this.cutWith(textures.of(frame.picture, 'white'), node);
    else tracePath(dark, node, 'box', widget.radius).cut();
  }

  destroy(): void {
    this.removeCutter();
    this.display.destroy({ children: true });
  }

  /** A hole with the outline of a picture. */
  private cutWith(texture: Texture, node: Node): void {
    const cutter = new Sprite(texture);
    // Pixi counts the anchor from the top, the node from the bottom, hence 1 - anchorY.
    cutter.anchor.set(node.anchorX, 1 - node.anchorY);
    cutter.setSize(node.width, node.height);
    this.cutter = this.display.addChild(cutter);
    this.dark.setMask({ mask: cutter, inverse: true });
  }

  private removeCutter(): void {
    // The mask is detached first, so the sheet doesn't refer to a destroyed sprite.
    this.dark.mask = null;
    this.cutter?.destroy();
    this.cutter = null;
  }
}
