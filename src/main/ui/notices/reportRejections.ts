/*
 * Replaces `console.error` with a wrapper that logs first and then looks at the first argument.
 * Only an object with both `promise` and `reason` goes on to the tip and the network report.
 */
import { ready } from '#main/lang/TextKey';
import { NetworkClient } from '#main/net/NetworkClient';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

interface Rejection {
  promise: Promise<unknown>;
  reason: { message?: string; stack?: string } | undefined;
}

/** Shows the player, and reports, unhandled promise rejections that reach `console.error`. */
export function reportRejections(): void {
  const write = console.error;
  console.error = (...args: unknown[]) => {
    write.apply(console, args.slice(0, 5));
    const [first] = args;
    if (!isRejection(first)) return;
    TipsMgr.show(ready(`Captured error: ${first.reason?.message}`));
    // The stack is sent as one line, with "--" for each line break; without a stack it is an empty
    // string.
    const stack = (first.reason?.stack ?? '').replaceAll('\n', '--');
    NetworkClient.ddreport('GameError', '90001', stack);
  };
}

function isRejection(value: unknown): value is Rejection {
  return typeof value === 'object' && value !== null && 'promise' in value && 'reason' in value;
}
