import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { Core } from '#main/core/Core';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/** The overlay's panel, which can change its type while it is shown. */
export interface LoadingPanel extends UICmpt {
  showLabel(): void;
}

/** Small overlay shown while the socket connection is slow or down. */
export class ConnectionOverlay {
  panel: LoadingPanel | undefined;
  /** A team raid's own indicator, shown together with the overlay. */
  teamNode: Node | undefined;
  /** Incremented on every call, which cancels an overlay that is still loading. */
  private ticket = 0;

  show(type: number): void {
    if (this.panel?.isValid) {
      if (this.panel._params === type) return;
      this.panel.initParams(type);
      this.panel.showLabel();
      return;
    }
    if (this.teamNode?.isValid) this.teamNode.active = true;
    this.load(type);
  }

  hide(): void {
    this.ticket++;
    gameEvents.emit('hideLoading2');
    if (this.panel?.isValid) this.panel.doClose();
    this.panel = undefined;
    if (this.teamNode?.isValid) this.teamNode.active = false;
  }

  private load(type: number): void {
    const ticket = ++this.ticket;
    PoolSystem.Inst.getNode('MorvBundle', UIe.Prefab.Loading2, (error, node) => {
      const panel = node?.getComponent(UICmpt) as LoadingPanel | undefined;
      if (!node || !panel) {
        console.error(error);
        return;
      }
      if (ticket !== this.ticket) {
        node.destroy();
        return;
      }
      panel.initParams(type);
      this.panel = panel;
      Core.gui.system.active = true;
      Core.gui.system.addChild(node);
    });
  }
}
