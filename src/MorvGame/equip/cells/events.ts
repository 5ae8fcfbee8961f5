/*
 * Adds the event names of equipment and gem cells, with their payload types, to the message
 * manager and the engine's event bus through declaration merging. It has types only, so it does
 * nothing at run time.
 */
import type { EquipItemCtrl } from '#game/equip/cells/EquipItemCtrl';
import type { GemstoneIconCtrl } from '#game/equip/gems/GemstoneIconCtrl';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';

declare module '#main/core/events/MessageManager' {
  interface Messages {
    BackpackItemSelectedEvent: [cell: EquipItemCtrl | GemstoneIconCtrl];
    /** A piece was chosen as a gift. */
    BackpackEquipItemSelectedEvent: [cell: EquipItemCtrl];
    LockEquipChanged: [];
    WearEquipSuccess: [];
    QualityChanged: [change: { uid?: string; equipType?: number }];
  }
}

declare module '#engine/EventBus' {
  interface GameEvents {
    EQUIP_SELECTDECOMPOSE: [choice: { _isSelect: boolean; _equip: EquipBackpack }];
  }
}
