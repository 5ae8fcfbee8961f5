import { random } from '#engine/random';
import { Combat } from '#game/battle/Combat';
import { SPlayer } from '#main/player/SPlayer';
import { AutoPlayer } from '../battle/AutoPlayer';
import type { Hands, Target } from './Hands';
import type { Phone } from './Phone';
import { openScreens } from './screens';

/** The names of buttons that lead out, the surest first. */
const EXITS = [
  /quit|leave|exit|pause/i,
  /close|back|cancel|return|mask|skip/i,
  /confirm|sure|ok$|continue|next|claim/i,
];
/** The first battle can't be left, only played to its end. */
const PAUSE = /BtnPause$/;
const isFirstBattle = (): boolean => !!Combat.model && SPlayer.Inst.hGlobal.max_level === 0;

const PAUSE_FRAMES = 40;
/** Enough to play the first battle, which can't be left, to its end. */
const MOST_TAPS = 600;

/** Leads back to the city by what a player would tap: whatever looks like an exit, else anything. */
export class WayOut {
  /** Exits that did nothing since the last other tap. */
  private readonly useless = new Set<string>();
  private readonly tried = new Map<string, number>();

  constructor(
    private readonly phone: Phone,
    private readonly hands: Hands,
  ) {}

  /** Calls `onTap` before each tap. Returns false if there is no way out. */
  async take(onTap: (path: string) => void): Promise<boolean> {
    this.phone.autoPlayer = new AutoPlayer({ cards: true });
    for (let taps = 0; !this.phone.isHome && taps < MOST_TAPS; taps++) {
      const target = this.choose();
      if (target) {
        onTap(target.path);
        await this.tap(target);
      }
      await this.phone.wait(PAUSE_FRAMES);
    }
    this.phone.autoPlayer = undefined;
    return this.phone.isHome;
  }

  private choose(): Target | undefined {
    const targets = [...this.hands.targets()].filter(({ path }) => !isFirstBattle() || !PAUSE.test(path));
    if (random() < 0.8) targets.sort((a, b) => this.costOf(a.path) - this.costOf(b.path));
    return targets[0];
  }

  private async tap(target: Target): Promise<void> {
    const { path } = target;
    const before = openScreens().join();
    if (this.costOf(path) >= EXITS.length) this.useless.clear();
    this.tried.set(path, (this.tried.get(path) ?? 0) + 1);
    await this.hands.tapOn(target);
    if (openScreens().join() === before) this.useless.add(path);
  }

  private costOf(path: string): number {
    const name = path.slice(path.lastIndexOf('/') + 1);
    const rank = EXITS.findIndex((exit) => exit.test(name));
    return rank >= 0 && !this.useless.has(path) ? rank : EXITS.length + (this.tried.get(path) ?? 0);
  }
}
