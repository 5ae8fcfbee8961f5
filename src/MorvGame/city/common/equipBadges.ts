import { checkRedIsOpen, getLocalStorageRedData } from '#game/city/common/seenFlags';
import { wornPiece } from '#game/equip/page/wornPiece';
import { materialOf, qualityCost, washCost } from '#game/equip/upgrade/costs';
import { CircleMgr } from '#game/hero/circle/CircleMgr';
import { canAdvanceAny } from '#game/hero/fashion/fashionRules';
import { canRaise } from '#game/hero/glyphs/glyphRules';
import { RedPointName } from '#game/redpoint/RedPointConst';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Item } from '#main/player/items/Item';
import { EQuality } from '#main/player/items/quality';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelEquipment } from '#main/tables/equipment/ExcelEquipment';
import { ExcelEquipUpgrade } from '#main/tables/equipment/ExcelEquipUpgrade';
import { lineupConfig, systemConfigs } from '#main/tables/initConfig';

const BEST_JUNK_QUALITY = 2;

const has = (itemId: string | number, count: number) => Morv.itemSystem.getItemCountById(itemId) >= count;
const isUnlocked = () => SPlayer.Inst.hGlobal.max_level >= systemConfigs.Equipment_Icon_Unlock;
const ownedPieces = () =>
  [...(Morv.hEquipSystem.getAllEquips()?.values() ?? [])].filter((piece) => piece.realCount > 0);

/** Whether the player can pay for the slot's next level. */
export function canPayEquipmentUpgrade(slot: number): boolean {
  const level = SPlayer.Inst.hEquipments.equipments.get(slot)?.level.value ?? 0;
  const cost = ExcelEquipUpgrade.Inst.getEquipUpgradeDataById(level + 1);
  return !!cost && has(Item.coins, cost.coinCost) && has(materialOf(slot), cost.itemCost);
}

/** The upgrade badge of a slot, whose level is limited by the piece worn in it. */
export function checkEquipmentUpgrade(slot: number): boolean {
  const piece = isUnlocked() && wornPiece(slot);
  return !!piece && piece.level < piece.maxLevel && canPayEquipmentUpgrade(slot);
}

/** The quality-up badge of a slot. */
export function checkEquipmentShengpin(slot: number): boolean {
  const piece = isUnlocked() && wornPiece(slot);
  if (!piece || SPlayer.Inst.hEquipments.getEquipShengpin(piece.uid)) return false;
  return canPayShards(qualityCost(piece));
}

/** The washing badge of a slot. */
export function checkEquipmentClean(slot: number): boolean {
  const piece = isUnlocked() && wornPiece(slot);
  if (!piece || SPlayer.Inst.hEquipments.getEquipCleaned(piece.uid)) return false;
  return canPayShards(washCost(piece));
}

function canPayShards(cost: number): boolean {
  return cost > 0 && has(Item.shards, cost);
}

/** Whether the bag holds a poor piece that no plan uses and that is weaker than the worn one. */
export function hasJunkEquipment(): boolean {
  return ownedPieces().some((piece) => {
    const worn = wornPiece(piece.equipPos);
    if (!worn || worn.uid === piece.uid || piece.isInlayInCurrentInlaySchemeOther()) return false;
    return piece.totalAttack < worn.totalAttack && piece.quality <= BEST_JUNK_QUALITY;
  });
}

export function checkShowEquipItemReplaceGreenArrow(uid: string, slot: number): boolean {
  const piece = Morv.hEquipSystem.getEquipByUid(uid);
  return !!piece && beatsWorn(piece, slot);
}

export function isHaveReplaceEquip(): boolean {
  return ownedPieces().some((piece) => beatsWorn(piece, piece.equipPos));
}

/** Quality comes first, then attack with all attributes, so two pieces never both beat each other. */
function beatsWorn(piece: EquipBackpack, slot: number): boolean {
  const worn = wornPiece(slot);
  if (!worn || piece.quality !== worn.quality) return piece.quality > (worn?.quality ?? 0);
  return piece.totalAttackCE > worn.totalAttackCE;
}

/** The badge of the equipment tab. */
export function checkEquipRootBtnRedPoint(): boolean {
  if (!checkRedIsOpen(RedPointName.Equipment)) return false;
  return (
    getLocalStorageRedData(RedPointName.Equipment) ||
    (getLocalStorageRedData(RedPointName.GemTable) && checkRedIsOpen(RedPointName.GemSlot)) ||
    canGrowGear()
  );
}

/** Whether the player can merge or raise something on the equipment page. */
export function canGrowGear(): boolean {
  return (
    LogicFormula.canMergeGems() ||
    CircleMgr.Instance.showRed() ||
    canAdvanceAny() ||
    checkLineupShowRedPoint()
  );
}

/** Whether the player can pay for the next level of a glyph whose skill they own. */
export function checkLineupShowRedPoint(): boolean {
  return checkRedIsOpen(RedPointName.Lineup) && lineupConfig.GetArrConfig().some(canRaise);
}

export function equipCanWashing(quality: number): boolean {
  return quality >= EQuality.Purple;
}

export function getEquipIsMaxLevel(equipmentId: number, level: number): boolean {
  const row = ExcelEquipment.Inst.getEquipmentDataById(equipmentId);
  return !!row && level >= row.maxLevel;
}
