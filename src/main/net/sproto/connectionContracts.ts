import { contract, overSocket } from '#main/net/contract';
import { accountId, text, whole } from '#main/net/shape';

/** Requests handled by the socket connection itself, before command dispatch. */
export const connectionContracts = overSocket({
  verify_token: contract({ token: text(), account: accountId, sid: whole() }),
  heartbeat: contract({}),
});

declare module '#main/net/contract' {
  interface SocketCommands extends SocketFamily<typeof connectionContracts> {}
}
