import { MessageManager } from '#main/core/events/MessageManager';
import { ModuleBase } from '#main/core/ModuleBase';

class Listener {
  heard = 0;

  onNews(): void {
    this.heard++;
  }

  onOther(): void {
    this.heard += 100;
  }
}

class SampleMgr extends ModuleBase {}

/** Exercises the code that depends on names at run time. */
export function useNames() {
  const bus = MessageManager.Instance;
  const listener = new Listener();
  bus.on('test:b', listener.onNews.bind(listener), listener);
  bus.on('test:b', listener.onOther.bind(listener), listener);
  // `bind` returns a new function each time, so the listener is matched by name.
  bus.off('test:b', listener.onOther.bind(listener), listener);
  bus.dispatchEvent('test:b');
  return { heard: listener.heard, group: new SampleMgr().eventGroupName };
}
