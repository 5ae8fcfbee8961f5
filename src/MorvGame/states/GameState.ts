import { SteppedState } from '#boot/SteppedState';
import { system } from '#engine/system';
import type { GameStateCtrl } from '#game/states/GameStateCtrl';
import { LOGGED_OUT } from '#main/net/http/replyCodes';

/** Base class of the states of `GameStateCtrl`. */
export abstract class GameState extends SteppedState<GameStateCtrl> {
  /** Prompts to retry the request. If the session has expired, restarts the game instead. */
  protected askAgain(code: number, ask: () => void): void {
    this.retry(code, code === LOGGED_OUT ? () => system.restart() : ask);
  }
}
