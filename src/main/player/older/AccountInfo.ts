/** Account details used by the login screen. */
export class AccountInfo {
  sdkUid = '';
  sdkToken = '';
  roleUid = '';
  roleName = '';
  channelId = 0;
  /** The chosen server. */
  serverId = '';
  serverName = '';
  roleLevel = 0;
  vipLevel = 0;
  skey = '';
}
