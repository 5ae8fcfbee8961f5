import { PlayerCtrl } from '#main/player/PlayerCtrl';

/** The player's systems, created once per session before the player record arrives. */
export class PlayerSystem {
  readonly myself = new PlayerCtrl();
}
