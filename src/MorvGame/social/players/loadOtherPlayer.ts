/*
 * Copies the parts a record contains into the shared state for showing another player and skips
 * absent ones. The team check covers only equipment and gems; lineup and circle go to their
 * managers regardless.
 */
import { CircleMgr } from '#game/hero/circle/CircleMgr';
import { LineupMgr } from '#game/hero/glyphs/LineupMgr';
import type { PortraitRecord } from '#main/net/contracts/friend';
import { HEquipments } from '#main/player/equipment/HEquipments';
import { HGemstones } from '#main/player/gems/HGemstones';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';

/** Puts a viewed player's gear into the "other" holders. During a raid they keep the partner's. */
export function loadOtherPlayer({
  equipment,
  equipmentSelectPlan,
  gem,
  lineup,
  circle,
}: PortraitRecord): void {
  const player = SPlayer.Inst;
  if (equipment && !player.inTeam) {
    // A plan named at the top of the record wins over the one inside the equipment.
    const selectPlan = equipmentSelectPlan ?? equipment.selectPlan;
    player.hEquipmentsOther = new HEquipments({ ...equipment, selectPlan });
    Morv.hEquipSystem.initOther();
  }
  if (gem && !player.inTeam) {
    player.hGemstonesOther = new HGemstones(gem);
    Morv.gemSystem.initOther();
  }
  if (lineup) LineupMgr.Instance.showOther(lineup);
  if (circle) CircleMgr.Instance.showOther(circle);
}
