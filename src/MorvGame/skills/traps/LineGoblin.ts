import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { Combat } from '#game/battle/Combat';
import { takeNode } from '#game/skills/battleNodes';

/** A blast sets off the goblin bombs within this distance. */
export const CHAIN_REACH = 200;

/** A goblin bomb, or the aim that is about to place one. */
export interface LineEnd {
  readonly node: Node;
  readonly isLit: boolean;
}

export enum LineLayer {
  Drag = 1,
  Ground,
}

/** The fuse between two goblin bombs. It shows while they are close enough to chain, and goes with either. */
export class LineGoblin extends Component {
  private ends: readonly [LineEnd, LineEnd];

  static link(from: LineEnd, to: LineEnd, layer: LineLayer): void {
    takeNode('prefab/combat/Bullet/LineGoblin', (node) => {
      if (!node) return;
      node.addComponent(LineGoblin).ends = [from, to];
      Combat.areaCtrl.addLineGoblin(node, layer);
    });
  }

  override onEnable(): void {
    this.node.opacity = 0;
  }

  override update(): void {
    const { node } = this;
    const [from, to] = this.ends;
    if (!from.isLit || !to.isLit) {
      node.destroy();
      return;
    }
    const dx = to.node.x - from.node.x;
    const dy = to.node.y - from.node.y;
    const length = Math.hypot(dx, dy);
    node.setPosition(from.node.x, from.node.y);
    node.angle = (Math.atan2(dy, dx) * 180) / Math.PI;
    node.width = length;
    node.opacity = length > CHAIN_REACH ? 0 : 255;
  }
}
