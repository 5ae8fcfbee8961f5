import { Core } from '#main/core/Core';
import { parseReply } from '#main/net/http/parseReply';

/** Fetches a JSON object from a service of the platform. */
export function getJson<T extends object>(
  url: string,
  onReply: (reply: T) => void,
  onFail: (error: Error) => void,
): void {
  Core.http.get(url, (error, answer) => {
    let reply: T;
    try {
      if (error) throw error;
      reply = parseReply(answer?.data) as T;
    } catch (fault) {
      onFail(fault as Error);
      return;
    }
    onReply(reply);
  });
}
