import type { Prefab } from '#engine/assets';
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import type { IParent } from '#main/ui/notices/IParent';
import { RollingMsg } from '#main/ui/notices/RollingMsg';

/** A notice that scrolls across the screen. */
export interface IRollingMsgData {
  msg: string;
  /** Higher comes first. */
  priority: number;
  /** Milliseconds per pass. Values of 2000 or less are replaced by 5000. */
  time: number;
  /** Number of passes, at least one. */
  repeat: number;
}

const SPARE_NODES = 2;

/** The strip of rolling notices. Active only while there is something to show. */
export class RollingMsgContainer extends Component implements IParent {
  private readonly spare: Node[] = [];
  private readonly notices: IRollingMsgData[] = [];
  private prefab: Prefab | undefined;
  private scrolls = false;

  override onLoad(): void {
    this.hide();
  }

  show(data: IRollingMsgData): void {
    this.notices.push(data);
    this.notices.sort((a, b) => a.priority - b.priority);
    this.node.active = true;
  }

  hide(): void {
    this.node.active = false;
  }

  setRollingMsgPrefab(prefab: Prefab): void {
    this.prefab = prefab;
  }

  override update(): void {
    if (this.scrolls) return;
    const notice = this.notices.pop();
    if (!notice) {
      this.hide();
      return;
    }
    const node = this.spare.length < SPARE_NODES ? this.prefab?.create() : this.spare.shift();
    if (!node) return;
    this.scrolls = true;
    node.addComponent(RollingMsg).show(notice, this);
    node.active = true;
    this.node.addChild(node);
  }

  childHide(node: Node, _kind: 2): void {
    this.spare.push(node);
    this.scrolls = false;
  }
}
