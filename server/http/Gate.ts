import { createHash, randomBytes, timingSafeEqual } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { DAY } from '#main/core/time/seconds';
import { isLoopback } from '#server/http/addresses';
import { closedPage, NEEDS_HOST, NEEDS_KEY } from '#server/http/closedPage';
import { HttpFailure } from '#server/http/HttpFailure';

const KEY_PATH = '/key/';
const COOKIE_SECONDS = 30 * DAY;

const digest = (text: string): Buffer => createHash('sha256').update(text).digest();

const parse = (address: string): URL | undefined => (URL.canParse(address) ? new URL(address) : undefined);

/** Browsers share cookies across a host's ports, so the name includes the port. */
const cookieName = ({ socket }: IncomingMessage): string => `key-${socket.localPort}`;

/**
 * Access control, needed because accounts have no passwords. On a loopback address it admits pages served
 * from this machine. On any other address it admits browsers that have opened the link with this run's random
 * key.
 */
export class Gate {
  private readonly key?: string;

  constructor(host: string) {
    if (!isLoopback(host)) this.key = randomBytes(12).toString('base64url');
  }

  /** The path of the link to the game. */
  get entrance(): string {
    return this.key ? KEY_PATH + this.key : '/';
  }

  admits(request: IncomingMessage): boolean {
    const { host, origin, cookie = '' } = request.headers;
    const target = parse(`http://${host}`);
    const page = origin === undefined ? target : parse(origin);
    if (!target || !page) return false;
    if (!this.key) return isLoopback(target.hostname) && isLoopback(page.hostname);
    const prefix = `${cookieName(request)}=`;
    const held = cookie.split(/;\s*/).find((entry) => entry.startsWith(prefix));
    return page.host === target.host && this.isKey(held?.slice(prefix.length) ?? '');
  }

  /**
   * Handles the entry link: moves its key into a cookie and redirects to the game. Returns false for other
   * requests.
   */
  welcome(url: URL, request: IncomingMessage, response: ServerResponse): boolean {
    if (!url.pathname.startsWith(KEY_PATH) || !this.isKey(url.pathname.slice(KEY_PATH.length))) return false;
    response.writeHead(302, {
      'Set-Cookie': `${cookieName(request)}=${this.key}; Path=/; Max-Age=${COOKIE_SECONDS}; HttpOnly; SameSite=Lax`,
      'Cache-Control': 'no-store',
      Location: `/${url.search}`,
    });
    response.end();
    return true;
  }

  /** Tells a stranger's browser what to do. Returns false for requests that don't expect a page. */
  turnAway({ method, headers }: IncomingMessage, response: ServerResponse): boolean {
    if (method !== 'GET' || !headers.accept?.includes('text/html')) return false;
    response.writeHead(403, { 'Content-Type': 'text/html; charset=utf-8', 'Cache-Control': 'no-store' });
    response.end(closedPage(this.key ? NEEDS_KEY : NEEDS_HOST));
    return true;
  }

  refusal(): HttpFailure {
    return new HttpFailure(
      403,
      this.key
        ? 'Open the link that the server printed when it started'
        : 'This server plays with its own machine only',
    );
  }

  private isKey(text: string): boolean {
    return this.key !== undefined && timingSafeEqual(digest(text), digest(this.key));
  }
}
