import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { type ProtocolHandler, ProtocolMap } from '#main/legacy/protocol/ProtocolMap';
import { ProtoUtil } from '#main/legacy/protocol/ProtoUtil';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { at, type Field } from '#main/legacy/protocol/replies/fields';

/** Fields by name. A number is the position of a value that is kept as it arrives. */
type Fields = Readonly<Record<string, number | Field<unknown>>>;
type Values<F> = { -readonly [K in keyof F]: F[K] extends Field<infer T> ? T : unknown };

interface Options<B> {
  /** Logs every body before reading it. */
  logsBody?: boolean;
  /** Logs each response once its event has been emitted, if the debug switch is on. */
  logsEnd?: boolean;
  base?: new () => B;
}

/** Registers a handler class for a command when its module loads. */
export function answers(id: protocol_id) {
  return (Handler: new () => ProtocolHandler): void => {
    ProtocolMap.mapTable.set(id, Handler);
  };
}

/**
 * Creates the base of a handler class. The handler copies each response into its fields, updates the
 * player's data in `store`, and emits itself as "Protocol_<id>".
 */
export function reply<F extends Fields, B extends object = object>(fields: F, options: Options<B> = {}) {
  const { logsBody, logsEnd, base = Object } = options;
  const sources = Object.entries(fields).map(
    ([name, field]) => [name, typeof field === 'number' ? at<unknown>(field) : field] as const,
  );

  class Reply extends (base as new () => object) {
    constructor() {
      super();
      for (const [name, field] of sources) Reflect.set(this, name, field.create());
    }

    parsingData(body: readonly unknown[], id: number): void {
      const trace = `[${this.constructor.name}>parsingData]>>`;
      if (logsBody) console.log(trace, body);
      for (const [name, field] of sources) Reflect.set(this, name, field.read(body, Reflect.get(this, name)));
      this.store(body);
      this.publish(id);
      if (logsEnd && DebugSwitch.isPrintProtocol) console.log(`${trace}<${id} ${protocol_id[id]}>处理完毕!`);
    }

    /** Updates the player's data, so that listeners find it changed. */
    store(_body: readonly unknown[]): void {}

    publish(id: number): void {
      Core.message.dispatchEvent(ProtoUtil.eventName(id), this);
    }
  }
  return Reply as unknown as new () => Reply & Values<F> & B;
}
