import { system } from '#engine/system';
import { EventDispatcher } from '#main/core/events/EventDispatcher';
import { EventName } from '#main/core/events/EventName';
import { BaseSDK } from '#main/sdk/BaseSDK';

/** Base class of the SDKs whose logout restarts the game. */
export class RestartingSDK extends BaseSDK {
  override sdkLogout(): void {
    this.changeAccount();
    system.restart();
  }

  override logout(): void {
    this.sdkLogout();
  }

  override changeAccount(): void {
    EventDispatcher.emit(EventName.EN_LOGOUT);
  }
}
