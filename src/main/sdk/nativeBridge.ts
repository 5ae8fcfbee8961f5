import { EventBus } from '#engine/EventBus';

/** The native app around the client. It installs itself as `nativeShell` and speaks through `receive`. */
interface NativeShell {
  dispatch(event: string, payload: string): void;
}

const received = new EventBus();

/** Named events with one text each, to and from the native shell. */
export const nativeBridge = {
  dispatch(event: string, payload: string): void {
    (globalThis as { nativeShell?: NativeShell }).nativeShell?.dispatch(event, payload);
  },
  on(event: string, handler: (payload: string) => void): void {
    received.on(event, handler);
  },
  receive(event: string, payload: string): void {
    received.emit(event, payload);
  },
};
