/*
 * Sends HTTP requests and hands each result to the callbacks that wait for it. `get` and `post`
 * both lead to `request`, which builds the address and body, then either joins an identical
 * transfer that is still running or starts one through the worker thread. The map of running
 * transfers is the shared state: an entry goes in before its transfer starts and comes out before
 * its callbacks run. Callbacks get either an error or a reply with status 200.
 */
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import type { HttpCallback, HttpReply, HttpService } from '#main/core/HttpService';
import { ExchangeThread } from '#main/net/http/ExchangeThread';
import { tellAll } from '#main/net/tellAll';

export enum HttpMethod {
  GET = 'GET',
  POST = 'POST',
}

export type Fields = Readonly<Record<string, unknown>>;

export const JSON_TYPE = 'application/json';
export const FORM_TYPE = 'application/x-www-form-urlencoded';

/** The transport for all HTTP requests. Identical in-flight requests share one transfer. */
export class HttpProto implements HttpService {
  /**
   * URLs of external services that require the JSON content type. The game's servers expect the form type.
   */
  static readonly jsonUrls = new Set<string>();

  private readonly thread = new ExchangeThread();
  /**
   * Keyed by method, full address and body, so two requests share a transfer only if all three
   * match.
   */
  private readonly _inflight = new Map<string, { callbacks: (HttpCallback | null)[] }>();

  get(
    url: string,
    callback: HttpCallback,
    params: Fields | null = null,
    headers: Fields | null = null,
  ): void {
    // The empty body only fills the parameter; a GET is sent without one.
    this.request(url, HttpMethod.GET, params, headers, {}, callback);
  }

  post(
    url: string,
    callback: HttpCallback,
    bodies: Fields | null = null,
    params: Fields | null = null,
    headers: Fields | null = null,
    encode = true,
  ): void {
    this.request(url, HttpMethod.POST, params, headers, bodies, callback, encode);
  }

  /**
   * With `encode` off, `bodies` is sent as it stands, without passing through `makeURLBodies`. An
   * empty URL sends nothing and calls no callback.
   */
  request(
    url: string,
    method: HttpMethod,
    params: Fields | null,
    headers: Fields | null,
    bodies: Fields | null,
    callback: HttpCallback | null,
    encode = true,
  ): void {
    if (!url) {
      console.error('url is null');
      return;
    }
    const address = this.makeURLParams(url, params);
    const body = encode ? this.makeURLBodies(headers, bodies) : (bodies as unknown as string);
    if (DebugSwitch.isPrintProtocol) console.log(method, withoutSecrets(address));

    // An unencoded body may be an object, so it is serialized here to be compared by content.
    const key = `${method} ${address} ${encode ? body : JSON.stringify(body)}`;
    const shared = this._inflight.get(key);
    if (shared) {
      // The joining request gets the same error or reply as the first, and may itself have no
      // callback.
      shared.callbacks.push(callback);
      return;
    }
    const entry = { callbacks: [callback] };
    this._inflight.set(key, entry);
    const end = (error: Error | null, reply?: HttpReply) => {
      // Removed before the callbacks run, so that a request made from a callback starts a new transfer.
      this._inflight.delete(key);
      tellAll(entry.callbacks, error, reply);
    };
    // `end` is passed as the second argument of `then` and not to a later `catch`, so an error
    // thrown while it reports a reply can't run the callbacks a second time. The body is left out
    // for GET because fetch rejects a GET that has one.
    this.transfer(address, {
      method,
      headers: headersFor(url, headers),
      body: method === HttpMethod.GET ? undefined : body,
    }).then((reply) => end(null, reply), end);
  }

  /** Resolves on status 200 and rejects otherwise. */
  private async transfer(url: string, init: RequestInit): Promise<HttpReply> {
    // The worker gets 2 seconds more than this before it is given up, so a silent one is noticed
    // after about 22 or 12 seconds.
    const limitMs = url.includes('/interface') ? 20_000 : 10_000;
    const { status, type, data, failure } = await this.thread.run(url, init, limitMs);
    if (failure && DebugSwitch.isDebugging) console.error(failure, withoutSecrets(url));
    // A worker that was given up reports status 0, which makes the message "network error 0".
    if (failure) throw new Error(`${failure} ${status}`);
    if (DebugSwitch.isPrintProtocol) console.log(status, type);
    // An outcome without data rejects with the bare status as its message.
    if (data === undefined) throw new Error(status);
    return { type: 'text', data };
  }

  /** Appends query parameters. When starting a new query string, ensures a "/" before the "?". */
  makeURLParams(url: string, params: Fields | null): string {
    if (!params) return url;
    const pairs = Object.entries(params)
      .map(([name, value]) => `${name}=${value}`)
      .join('&');
    // An address with a query is only extended: "a?b=1" with { cmd: 'x' } becomes "a?b=1&cmd=x",
    // while plain "a" becomes "a/?cmd=x".
    if (url.includes('?')) return `${url}&${pairs}`;
    if (!pairs) return url;
    return `${url}${url.endsWith('/') ? '' : '/'}?${pairs}`;
  }

  makeURLBodies(headers: Fields | null, bodies: Fields | null): string {
    if (!bodies) return '';
    const type = headers ? headers['Content-Type'] : JSON_TYPE;
    if (type === JSON_TYPE) return JSON.stringify(bodies);
    if (type !== FORM_TYPE) return '';
    return Object.entries(bodies)
      .map(([name, value]) => `${name}=${formValue(name, value)}`)
      .join('&');
  }
}

/** The server reads everything after "req=" verbatim. */
function formValue(name: string, value: unknown): string {
  // Objects travel as JSON inside the form. A field `data` of { a: 1 } is sent as
  // data=%7B%22a%22%3A1%7D, while under the name `req` the JSON stays unescaped.
  const text = typeof value === 'object' && value !== null ? JSON.stringify(value) : String(value);
  return name === 'req' ? text : encodeURIComponent(text);
}

function headersFor(url: string, headers: Fields | null): Record<string, string> {
  // Drops the caller's content type in whatever case it is written. Two spellings would both stay
  // in the object, and fetch would join their values into one header.
  const own = Object.entries(headers ?? {}).filter(([name]) => !/content-type/i.test(name));
  return {
    ...Object.fromEntries(own.map(([name, value]) => [name, String(value)])),
    'Content-Type': headers && HttpProto.jsonUrls.has(url) ? JSON_TYPE : FORM_TYPE,
  };
}

/** For the log. Some services take the login token in the query. */
function withoutSecrets(url: string): string {
  // "?token=abc&cmd=x" is logged as "?token=***&cmd=x"; the name stays, and the value is hidden up
  // to the next "&".
  return url.replace(/([?&](?:sign|token)=)[^&]*/g, '$1***');
}
