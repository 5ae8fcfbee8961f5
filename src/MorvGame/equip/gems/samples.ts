/*
 * Maps screens to samples that open them with gems and slots from the player's own record. Nothing
 * is looked up while the table is built: the longest description and the first socket are found
 * when a sample opens. The sample with empty sockets also changes shared player state, which its
 * close has to undo.
 */
import { EChooseCellType } from '#game/equip/EChooseCellType';
import { CommonMosaicDetail3View } from '#game/equip/gems/CommonMosaicDetail3View';
import { socketsOf } from '#game/equip/gems/inlayTests';
import { openGemInlay } from '#game/equip/gems/openGemInlay';
import { openGemRemoval } from '#game/equip/gems/openGemRemoval';
import { openSlotGems } from '#game/equip/gems/openSlotGems';
import { onTab } from '#game/equip/page/samples';
import { EquipType } from '#main/player/equipment/EquipConst';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { openScreen } from '#main/ui/openScreen';
import type { ScreenSample, ScreenSamples } from '#main/ui/ScreenSample';
import { UIID } from '#main/ui/UIID';

/** The gem whose description is the hardest to fit. */
const wordiest = (): NewGemstoneModel =>
  Morv.gemSystem.gemstoneList.reduce((a, b) => (b.desc.length > a.desc.length ? b : a));

/** Empty sockets and a closed one, as a newcomer sees them. */
function bareSlot(): ScreenSample {
  // Carries the player's title from open to close. The 1 is only a start value until open stores
  // the real title.
  let title = 1;
  return {
    open() {
      const { hEquipments, hGlobal } = SPlayer.Inst;
      // The title has to be read before the next line overwrites it, or close would have nothing
      // to put back.
      title = hGlobal.PlayerTitle;
      hGlobal.PlayerTitle = 1;
      hEquipments.planId = 2;
      openSlotGems(EquipType.Head);
    },
    close() {
      SPlayer.Inst.hGlobal.PlayerTitle = title;
      SPlayer.Inst.hEquipments.planId = 1;
    },
  };
}

export const samples: ScreenSamples = {
  EquipMosaicDetailUI: onTab(EChooseCellType.Gemstone, () => openGemInlay(wordiest())),
  EquipMosaicDetail2UI: [{ open: () => openSlotGems(EquipType.Wand) }, bareSlot()],
  EquipMosaicDetail3UI: {
    // The gem list must hold at least one gem by now, since reduce without a start value throws on
    // an empty array.
    open: () =>
      openScreen(UIID.EquipMosaicDetail3UI, CommonMosaicDetail3View, ({ ctrl }) => ctrl.setModel(wordiest())),
  },
  EquipAttributeTipsUI: {
    open: () => openGemRemoval(EquipType.Head, socketsOf(EquipType.Head)[0].gem, 1),
  },
};
