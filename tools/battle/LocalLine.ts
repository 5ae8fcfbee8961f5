import type { HttpCallback, HttpService } from '#main/core/HttpService';
import type { Reply } from '#main/player/records';
import { acceptVoucherNotice } from '#server/orders/voucherNotice';
import type { Realm } from '#server/Realm';

type Fields = Readonly<Record<string, unknown>>;

/** "request": the server never hears of the post. "reply": the server runs it, but its reply is lost. */
export type Loss = 'request' | 'reply';

/** Stands for every command. */
const ANY = '*';

/** Connects the client to a realm in the same process, on the clock of `setTimeout`. */
export class LocalLine implements HttpService {
  account = '';
  /** Milliseconds from a post to its reply. */
  latency = 20;
  /** Every post, including lost ones and analytics reports ("ddreport"). */
  readonly posts: { cmd: string; data: Fields }[] = [];
  /** Called with every answer of the server. */
  onReply: (cmd: string, reply: Reply) => void = () => {};
  private readonly losses = new Map<string, Loss[]>();

  constructor(private readonly realm: Realm) {}

  /** Starts a new session. */
  connect(account: string): void {
    this.account = account;
    this.posts.length = 0;
    this.losses.clear();
  }

  /** Loses the next posts, whatever they are, one for each entry. */
  loseNext(...losses: Loss[]): void {
    this.lose(ANY, ...losses);
  }

  /** Loses the next posts of a command, one for each entry. */
  lose(cmd: string, ...losses: Loss[]): void {
    this.losses.set(cmd, losses);
  }

  /** Returns the data of the posts of one command. */
  sent(cmd: string): Fields[] {
    return this.posts.filter((post) => post.cmd === cmd).map(({ data }) => data);
  }

  /** Serves a request of the long connection, where a loss is silence. No pushes are delivered. */
  request(cmd: string, data: object, callback?: (reply: object) => void): void {
    const onReply: HttpCallback = (_error, response) =>
      response && callback?.(JSON.parse(String(response.data)));
    this.post('', onReply, { data }, { cmd });
  }

  get(url: string): void {
    throw new Error(`Only commands are served here, not ${url}`);
  }

  post(_url: string, callback: HttpCallback, bodies?: Fields | null, params?: Fields | null): void {
    const cmd = String(params?.cmd);
    const data: Fields = JSON.parse(JSON.stringify(bodies?.data ?? bodies ?? {}));
    this.posts.push({ cmd, data });
    const loss = this.losses.get(cmd)?.shift() ?? this.losses.get(ANY)?.shift();
    const isHeard = loss !== 'request' && cmd !== 'ddreport';
    const reply = isHeard ? this.serve(cmd, data) : { r: 0 };
    if (isHeard) this.onReply(cmd, reply);
    setTimeout(() => {
      if (loss) callback(new Error('network error'));
      else callback(null, { type: 'text', data: JSON.stringify(reply) });
    }, this.latency);
  }

  private serve(cmd: string, data: Fields): Reply {
    if (cmd !== 'test_recharge') return this.realm.run(this.account, cmd, data);
    return acceptVoucherNotice(this.realm, { ...data, account_id: this.account });
  }
}
