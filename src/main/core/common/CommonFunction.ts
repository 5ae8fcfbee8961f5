/*
 * Gathers the common helper modules under one import path and adds thin wrappers of its own. The
 * wrappers hand their work on to the text filler, the string utilities and the command socket
 * found on `features`, and hold no state themselves.
 */
import type { Node } from '#engine/Node';
import { features } from '#main/core/features';
import { StringUtil } from '#main/core/util/StringUtil';
import { fillText } from '#main/lang/textByKey';

export * from '#main/core/common/bigNumbers';
export * from '#main/core/common/clones';
export * from '#main/core/common/fixed';
export * from '#main/core/common/motions';
export * from '#main/core/common/nodes';
export * from '#main/core/common/screen';
export { getSevendayBtnState, getSevendayItem } from '#main/core/common/templateHub';
export * from '#main/core/common/times';
export * from '#main/core/common/values';
export { textByIndex, textByKey } from '#main/lang/textByKey';

/** Fills the placeholders of the given text. */
export function textByKeyConfig(text: string, ...values: unknown[]): string {
  console.log('[CommonFunction>format]>>', ...values);
  return fillText(text, values);
}

type Callback = (reply: unknown) => void;

/**
 * This merges a property into the type only and creates no object. `sendMessage` relies on
 * `features.commandSocket` being present when it runs.
 */
declare module '#main/core/features' {
  interface Features {
    /** The legacy socket. The first command loads the legacy layer. */
    commandSocket: { send(command: number, body: unknown, callback?: Callback): void };
  }
}

/** Sends a command over the legacy socket, reconnecting first if needed. */
export function sendMessage(body: unknown, command: number, callback?: Callback): void {
  // The order differs: callers pass the body first, the socket takes the command first.
  features.commandSocket.send(command, body, callback);
}

export function PrefixInteger(value: number | string, width: number): string {
  return StringUtil.prefixInteger(value, width);
}

/**
 * Returns the same node, not a copy, so changes to the result also show on the argument.
 */
export function extend(node: Node): Node {
  return node;
}
