import { createHash, randomBytes } from 'node:crypto';
import type { Batch } from '#server/store/Batch';
import { collection } from '#server/store/collection';
import { unlessDamaged } from '#server/store/DamagedRecord';

interface Account {
  /** Sequence number of the account, in order of registration. */
  registerId: number;
  /** Only the digest is stored; the player holds the token. */
  tokenDigest: string;
  lastServer: number;
}

const accounts = collection<Account>('accounts');

const digest = (token: string): string => createHash('sha256').update(token).digest('hex');

/** How many pages are remembered. A login is never held up for as long as it takes these to log in. */
const MOST_PAGES = 10_000;

/** Accounts and their session tokens. Each login invalidates the previous token. */
export class Accounts {
  /** Called after each login. */
  onLogin: (name: string) => void = () => {};
  /** The numbers of the pages' latest logins, the oldest first. */
  private readonly latestLogins = new Map<string, number>();
  /** The number of each session's latest post. */
  private readonly latestPosts = new Map<string, number>();

  constructor(private readonly newBatch: () => Batch) {}

  /** Throws if the account's record is damaged. */
  logIn(name: string, server: number): { token: string; registerId: number; isFirst: boolean } {
    const batch = this.newBatch();
    const drafts = batch.of(accounts);
    const known = drafts.look(name);
    const token = randomBytes(24).toString('hex');
    const registerId = known?.registerId ?? drafts.nextId();
    drafts.put(name, { registerId, tokenDigest: digest(token), lastServer: server });
    batch.afterCommit(() => {
      this.latestPosts.delete(name);
      this.onLogin(name);
    });
    batch.commit();
    return { token, registerId, isFirst: !known };
  }

  /**
   * Pages number their logins, too, and log in again only when they have given up the login before. One that arrives
   * after a later one would end its session. A login without a number always may.
   */
  takeLogin(page: string, login: number): boolean {
    if (!page || !login) return true;
    if (login <= (this.latestLogins.get(page) ?? 0)) return false;
    this.latestLogins.delete(page);
    this.latestLogins.set(page, login);
    const [oldest] = this.latestLogins.keys();
    if (this.latestLogins.size > MOST_PAGES) this.latestLogins.delete(oldest);
    return true;
  }

  isLoggedIn(name: string, token: string): boolean {
    return this.find(name)?.tokenDigest === digest(token);
  }

  /**
   * Clients number their posts, and send one only when they have given up the one before. A post that was held
   * up on its way and arrives after a later one must not run: its player was told that it failed. A post without
   * a number always may.
   */
  takePost(name: string, post: number): boolean {
    if (!post) return true;
    if (post <= (this.latestPosts.get(name) ?? 0)) return false;
    this.latestPosts.set(name, post);
    return true;
  }

  lastServer(name: string): number | undefined {
    return this.find(name)?.lastServer;
  }

  private find(name: string): Account | undefined {
    return unlessDamaged(() => this.newBatch().of(accounts).look(name));
  }
}
