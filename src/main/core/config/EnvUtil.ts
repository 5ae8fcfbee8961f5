/** The native shell that a build is made for. */
export const EnvUtil = {
  isNativeAndroid: (): boolean => true,
  isNativeIOS: (): boolean => false,
};
