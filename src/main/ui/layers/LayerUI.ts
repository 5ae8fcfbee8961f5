import type { Prefab } from '#engine/assets';
import { Node } from '#engine/Node';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { EResPath } from '#main/ui/EResPath';
import { DelegateComponent } from '#main/ui/layers/DelegateComponent';
import { SafeAreaMgr } from '#main/ui/layers/SafeAreaMgr';
import { stretch } from '#main/ui/layers/stretch';
import { type ScreenParams, type UICallbacks, ViewParams } from '#main/ui/layers/ViewParams';
import type { UIConfig } from '#main/ui/UIConfigData';

/**
 * Reopening this screen returns "valid" instead of logging a warning, so that its opener can close and reopen
 * it.
 */
export const GEM_DETAIL = EResPath.EquipMosaicDetailUI;

/** A full-screen node that hosts screens, at most one per prefab. */
export class LayerUI extends Node {
  /** Every screen opened here and not destroyed. */
  readonly ui_nodes = new Map<string, ViewParams>();
  /** Screens in the order they were added; the last is on top. */
  readonly ui_stack: ViewParams[] = [];

  constructor(name: string) {
    super(name);
    stretch(this);
  }

  getUuid(prefab: string): string {
    return `${this.name}_${prefab}`.replaceAll('/', '_');
  }

  /** Returns the screen's uuid, "" for a rejected duplicate, or "valid" if the gem detail is already open. */
  add(config: UIConfig, params: ScreenParams, callbacks?: UICallbacks): string {
    const uuid = this.getUuid(config.prefab);
    const known = this.ui_nodes.get(uuid);
    if (known && this.isStale(known)) known.node!.destroy();
    if (this.has(uuid)) {
      if (config.prefab === GEM_DETAIL) return 'valid';
      console.warn(`路径为【${config.prefab}】的预制重复加载`);
      return '';
    }
    this.open(config, params, callbacks, config.useSafeArea);
    return uuid;
  }

  protected open(config: UIConfig, params: ScreenParams, callbacks?: UICallbacks, useSafeArea = false): void {
    const uuid = this.getUuid(config.prefab);
    this.ui_nodes.get(uuid)?.node?.getComponent(DelegateComponent)?.finishRemoval();
    const record = this.ui_nodes.get(uuid) ?? new ViewParams(uuid, config.prefab);
    this.ui_nodes.set(uuid, record);
    record.params = params ?? {};
    record.callbacks = callbacks ?? {};
    record.valid = true;
    record.useSafeArea = useSafeArea;
    this.load(record, config.bundle);
  }

  protected load(record: ViewParams, bundle: string): void {
    if (record.node) {
      console.log('[LayerUI>load]>>节点重复使用', record.prefabPath);
      this.putOn(record, record.node);
      return;
    }
    PoolSystem.Inst.getPrefab(bundle || 'resources', record.prefabPath, (error, prefab) => {
      if (!record.valid) return;
      if (!prefab) {
        console.error(error);
        this.forget(record);
        return;
      }
      this.createNode(record, prefab);
    });
  }

  protected createNode(record: ViewParams, prefab: Prefab): void {
    let node: Node;
    try {
      node = prefab.create();
    } catch (error) {
      console.error(error);
      this.forget(record);
      return;
    }
    record.node = node;
    node.addComponent(DelegateComponent).attach(this, record);
    this.putOn(record, node);
  }

  /** The hooks run before the node is added to the layer, and may close the screen or throw. */
  private putOn(record: ViewParams, node: Node): void {
    if (!node.getComponent(DelegateComponent)!.add()) node.destroy();
    if (!record.valid || !node.isValid) return;
    this.ui_stack.push(record);
    this.addChild(node);
    if (record.useSafeArea) SafeAreaMgr.bindNode(node);
  }

  remove(prefabPath: string, isDestroy = false): void {
    this.close(this.getUuid(prefabPath), isDestroy);
  }

  removeByUuid(uuid: string, isDestroy = false): void {
    this.close(uuid, isDestroy);
  }

  protected close(uuid: string, isDestroy: boolean): void {
    const record = this.ui_nodes.get(uuid);
    if (!record) return;
    const { node, valid } = record;
    if (isDestroy || !node) this.ui_nodes.delete(uuid);
    this.takeOffStack(record);
    if (node && record.useSafeArea) SafeAreaMgr.unbindNode(node);
    if (!node) {
      record.valid = false;
      this.onClosed(record);
    } else if (valid) node.getComponent(DelegateComponent)!.remove(isDestroy);
    else if (isDestroy) node.destroy();
  }

  /** Called after a screen leaves the layer, or is closed before it finished loading. */
  onClosed(_record: ViewParams): void {}

  /** Drops the record of a screen whose node was destroyed or never created. */
  forget(record: ViewParams): void {
    const wasOpen = record.valid;
    record.valid = false;
    if (record.node) SafeAreaMgr.unbindNode(record.node);
    record.node = null;
    this.takeOffStack(record);
    if (this.ui_nodes.get(record.uuid) === record) this.ui_nodes.delete(record.uuid);
    if (wasOpen) this.onClosed(record);
  }

  /** Returns true if the node was detached from the layer without closing the screen. */
  private isStale(record: ViewParams): boolean {
    return record.valid && this.ui_stack.includes(record) && record.node?.parent !== (this as Node);
  }

  private takeOffStack(record: ViewParams): void {
    const at = this.ui_stack.indexOf(record);
    if (at >= 0) this.ui_stack.splice(at, 1);
  }

  /** Returns the screen's node once it is shown. */
  getByUuid(uuid: string): Node | null {
    const record = this.ui_nodes.get(uuid);
    return record?.valid && record.node?.parent === (this as Node) ? record.node : null;
  }

  get(prefabPath: string): Node[] {
    const node = this.getByUuid(this.getUuid(prefabPath));
    return node ? [node] : [];
  }

  /** Returns true if the screen is open or loading. Accepts a uuid or a prefab path. */
  has(uuidOrPath: string): boolean {
    const record = this.ui_nodes.get(uuidOrPath) ?? this.ui_nodes.get(this.getUuid(uuidOrPath));
    return !!record?.valid && !this.isStale(record);
  }

  /** Number of child nodes, including those added by other code. */
  size(): number {
    return this.children.length;
  }

  /** Closes all screens. They are recreated the next time they open. */
  clear(): void {
    for (const uuid of [...this.ui_nodes.keys()]) this.close(uuid, true);
  }

  // Nothing calls the members below

  override find(name: string): Node | null;
  /** Returns the shown screens whose prefab path matches. */
  override find(prefabPath: RegExp): Node[];
  override find(wanted: string | RegExp): Node | Node[] | null {
    if (typeof wanted === 'string') return super.find(wanted);
    const paths = [...this.ui_nodes.values()].map(({ prefabPath }) => prefabPath);
    return paths.filter((path) => wanted.test(path)).flatMap((path) => this.get(path));
  }

  /** Destroys the node that is kept of a closed screen. The next opening creates a new one. */
  removeCache(prefabPath: string): void {
    if (!this.has(prefabPath)) this.close(this.getUuid(prefabPath), true);
  }

  popTop(isDestroy = false): void {
    const top = this.ui_stack.at(-1);
    if (top) this.removeByUuid(top.uuid, isDestroy);
  }

  popAll(isDestroy = false): void {
    while (this.ui_stack.length) this.popTop(isDestroy);
  }
}
