import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import type { Diary } from './Diary';
import type { Habit } from './habits/Habit';
import { describe, HUB, Person, screenOf, textsOn } from './Person';

/** How long the player looks at a screen on which there is nothing to do, in case something still comes. */
const PATIENCE = 4;
/** How often the player tries the same thing in vain, in whatever situation, before the next level is passed. */
const TRIES = 30;
/** The same for the tabs and buttons of the city. */
const CITY_TRIES = 3;

/** More than any session takes. */
const MOST_STEPS = 6000;

/** What was tried without an effect. */
interface Tries {
  situations: Set<string>;
  gainsBefore: number;
}

/** What was tried last. */
interface Try {
  situations: Set<string>;
  situation: string;
  gainsBefore: number;
}

/** A tap in the city that led to another screen. */
interface Visit {
  name: string;
  gainsBefore: number;
}

/** An attentive player: does what is most pressing, until nothing is left to do. */
export class Player extends Person {
  /** The pages and tabs that the player has looked at in this session. */
  readonly visited = new Set<string>();
  /** Counts the commands that brought or used something. */
  gains = 0;
  /** By a node's name. */
  private readonly tries = new Map<string, Tries>();
  private lastTry: Try | undefined;
  private visit: Visit | undefined;
  /** What led to screens where there was nothing to do. */
  private readonly dull = new Set<string>();

  constructor(
    session: ConstructorParameters<typeof Person>,
    readonly diary: Diary,
    private readonly habits: readonly Habit[],
  ) {
    super(...session);
  }

  /** Plays until no habit finds anything to do, or the player has seen enough. `afterEach` runs after every step. */
  async play(afterEach: () => void, hasEnough = () => false): Promise<void> {
    this.visited.clear();
    this.forget();
    let steps = 0;
    for (let idle = 0; idle < PATIENCE; idle++) {
      while (await this.act()) {
        idle = 0;
        afterEach();
        if (hasEnough()) return;
        if (++steps > MOST_STEPS) throw new Error('The player goes round in circles');
      }
      await this.wait(1);
      afterEach();
    }
  }

  /** Gives everything another try. */
  forget(): void {
    this.tries.clear();
    this.dull.clear();
    this.lastTry = undefined;
    this.visit = undefined;
  }

  /** What was in vain is tried again only when the screen says something else. */
  isWorthTrying(node: Node): boolean {
    this.judgeVisit(node);
    this.judgeLastTry(node);
    const name = nameOf(node);
    const tries = this.tries.get(name);
    if (this.dull.has(name) || tries?.situations.has(situationOf(node))) return false;
    if (!tries) return true;
    if (screenOf(node).name === HUB) return tries.situations.size < CITY_TRIES;
    // The effect may have come later, after a question.
    return tries.situations.size < TRIES || this.gains > tries.gainsBefore;
  }

  /** Taps a node whose effect the player doesn't know. */
  async tryOut(node: Node): Promise<boolean> {
    const [name, situation, gainsBefore] = [nameOf(node), situationOf(node), this.gains];
    const isInCity = screenOf(node).name === HUB;
    const isTapped = await this.tap(node);
    if (this.gains > gainsBefore) return true;
    const situations = this.tries.get(name)?.situations ?? new Set();
    this.tries.set(name, { situations: situations.add(situation), gainsBefore });
    this.lastTry = { situations, situation, gainsBefore };
    const top = this.reachable.at(-1);
    if (isInCity && top && screenOf(top).name !== HUB) this.visit = { name, gainsBefore };
    return isTapped;
  }

  /** Back in the city, the player knows whether the visit was of use. */
  private judgeVisit(next: Node): void {
    if (!this.visit || screenOf(next).name !== HUB) return;
    if (this.gains === this.visit.gainsBefore) this.dull.add(this.visit.name);
    this.visit = undefined;
  }

  /** The effect may have come after an animation. Back in the city, it can't come any more. */
  private judgeLastTry(next: Node): void {
    if (!this.lastTry) return;
    const { situations, situation, gainsBefore } = this.lastTry;
    if (this.gains > gainsBefore) situations.delete(situation);
    if (this.gains > gainsBefore || screenOf(next).name === HUB) this.lastTry = undefined;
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
