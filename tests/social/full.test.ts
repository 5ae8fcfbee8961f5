/*
 * Checks which message a player sees when a friend list or block list is full, their own or the
 * other player's. Each row fills one list on the server, sends the request through FriendMgr and
 * reads the toasts.
 */
import { expect, it } from 'vitest';
import { FriendMgr } from '#game/social/friends/FriendMgr';
import { BlackListAction } from '#main/net/contracts/chat';
import type { Friendship } from '#main/net/contracts/friend';
import { newPlayer } from '#server/player/newPlayer';
import type { PlayerState } from '#server/player/PlayerState';
import { enterCity } from '#tests/battle/fight';
import { TappingPlayer } from '#tests/ui/TappingPlayer';
import { HeadlessGame } from '#tools/battle/HeadlessGame';

const BOB = { sid: 1, account: 'bob' };
const crowd = Array.from({ length: 100 }, (_, i) => `p${i}`);
const friendship: Friendship = { isSend: 0, isGet: 0, isPick: 0 };

const befriendAll = ({ social }: PlayerState) => {
  // Each friend gets a copy of the friendship, so a change to one can't reach the others.
  social.friends = Object.fromEntries(crowd.slice(0, 99).map((account) => [account, { ...friendship }]));
};
const accept = () => FriendMgr.Instance.sendPermitRequest([BOB]);
const block = () => FriendMgr.Instance.sendBlackUser(BlackListAction.Block, BOB.sid, BOB.account);

it.each<[string, 'own' | 'their', (player: PlayerState) => void, () => void]>([
  ['你的好友已满，请先删除一位好友', 'own', befriendAll, accept],
  ['对方的好友已满', 'their', befriendAll, accept],
  ['黑名单已满', 'own', (player) => (player.blocked = crowd), block],
])('tells "%s" by %s list', async (text, whose, fill, ask) => {
  const game = await enterCity({ level: 20 });
  const { realm } = await HeadlessGame.open();
  realm.transact(({ players, call }) => {
    const bob = newPlayer({ id: 99, account: BOB.account, platform: '' }, call);
    players.put(BOB.account, bob);
    const ann = call.other(game.account)!;
    // Bob must have asked first, or there would be no request to accept.
    ann.social.requests.push(BOB.account);
    fill(whose === 'own' ? ann : bob);
    // The list was filled behind the client's back, so FriendMgr is given the same accounts by
    // hand. Only the account is filled in, hence the cast.
    FriendMgr.Instance.friends = Object.keys(ann.social.friends).map((account) => ({ account }) as never);
  });
  const ann = new TappingPlayer(game);
  ask();
  await ann.wait(1);
  expect(ann.toasts).toEqual([text]);
});
