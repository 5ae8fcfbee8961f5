import { DAY } from '#main/core/time/seconds';
import type { RealmCall, World } from '#server/Call';
import type { Deadline, SettlementStep } from '#server/family';
import { collection } from '#server/store/collection';
import { unlessDamaged } from '#server/store/DamagedRecord';
import { logFailure } from '#server/store/DiskFault';

/** Seconds before a failed settlement is retried. */
const RETRY_AFTER = 60;

/** A clock that was ahead by more had a wrong date. One that was ahead by less settled a little early. */
const MOST_AHEAD = DAY;

/** How many steps of a settlement share a transaction. Commands that arrive meanwhile wait for it. */
const PORTION = 30;

/** The time up to which each deadline has been settled. */
const progress = collection<{ until: number }>('deadlines', {
  isSound: ({ until }) => Number.isFinite(until),
});

interface Pending {
  name: string;
  deadline: Deadline;
  at: number;
  /** Later than `at` after a failure. */
  tryAt: number;
  /** What is left of a settlement that is under way. */
  steps?: readonly SettlementStep[];
}

/**
 * Settles each occurrence of a realm's deadlines once: progress is saved in the same transaction as its last effects.
 * What was settled on a wrong date is settled again when its time comes.
 */
export class Deadlines {
  private readonly pending = new Map<string, Pending>();
  private checkedAt = 0;

  /** @param openedAt when the realm opened. Nothing was due before, whatever the clock said. */
  constructor(
    private readonly world: World,
    private readonly openedAt: number,
    private readonly transact: <T>(work: (call: RealmCall) => T) => T,
  ) {
    this.load();
  }

  /** Settles everything that is due, earliest first. Of a long settlement only the first portion. */
  settleDue(): void {
    const { now } = this.world.clock;
    if (now < this.checkedAt - MOST_AHEAD) this.load();
    this.checkedAt = now;
    for (let due = this.firstDue(); due; due = this.firstDue()) this.settle(due);
  }

  /** Settles one more portion of what is under way. */
  goOn(): void {
    const due = this.firstDue(true);
    if (due) this.settle(due);
  }

  private load(): void {
    this.transact(({ shared, clock }) => {
      const marks = shared(progress);
      for (const [name, deadline] of this.world.families.deadlines) {
        // Without its progress record a deadline could be settled twice, so it waits until that is repaired.
        const mark = unlessDamaged(() => marks.get(name) ?? marks.put(name, { until: clock.now }));
        if (!mark) continue;
        const until = mark.until > clock.now + MOST_AHEAD ? clock.now : mark.until;
        this.pending.set(name, this.after(name, deadline, Math.max(until, this.openedAt)));
      }
    });
  }

  private firstDue(isUnderWay = false): Pending | undefined {
    const { now } = this.world.clock;
    return [...this.pending.values()]
      .filter(({ tryAt, steps }) => tryAt <= now && !!steps === isUnderWay)
      .sort((a, b) => a.at - b.at)[0];
  }

  private settle(due: Pending): void {
    const { name, deadline, at } = due;
    try {
      const next = this.after(name, deadline, at);
      const left = this.transact((call) => {
        const steps = due.steps ?? deadline.settle(at, call) ?? [];
        for (const step of steps.slice(0, PORTION)) step(call);
        if (steps.length <= PORTION) call.shared(progress).put(name, { until: at });
        return steps.slice(PORTION);
      });
      this.pending.set(name, left.length > 0 ? { ...due, steps: left } : next);
    } catch (error) {
      logFailure(`The deadline "${name}" could not be settled`, error);
      due.tryAt = this.world.clock.now + RETRY_AFTER;
    }
  }

  private after(name: string, deadline: Deadline, moment: number): Pending {
    const at = deadline.next(moment, this.world) ?? Number.POSITIVE_INFINITY;
    if (!(at > moment)) throw new Error(`The deadline "${name}" must return a time after ${moment}`);
    return { name, deadline, at, tryAt: at };
  }
}
