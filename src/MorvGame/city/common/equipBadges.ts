import { isUnseen } from '#game/city/common/seenFlags';
import { isFeatureOpen } from '#game/city/gates/isFeatureOpen';
import { canPay } from '#game/city/items/purse';
import { wornPiece } from '#game/equip/page/wornPiece';
import { materialOf, qualityCost, shards, washCost } from '#game/equip/upgrade/costs';
import { CircleMgr } from '#game/hero/circle/CircleMgr';
import { canAdvanceAny } from '#game/hero/fashion/fashionRules';
import { canRaise } from '#game/hero/glyphs/glyphRules';
import { RedPointName } from '#game/redpoint/RedPointConst';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Item } from '#main/player/items/Item';
import { EQuality } from '#main/player/items/quality';
import { Morv } from '#main/player/Morv';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelEquipUpgrade } from '#main/tables/equipment/ExcelEquipUpgrade';
import { lineupConfig, systemConfigs } from '#main/tables/initConfig';

const BEST_JUNK_QUALITY = 2;

const isUnlocked = () => hasPassed(systemConfigs.Equipment_Icon_Unlock);
const ownedPieces = () =>
  [...(Morv.hEquipSystem.getAllEquips()?.values() ?? [])].filter((piece) => piece.realCount > 0);

/** Whether the player can pay for the slot's next level. */
export function canPayEquipmentUpgrade(slot: number): boolean {
  const level = SPlayer.Inst.hEquipments.equipments.get(slot)?.level.value ?? 0;
  const cost = ExcelEquipUpgrade.Inst.getEquipUpgradeDataById(level + 1);
  if (!cost) return false;
  const { coinCost, itemCost } = cost;
  return canPay({ id: Item.coins, count: coinCost }) && canPay({ id: materialOf(slot), count: itemCost });
}

/** The upgrade badge of a slot, whose level is limited by the piece worn in it. */
export function upgradeWaits(slot: number): boolean {
  const piece = isUnlocked() && wornPiece(slot);
  return !!piece && piece.level < piece.maxLevel && canPayEquipmentUpgrade(slot);
}

/** The quality-up badge of a slot. */
export function qualityUpWaits(slot: number): boolean {
  const piece = isUnlocked() && wornPiece(slot);
  if (!piece || SPlayer.Inst.hEquipments.getEquipShengpin(piece.uid)) return false;
  return canPayShards(qualityCost(piece));
}

/** The washing badge of a slot. */
export function washWaits(slot: number): boolean {
  const piece = isUnlocked() && wornPiece(slot);
  if (!piece || SPlayer.Inst.hEquipments.getEquipCleaned(piece.uid)) return false;
  return canPayShards(washCost(piece));
}

function canPayShards(cost: number): boolean {
  return cost > 0 && canPay(shards(cost));
}

/** Once its panel was opened, dismantling has no badge for the rest of the session. */
export const dismantling = { wasOpened: false };

export const dismantlingWaits = (): boolean => !dismantling.wasOpened && hasJunkEquipment();

/** Whether the bag holds a poor piece that no plan uses and that is weaker than the worn one. */
function hasJunkEquipment(): boolean {
  return ownedPieces().some((piece) => {
    const worn = wornPiece(piece.equipPos);
    if (!worn || worn.uid === piece.uid || piece.isInlayInCurrentInlaySchemeOther()) return false;
    return piece.totalAttack < worn.totalAttack && piece.quality <= BEST_JUNK_QUALITY;
  });
}

/** Whether a piece in the bag beats the worn one. */
export function deservesArrow(uid: string, slot: number): boolean {
  const piece = Morv.hEquipSystem.getEquipByUid(uid);
  return !!piece && beatsWorn(piece, slot);
}

export function hasBetterPiece(): boolean {
  return ownedPieces().some((piece) => beatsWorn(piece, piece.equipPos));
}

/** Quality comes first, then attack with all attributes, so two pieces never both beat each other. */
function beatsWorn(piece: EquipBackpack, slot: number): boolean {
  const worn = wornPiece(slot);
  if (!worn || piece.quality !== worn.quality) return piece.quality > (worn?.quality ?? 0);
  return piece.totalAttackCE > worn.totalAttackCE;
}

/** The badge of the equipment tab. */
export function equipTabWaits(): boolean {
  if (!isFeatureOpen(RedPointName.Equipment)) return false;
  return (
    isUnseen(RedPointName.Equipment) ||
    (isUnseen(RedPointName.GemTable) && isFeatureOpen(RedPointName.GemSlot)) ||
    canGrowGear()
  );
}

/** Whether the player can merge or raise something on the equipment page. */
export function canGrowGear(): boolean {
  return LogicFormula.canMergeGems() || CircleMgr.Instance.showRed() || canAdvanceAny() || canRaiseGlyph();
}

/** Whether the player can pay for the next level of a glyph whose skill they own. */
export function canRaiseGlyph(): boolean {
  return isFeatureOpen(RedPointName.Lineup) && lineupConfig.GetArrConfig().some(canRaise);
}

export function isWashable(quality: number): boolean {
  return quality >= EQuality.Purple;
}
