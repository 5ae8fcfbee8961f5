/*
 * Checks the pure guild rules for labels, member order and flags, with GameTime.Now pinned so that
 * results depend only on the times given.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { absenceText, bargainTimeText, byPresence, stepFlag } from '#game/social/guild/guildRules';
import { GameTime } from '#main/core/time/GameTime';
import { HOUR } from '#main/core/time/seconds';
import type { Authority, GuildMember } from '#main/net/contracts/guild';
import { TIME_ZONE } from '#tests/pinDate';
import { openCity } from '#tests/ui/city';

/** On the server's clock. */
const at = (hour: number, minute = 0) => Date.UTC(2031, 0, 15, hour - TIME_ZONE, minute) / 1000;
const setNow = (now: number) => vi.spyOn(GameTime, 'Now', 'get').mockReturnValue(now);

beforeAll(() => openCity(), 120_000);
afterEach(() => vi.restoreAllMocks());

// An offer runs from 14:00 to noon: at 15:00 there are 21 hours left, at 11:59 one minute, and at
// 12:00 sharp it is closed.
it.each([
  [at(15), '1', '21:00:00后关闭'],
  [at(11, 59), '1', '00:01:00后关闭'],
  [at(12), '1', '14点-次日12点'],
  [at(13, 59), '1', '14点-次日12点'],
  [at(15), '', '14点-次日12点'],
])('the bargain label at %d with the offer "%s" reads %s', (now, id, text) => {
  setNow(now);
  expect(bargainTimeText({ id, price: 1, refreshTime: at(14) })).toBe(text);
});

it('lists members who are online first, then by office, then by the latest login', () => {
  setNow(at(15));
  const member = (name: string, authority: Authority, away: number) =>
    ({ name, authority, logintime: at(15) - away }) as GuildMember;
  // Member a, away 59 s, counts as online and leads; c at 61 s does not, and falls behind b, whose
  // office outranks the later login.
  const members = [member('d', 4, 900), member('b', 1, HOUR), member('c', 4, 61), member('a', 4, 59)];
  expect(members.sort(byPresence).map(({ name }) => name)).toEqual(['a', 'b', 'c', 'd']);
  // Times round up: 121 s reads as 3 minutes and 3601 s as 2 hours, but 61 s is still "just now".
  expect([61, 121, HOUR + 1].map((away) => absenceText(at(15) - away))).toEqual([
    '刚刚',
    '3分钟前',
    '2小时前',
  ]);
});

it('wraps around the six flags', () => {
  expect([stepFlag('6', '1'), stepFlag('1', '2'), stepFlag('3', '1')]).toEqual(['1', '6', '4']);
});
