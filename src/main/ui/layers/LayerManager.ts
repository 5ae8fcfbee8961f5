/*
 * Turns a numeric screen id into its config and hands the request to the layer that the config
 * names. Four layers keep records of their screens, while the notice and guide layers are plain
 * nodes. `init` has to supply the table first, since `open`, `has` and `remove` only warn about an
 * id they can't find in it. A screen can also be closed by its node, through the delegate that
 * links it to its layer. Toasts and rolling messages bypass the table and go to `LayerNotify`.
 */
import { Node } from '#engine/Node';
import { Core } from '#main/core/Core';
import type { ReadyText } from '#main/lang/TextKey';
import { DelegateComponent } from '#main/ui/layers/DelegateComponent';
import { LayerDialog } from '#main/ui/layers/LayerDialog';
import { LayerNotify } from '#main/ui/layers/LayerNotify';
import { LayerPopUp } from '#main/ui/layers/LayerPopUp';
import { LayerType } from '#main/ui/layers/LayerType';
import { GEM_DETAIL, LayerUI } from '#main/ui/layers/LayerUI';
import { SafeAreaMgr } from '#main/ui/layers/SafeAreaMgr';
import { stretch } from '#main/ui/layers/stretch';
import { UIMap, type UIMapEntry } from '#main/ui/layers/UIMap';
import type { ScreenParams, UICallbacks } from '#main/ui/layers/ViewParams';
import type { IRollingMsgData } from '#main/ui/notices/RollingMsgContainer';
import type { UIConfig } from '#main/ui/UIConfigData';

/** Manages screens by `UIID` on stacked layers; exposed as `Core.gui`. */
export class LayerManager {
  readonly ui = new LayerUI(LayerType.UI);
  readonly popup = new LayerPopUp(LayerType.PopUp);
  readonly dialog = new LayerDialog(LayerType.Dialog);
  readonly system = new LayerDialog(LayerType.System);
  readonly notify = this.create_node(LayerType.Notify);
  readonly guide = this.create_node(LayerType.Guide);
  /** From bottom to top. */
  private readonly layers = [this.ui, this.popup, this.dialog, this.system, this.notify, this.guide];

  /**
   * Field initialisers run from top to bottom, so this must stay below `notify`, just as `layers`
   * must stay below the nodes it lists.
   */
  private readonly notices = new LayerNotify(this.notify);

  configs: Record<number, UIConfig> = {};
  uiMap: UIMap | undefined;
  /** The view of the open gem detail; its opener sets it. */
  CommonMosaicDetail: unknown = null;

  constructor(readonly root: Node) {
    for (const layer of this.layers) root.addChild(layer);
  }

  init(configs: Record<number, UIConfig>): void {
    this.configs = configs;
  }

  /** Returns "valid" if the gem detail is already open, otherwise undefined. */
  open(id: number, params: ScreenParams = null, callbacks?: UICallbacks): 'valid' | undefined {
    const config = this.configs[id];
    if (!config) {
      console.warn(`打开编号为【${id}】的界面失败，配置信息不存在`);
      return;
    }
    // Only these four layer types can be opened. Any other falls through without a warning, and
    // `layerOf` gives undefined for it.
    switch (config.layer) {
      case LayerType.UI:
        this.ui.add(config, params, callbacks);
        return;
      case LayerType.PopUp: {
        const answer = this.popup.add(config, params, callbacks);
        // `add` has just enabled the blocker for this screen, so switching it off has to come
        // second.
        if (config.hideBlock) this.popup.black.enabled = false;
        if (answer === 'valid') return 'valid';
        // Also reached for a rejected duplicate, whose answer is an empty string; only "valid"
        // returns earlier.
        Core.message.dispatchEvent('OnUIMgrCmotCloseDrag');
        return;
      }
      case LayerType.Dialog:
        this.dialog.add(config, params, callbacks);
        return;
      case LayerType.System:
        this.system.add(config, params, callbacks);
        if (config.hideBlock) this.system.black.enabled = false;
    }
  }

  /**
   * True while the screen is loading as well as once it is shown. One that still waits in a dialog
   * queue has no record yet and counts as absent.
   */
  has(id: number): boolean {
    const config = this.configs[id];
    if (!config) console.warn(`编号为【${id}】的界面失败，配置信息不存在`);
    return !!config && !!this.layerOf(config.layer)?.has(config.prefab);
  }

  /**
   * Destroys the node by default, unlike `removeByNode`, which by default keeps it for the next
   * opening.
   */
  remove(id: number, isDestroy = true): void {
    const config = this.configs[id];
    if (!config) {
      console.warn(`删除编号为【${id}】的界面失败，配置信息不存在`);
      return;
    }
    this.layerOf(config.layer)?.remove(config.prefab, isDestroy);
    if (config.layer === LayerType.PopUp && config.prefab === GEM_DETAIL) this.CommonMosaicDetail = null;
  }

  /** Closes the screen whose root is this node. */
  removeByNode(node: Node | null | undefined, isDestroy = false): void {
    if (!node) return;
    const delegate = node.getComponent(DelegateComponent);
    // `viewParams` is null once the node was destroyed. A node without a record is destroyed
    // outright, whatever `isDestroy` says.
    if (delegate?.viewParams) {
      delegate.layer.removeByUuid(delegate.viewParams.uuid, isDestroy);
      return;
    }
    console.warn('当前删除的node不是通过界面管理器添加到舞台上');
    node.destroy();
  }

  /** Always destroys the screens, ignoring the argument: a cached screen would be unreachable afterwards. */
  clear(_isDestroy = false): void {
    // The two dialog layers also drop their queues, so nothing that was waiting opens afterwards.
    for (const layer of [this.ui, this.popup, this.dialog, this.system]) layer.clear();
  }

  /** The pop-up layer stays active, because the battle keeps using it after clearing it. */
  clearByLayer(layer: LayerType, _isDestroy = false): void {
    if (layer === LayerType.PopUp) this.popup.clear2();
    else this.layerOf(layer)?.clear();
  }

  /** Shows a toast. The text is displayed verbatim, so pass keys through `lang.format` first. */
  toast(content: ReadyText | number, useI18n = false): void {
    this.notices.show(String(content), useI18n);
  }

  showToast(content: ReadyText): void {
    this.notices.showToast(content);
  }

  rollingMsg(data: IRollingMsgData): void {
    this.notices.showRollingMsg(data);
  }

  create_node(name: string): Node {
    const node = new Node(name);
    stretch(node);
    return node;
  }

  private layerOf(layer: LayerType): LayerUI | undefined {
    if (layer === LayerType.UI) return this.ui;
    if (layer === LayerType.PopUp) return this.popup;
    if (layer === LayerType.Dialog) return this.dialog;
    if (layer === LayerType.System) return this.system;
    return undefined;
  }

  // Nothing calls the members below

  setConfig(id: number, config: UIConfig): void {
    // Writes into the very object passed to `init`, so its owner sees the change too.
    this.configs[id] = config;
  }

  openAsync(id: number, params: ScreenParams = null): Promise<Node> {
    // Resolves only after the screen's own `onAdded` hooks succeed. An unknown id, a failed load
    // or a rejected duplicate leaves the promise pending.
    return new Promise((resolve) => this.open(id, params, { onAdded: (node) => resolve(node) }));
  }

  popTop(layer: LayerType, isDestroy = false): void {
    this.layerOf(layer)?.popTop(isDestroy);
  }

  /**
   * Works through the stack, which a screen joins only after loading, so one still loading is not
   * closed.
   */
  popAll(layer: LayerType, isDestroy = false): void {
    this.layerOf(layer)?.popAll(isDestroy);
  }

  setUIMap(map: Record<string, UIMapEntry>): void {
    this.uiMap ??= new UIMap();
    this.uiMap.init(this, map);
  }

  applySafeAreaInsets(): void {
    for (const node of [this.root, ...this.layers]) stretch(node);
    SafeAreaMgr.syncBoundNodes();
  }
}
