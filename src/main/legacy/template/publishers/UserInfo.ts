/** The publisher's account, and the role that it plays. */
export default class UserInfo {
  static sdkUid = '';
  static sdkToken = '';
  static roleUid = '';
  static roleName = '';
  static serverId = '';
  static serverName = '';
  static roleLevel = 0;
  static vipLevel = 0;
}
