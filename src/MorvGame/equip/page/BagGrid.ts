import type { Prefab } from '#engine/assets';
import { Component } from '#engine/Component';
import { Node } from '#engine/Node';
import { Handler } from '#engine/widgets/Handler';
import { VirtualList } from '#engine/widgets/VirtualList';
import { PoolSystem } from '#main/core/assets/PoolSystem';

const CELL_SIZE = 154;

/**
 * Shows any number of models in a `VirtualList`. Only the cells in view exist, and one is created per frame.
 * Each cell sits in a holder that the list recycles, so a cell that shows or hides itself can't disturb it.
 */
export class BagGrid<Model> extends Component {
  private readonly list: VirtualList;
  private prefab?: Prefab;
  private shown: readonly Model[] = [];

  /** `bind` is called whenever a cell gets a model; the first time, before the cell enters the scene. */
  constructor(
    scroll: Node,
    cellPath: string,
    private readonly bind: (cell: Node, model: Model) => void,
  ) {
    super();
    this.list = scroll.getComponent(VirtualList)!;
    this.list.item = new Node('holder');
    this.list.item.setSize(CELL_SIZE, CELL_SIZE);
    this.list.renders = [Handler.of<BagGrid<Model>>(this, 'render')];
    PoolSystem.Inst.getPrefab('MorvBundle', cellPath, (error, prefab) => {
      if (!prefab) console.error(error);
      this.prefab = prefab;
      if (this.list.isValid) this.list.refresh();
    });
  }

  get models(): readonly Model[] {
    return this.shown;
  }

  /** The cells in view, in list order. */
  get cells(): Node[] {
    return [...this.list.items].sort(([a], [b]) => a - b).flatMap(([, holder]) => holder.children);
  }

  show(models: readonly Model[]): void {
    this.shown = models;
    this.list.count = models.length;
    const note = this.list.node.getChildByName('empty');
    if (note) note.active = models.length === 0;
  }

  /** Scrolls the row of a model to the top. */
  scrollTo(index: number): void {
    this.list.scrollToItem(Math.max(0, index));
  }

  scrollToTop(): void {
    this.list.scrollToItem(0);
  }

  render(holder: Node, index: number): void {
    const [cell] = holder.children;
    if (cell) this.bind(cell, this.shown[index]);
    else this.list.scheduleOnce(this.createNext);
  }

  private readonly createNext = (): void => {
    const waiting = [...this.list.items].filter(([, holder]) => !holder.children.length);
    if (!this.prefab || !waiting.length) return;
    const [index, holder] = waiting.reduce((first, next) => (next[0] < first[0] ? next : first));
    const cell = this.prefab.create();
    this.bind(cell, this.shown[index]);
    holder.addChild(cell);
    this.list.scheduleOnce(this.createNext);
  };
}
