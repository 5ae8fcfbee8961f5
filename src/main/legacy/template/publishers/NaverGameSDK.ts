/*
 * Sends page requests to the native side through `nativeBridge` and logs the menu codes that come
 * back. `initialize` adds that listener only in a native build.
 */
import { system } from '#engine/system';
import { Singleton } from '#main/core/Singleton';
import { nativeBridge } from '#main/sdk/nativeBridge';

/** Opens pages of the Naver game lounge, in the Korean edition. */
export class NaverGameSDK extends Singleton<NaverGameSDK>() {
  initialize(): void {
    if (system.isNative) nativeBridge.on('J2TNGCallInGameMenuCode', logMenuCode);
  }

  NGStartHome(): void {
    nativeBridge.dispatch('T2JNGStartHome', '');
  }

  NGStartSorry(): void {
    nativeBridge.dispatch('T2JNGStartSorry', '');
  }

  /**
   * The ID travels as JSON: 5 becomes {"boardId":5}.
   */
  NGNGStartBoard(boardId: unknown): void {
    nativeBridge.dispatch('T2JNGStartBoard', JSON.stringify({ boardId }));
  }

  NGNGStartFeed(feedId: unknown): void {
    nativeBridge.dispatch('T2JNGStartFeed', JSON.stringify({ feedId }));
  }
}

const logMenuCode = (payload: string) => console.log('[NaverGameSDK]>>', payload);
