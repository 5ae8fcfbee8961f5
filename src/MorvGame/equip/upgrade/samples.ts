/*
 * Lists sample openings for the equipment screens, as parameters or as a function that opens the
 * screen. The parameters are wrapped in functions as well, so the bag and the config tables are
 * read when a sample is used and not when this module loads. The samples built on `spare` need a
 * piece with a count above 0 and a quality below 7 in the bag.
 */
import { slotLevels } from '#game/equip/page/upgradeAllSlots';
import { openLevelUp } from '#game/equip/upgrade/openLevelUp';
import { openEquipTip, openReplaceEquip } from '#game/equip/upgrade/openReplaceEquip';
import { openEquipWashing, openGemWashing } from '#game/equip/upgrade/openWashing';
import { Morv } from '#main/player/Morv';
import { ExcelMCircleRunes } from '#main/tables/hero/ExcelMCircleRunes';
import { ExcelMPlayerSkin } from '#main/tables/hero/ExcelMPlayerSkin';
import { skillConfig } from '#main/tables/initConfig';
import type { ScreenSamples } from '#main/ui/ScreenSample';

/** The best piece in the bag whose quality can still rise. */
const spare = () =>
  [...Morv.hEquipSystem.getAllEquips()!.values()]
    .filter(({ count, quality }) => count > 0 && quality < 7)
    .sort((a, b) => b.quality - a.quality)[0];

export const samples: ScreenSamples = {
  equipUpgrade: [
    { params: () => ({ pos: 4 }) },
    { params: () => ({ type: '2', pos: 1 }) },
    { params: () => ({ type: '3', uid: spare().uid }) },
  ],
  equipBreakthrough: { params: () => ({ data: spare() }) },
  EquipUpgrade: {
    // Pretends that each slot rose by three: one now at level 10 is shown as coming from 7, with
    // an old attack of 480.
    open: () =>
      openLevelUp(new Map(Array.from(slotLevels(), ([uid, level]) => [uid, level - 3])), slotLevels(), 480),
  },
  EquipActivateSucceedUI: [
    { params: () => [ExcelMPlayerSkin.Inst.getAllListData()[1], 1] },
    { params: () => [ExcelMCircleRunes.Inst.getDataById('FW1001'), 2] },
    { params: () => [skillConfig.GetConfig(105), 3] },
  ],
  ReplaceEquip: { open: () => openReplaceEquip(spare()) },
  EquipDetailView: { open: () => openReplaceEquip(spare()) },
  ReplaceEquip2: { open: () => openEquipTip(spare(), 900) },
  Washing: [
    { open: () => openGemWashing(Morv.gemSystem.gemstoneList[0]) },
    { open: () => openEquipWashing(spare()) },
  ],
};
