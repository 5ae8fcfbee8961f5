import type { Player } from '../Player';

/** Something that the player does whenever there is an occasion. */
export interface Habit {
  /** Does one thing, such as a tap and what follows it. Returns false if there is no occasion. */
  act(player: Player): Promise<boolean>;
}
