/*
 * Checks the marquee text that a heartbeat's notice produces in either language, and that some
 * notices roll nothing. Each case loads the game's modules afresh under its own query string.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { parseMarkup } from '#engine/widgets/markup';
// Loaded once here, so no test waits for it.
import '#main/net/requests/HttpHeartbeat';

const notice = { source: 5, category: 3, quality: 4 };

/** Returns the marquee text for a heartbeat's notice, without colour tags. */
async function rolled(query: string, fields: object): Promise<string | undefined> {
  vi.resetModules();
  vi.stubGlobal('location', { search: query });
  // Imported only after the reset and the stub, so that these modules see this case's query; the
  // test client must come from the same fresh set.
  const { Core } = await import('#main/core/Core');
  const { HttpHeartbeat } = await import('#main/net/requests/HttpHeartbeat');
  const { startClient } = await import('#tests/net/client');
  startClient();
  const rollingMsg = vi.fn();
  Object.assign(Core.gui, { rollingMsg });
  HttpHeartbeat.f().addRollingMessage({ playerName: '法师7', ...notice, ...fields });
  // Stays undefined if nothing was rolled, which the last two cases expect.
  const msg: string | undefined = rollingMsg.mock.calls[0]?.[0].msg;
  return (
    msg &&
    parseMarkup(msg)
      .map(({ text }) => text)
      .join('')
  );
}

afterEach(() => vi.unstubAllGlobals());

it.each([
  ['?en', {}, 'Congratulations, Mage7! You obtained Epic Gear from 7-Day Challenge!'],
  ['', {}, '恭喜法师7通过七日挑战获得了史诗装备！'],
  ['', { playerName: '<size=99>%s' }, '恭喜<size=99>%\u200bs通过七日挑战获得了史诗装备！'],
  ['', { quality: 8 }, undefined],
  ['', { playerName: '' }, undefined],
])('the query "%s" and %j roll "%s"', async (query, fields, text) => {
  // A tag in a player's name stays visible text, and a zero-width space parts its percent sign
  // from the `s`.
  expect(await rolled(query, fields)).toBe(text);
});
