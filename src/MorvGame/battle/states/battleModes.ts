import type { BattleState } from '#game/battle/states/BattleState';
import type { GameStateCtrl } from '#game/states/GameStateCtrl';
import type { Messages } from '#main/core/events/MessageManager';

/** The values of the storage key "CombatType": the modes whose battles can be resumed. */
export enum CombatType {
  Campaign = 1,
  Abyss = 2,
  TeamRaid = 3,
}

/** How the city enters the battles of one mode. */
export interface BattleMode<Request extends keyof Messages = keyof Messages> {
  /** The event that starts a battle. */
  request: Request;
  create(machine: GameStateCtrl, ...data: Messages[Request]): BattleState;
  combatType?: CombatType;
  /**
   * Called when storage holds a battle of `combatType`. Passes its state to `enter`, now or later, and returns
   * true; or returns false if there is nothing to resume.
   */
  resume?(machine: GameStateCtrl, enter: (state: BattleState) => void): boolean;
}

const modes: BattleMode[] = [];

export const battleModes: readonly BattleMode[] = modes;

/** A mode calls this from its `feature.ts`. */
export function addBattleMode<Request extends keyof Messages>(mode: BattleMode<Request>): void {
  modes.push(mode);
}
