import { Component } from '#engine/Component';
import type { Arranger, Node } from '#engine/Node';
import { setting, settingThatCalls } from '#engine/setting';
import { Edges } from '#engine/widgets/Edges';
import { FlowItem } from '#engine/widgets/FlowItem';

const arranged = settingThatCalls('rearrange');

/**
 * Lays out its node's active children in sequence, and resizes the node to fit them. A child's `FlowItem` can
 * stretch it; a child with `Edges` is ignored.
 */
export class Flow extends Component implements Arranger {
  /** A grid fills rows from the left and wraps at the node's width. */
  @arranged direction: 'column' | 'row' | 'grid' = 'column';
  @arranged gapX = 0;
  @arranged gapY = 0;
  @arranged paddingLeft = 0;
  @arranged paddingRight = 0;
  @arranged paddingTop = 0;
  @arranged paddingBottom = 0;
  /** Columns of a grid; 0 means as many as fit. */
  @arranged columns = 0;
  /** The columns of a grid share its width evenly, and each child is centred in its cell. */
  @arranged spread = false;
  /** Cross-axis alignment of the children; "keep" leaves their position unchanged. */
  @arranged align: 'start' | 'center' | 'end' | 'keep' = 'center';
  /** Whether the node is resized to fit its children. */
  @arranged grows = true;
  /** Whether a row takes the height of its tallest child, and a column the width of its widest. */
  @arranged hugs = false;
  /** If false, children that don't fill the node are centred in it. */
  @arranged fromStart = true;
  /** The last child comes first. */
  @arranged reversed = false;
  /** Children excluded from the layout, like those with `Edges`. */
  @setting floating: readonly Node[] = [];

  /** Sets both gaps. */
  set gap(gap: number) {
    this.gapX = gap;
    this.gapY = gap;
  }

  set padding(padding: number) {
    this.paddingLeft = padding;
    this.paddingRight = padding;
    this.paddingTop = padding;
    this.paddingBottom = padding;
  }

  /** Lays out the children immediately, even if the node isn't live yet. */
  updateLayout(): void {
    this.arrange();
  }

  /** Schedules a layout before the next draw. */
  rearrange(): void {
    this.node?.rearrange();
  }

  override onEnable(): void {
    this.node.arranger = this;
    this.node.rearrange();
  }

  override onDisable(): void {
    if (this.node?.arranger === this) this.node.arranger = null;
  }

  arrange(): void {
    const shown = this.node.children.filter((child) => child.active && !this.isFloating(child));
    if (this.reversed) shown.reverse();
    if (this.direction === 'grid') this.placeGrid(shown);
    else this.placeLine(shown, this.direction === 'row');
  }

  private isFloating(child: Node): boolean {
    return this.floating.includes(child) || !!child.getComponent(Edges);
  }

  private placeLine(children: readonly Node[], isRow: boolean): void {
    const { node } = this;
    const gap = isRow ? this.gapX : this.gapY;
    const [before, after] = isRow
      ? [this.paddingLeft, this.paddingRight]
      : [this.paddingTop, this.paddingBottom];
    let length = before + after + gap * Math.max(0, children.length - 1);
    if (!isRow) this.widen(children);
    if (!this.grows) shareOut(children, (isRow ? node.width : node.height) - length, isRow);
    if (this.hugs) this.hug(children, isRow);
    for (const child of children) length += isRow ? widthOf(child) : heightOf(child);
    if (this.grows) {
      if (isRow) node.width = length;
      else node.height = length;
    }
    const free = (isRow ? node.width : node.height) - length;
    let at = before + (this.fromStart ? 0 : free / 2);
    for (const child of children) {
      const size = isRow ? widthOf(child) : heightOf(child);
      if (isRow) this.put(child, at, this.across(child, node.height, heightOf(child), true));
      else this.put(child, this.across(child, node.width, widthOf(child), false), at);
      at += size + gap;
    }
  }

  private widen(children: readonly Node[]): void {
    const room = this.node.width - this.paddingLeft - this.paddingRight;
    for (const child of children) if (child.getComponent(FlowItem)?.fullWidth) setLength(child, room, true);
  }

  private hug(children: readonly Node[], isRow: boolean): void {
    const largest = Math.max(0, ...children.map(isRow ? heightOf : widthOf));
    if (isRow) this.node.height = this.paddingTop + largest + this.paddingBottom;
    else this.node.width = this.paddingLeft + largest + this.paddingRight;
  }

  private placeGrid(children: readonly Node[]): void {
    const { node } = this;
    const room = node.width - this.paddingLeft - this.paddingRight;
    const rows: Node[][] = [];
    let used = 0;
    for (const child of children) {
      const width = widthOf(child);
      const row = rows.at(-1);
      const fits =
        row && (this.columns ? row.length < this.columns : used + this.gapX + width <= room + 0.01);
      if (fits) {
        row.push(child);
        used += this.gapX + width;
      } else {
        rows.push([child]);
        used = width;
      }
    }
    const { spread, columns, gapX } = this;
    const cellOf = (child: Node) => (spread && columns ? (room + gapX) / columns - gapX : widthOf(child));
    let top = this.paddingTop;
    for (const row of rows) {
      const length = row.reduce((sum, child) => sum + cellOf(child), gapX * (row.length - 1));
      let left = this.paddingLeft + (this.fromStart ? 0 : (room - length) / 2);
      for (const child of row) {
        this.put(child, left + (cellOf(child) - widthOf(child)) / 2, top);
        left += cellOf(child) + gapX;
      }
      top += Math.max(...row.map(heightOf)) + this.gapY;
    }
    const height = top - (rows.length ? this.gapY : 0) + this.paddingBottom;
    if (!this.grows || height === node.height) return;
    node.height = height;
    this.placeGrid(children);
  }

  /** Returns a child's cross-axis offset from the left or top edge. */
  private across(child: Node, room: number, size: number, isRow: boolean): number {
    const [before, after] = isRow
      ? [this.paddingTop, this.paddingBottom]
      : [this.paddingLeft, this.paddingRight];
    if (this.align === 'start') return before;
    if (this.align === 'end') return room - after - size;
    if (this.align === 'center') return before + (room - before - after - size) / 2;
    return isRow
      ? (1 - this.node.anchorY) * room - child.y - (1 - child.anchorY) * size
      : this.node.anchorX * room + child.x - child.anchorX * size;
  }

  /** `left` and `top` are the offset of the child's upper left corner from the node's. */
  private put(child: Node, left: number, top: number): void {
    const { node } = this;
    child.setPosition(
      -node.anchorX * node.width + left + child.anchorX * widthOf(child),
      (1 - node.anchorY) * node.height - top - (1 - child.anchorY) * heightOf(child),
    );
  }
}

/** Distributes the space left by the fixed children among the growing ones. */
function shareOut(children: readonly Node[], room: number, isRow: boolean): void {
  const shares = children.map((child) => child.getComponent(FlowItem)?.grow ?? 0);
  const total = shares.reduce((sum, share) => sum + share, 0);
  if (!total) return;
  let free = room;
  for (const [i, child] of children.entries())
    if (!shares[i]) free -= isRow ? widthOf(child) : heightOf(child);
  for (const [i, child] of children.entries()) {
    if (shares[i]) setLength(child, (Math.max(0, free) * shares[i]) / total, isRow);
  }
}

function setLength(node: Node, length: number, isWidth: boolean): void {
  if (isWidth) node.width = length / (node.layoutScaleX || 1);
  else node.height = length / (node.layoutScaleY || 1);
}

function widthOf(node: Node): number {
  return node.width * node.layoutScaleX;
}

function heightOf(node: Node): number {
  return node.height * node.layoutScaleY;
}
