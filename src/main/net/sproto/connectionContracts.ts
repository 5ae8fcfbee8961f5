import { contract } from '#main/net/contract';
import { accountId, text, whole } from '#main/net/shape';

/** Requests that the long connection answers itself, before any command. */
export const connectionContracts = {
  verify_token: contract({ token: text(), account: accountId, sid: whole() }),
  heartbeat: contract({}),
};

declare module '#main/net/contract' {
  interface SocketCommands extends Family<typeof connectionContracts> {}
}
