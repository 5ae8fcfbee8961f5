/*
 * Shows three kinds of notice on one node. The containers for toasts and rolling messages are
 * loaded once, starting in the constructor, and messages sent before their container exists are
 * dropped. `show` doesn't depend on them: it requests its own prefab and creates a new node for
 * each call.
 */
import { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { Core } from '#main/core/Core';
import { Notify } from '#main/ui/notices/Notify';
import { type IRollingMsgData, RollingMsgContainer } from '#main/ui/notices/RollingMsgContainer';
import { ToastContainer } from '#main/ui/notices/ToastContainer';

const BUNDLE = 'MorvBundle';

/** Shows the notices on their layer, above all screens. They remove themselves, so nobody tracks them. */
export class LayerNotify {
  private toasts: ToastContainer | undefined;
  private rolling: RollingMsgContainer | undefined;

  constructor(private readonly node: Node) {
    this.loadWidgets();
  }

  private async loadWidgets(): Promise<void> {
    try {
      const strip = (await loadPrefab('Widget/RollingMsgContainer')).create();
      this.node.addChild(strip);
      const rolling = strip.addComponent(RollingMsgContainer);
      rolling.setRollingMsgPrefab(await loadPrefab('Widget/RollingMsg'));
      // Set only after the message prefab has arrived, so `showRollingMsg` never reaches a
      // container that can't create messages yet.
      this.rolling = rolling;
      const toasts = (await loadPrefab('Widget/ToastContainer')).create();
      this.node.addChild(toasts);
      this.toasts = toasts.addComponent(ToastContainer);
      this.toasts.setToastPrefab(await loadPrefab('Widget/Toast'));
    } catch (error) {
      // The loads run one after another in a single `try`, so a failure in the rolling strip also
      // keeps the toast container from loading.
      console.error(error);
    }
  }

  show(content: string, useI18n = false): void {
    Core.res.load(BUNDLE, 'Common/CommonTips', Prefab, (error, prefab) => {
      if (!prefab) {
        console.error(error);
        return;
      }
      const node = prefab.create();
      this.node.addChild(node);
      node.active = true;
      // The prefab must carry a `Notify` component on its root.
      node.getComponent(Notify)!.toast(content, useI18n);
    });
  }

  showToast(content: string): void {
    if (content) this.toasts?.show(content);
  }

  showRollingMsg(data: IRollingMsgData | null | undefined): void {
    if (data) this.rolling?.show(data);
  }
}

/**
 * Rejects whenever no prefab arrives, even if the callback got no error.
 */
function loadPrefab(path: string): Promise<Prefab> {
  return new Promise((resolve, reject) => {
    PoolSystem.Inst.getPrefab(BUNDLE, path, (error, prefab) => (prefab ? resolve(prefab) : reject(error)));
  });
}
