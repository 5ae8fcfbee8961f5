import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import type { HEquipmentSingleData } from '#main/player/equipment/HEquipmentSingleData';

declare module '#main/core/events/MessageManager' {
  interface Messages {
    MSG_LOGIC_SYNC_EQUIP: [piece: HEquipmentSingleData];
    AddNewEquipment: [model: EquipBackpack];
    /** Uids of the changed pieces; undefined for a slot that was empty. */
    UpdateEquip: [uids: (string | undefined)[]];
    UpdateEquipRed: [];
    OnHEquipSystemLockEquip: [piece: { uid: string }];
    OnHEquipSystemUpdateWearEquipType: [slot: { planId: number; type: number }];
  }
}
