import type { Component } from '#engine/Component';
import { grantEverything } from '#game/gm/console/grantEverything';
import { logIn } from '#game/gm/console/logIn';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';
import { LoginInfo } from '#main/net/LoginInfo';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** Resolves to the reason if it fails. */
type Step = (signal: AbortSignal) => Promise<string | undefined>;

const LOGIN_SECONDS = 15;
const GRANT_SECONDS = 180;
const SAVING_SECONDS = 5;

const log = (...words: string[]) => console.log('[bianergeBatch]', ...words);

/**
 * Sends all grants to the account that is logged in, or to several accounts in turn. Only one run is under way at
 * a time, and it ends with the component that owns it.
 */
export class GrantRuns {
  private isRunning = false;
  private step: AbortController | undefined;

  constructor(private readonly owner: Component) {}

  stop(): void {
    this.step?.abort();
  }

  async grantOwn(): Promise<void> {
    if (!this.begin()) return;
    TipsMgr.show('console_patience');
    await this.run(grantEverything);
    if (!this.owner.isValid) return;
    this.isRunning = false;
    TipsMgr.show('console_saving');
    this.owner.scheduleOnce(() => TipsMgr.show('console_saved'), SAVING_SECONDS);
  }

  /** Afterwards the client is logged in as the last account that could log in. */
  async grantEach(accounts: readonly string[]): Promise<void> {
    if (!this.begin()) return;
    const total = accounts.length;
    const failures: string[] = [];
    // Each login replaces the server in `LoginInfo`.
    const sid = LoginInfo.server?.id || Number(LoginInfo.loginInfo.sid) || 1;
    Core.gui.toast(lang.format('console_batch', total));
    for (const [i, account] of accounts.entries()) {
      const reason = await this.grantTo(account, sid, `${i + 1}/${total}`);
      if (!this.owner.isValid) return;
      if (reason) failures.push(`${account}:${reason}`);
    }
    this.isRunning = false;
    const successes = `${total - failures.length}/${total}`;
    const failed = failures.length > 0 ? lang.format('console_batchFailed', failures.join()) : '';
    Core.gui.toast(ready(lang.format('console_batchDone', successes) + failed));
    log(`done success=${successes}`);
  }

  private begin(): boolean {
    if (this.isRunning) {
      TipsMgr.show('console_busy');
      return false;
    }
    this.isRunning = true;
    return true;
  }

  private async grantTo(account: string, sid: number, place: string): Promise<string | undefined> {
    log(place, 'login', account);
    Core.gui.toast(lang.format('console_batchLogin', place));
    const refusal = await this.run((signal) => logIn(account, sid, signal), LOGIN_SECONDS, 'login timeout');
    if (refusal) return refusal;
    log(place, 'run bianxiaodi', account);
    const reason = await this.run(grantEverything, GRANT_SECONDS, 'run timeout');
    log(place, 'finished', account, reason ?? 'success');
    return reason;
  }

  /** A step that takes too long is aborted. Its last request is over before this resolves. */
  private async run(step: Step, seconds?: number, lateReason?: string): Promise<string | undefined> {
    const control = new AbortController();
    const abort = () => control.abort();
    this.step = control;
    if (seconds) this.owner.scheduleOnce(abort, seconds);
    const reason = await step(control.signal);
    this.owner.unschedule(abort);
    return control.signal.aborted ? lateReason : reason;
  }
}
