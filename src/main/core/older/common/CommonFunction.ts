/*
 * Gathers the helpers of the neighbouring modules under a single import path and adds three small
 * functions of its own. Filling and prefixing are passed on to fillText and StringUtil, so their
 * rules apply here unchanged.
 */
import type { Node } from '#engine/Node';
import { StringUtil } from '#main/core/util/StringUtil';
import { fillText } from '#main/lang/textByKey';

export * from '#main/core/older/common/bigNumbers';
export * from '#main/core/older/common/clones';
export * from '#main/core/older/common/fixed';
export * from '#main/core/older/common/motions';
export * from '#main/core/older/common/nodes';
export * from '#main/core/older/common/screen';
export { getSevendayBtnState, getSevendayItem } from '#main/core/older/common/templateHub';
export * from '#main/core/older/common/times';
export * from '#main/core/older/common/values';
export { textByIndex, textByKey } from '#main/lang/textByKey';
export { sendMessage } from '#main/net/sendMessage';

/** Fills the placeholders of the given text. */
export function textByKeyConfig(text: string, ...values: unknown[]): string {
  // The values are logged on each call, but the text they go into isn't.
  console.log('[CommonFunction>format]>>', ...values);
  return fillText(text, values);
}

export function PrefixInteger(value: number | string, width: number): string {
  return StringUtil.prefixInteger(value, width);
}

/**
 * Hands back the very node it was given, so a change to the result is a change to the argument.
 */
export function extend(node: Node): Node {
  return node;
}
