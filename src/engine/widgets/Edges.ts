import { Component } from '#engine/Component';
import { stage } from '#engine/Stage';
import { setting } from '#engine/setting';

/**
 * Pins its node at given distances from the parent's edges. Setting two opposite edges stretches the node; an
 * unset distance leaves that side free.
 */
export class Edges extends Component {
  @setting left: number | null = null;
  @setting right: number | null = null;
  @setting top: number | null = null;
  @setting bottom: number | null = null;
  /** Offset from the parent's centre, for a centred node. */
  @setting centerX: number | null = null;
  @setting centerY: number | null = null;
  /** If false, aligns only on enable, so code can move the node afterwards. */
  @setting always = true;

  /** Sets all four distances. */
  stretch(left = 0, top = left, right = left, bottom = top): void {
    this.left = left;
    this.top = top;
    this.right = right;
    this.bottom = bottom;
    this.align();
  }

  override onEnable(): void {
    this.align();
    if (this.always) running.add(this);
  }

  override onDisable(): void {
    running.delete(this);
  }

  /** Aligns the node immediately. */
  align(): void {
    const { node, left, right, top, bottom, centerX, centerY } = this;
    const parent = node?.parent;
    if (!parent) return;
    const { width, height } = parent;
    const fromLeft = -parent.anchorX * width;
    const fromBottom = -parent.anchorY * height;
    if (left !== null && right !== null) node.width = (width - left - right) / (node.layoutScaleX || 1);
    if (top !== null && bottom !== null) node.height = (height - top - bottom) / (node.layoutScaleY || 1);
    const ownWidth = node.width * node.layoutScaleX;
    const ownHeight = node.height * node.layoutScaleY;
    let { x, y } = node;
    if (left !== null) x = fromLeft + left + node.anchorX * ownWidth;
    else if (right !== null) x = fromLeft + width - right - (1 - node.anchorX) * ownWidth;
    else if (centerX !== null) x = fromLeft + width / 2 + centerX + (node.anchorX - 0.5) * ownWidth;
    if (bottom !== null) y = fromBottom + bottom + node.anchorY * ownHeight;
    else if (top !== null) y = fromBottom + height - top - (1 - node.anchorY) * ownHeight;
    else if (centerY !== null) y = fromBottom + height / 2 + centerY + (node.anchorY - 0.5) * ownHeight;
    node.setPosition(x, y);
  }
}

const running = new Set<Edges>();

stage.addSystem('layout', () => {
  for (const edges of running) edges.align();
});
