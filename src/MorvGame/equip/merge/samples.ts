/*
 * Lists ways to open the merge, disassemble and help screens in particular states, keyed by screen
 * name. Most entries call the same open functions as the game, with gems and pieces taken from the
 * current player's own data. The results therefore depend on what that player holds.
 */
import { stage } from '#engine/Stage';
import { EChooseCellType } from '#game/equip/EChooseCellType';
import { openMergeResult } from '#game/equip/merge/CommonMergeCtrl';
import { EquipDisassembleCmpt } from '#game/equip/merge/EquipDisassembleCmpt';
import { openAttributeHelp } from '#game/equip/merge/openAttributeHelp';
import { openMerge } from '#game/equip/merge/openMerge';
import { wornPiece } from '#game/equip/page/wornPiece';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { EquipType } from '#main/player/equipment/EquipConst';
import { Morv } from '#main/player/Morv';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import type { ScreenSamples } from '#main/ui/ScreenSample';

const { Equip, Gemstone } = EChooseCellType;

/**
 * Takes the last `count` uids and gives each a count of 1. With five uids and a count of 3 it
 * returns the third to the fifth; with only two it returns both.
 */
const madeOf = (uids: Iterable<string>, count: number) =>
  Object.fromEntries([...uids].slice(-count).map((uid) => [uid, { count: 1 }]));

/**
 * The panel is looked up right after `openPanel`, so its prefab is fetched into the pool first.
 */
async function openWithDropDowns(): Promise<void> {
  await new Promise((loaded) => PoolSystem.Inst.getPrefab('MorvBundle', UIe.Prefab.EquipDisassemble, loaded));
  openPanel(UIe.Prefab.EquipDisassemble);
  const panel = stage.root.getComponentInChildren(EquipDisassembleCmpt)!;
  panel.onTapGrade();
  panel.onTapQuality();
}

export const samples: ScreenSamples = {
  StoneMergeUI: [{ open: () => openMerge(Gemstone) }, { open: () => openMerge(Equip) }],
  MergerResult: [
    { open: () => openMergeResult(madeOf(Morv.gemSystem.gemstoneMap.keys(), 3), Gemstone) },
    { open: () => openMergeResult(madeOf(Morv.hEquipSystem.getAllEquips()!.keys(), 12), Equip) },
  ],
  EquipDisassemble: [{}, { open: openWithDropDowns }],
  EquipAndGemHelperView: [
    { open: () => openAttributeHelp(wornPiece(EquipType.Head), undefined, 0) },
    { open: () => openAttributeHelp(undefined, Morv.gemSystem.gemstoneList[0], 1) },
  ],
};
