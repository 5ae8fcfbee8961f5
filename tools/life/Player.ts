import type { Habit } from './habits/Habit';
import { Person } from './Person';

/** How long the player looks at a screen on which there is nothing to do, in case something still comes. */
const PATIENCE = 4;

/** An attentive player: does what is most pressing, until nothing is left to do. */
export class Player extends Person {
  habits: readonly Habit[] = [];

  /** Plays until no habit finds anything to do. `afterEach` runs after every step. */
  async play(afterEach: () => void): Promise<void> {
    for (let idle = 0; idle < PATIENCE; idle++) {
      while (await this.act()) {
        idle = 0;
        afterEach();
      }
      await this.wait(1);
      afterEach();
    }
  }

  private async act(): Promise<boolean> {
    for (const habit of this.habits) if (await habit.act(this)) return true;
    return false;
  }
}
