import { storage } from '#engine/system';
import type { Properties } from '#main/sdk/analytics/AnalyticsClient';

/** A report in the form the receiver gets it. */
export interface Report {
  /** The launch that made it. The receiver can tell by `run` and `number` that a report arrived twice. */
  run: string;
  number: number;
  time: string;
  /** Absent before the login. */
  account?: string;
  kind: 'event' | 'set' | 'setOnce' | 'add';
  /** The event's name. */
  name?: string;
  properties: Properties;
}

const KEY = 'td_reports';
/** Beyond this, the oldest are dropped. */
const MOST = 300;

/** The reports that the receiver hasn't taken yet. They are stored, since the game restarts at a logout. */
export class ReportQueue {
  private reports = readStored();

  get isEmpty(): boolean {
    return this.reports.length === 0;
  }

  first(count: number): Report[] {
    return this.reports.slice(0, count);
  }

  add(report: Report): void {
    this.store([...this.reports, report].slice(-MOST));
  }

  remove(reports: readonly Report[]): void {
    this.store(this.reports.filter((report) => !reports.includes(report)));
  }

  private store(reports: Report[]): void {
    this.reports = reports;
    try {
      storage.setItem(KEY, JSON.stringify(reports));
    } catch {
      // The storage is full. The reports are still sent if the game runs on.
    }
  }
}

function readStored(): Report[] {
  try {
    const stored: unknown = JSON.parse(storage.getItem(KEY) ?? '[]');
    return Array.isArray(stored) ? stored : [];
  } catch {
    return [];
  }
}
