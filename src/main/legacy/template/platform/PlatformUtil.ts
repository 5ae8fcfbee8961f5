/*
 * Combines the engine's native flag with its OS name, so a web page on an Android phone is not
 * native Android.
 */
import { system } from '#engine/system';

/** What kind of build this is. */
export class PlatformUtil {
  static isNativeAndroid(): boolean {
    return system.isNative && system.os === 'android';
  }

  static isNativeIOS(): boolean {
    return system.isNative && system.os === 'ios';
  }

  static isNativeWindows(): boolean {
    return system.isNative && system.os === 'windows';
  }

  /**
   * Anything but native Android or iOS counts as 'h5', native Windows included.
   */
  static getPlatform(): 'android' | 'ios' | 'h5' {
    if (PlatformUtil.isNativeAndroid()) return 'android';
    return PlatformUtil.isNativeIOS() ? 'ios' : 'h5';
  }
}
