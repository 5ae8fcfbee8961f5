/**
 * Answers platform checks with constants, Android true and iOS false, without detecting anything.
 */
export function isNativeAndroid(): boolean {
  return true;
}

export function isNativeIOS(): boolean {
  return false;
}

export const EnvUtil = { isNativeAndroid, isNativeIOS };
