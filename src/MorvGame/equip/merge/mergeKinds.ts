/*
 * Puts the differences between merging pieces and merging gems behind one interface, and turns
 * uids with counts into filled cells. mergeKind picks one of two fixed objects, through which
 * callers get the plan, the texts, the lookup and the request. portionsOf and showPortion serve
 * the stacks to be consumed as well as the products. Both depend on lookups in the player's
 * record, so products can be listed only after `send` has stored them.
 */
import type { Node } from '#engine/Node';
import { EShowEquipType } from '#game/equip/cells/EquipItemCtrl';
import { EquipItemView2 } from '#game/equip/cells/EquipItemView2';
import { EChooseCellType } from '#game/equip/EChooseCellType';
import type { EViewType } from '#game/equip/gems/GemstoneIconCtrl';
import { showGem } from '#game/equip/gems/gemLooks';
import { gemWaits, judgeInlay } from '#game/equip/gems/inlayTests';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { Caption } from '#main/lang/codeTexts/Caption';
import type { ReadyText } from '#main/lang/TextKey';
import { textByIndex, textByKey } from '#main/lang/textByKey';
import { MainTask } from '#main/net/contracts/tasks';
import { HttpFunction } from '#main/net/http/HttpFunction';
import type { MergePlan } from '#main/net/sharedFields';
import { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { Morv } from '#main/player/Morv';
import type { Keyed } from '#main/player/records';
import { SPlayer } from '#main/player/SPlayer';
import { Constants } from '#main/tables/settings/Constants';

/** What a merge made, by uid. */
export type MergeResult = Keyed<{ count: number }>;

/** Some copies of a stack. */
export interface Portion {
  stack: EquipBackpack | NewGemstoneModel;
  /**
   * The copies taken or made, which may be fewer than the stack holds.
   */
  count: number;
}

/** What differs between merging pieces and merging gems. */
interface MergeKind {
  readonly cell: string;
  rule(): ReadyText;
  nothingToMerge(): ReadyText;
  plan(): MergePlan;
  /**
   * Undefined if there is no such stack, which makes portionsOf leave the entry out.
   */
  find(uid: string): Portion['stack'] | undefined;
  /** Whether the player would be stronger with it in use. */
  isUpgrade(uid: string): boolean;
  /** `onMerged` is called once the player's record holds the result. */
  send(plan: MergePlan, onMerged: (made: MergeResult) => void): void;
}

const pieces: MergeKind = {
  cell: 'Common/EquipItem',
  rule: () => textByIndex(Caption.gearMergeRule, Constants.MinMergerNumber),
  nothingToMerge: () => textByKey('equip_tips_30', Constants.MinMergerNumber),
  plan: () => LogicFormula.mergerEquipmentData(),
  find: (uid) => Morv.hEquipSystem.getEquipByUid(uid),
  isUpgrade(uid) {
    const piece = Morv.hEquipSystem.getEquipByUid(uid);
    // A piece that can't be found is no upgrade, nor is one whose gain is exactly 0.
    return !!piece && LogicFormula.powerGainOf(piece) > 0;
  },
  send: (plan, onMerged) =>
    HttpFunction.reqMergerEquip(plan, ({ syntheticEquipmentList: made }) => {
      // The order matters: the record takes in the result, the system is initialised again, and
      // onMerged comes last because the result screen looks the new pieces up by uid.
      SPlayer.Inst.hEquipments.mergerResult(plan, made);
      Morv.hEquipSystem.initAllEquipData();
      features.mainTasks.setMainTaskDate(MainTask.gearMerges, 1);
      onMerged(made);
    }),
};

const gems: MergeKind = {
  cell: 'Common/GemstoneItem',
  rule: () => textByIndex(Caption.gemMergeRule, Constants.MinMergerNumber),
  nothingToMerge: () => textByKey('equip_tips_29', Constants.MinMergerNumber),
  plan: () => LogicFormula.mergerGemData(),
  find: (uid) => Morv.gemSystem.getGemstoneByUid(uid),
  isUpgrade(uid) {
    const gem = Morv.gemSystem.getGemstoneByUid(uid);
    if (!gem) return false;
    // The badge alone isn't enough, since a better copy of an inlaid gem loses it once the player has seen it.
    const isBetterCopy = judgeInlay(gem.id, uid, gem.equipPos).showRedPoint;
    // Either reason is enough, and gemWaits is asked only if the first test fails.
    return isBetterCopy || gemWaits(gem.id, uid, gem.equipPos);
  },
  send: (plan, onMerged) =>
    HttpFunction.HttpGemstoneSynthesis(plan, ({ syntheticGemList: made }) => {
      SPlayer.Inst.hGemstones.mergerResult(plan, made);
      Morv.gemSystem.init();
      // Sent after the record and the gem system have been updated, so that listeners see the
      // state after the merge.
      Core.message.dispatchEvent('Update_GemTable_Red');
      features.mainTasks.setMainTaskDate(MainTask.gemMerges, 1);
      onMerged(made);
    }),
};

/**
 * Any type other than Gemstone is treated as pieces, so a further kind of merge needs a case of
 * its own here.
 */
export const mergeKind = (type: EChooseCellType): MergeKind =>
  type === EChooseCellType.Gemstone ? gems : pieces;

/** Returns the stacks that the player holds among these, best first. */
export function portionsOf(
  type: EChooseCellType,
  entries: readonly { id: string; count: number }[],
): Portion[] {
  const { find } = mergeKind(type);
  const portions = entries.flatMap(({ id, count }) => {
    const stack = find(id);
    return stack ? { stack, count } : [];
  });
  // Quality decides first, then equipPos, then id, each from high to low. Qualities 5, 3, 5 at
  // positions 1, 9, 2 come out as 5 at 2, 5 at 1, 3 at 9. Ids are compared as numbers, so 10 comes
  // before 9, which a comparison as text would reverse.
  return portions.sort(
    ({ stack: a }, { stack: b }) =>
      b.quality - a.quality || b.equipPos - a.equipPos || Number(b.id) - Number(a.id),
  );
}

/** Binds a cell, which may be a recycled one. */
export function showPortion(cell: Node, { stack, count }: Portion, gemMode: EViewType): void {
  // The class test tells pieces from gems without needing the type of merge, and leaves the other
  // branch with a gem.
  if (stack instanceof EquipBackpack) {
    const { ctrl } = cell.getComponent(EquipItemView2) ?? cell.addComponent(EquipItemView2);
    ctrl.setViewType(EShowEquipType.DisplayFund);
    // Passes the portion's count, so taking 3 copies of a stack of 7 shows 3.
    ctrl.setModel(stack, count);
  } else showGem(cell, stack, gemMode, count);
}
