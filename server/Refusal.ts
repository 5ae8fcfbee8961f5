/** Codes shared by all commands. Command-specific refusals use 1 to 10. */
export const ReplyCode = {
  Good: 0,
  /** WebSocket only: the login must be verified first. */
  VerifyAgain: -1,
  NotEnough: 11,
  NotOwned: 12,
  Locked: 13,
  UsedUp: 14,
  AtHighest: 15,
  InUse: 16,
  NotPossible: 17,
  TooSoon: 18,
  Malformed: 400,
  LoggedInElsewhere: 401,
  UnknownCommand: 404,
  Broken: 500,
} as const;

/** Thrown by a handler to reject a command. The player's record is left unchanged. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    message: string,
  ) {
    super(message);
  }
}

/** Throws a `Refusal` unless the condition holds. */
export function demand(condition: unknown, code: number, message: string): asserts condition {
  if (!condition) throw new Refusal(code, message);
}
