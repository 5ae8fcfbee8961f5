import type { ServerRecord } from '#main/net/LoginInfo';

const RECOMMENDED = 3;

/** Returns the servers open at `now`: recommended first, then newest first. */
export function openServers(servers: readonly ServerRecord[], now: Date): ServerRecord[] {
  const time = now.toISOString();
  return sortServers(servers, time).filter(({ createTime }) => createTime <= time);
}

/** Sorts open servers first, followed by upcoming servers in id order. */
export function sortServers(servers: readonly ServerRecord[], time: string): ServerRecord[] {
  const isLater = ({ createTime }: ServerRecord) => createTime > time;
  const isRecommended = ({ status }: ServerRecord) => status === RECOMMENDED;
  return [...servers].sort((a, b) => {
    if (isLater(a) !== isLater(b)) return isLater(a) ? 1 : -1;
    if (isRecommended(a) !== isRecommended(b)) return isRecommended(a) ? -1 : 1;
    return isLater(a) ? Number(a.id) - Number(b.id) : Number(b.id) - Number(a.id);
  });
}

const CHINA_HOURS = 8;

/** Formats an opening time in Chinese: "2025年3月1日10时30分". */
export function formatOpenServerTime(text: string): string {
  const time = Date.parse(text);
  if (!text || Number.isNaN(time)) return '';
  const date = new Date(time + CHINA_HOURS * 3_600_000);
  const minutes = date.getUTCMinutes();
  const day = `${date.getUTCFullYear()}年${date.getUTCMonth() + 1}月${date.getUTCDate()}日`;
  return `${day}${date.getUTCHours()}时${minutes ? `${minutes}分` : ''}`;
}
