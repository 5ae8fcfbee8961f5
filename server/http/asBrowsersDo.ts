import type { RequestListener } from 'node:http';

/** Far more than browsers ask for on one connection, which is a few dozen at most. */
const MOST_IN_A_ROW = 150;
/** Browsers send about 20. Each takes time and memory, however short it is. */
export const MOST_HEADERS = 100;

/**
 * Refuses what no browser sends, because it would keep everybody else waiting: posts in a row, without waiting for the
 * answers, countless other requests in a row, countless headers, and bodies of unknown length, which may come in
 * countless chunks.
 */
export function asBrowsersDo(answer: RequestListener): RequestListener {
  const posting = new WeakSet<object>();
  const unanswered = new WeakMap<object, number>();
  return (request, response) => {
    const { socket, method, headers, rawHeaders } = request;
    if (rawHeaders.length > 2 * MOST_HEADERS) return void socket.destroy();
    const inARow = (unanswered.get(socket) ?? 0) + 1;
    const isFetch = method === 'GET' && headers['transfer-encoding'] === undefined;
    if (inARow > MOST_IN_A_ROW || (!isFetch && posting.has(socket))) return void socket.destroy();
    unanswered.set(socket, inARow);
    if (!isFetch) posting.add(socket);
    response.once('close', () => {
      unanswered.set(socket, unanswered.get(socket)! - 1);
      if (!isFetch) posting.delete(socket);
    });
    if (headers['transfer-encoding'] === undefined) return answer(request, response);
    response.writeHead(411, { Connection: 'close' }).end();
  };
}
