import { PLANS } from '#main/player/equipment/EquipConst';
import type { World } from '#server/Call';
import { advancedPlayer } from '#server/player/advancedPlayer';
import { type Newcomer, newPlayer } from '#server/player/newPlayer';
import type { PlayerState } from '#server/player/PlayerState';
import { passLevel } from '#server/player/progress';
import { raiseTo } from '../bench/balance/expectedPlayer';

const MIDDLE_LEVEL = 24;

/** A player with half the features open, as strong as the campaign expects, and with few resources. */
function middlePlayer(newcomer: Newcomer, world: World): PlayerState {
  const player = newPlayer(newcomer, world);
  player.character.name = 'Middle';
  for (let level = 1; level < MIDDLE_LEVEL; level++) passLevel(player, world, level, false);
  raiseTo(MIDDLE_LEVEL, player, world);
  for (const piece of Object.values(player.equipments)) {
    for (const { type } of Object.values(piece.planList))
      for (const planId of PLANS) piece.planList[`${planId}_${type}`] = { type, planId };
  }
  return player;
}

/** How the players of a run start. */
export const players = { new: newPlayer, middle: middlePlayer, advanced: advancedPlayer };

export type PlayerKind = keyof typeof players;
