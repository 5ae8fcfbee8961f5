import type { Label } from '#engine/widgets/Label';
import { serverSeconds } from '#main/core/older/common/templateClock';
import { DAY } from '#main/core/time/seconds';
import { player } from '#main/player/player';

/** Formats as hh:mm:ss with unbounded hours, or as mm:ss in mode 1. */
export function dateFormate(seconds: number, mode?: number): string {
  const fields = clockFields(Math.max(0, seconds));
  return (mode === 1 ? fields.slice(1) : fields).join(':');
}

/** "1天 01:01:01" */
export function GetTotalSecondsText(seconds: number): string {
  const days = Math.floor(seconds / DAY);
  return (days ? `${days}天 ` : '') + clockFields(seconds % DAY).join(':');
}

interface Countdown {
  label: Label;
  prefix: string;
  seconds: number;
}

let countdown: Countdown | null = null;

/** Only one countdown runs at a time; starting another replaces it. */
export function autoCountdown(label: Label, prefix: string, seconds: number): void {
  removeLabelCountDown();
  countdown = { label, prefix, seconds };
  show(countdown);
  label.schedule(updateLabel, 1);
}

export function updateLabel(): void {
  if (!countdown) return;
  countdown.seconds--;
  if (countdown.seconds < 0) removeLabelCountDown();
  else show(countdown);
}

export function removeLabelCountDown(): void {
  countdown?.label.unschedule(updateLabel);
  countdown = null;
}

/** Returns the seconds left of a cooldown of `remaining` seconds that started at `since`. */
export function CDTime(remaining: number, since: number): number {
  return remaining - (serverSeconds() - since);
}

/** The server's clock in milliseconds. */
export function timeStamp(): number {
  return serverSeconds() * 1000;
}

export function curTime(): number {
  return Date.now();
}

/** Days since character creation, counting the creation day as day 1. */
export function getCreateDay(): number {
  return getGapDayBetwenCurTime(player().create);
}

/** Days since `start`, counting that day as day 1. Returns 0 if `start` is in the future. */
export function getGapDayBetwenCurTime(start: number): number {
  const passed = serverSeconds() - start;
  return passed < 0 ? 0 : Math.floor(passed / DAY) + 1;
}

/**
 * Returns the milliseconds until `startDay` begins and since `endDay` ended, counting days from character
 * creation.
 */
export function getRestTimeBetweenDays(startDay: number, endDay: number): [number, number] {
  const created = player().create;
  const [start, end] = [created + (startDay - 1) * DAY, created + endDay * DAY];
  return [(start - serverSeconds()) * 1000, (serverSeconds() - end) * 1000];
}

/** Seconds until the first date and since the second. */
export function getRestTimeBetweenDates(start: Date | string, end: Date | string): [number, number] {
  const now = serverSeconds();
  return [new Date(start).getTime() / 1000 - now, now - new Date(end).getTime() / 1000];
}

export function recordStartTime(name: string): void {
  console.time(`recordTime == ${name}`);
}

export function recordTimeEnd(name: string): void {
  console.timeEnd(`recordTime == ${name}`);
}

function show({ label, prefix, seconds }: Countdown): void {
  label.string = prefix + GetTotalSecondsText(seconds);
}

function clockFields(seconds: number): string[] {
  const fields = [seconds / 3600, (seconds / 60) % 60, seconds % 60];
  return fields.map((field) => String(Math.floor(field)).padStart(2, '0'));
}
