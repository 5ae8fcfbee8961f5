/** Stub of the legacy mailbox. Its handlers still call it, but it stores nothing. */
export class MailDataMgr {
  readonly mail_models = {};
  readonly mail_order_arr: readonly unknown[] = [];
  readonly m_stUserMailVec: readonly unknown[] = [];
  readonly mailDataInfo = undefined;

  setMailData(_body: unknown): void {}
  sync_data_for_read_user_mail(_body: unknown): void {}
  sync_data_for_get_user_mail_bonus(_body: unknown): void {}
  sync_data_for_get_user_mail(_body: unknown): void {}

  getMailData(): undefined {
    return this.mailDataInfo;
  }
}
