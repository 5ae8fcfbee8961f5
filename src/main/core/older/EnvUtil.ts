/** The native shell this build targets. */
export const EnvUtil = {
  isNativeAndroid: (): boolean => true,
  isNativeIOS: (): boolean => false,
};
