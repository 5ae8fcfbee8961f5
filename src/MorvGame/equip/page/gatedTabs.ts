import { storage } from '#engine/system';
import { canRaiseGlyph } from '#game/city/common/equipBadges';
import { isUnseen, markSeen } from '#game/city/common/seenFlags';
import { isFeatureOpen } from '#game/city/gates/isFeatureOpen';
import { passesGate } from '#game/city/gates/passesGate';
import { UnLockMgr } from '#game/city/gates/UnLockMgr';
import { EChooseCellType } from '#game/equip/EChooseCellType';
import { betterGemWaits } from '#game/equip/gems/inlayTests';
import { RedPointName } from '#game/redpoint/RedPointConst';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { SPlayer } from '#main/player/SPlayer';

/** A tab that a level unlocks, and that wears a badge until its first visit. */
export interface GatedTab {
  gate: RedPointName;
  /** The flag that records the visit. */
  seen: RedPointName;
  /** With the player's id, the storage key that a won battle sets to "1" and the visit to "2". */
  firstOpenKey: string;
}

export const gemTab: GatedTab = {
  gate: RedPointName.GemSlot,
  seen: RedPointName.GemTable,
  firstOpenKey: 'firstOpenGemRed_',
};

const lineup: GatedTab = {
  gate: RedPointName.Lineup,
  seen: RedPointName.Lineup,
  firstOpenKey: 'firstOpenLineupRed_',
};

export const gatedTabs: Partial<Record<EChooseCellType, GatedTab>> = {
  [EChooseCellType.Gemstone]: gemTab,
  [EChooseCellType.Lineup]: lineup,
};

export const isTabOpen = ({ gate }: GatedTab): boolean => isFeatureOpen(gate);

const storageKey = ({ firstOpenKey }: GatedTab) => firstOpenKey + SPlayer.Inst.id;

const isNew = (tab: GatedTab) => storage.getItem(storageKey(tab)) === '1';

/** Records a visit. If the tab is locked, tells the player the unlock level and returns false. */
export function openGatedTab(tab: GatedTab): boolean {
  if (!passesGate(UnLockMgr.unlockLevel(tab.gate))) return false;
  markSeen(tab.seen);
  if (isNew(tab)) storage.setItem(storageKey(tab), '2');
  return true;
}

export function gemTabWaits(): boolean {
  return (
    isNew(gemTab) ||
    (isTabOpen(gemTab) && isUnseen(gemTab.seen)) ||
    LogicFormula.canMergeGems() ||
    betterGemWaits()
  );
}

export function glyphTabWaits(): boolean {
  return isTabOpen(lineup) && (isNew(lineup) || canRaiseGlyph());
}
