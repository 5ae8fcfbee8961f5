/*
 * Plays one whole session, from the channel's launch to the logout, and compares the recorded
 * analytics calls with the expected order of events. The recorder has to be in place before the
 * login, because the launch itself already reports.
 */
import { expect, it, vi } from 'vitest';
import { system } from '#engine/system';
import { LoginInfo } from '#main/net/LoginInfo';
import { ChannelMgr } from '#main/sdk/ChannelMgr';
import { RoleInfoKind } from '#main/sdk/ISDK';
import { reportRole } from '#main/sdk/reportRole';
import { SDKMgr } from '#main/sdk/SDKMgr';
import { recordAnalytics } from '#tests/launch/recordAnalytics';
import { Replay } from '#tests/player/Replay';
import { soon } from '#tests/soon';

it('a first session is reported from the launch to the logout, without its token', async () => {
  const { calls, takeEvents } = recordAnalytics({}, () => ChannelMgr.Inst.initialize());
  const game = await Replay.logIn('ann');
  reportRole(RoleInfoKind.Loaded);
  await game.post('global_add_items', { itemId: '10001', count: 500 });
  SDKMgr.Inst.openAd({ cpAdId: '' });
  // The advertisement finishes after openAd has returned. Logging out at once could put
  // game_logout before ad_complete.
  await soon(() => expect(calls.flat()).toContain('ad_complete'));
  // The logout restarts the system, so the restart is replaced to keep the test running.
  const restart = vi.spyOn(system, 'restart').mockReturnValue();
  SDKMgr.Inst.logout();
  expect(restart).toHaveBeenCalledOnce();

  expect(calls.filter(([operation]) => operation === 'setAccount')).toEqual([
    ['setAccount', 'ann'],
    ['setAccount', ''],
  ]);
  // Searching the serialized calls finds the token at whatever depth it is nested.
  expect(JSON.stringify(calls)).not.toContain(LoginInfo.token);
  expect(takeEvents().map(([name]) => name)).toEqual([
    'game_show',
    'game_login',
    'register',
    'create_character',
    'diamond_add',
    'ad_click',
    'ad_show',
    'ad_complete',
    'game_logout',
  ]);
});
