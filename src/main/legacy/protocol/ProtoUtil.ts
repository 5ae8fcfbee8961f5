export class ProtoUtil {
  /** The name under which `Core.message` emits a reply or a push. */
  static eventName<Id extends number>(id: Id): `Protocol_${Id}` {
    return `Protocol_${id}`;
  }
}
