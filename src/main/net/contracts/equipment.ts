/*
 * Declares the equipment commands, from wearing and upgrading to merging and washing, and merges
 * them into `Commands`. Washing takes two requests: the first replies with the rolled lines alone,
 * the second names just the piece and replies with its full record. The roll is also typed as part
 * of the equipment list, where it sits beside the uid of its piece.
 */
import { contract, reply } from '#main/net/contract';
import { id, ignored, listOf, orNone, text } from '#main/net/shape';
import { MOST_STACKS, mergePlan, planId, slotType } from '#main/net/sharedFields';
import type { EquipmentListPart, EquipmentRecord, Keyed } from '#main/player/records';

/**
 * Both fields borrow their types from `EquipmentRecord`, so a change to a piece's attributes
 * carries over to its rolls.
 */
export interface RolledLines {
  attributeRandom: EquipmentRecord['attributes'];
  specialAttribute: EquipmentRecord['specialAttribute'];
}

/** The last wash of a piece or a gem, which waits until the player keeps it or washes again. */
export interface LastWash<Roll> {
  uid: string;
  roll: Roll;
}

export const equipmentContracts = {
  equipment_list: contract({}, reply<{ equipment: EquipmentListPart }>()),
  equipment_wear: contract({ planId, uid: id }),
  equipment_removal: contract({ planId, typeId: slotType }),
  equipment_lockstatus: contract({ uid: id, planId: ignored, typeId: ignored }),
  equipment_select_plan: contract({ planId }),
  equipment_set_plan_name: contract({ planId, name: text(20) }),
  equipment_upgrade: contract({ type: slotType }),
  equipment_all_upgrade: contract({ type: orNone(slotType) }),
  equipment_synthetic: contract(
    { equipmentIds: mergePlan },
    reply<{ syntheticEquipmentList: Keyed<EquipmentRecord> }>(),
  ),
  equipment_get_synthetic_params: contract({}, reply<{ params: object }>()),
  equipment_disassemble: contract({ uidArray: listOf(id, MOST_STACKS) }),
  equipment_updateQuality: contract({ uid: id }, reply<{ equipmentInfo: EquipmentRecord }>()),
  equipment_beforehandCleaning: contract({ uid: id }, reply<{ beforehandCleaning: RolledLines }>()),
  equipment_confirmCleaning: contract({ uid: id }, reply<{ equipmentInfo: EquipmentRecord }>()),
  equipment_lockSpecialAttribute: contract({ uid: id }),
};

declare module '#main/player/records' {
  interface EquipmentListPart {
    /**
     * Optional, as no wash may be waiting. Merging it in here also adds it to the reply of
     * `equipment_list`.
     */
    lastWash?: LastWash<RolledLines>;
  }
}

declare module '#main/net/contract' {
  interface Commands extends Family<typeof equipmentContracts> {}
}
