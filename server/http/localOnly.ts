import type { IncomingMessage } from 'node:http';

const localNames = new Set(['localhost', '127.0.0.1', '[::1]']);

const isLocal = (address: string): boolean =>
  URL.canParse(address) && localNames.has(new URL(address).hostname);

/**
 * Whether a request was meant for this machine and made by a page of it. Accounts have no passwords here, so
 * pages from elsewhere, open in the same browser, must not reach the players' records.
 */
export function isFromHere({ headers }: IncomingMessage): boolean {
  const { host, origin } = headers;
  return isLocal(`http://${host}`) && (origin === undefined || isLocal(origin));
}
