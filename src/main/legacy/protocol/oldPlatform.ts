/** What the older platform wants to know of account, device and channel. Its adapters fill it in. */
export const oldPlatform = {
  /** "android", "ios", "win32" or "h5". */
  os: 'h5',
  account: '',
  channelId: '9999',
  gameConfigUrl: '',
  serverListUrl: '',
  sdkSystem: '',
  packagePlatform: '',
  platform: '',
};
