/*
 * Declares the wall commands: upgrades, pieces, skill slots and skins. Those that change the
 * skills in use or the skins answer with just that part of the wall's record, and several upgrades
 * declare no reply type at all.
 */
import { contract, reply } from '#main/net/contract';
import { id, ignored, whole } from '#main/net/shape';
import type { WallPart } from '#main/player/records';

/**
 * Shared by the commands that fill and empty a slot, so both take the same range.
 */
const slot = whole(1, 6);

export const wallContracts = {
  wall_getInfo: contract({}, reply<{ wall: WallPart }>()),
  wall_upgradeBreak: contract({}),
  wall_upgradeSkill: contract({ id }),
  wall_skill_level_up: contract({ id }),
  wall_changePiece: contract({ id }),
  wall_skillUse: contract(
    { slotId: slot, skillId: id, planId: ignored },
    reply<Pick<WallPart, 'useSkill'>>(),
  ),
  wall_skillRemoval: contract({ slotId: slot, planId: ignored }, reply<Pick<WallPart, 'useSkill'>>()),
  wall_skin_unlock: contract({ id }, reply<Pick<WallPart, 'skinList'>>()),
  wall_skin_change: contract({ id }, reply<{ useSkinId: string }>()),
  wall_skin_unload: contract({ id }, reply<{ useSkinId: string }>()),
  wall_skin_level_up: contract({ id }),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof wallContracts> {}
}
