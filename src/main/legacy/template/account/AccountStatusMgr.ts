/**
 * Keeps the login state in one shared object, made on the first `getInstance`. The status number
 * and the login flag are independent: setting or resetting one leaves the other as it was.
 */
export enum AccountStatus {
  EStatus_Invalid = 0,
}

/** The state of the login. */
export class AccountStatusMgr {
  private static instance: AccountStatusMgr | undefined;

  readonly _channels: Record<string, unknown> = {};
  /**
   * Differs from `EStatus_Invalid`, so -1 means that no status has been set or reset yet.
   */
  private _status = -1;
  private m_bLogin = false;

  static getInstance(): AccountStatusMgr {
    AccountStatusMgr.instance ??= new AccountStatusMgr();
    return AccountStatusMgr.instance;
  }

  setStatus(status: number): void {
    this._status = status;
  }

  getStatus(): number {
    return this._status;
  }

  setOnLogin(): void {
    this.m_bLogin = true;
  }

  getIsLogin(): boolean {
    return this.m_bLogin;
  }

  /**
   * Returns to 0, not to the initial -1, and does not clear `m_bLogin`.
   */
  reset(): void {
    this._status = AccountStatus.EStatus_Invalid;
  }
}
