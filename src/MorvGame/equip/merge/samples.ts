import { assets, Prefab } from '#engine/assets';
import { EChooseCellType } from '#game/equip/EChooseCellType';
import { openMergeResult } from '#game/equip/merge/CommonMergeCtrl';
import { EquipDisassembleCmpt } from '#game/equip/merge/EquipDisassembleCmpt';
import { openAttributeHelp } from '#game/equip/merge/openAttributeHelp';
import { openMerge } from '#game/equip/merge/openMerge';
import { wornPiece } from '#game/equip/page/wornPiece';
import { Core } from '#main/core/Core';
import { EquipType } from '#main/player/equipment/EquipConst';
import { Morv } from '#main/player/Morv';
import { UIe } from '#main/ui/RES';
import type { ScreenSamples } from '#main/ui/ScreenSample';

const { Equip, Gemstone } = EChooseCellType;

const madeOf = (uids: Iterable<string>, count: number) =>
  Object.fromEntries([...uids].slice(-count).map((uid) => [uid, { count: 1 }]));

function openWithDropDowns(): void {
  const panel = assets.take('MorvBundle', UIe.Prefab.EquipDisassemble, Prefab)!.create();
  Core.gui.popup.addChild(panel);
  const dismantling = panel.getComponent(EquipDisassembleCmpt)!;
  dismantling.onTapGrade();
  dismantling.onTapQuality();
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
