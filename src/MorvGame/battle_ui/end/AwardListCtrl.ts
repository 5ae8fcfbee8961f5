import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import type { CombatModel } from '#game/battle/CombatModel';
import type { AwardListView } from '#game/battle_ui/end/AwardListView';
import { NO_MODEL } from '#game/battle_ui/pause/earnedRewards';
import type { PropItemCtrl } from '#game/city/cells/PropItemCtrl';
import { PropNodeFactory } from '#game/city/cells/PropNodeFactory';
import { EViewType } from '#game/equip/gems/GemstoneIconCtrl';
import { GemstoneData } from '#main/player/gems/GemstoneData';
import { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import type { EquipmentRecord, GemRecord, RewardFields } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';

const HEAD_SCALE = 0.85;
/** Seconds before the first cell appears, and between one cell's animation and the next. */
const FIRST_CELL = 0.5;
const STAGGER = 0.08;

/** The rewards that a settlement granted. */
export class AwardListCtrl {
  /** Only items can be doubled. */
  private readonly _rewards: PropItemCtrl[] = [];

  constructor(private readonly _view: AwardListView) {}

  showAwardList(model: CombatModel | undefined): void {
    if (!model) {
      console.log(NO_MODEL);
      return;
    }
    const {
      items,
      gemList = [],
      frameList = [],
      equipmentList = [],
    }: RewardFields = model.getCombatRewards() ?? {};
    // The reply holds totals; the record knows what they added.
    const gains = items ? SPlayer.Inst.hItems.cacheRewards : [];
    const gems = Object.values(gemList);
    const equipment = Object.values(equipmentList);
    for (const { id, count } of gains) this.addItem(id, count);
    for (const gem of gems) this.addGem(gem);
    for (const frameId of frameList) this.addFrame(frameId);
    for (const piece of equipment) this.addEquipment(piece);
    const count = gains.length + gems.length + frameList.length + equipment.length;
    this._view.node.getChildByName('NoRewards')!.active = count === 0;
  }

  updateAwardByDouble({ gemList = {}, items = {} }: RewardFields): void {
    const doubled = new Set([...Object.keys(gemList), ...Object.keys(items)]);
    this._rewards.forEach((cell, i) => {
      if (doubled.has(cell.getData().id)) cell.effectByDouble(STAGGER * i);
    });
  }

  private addItem(id: string, num: number): void {
    PropNodeFactory.createItemNode((cell) => {
      cell.setData({ id, num });
      this._rewards.push(cell);
      this.place(cell.getNode());
    });
  }

  private addGem({ id, uid, quality, count, type }: GemRecord): void {
    const gem = new GemstoneData().init({
      id: id || uid,
      uid,
      count,
      quality: Number(quality),
      type: Number(type),
    });
    PropNodeFactory.createGemNode(({ ctrl, node }) => {
      ctrl.setViewType(EViewType.Display);
      ctrl.setModel(new NewGemstoneModel(gem));
      this.place(node);
    });
  }

  private addFrame(frameId: string): void {
    PropNodeFactory.createHeadNode((cell) => {
      cell.setData({ headFrameId: Number(frameId) });
      this.place(cell.getNode(), HEAD_SCALE);
    });
  }

  private addEquipment({ id, uid, count }: EquipmentRecord): void {
    PropNodeFactory.createEquipNode((cell) => {
      cell.setEquipId(id, uid);
      cell.setCount(count ?? 1);
      this.place(cell.node);
    });
  }

  /** The cells appear one after another. */
  private place(cell: Node, scale = 1): void {
    if (!this._view.isValid) {
      cell.destroy();
      return;
    }
    const content = this._view.getScrollViewContent();
    cell.setScale(scale);
    cell.opacity = 0;
    tween(cell)
      .delay(FIRST_CELL + STAGGER * content.children.length)
      .set({ scaleX: 1.5 * scale, scaleY: 1.5 * scale })
      .to(0.2, { scaleX: scale, scaleY: scale, opacity: 255 }, { easing: 'sineOut' })
      .start();
    content.addChild(cell);
  }
}
