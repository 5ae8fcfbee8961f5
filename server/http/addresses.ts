import { isIPv4, isIPv6, type Socket } from 'node:net';
import { networkInterfaces } from 'node:os';

export const LOOPBACK = '127.0.0.1';

const EVERY_ADDRESS = new Set(['0.0.0.0', '::']);

export const isLoopback = (host: string): boolean =>
  ['localhost', '::1', '[::1]'].includes(host) || (isIPv4(host) && host.startsWith('127.'));

/** Returns the machine at the other end. */
export const addressOf = ({ remoteAddress = '' }: Socket): string => remoteAddress;

/** Returns the hosts, in URL form, at which browsers can reach a server listening on `host`. */
export function reachableHosts(host: string): string[] {
  if (!EVERY_ADDRESS.has(host)) return [isIPv6(host) ? `[${host}]` : host];
  const outer = Object.values(networkInterfaces())
    .flatMap((addresses) => addresses ?? [])
    .filter(({ family, internal }) => family === 'IPv4' && !internal)
    .map(({ address }) => address);
  return outer.length > 0 ? outer : [LOOPBACK];
}
