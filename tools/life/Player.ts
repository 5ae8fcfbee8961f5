import type { Node } from '#engine/Node';
import type { Habit } from './habits/Habit';
import { describe, Person } from './Person';

/** How long the player looks at a screen on which there is nothing to do, in case something still comes. */
const PATIENCE = 4;
/** How often the player tries the same thing in a session. What succeeds usually looks different afterwards. */
const TRIES = 6;

interface Try {
  count: number;
  /** The player's gains and expenses before it. */
  deals: number;
}

/** An attentive player: does what is most pressing, until nothing is left to do. */
export class Player extends Person {
  habits: readonly Habit[] = [];
  private readonly tries = new Map<string, Try>();
  private deals = 0;

  constructor(...session: ConstructorParameters<typeof Person>) {
    super(...session);
    this.line.onReply = (_, reply) => {
      if (reply.items) this.deals++;
    };
  }

  /** Plays until no habit finds anything to do. `afterEach` runs after every step. */
  async play(afterEach: () => void): Promise<void> {
    this.tries.clear();
    for (let idle = 0; idle < PATIENCE; idle++) {
      while (await this.act()) {
        idle = 0;
        afterEach();
      }
      await this.wait(1);
      afterEach();
    }
  }

  /** What led nowhere is tried again only after a gain or an expense. */
  isWorthTrying(node: Node): boolean {
    const last = this.tries.get(nameOf(node));
    return !last || (last.count < TRIES && last.deals < this.deals);
  }

  /** Taps a node whose effect the player doesn't know. */
  tryOut(node: Node): Promise<boolean> {
    const name = nameOf(node);
    this.tries.set(name, { count: (this.tries.get(name)?.count ?? 0) + 1, deals: this.deals });
    return this.tap(node);
  }

  private async act(): Promise<boolean> {
    for (const habit of this.habits) if (await habit.act(this)) return true;
    return false;
  }
}

/** A countdown doesn't make a button new. */
const nameOf = (node: Node) => describe(node).replace(/\d+:\d+(:\d+)?/g, '');
