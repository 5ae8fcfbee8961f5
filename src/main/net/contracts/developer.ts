import { contract, reply } from '#main/net/contract';
import { id, idOrNone, whole } from '#main/net/shape';
import type { EquipmentRecord, GemRecord, LevelRecord } from '#main/player/records';

export const developerContracts = {
  global_add_items: contract({ itemId: id, count: whole(-1e9, 1e9) }),
  global_clear_data: contract({ type: whole(1, 2) }),
  pve_quick_pass: contract({ levelId: idOrNone }, reply<{ pveInfo: LevelRecord }>()),
  equipment_create: contract({ equipmentId: id }, reply<{ equipmentInfo: EquipmentRecord }>()),
  gem_create: contract(
    { gemId: id, type: whole(1, 6), quality: whole(1, 8) },
    reply<{ gemInfo: GemRecord }>(),
  ),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof developerContracts> {}
}
