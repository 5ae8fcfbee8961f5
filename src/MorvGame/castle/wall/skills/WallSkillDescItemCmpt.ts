/*
 * Shows the level and the text it is given and switches the lock; the list that creates the row
 * decides all three.
 */
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';

/** One level in a wall skill's long description. */
export class WallSkillDescItemCmpt extends Component {
  lv: Label;
  desc: Label;
  lock: Node;

  setDesc(level: string, text: string): void {
    this.lv.string = level;
    this.desc.string = text;
  }

  setState(isLocked = false): void {
    this.lock.active = isLocked;
  }
}
