import type { TotalAttributesUI } from '#game/equip/page/TotalAttributesUI';
import { addsUp, jointValues } from '#main/player/equipment/attributeDisplay';
import { EQUIP_SLOTS } from '#main/player/equipment/EquipConst';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelEquipAttributeDesc } from '#main/tables/equipment/ExcelEquipAttributeDesc';
import { ExcelGems } from '#main/tables/equipment/ExcelGems';

/** The values of one attribute or gem, added element by element, and the slots that they come from. */
export interface AttributeSum {
  values: number[];
  slots: number[];
}

/** Sums what the pieces and gems of the current plan give. */
export class TotalAttributesCtrl {
  private view: TotalAttributesUI;

  setView(view: TotalAttributesUI): void {
    this.view = view;
    view.setCtrl(this);
  }

  viewOnStart(): void {
    const { planId } = SPlayer.Inst.hEquipments;
    for (const [type, sum] of pieceSums(planId)) {
      this.view.updateCellForEquip(ExcelEquipAttributeDesc.Inst.getEquipAttributeDescDataById(type), sum);
    }
    for (const { id, values, slots } of gemSums(planId)) {
      const row = ExcelGems.Inst.getGemstonesDataById(id);
      if (row) this.view.updateCell(row, { values: jointValues(row.id, values, slots.length), slots });
    }
  }

  close(): void {
    this.view.close();
  }
}

/** By attribute type; 0 is the attack. */
function pieceSums(planId: number): Map<number, AttributeSum> {
  const sums = new Map<number, AttributeSum>();
  for (const slot of EQUIP_SLOTS) {
    const piece = Morv.hEquipSystem.getWearEquipByType(planId, slot);
    for (const [type, { values }] of piece?.getShowAttrs() ?? []) {
      const sum = sums.get(type) ?? { values: [], slots: [] };
      sums.set(type, sum);
      add(sum, values, slot);
    }
  }
  return sums;
}

/** One for each kind of gem, with one slot for each gem. Those that don't add up are told apart by quality. */
function gemSums(planId: number): Iterable<AttributeSum & { id: string }> {
  const sums = new Map<string, AttributeSum & { id: string }>();
  for (const slot of EQUIP_SLOTS) {
    for (const { uid } of Morv.gemSystem.getPlanGemstoneData(planId, slot)?.values() ?? []) {
      const gem = uid && Morv.gemSystem.getGemstoneByUid(uid);
      if (!gem) continue;
      const key = addsUp(gem.id) ? gem.id : `${gem.id}_${gem.quality}`;
      const sum = sums.get(key) ?? { id: gem.id, values: [], slots: [] };
      sums.set(key, sum);
      add(sum, gem.getValues, slot);
    }
  }
  return sums.values();
}

function add(sum: AttributeSum, values: readonly number[], slot: number): void {
  for (const [i, value] of values.entries()) sum.values[i] = (sum.values[i] ?? 0) + value;
  sum.slots.push(slot);
}
