import { HOUR } from '#main/core/time/seconds';
import type { GameServer } from '#server/GameServer';

/** Registers an account an hour ago, so that its next login leads to the city instead of the opening story. */
export function registerEarlier(server: GameServer, account: string): void {
  const realm = server.realms.get(1)!;
  realm.enter(account, '');
  realm.transact(({ players }) => {
    players.get(account)!.character.create -= HOUR;
  });
}
