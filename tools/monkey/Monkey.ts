import { input } from '#engine/input';
import { random, randomInt } from '#engine/random';
import { DAY, HOUR } from '#main/core/time/seconds';
import { differenceFromLogin } from '#tests/player/afterLogin';
import { Hands } from './Hands';
import { Phone } from './Phone';
import type { PlayerKind } from './players';
import { openScreens } from './screens';
import { describe, Watch } from './Watch';
import { WayOut } from './WayOut';

export interface Finding {
  tap: number;
  fault: string;
  /** From back to front. */
  screens: string[];
  /** What happened before, the latest last. */
  story: string[];
}

const REMEMBERED = 30;
const MISHAP_CHANCE = 0.03;
/** How often a battle is fought to its end on the way back to the city. */
const FIGHT_CHANCE = 0.3;
/** Taps between two walks back to the city, and between two comparisons of the record. */
const WALK = 50;
const COMPARISON = 500;
/** How the monkey touches the screen. The shares add up. */
const WAYS = [
  [0.83, 'tap'],
  [0.88, 'tapAnywhere'],
  [0.93, 'drag'],
  [0.97, 'hold'],
  [1, 'tapWithTwo'],
] as const;
/** Frames after a touch. A player may tap again at once. */
const PAUSES = [1, 5, 12, 20, 40];
/** Back, escape and the developers' shortcuts: a player's keys do nothing. */
const KEYS = [4, 8, 27, 49, 66, 70, 71, 72, 80, 82, 84, 85, 87, 89, 90, 107, 109, 187, 189];

/** Taps at random, and checks after each tap that nothing broke. */
export class Monkey {
  readonly findings: Finding[] = [];
  private taps = 0;
  private readonly story: string[] = [];
  private readonly hands = new Hands(this.phone);
  private readonly mishaps: readonly (() => Promise<string> | string)[] = [
    async () => {
      await this.phone.reload();
      return 'The page is reloaded';
    },
    async () => {
      await this.phone.putAside(randomInt(1, HOUR));
      return 'The page was hidden';
    },
    async () => {
      const { clock } = this.phone.world;
      const days = random() < 0.2 ? 7 : 1;
      await this.phone.putAside(clock.today + days * DAY - clock.now);
      return `${days} days pass`;
    },
    async () => {
      await this.phone.wait(randomInt(1, 30) * 60);
      return 'The player waits';
    },
    () => {
      for (const key of KEYS) input.keyDown(key);
      return 'The player presses keys';
    },
    () => {
      this.phone.slowDown();
      return `Replies take ${this.phone.line.latency} ms`;
    },
    ...Array(5).fill(() => {
      this.phone.loseConnection();
      return 'The next posts will be lost';
    }),
    ...Array(4).fill(() => this.phone.neighbours.act()),
  ];

  static async start(kind: PlayerKind, luck: number): Promise<Monkey> {
    const watch = new Watch();
    return new Monkey(await Phone.open(kind, luck), watch);
  }

  private constructor(
    private readonly phone: Phone,
    private readonly watch: Watch,
  ) {}

  async play(taps: number): Promise<void> {
    while (this.taps < taps) {
      try {
        if (random() < MISHAP_CHANCE) await this.suffer();
        else await this.touch();
        if (this.taps % WALK === 0) await this.goHome();
        if (this.taps % COMPARISON === 0) await this.compareRecord();
      } catch (error) {
        // In a browser an error in a touch doesn't end the game either.
        input.cancelAll();
        this.watch.note(`Thrown: ${describe(error)}`);
      }
      this.look();
    }
  }

  private async touch(): Promise<void> {
    this.taps++;
    const dice = random();
    const [, way] = WAYS.find(([share]) => dice < share)!;
    this.tell(await this.hands[way]());
    await this.phone.wait(PAUSES[randomInt(0, PAUSES.length)]);
  }

  private async suffer(): Promise<void> {
    this.tell(`(${await this.mishaps[randomInt(0, this.mishaps.length)]()})`);
  }

  private async goHome(): Promise<void> {
    this.phone.mendConnection();
    const way = new WayOut(this.phone, this.hands, random() < FIGHT_CHANCE);
    if (await way.take((path) => this.tell(`${path}, going home`))) return;
    this.watch.note('There is no way back to the city');
    this.look();
    await this.phone.reload();
  }

  /** Logs in again afterwards, since the comparison renews what the screens hold. */
  private async compareRecord(): Promise<void> {
    await this.phone.catchUp();
    const difference = await differenceFromLogin(this.phone.read);
    if (difference) this.watch.note(`After a fresh login the record differs: ${difference}`);
    await this.phone.reload();
  }

  private look(): void {
    this.watch.readTexts();
    if (this.taps % 10 === 0) this.watch.checkCounts(this.phone.record);
    for (const fault of this.watch.take())
      this.findings.push({ tap: this.taps, fault, screens: openScreens(), story: [...this.story] });
  }

  private tell(deed: string): void {
    const posts = this.phone.newPosts();
    this.story.push(posts.length ? `${deed} -> ${posts.join(', ')}` : deed);
    if (this.story.length > REMEMBERED) this.story.shift();
  }
}
