import type { RequestListener } from 'node:http';

/**
 * Refuses what no browser sends, because it would keep everybody else waiting: requests in a row, without waiting for
 * the answers, and bodies of unknown length, which may come in countless chunks.
 */
export function asBrowsersDo(answer: RequestListener): RequestListener {
  const busy = new WeakSet<object>();
  return (request, response) => {
    const { socket, headers } = request;
    if (busy.has(socket)) return void socket.destroy();
    busy.add(socket);
    response.once('close', () => busy.delete(socket));
    if (headers['transfer-encoding'] === undefined) return answer(request, response);
    response.writeHead(411, { Connection: 'close' }).end();
  };
}
