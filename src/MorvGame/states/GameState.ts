import { SteppedState } from '#boot/SteppedState';
import type { GameStateCtrl } from '#game/states/GameStateCtrl';

/** A state of the game's machine. */
export abstract class GameState extends SteppedState<GameStateCtrl> {}
