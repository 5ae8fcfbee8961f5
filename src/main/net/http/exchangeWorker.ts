/*
 * Runs HTTP exchanges in a worker and posts each outcome back under its order's id, since
 * exchanges may overlap.
 */
import type { Order } from '#main/net/http/ExchangeThread';
import { exchange } from '#main/net/http/exchange';

globalThis.onmessage = async ({ data: [id, ...order] }: MessageEvent<Order>) => {
  postMessage([id, await exchange(...order)]);
};
postMessage('ready');
