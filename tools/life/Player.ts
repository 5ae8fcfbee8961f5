import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import type { Diary } from './Diary';
import type { Habit } from './habits/Habit';
import { describe, Person, screenOf, textsOn } from './Person';

/** How long the player looks at a screen on which there is nothing to do, in case something still comes. */
const PATIENCE = 4;
/** How often the player tries the same thing in a session, in whatever situation. */
const TRIES = 12;

/** More than any session takes. */
const MOST_STEPS = 3000;

/** An attentive player: does what is most pressing, until nothing is left to do. */
export class Player extends Person {
  /** The pages and tabs that the player has looked at in this session. */
  readonly visited = new Set<string>();
  /** The situations in which a node was tried, by its name. */
  private readonly tries = new Map<string, Set<string>>();

  constructor(
    session: ConstructorParameters<typeof Person>,
    readonly diary: Diary,
    private readonly habits: readonly Habit[],
  ) {
    super(...session);
  }

  /** Plays until no habit finds anything to do. `afterEach` runs after every step. */
  async play(afterEach: () => void): Promise<void> {
    this.tries.clear();
    this.visited.clear();
    let steps = 0;
    for (let idle = 0; idle < PATIENCE; idle++) {
      while (await this.act()) {
        idle = 0;
        afterEach();
        if (++steps > MOST_STEPS) throw new Error('The player goes round in circles');
      }
      await this.wait(1);
      afterEach();
    }
  }

  /** The same thing is tried again only when the screen says something else. */
  isWorthTrying(node: Node): boolean {
    const situations = this.tries.get(nameOf(node));
    return !situations || (situations.size < TRIES && !situations.has(situationOf(node)));
  }

  /** Taps a node whose effect the player doesn't know. */
  tryOut(node: Node): Promise<boolean> {
    const name = nameOf(node);
    const situations = this.tries.get(name) ?? new Set();
    this.tries.set(name, situations.add(situationOf(node)));
    return this.tap(node);
  }

  private async act(): Promise<boolean> {
    for (const habit of this.habits) if (await habit.act(this)) return true;
    return false;
  }
}

/** Tells the rows of a list apart. */
function nameOf(node: Node): string {
  const places: number[] = [];
  for (let at: Node | null = node; at; at = at.parent) places.push(at.siblingIndex);
  return withoutCountdowns(`${describe(node)} ${places}`);
}

/** Returns all that the node's screen says. */
function situationOf(node: Node): string {
  const screen = screenOf(node);
  if (reading.screen !== screen || reading.frame !== stage.frame)
    Object.assign(reading, { screen, frame: stage.frame, text: withoutCountdowns(textsOn(screen)) });
  return reading.text;
}

/** What was read last. */
const reading: { screen?: Node; frame: number; text: string } = { frame: -1, text: '' };

/** A countdown doesn't make a button new. */
const withoutCountdowns = (text: string) => text.replace(/\d+:\d+(:\d+)?/g, '');
