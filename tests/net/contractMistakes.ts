import { wallContracts } from '#main/net/contracts/wall';
import { gameRequest } from '#main/net/http/gameRequest';
import { NetworkClient } from '#main/net/NetworkClient';
import { implement } from '#server/commands/command';

/** Never called: `tsc` fails if one of these mistakes compiles. */
export function mistakes(): void {
  // @ts-expect-error a misspelt command
  gameRequest('skin_enabel', (skinId: string) => ({ skinId }));
  // @ts-expect-error a misspelt field
  gameRequest('skin_enable', (skinID: string) => ({ skinID }));
  // @ts-expect-error a misspelt optional field
  gameRequest('pve_sweep', (levelID: string) => ({ count: 1, levelID }));
  // @ts-expect-error a field of another type
  gameRequest('global_watch_ad', (id: string) => ({ id, isFinish: 1 }));
  // @ts-expect-error a field that the reply doesn't have
  gameRequest('wall_getInfo', () => ({}), { read: (reply) => reply.walls });

  // @ts-expect-error a misspelt command
  NetworkClient.DoGamePostAsync('wall_getinfo', null);
  // @ts-expect-error no data for a command that needs some
  NetworkClient.DoGamePostAsync('skin_enable', null);
  // @ts-expect-error a misspelt optional field
  NetworkClient.DoGamePostAsync('pve_sweep', { count: 1, levelID: 2 });
  // @ts-expect-error a field that the reply doesn't have
  NetworkClient.DoGamePostAsync('wall_getInfo', null, (reply) => reply.walls);
  // @ts-expect-error a command of the long connection
  NetworkClient.DoGamePostAsync('friend_refresh_all', {});

  // @ts-expect-error a posted command
  NetworkClient.DoRequest('wall_getInfo', {});
  // @ts-expect-error a missing field
  NetworkClient.DoRequest('friend_sendPower', { sid: 1 });
  // @ts-expect-error a field that the reply doesn't have
  NetworkClient.DoRequest('friend_recommendList', {}, (reply) => reply.list);

  const { wall_skin_change } = wallContracts;
  // @ts-expect-error a misspelt command
  implement({ wall_skin_change }, { wall_skin_chnage: () => ({ useSkinId: '' }) });
  // @ts-expect-error a field that the data doesn't have
  implement({ wall_skin_change }, { wall_skin_change: ({ skinId }) => ({ useSkinId: skinId }) });
  // @ts-expect-error a misspelt field of the reply
  implement({ wall_skin_change }, { wall_skin_change: () => ({ useSkinID: '' }) });
  // @ts-expect-error no reply
  implement({ wall_skin_change }, { wall_skin_change: () => {} });
}
