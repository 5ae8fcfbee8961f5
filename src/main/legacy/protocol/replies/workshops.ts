/*
 * Receives the workshop responses. The data notification goes into the player's workshop store,
 * while the answers to harvest, upgrade and speed-up only carry their fields to listeners.
 */
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { quadruples, refilled } from '#main/legacy/protocol/replies/fields';
import { answers, reply } from '#main/legacy/protocol/replies/reply';
import { SPlayer } from '#main/player/SPlayer';

/**
 * Taken from the store's own method, so a change to its parameter shows up here as a type error.
 */
type Workshops = Parameters<typeof SPlayer.Inst.workshop.parsingData>[0];

@answers(protocol_id.MSG_LOGIC_NOTIFY_WORKSHOP_DATA)
export class SCNotifyWorkshopData extends reply({}) {
  /**
   * Uses only the first element of the body. `parsingData` of `reply` calls this before it emits,
   * so listeners find the workshops already updated.
   */
  override store([workshops]: readonly Workshops[]): void {
    SPlayer.Inst.workshop.parsingData(workshops);
  }
}

@answers(protocol_id.MSG_LOGIC_WORKSHOP_HARVEST)
export class SCWorkshopHarvest extends reply({ type: 0, showItems: refilled(quadruples, 1) }) {}

@answers(protocol_id.MSG_LOGIC_WORKSHOP_UPGRADE)
export class SCWorkshopUpgrade extends reply({ type: 0 }) {}

@answers(protocol_id.MSG_LOGIC_WORKSHOP_UPGRADE_SPEEDUP)
export class SCWorkshopUpgradeSpeedup extends reply({ type: 0 }) {}
