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
const PAUSE = /BtnPause$/;
const PAUSE_FRAMES = 40;
/** The most taps that it takes to get out of screens. */
const PATIENCE = 60;
/** A battle is over after this many taps. The abyss would go on. */
const FIGHT_TAPS = 600;

/** Leads back to the city by what a player would tap: whatever looks like an exit, else anything. */
export class WayOut {
  /** Exits that did nothing since the last other tap. */
  private readonly useless = new Set<string>();
  private readonly tried = new Map<string, number>();

  constructor(
    private readonly phone: Phone,
    private readonly hands: Hands,
    /** Fights a running battle to its end instead of retreating. */
    private readonly fights: boolean,
  ) {}

  /** Calls `onTap` before each tap. Returns false if there is no way out. */
  async take(onTap: (path: string) => void): Promise<boolean> {
    this.phone.autoPlayer = new AutoPlayer({ cards: true });
    try {
      for (let taps = 0, left = PATIENCE; !this.phone.isHome && left > 0; taps++) {
        const fights = this.fights && taps < FIGHT_TAPS;
        const target = this.choose(fights);
        if (target) {
          onTap(target.path);
          await this.tap(target);
        }
        await this.phone.wait(PAUSE_FRAMES);
        if (!isFighting(fights) || taps > FIGHT_TAPS) left--;
      }
    } finally {
      this.phone.autoPlayer = undefined;
    }
    return this.phone.isHome;
  }

  private choose(fights: boolean): Target | undefined {
    const staysInBattle = isFighting(fights);
    const targets = [...this.hands.targets()].filter(({ path }) => !staysInBattle || !PAUSE.test(path));
    if (random() < 0.8) targets.sort((a, b) => this.costOf(a.path) - this.costOf(b.path));
    const [target] = targets;
    // Most of a battle is watching.
    const isIdle = staysInBattle && target && this.costOf(target.path) >= EXITS.length && random() < 0.7;
    return isIdle ? undefined : target;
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

/** The first battle can't be left, only played to its end. */
const isFighting = (wanted: boolean): boolean =>
  !!Combat.model && (wanted || SPlayer.Inst.hGlobal.max_level === 0);
