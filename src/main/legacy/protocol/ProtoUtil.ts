export class ProtoUtil {
  /** Returns the event name under which `Core.message` emits a response or push. */
  static eventName<Id extends number>(id: Id): `Protocol_${Id}` {
    return `Protocol_${id}`;
  }
}
