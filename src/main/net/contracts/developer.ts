/*
 * Declares commands that change a player's data directly, such as adding items or creating
 * equipment and gems with chosen properties, and merges them into `Commands`.
 */
import { contract, reply } from '#main/net/contract';
import { id, idOrNone, whole } from '#main/net/shape';
import type { EquipmentRecord, GemRecord, LevelRecord } from '#main/player/records';

/**
 * The ranges differ on purpose of sign: `global_add_items` admits counts below zero, down to -1e9,
 * while `global_add_wish_score` starts at 0.
 */
export const developerContracts = {
  global_add_items: contract({ itemId: id, count: whole(-1e9, 1e9) }),
  global_clear_data: contract({ type: whole(1, 2) }),
  pve_quick_pass: contract({ levelId: idOrNone }, reply<{ pveInfo: LevelRecord }>()),
  /** The piece's first lines get the given attributes. */
  equipment_create: contract(
    { equipmentId: id, att1: idOrNone, att2: idOrNone },
    reply<{ equipmentInfo: EquipmentRecord }>(),
  ),
  gem_create: contract(
    { gemId: id, type: whole(1, 6), quality: whole(1, 8) },
    reply<{ gemInfo: GemRecord }>(),
  ),
  /** Adds points to a box's wish bottle. */
  global_add_wish_score: contract({ type: id, count: whole(0, 1e9) }),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof developerContracts> {}
}
