import { equipIconPath, slotBadgePath } from '#game/equip/cells/equipRules';
import { familySignPath } from '#game/equip/cells/signs';
import { heroPicture } from '#game/hero/fashion/fashionRules';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { EQUIP_SLOTS } from '#main/player/equipment/EquipConst';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { EResPath } from '#main/ui/EResPath';

const CELLS = ['Common/EquipItem', 'Common/GemstoneItem'];

/** Builds the page's nodes and the pictures of its first frame and of the gems, which together take several frames' time. */
export function preparePage(): void {
  const pool = PoolSystem.Inst;
  pool.getNode('MorvBundle', EResPath.EquipUI, (_error, node) => {
    if (node) pool.releaseNode('MorvBundle', EResPath.EquipUI, node);
  });
  // A layout works out its sizes when it is first built.
  for (const cell of CELLS)
    pool.getPrefab('MorvBundle', cell, (_error, prefab) => prefab?.create().destroy());

  const { planId } = SPlayer.Inst.hEquipments;
  const worn = Morv.hEquipSystem.getEquipBySchemeIndex(planId)?.values() ?? [];
  const pictures = [
    heroPicture(),
    ...Array.from(worn, equipIconPath),
    ...EQUIP_SLOTS.map(slotBadgePath),
    ...SPlayer.Inst.hGemstones
      .getInlayGems(planId)
      .map(({ quality }) => `equipmentDiamond/diamond${quality}`),
    ...Morv.gemSystem.gemstoneList.flatMap(({ icon, gemAttr }) => [icon, familySignPath(gemAttr)]),
  ];
  for (const path of new Set(pictures)) pool.getSpriteFrame('PropIcon', path, () => {});
}
