import { Component } from '#engine/Component';
import type { Color } from '#engine/color';
import { Node } from '#engine/Node';
import { VectorDrawing } from '#engine/widgets/VectorDrawing';

/** Effects return to a pool with their children, so the mark has to remove itself. */
class RangeMark extends Component {
  override onDisable(): void {
    this.node.destroy();
  }
}

export function createRange(parent: Node, radius: number, color: Color = '#0000ff'): void {
  const node = new Node('Range');
  parent.addChild(node);
  node.addComponent(RangeMark);
  const drawing = node.addComponent(VectorDrawing);
  Object.assign(drawing, { lineWidth: 5, strokeColor: color, fillColor: `${color}30` });
  drawing.circle(0, 0, radius);
  drawing.fill();
  drawing.circle(0, 0, radius);
  drawing.stroke();
}
