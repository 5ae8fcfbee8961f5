import { PLANS } from '#main/player/equipment/EquipConst';
import type { World } from '#server/Call';
import { advancedPlayer } from '#server/player/advancedPlayer';
import { type Newcomer, newPlayer } from '#server/player/newPlayer';
import type { PlayerState } from '#server/player/PlayerState';
import { passLevel } from '#server/player/progress';
import type { HeadlessGame } from '../battle/HeadlessGame';
import { raiseTo } from '../bench/balance/expectedPlayer';

const FIRST_ID = 1e9;
const MIDDLE_LEVEL = 24;

/** A player with half the features open, as strong as the campaign expects, and with few resources. */
function middlePlayer(newcomer: Newcomer, world: World): PlayerState {
  const player = newPlayer(newcomer, world);
  for (let level = 1; level < MIDDLE_LEVEL; level++) passLevel(player, world, level, false);
  raiseTo(MIDDLE_LEVEL, player, world);
  for (const piece of Object.values(player.equipments)) {
    for (const { type } of Object.values(piece.planList))
      for (const planId of PLANS) piece.planList[`${planId}_${type}`] = { type, planId };
  }
  return player;
}

/** How the players of a run start. */
export const players = { middle: middlePlayer, advanced: advancedPlayer };

export type PlayerKind = 'new' | keyof typeof players;

/** Creates a player before their first login. */
export function register({ realm, world }: HeadlessGame, account: string, create: typeof newPlayer): void {
  realm.transact(({ players: all }) => {
    const player = create({ id: FIRST_ID + all.nextId(), account, platform: '' }, world);
    player.character.name = account;
    all.put(account, player);
  });
}
