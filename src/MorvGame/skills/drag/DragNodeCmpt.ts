import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';

import { Combat } from '#game/battle/Combat';
import type { WallSkillValues } from '#game/battle/wall/charges';
import type { Aim } from '#game/skills/drag/aims';
import { WALL_LINE } from '#game/skills/drag/DragType';
import type { LineEnd } from '#game/skills/traps/LineGoblin';

const CANCELLED_OPACITY = 110;

/** The aim of a drag: where the wall skill will act, and how far. */
export class DragNodeCmpt extends Component implements LineEnd {
  /** Holds the trap's preview. */
  skillNode: Node;
  circle: Node;
  /** The fainter circle that a trap covers once it goes off. */
  spread: Node;
  sector: Node;
  sectorChild: Node;
  rect: Node;
  /** Shown where a release would cancel. */
  cancel: Node;
  /** Shown for casts, which have no preview. */
  marker: Node;

  get isLit(): boolean {
    return this.isValid;
  }

  get isAboveWall(): boolean {
    return this.node.y > WALL_LINE;
  }

  /** From the sector's tip to the aim. */
  get reach(): number {
    return -this.sectorChild.x;
  }

  show(aim: Aim, values: WallSkillValues): void {
    const size = aim.size(values);
    for (const shape of ['circle', 'sector', 'rect'] as const)
      this[shape].active = shape === aim.shape && size > 0;
    this.circle.setSize(2 * size, 2 * size);
    this.rect.width = size;
    if (this.sector.active) {
      this.sectorChild.setSize(size, size);
      this.sectorChild.x = -size / 4;
    }
    const spread = aim.spread?.(values) ?? 0;
    this.spread.active = spread > size;
    this.spread.setSize(2 * spread, 2 * spread);
    this.marker.active = !aim.trap;
  }

  createSkillNode(preview: Node): void {
    preview.setPosition(0, 0);
    this.skillNode.addChild(preview);
    preview.active = true;
  }

  moveTo(x: number, y: number): void {
    this.node.setPosition(x, y);
    this.cancel.active = !this.isAboveWall;
    this.skillNode.opacity = this.isAboveWall ? 255 : CANCELLED_OPACITY;
    if (!this.sector.active) return;
    const hero = Combat.getShootPosition(1);
    this.sector.angle = (Math.atan2(y - hero.y, x - hero.x) * 180) / Math.PI;
  }
}
