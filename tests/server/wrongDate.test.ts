/*
 * Moves the server's clock fifteen days back and later fifteen days ahead, and checks that a
 * player's daily commands are still accepted. A round of playNextDay first compares stored moments
 * with the clock, then moves on a day, refills what the commands need and posts them in order.
 * Player and clock are shared by the rounds, so a round meets the dates that earlier ones left
 * behind.
 */
import { expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { DAY, WEEK } from '#main/core/time/seconds';
import { Admission } from '#main/net/contracts/guild';
import { Item } from '#main/player/items/Item';
import { setCount } from '#server/player/items';
import { editPlayer, startServer, TestPlayer } from '#tests/server/play';

const CHARTER = {
  name: 'Owls',
  declaration: 'Hello',
  notice: 'Hello',
  flag: '2',
  publictype: Admission.open,
};

/** What can be done every day. */
const daily: [command: string, data?: Record<string, unknown>][] = [
  ['global_watch_ad', { id: '5', isFinish: true }],
  ['global_getAdStageCoin'],
  ['global_exchange', { shopId: '2001', count: 1 }],
  ['global_pickStaminaSupply', { isAll: true }],
  ['global_pick_monthcard', { id: '3_1' }],
  ['global_pickCornucopiaReward'],
  ['task_NewPlayerSignIn'],
  ['studio_reward_patrol'],
  ['studio_reward_studio', { id: '1' }],
  ['guild_create_new_guild', CHARTER],
  ['guild_leave'],
  ['pve_game_start', { levelId: 1 }],
];

it('nothing waits for a wrong date to come, whether the clock was ahead or behind', async () => {
  const server = await startServer({ tables: staticData() });
  const { clock } = server;
  const ann = await TestPlayer.logIn(server, 'advanced');

  async function playNextDay(): Promise<void> {
    await ann.do('global_heartbeat');
    const { character, tickets = {} } = server.realms.get(1)!.find('advanced')!;
    // After a heartbeat, no login or ticket start may lie ahead of the clock, even if the last
    // round was played two weeks later.
    for (const moment of [character.login, ...Object.values(tickets).map(({ startedAt }) => startedAt)]) {
      expect(moment).toBeLessThanOrEqual(clock.now);
    }
    clock.advance(DAY);
    editPlayer(
      server,
      (player) => {
        player.character.global.monthcard = clock.now + WEEK;
        player.character.global.CornucopiaActive = 1000;
        setCount(player, Item.diamonds, 10_000);
      },
      'advanced',
    );
    const refusals: string[] = [];
    // The order matters: guild_leave follows the founding, so that the next round can found a
    // guild again.
    for (const [command, data] of daily) {
      const { r, msg } = await ann.post(command, data);
      if (r !== 0) refusals.push(`${command}: ${msg}`);
    }
    expect(refusals).toEqual([]);
    editPlayer(server, (player) => setCount(player, Item.stamina, 0), 'advanced');
  }

  await playNextDay();
  // With T as the start, the first round ends at T+1 day. The loop then plays at T-13, T+3, T+19
  // and T+5, so the last round runs on records written two weeks ahead of it.
  for (const away of [-15 * DAY, 15 * DAY]) {
    clock.advance(away);
    await playNextDay();
    clock.advance(-away);
    await playNextDay();
  }
  clock.advance(WEEK);
  await ann.do('task_SevenDaysSign', { id: '1', price: 0 });
});
