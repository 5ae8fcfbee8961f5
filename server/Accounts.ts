import { createHash, randomBytes } from 'node:crypto';
import type { RecordStore } from '#server/RecordStore';

interface Account {
  /** The account's number by order of registration. */
  registerId: number;
  /** The token itself is known to the player alone. */
  tokenDigest: string;
  lastServer: number;
}

const digest = (token: string): string => createHash('sha256').update(token).digest('hex');

/** Who may speak for which account. Each login makes the token of the one before worthless. */
export class Accounts {
  constructor(private readonly store: RecordStore) {}

  logIn(name: string, server: number): { token: string; registerId: number; isFirst: boolean } {
    const known = this.find(name);
    const token = randomBytes(24).toString('hex');
    const registerId = known?.registerId ?? this.store.size + 1;
    const account: Account = { registerId, tokenDigest: digest(token), lastServer: server };
    this.store.put(name, JSON.stringify(account));
    return { token, registerId, isFirst: !known };
  }

  isLoggedIn(name: string, token: string): boolean {
    return this.find(name)?.tokenDigest === digest(token);
  }

  lastServer(name: string): number | undefined {
    return this.find(name)?.lastServer;
  }

  private find(name: string): Account | undefined {
    const text = this.store.get(name);
    return text === undefined ? undefined : (JSON.parse(text) as Account);
  }
}
