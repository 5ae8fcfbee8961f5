export interface HttpReply {
  /** The response type reported by the platform: "" or "text". */
  type: string;
  data: string;
}

export type HttpCallback = (error: Error | null, reply?: HttpReply) => void;

type Fields = Readonly<Record<string, unknown>>;

/** The HTTP client, exposed as `Core.http`. */
export interface HttpService {
  get(url: string, callback: HttpCallback, params?: Fields | null, headers?: Fields | null): void;
  post(
    url: string,
    callback: HttpCallback,
    bodies?: Fields | null,
    params?: Fields | null,
    headers?: Fields | null,
    encode?: boolean,
  ): void;
}
