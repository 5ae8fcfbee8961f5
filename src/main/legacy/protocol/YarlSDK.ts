import { always } from '#main/core/older/always';

/** Stub of a channel's adapter. */
export class YarlSDK {
  /** What the server is told about the user on a reconnection. */
  static readonly GetUserInfo = (): unknown[] => [];
  static readonly getCommonConfig = always(false);
}
