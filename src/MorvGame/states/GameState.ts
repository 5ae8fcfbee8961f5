import { SteppedState } from '#boot/SteppedState';
import { system } from '#engine/system';
import type { GameStateCtrl } from '#game/states/GameStateCtrl';

const LOGGED_OUT = 401;

/** A state of the game's machine. */
export abstract class GameState extends SteppedState<GameStateCtrl> {
  /** Offers to ask again. A login that has ended only comes back with a new start. */
  protected askAgain(code: number, ask: () => void): void {
    this.retry(code, code === LOGGED_OUT ? () => system.restart() : ask);
  }
}
