/** Account, device and channel details required by the legacy platform. Its adapters fill them in. */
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
