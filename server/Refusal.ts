/** Codes that mean the same for every command. A command's own refusals are numbered from 1 to 10. */
export const ReplyCode = {
  Good: 0,
  /** On the long connection: verify the login first. */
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

/** Thrown by a handler that says no: the player's record stays as it was. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    message: string,
  ) {
    super(message);
  }
}

/** Ends the command with a refusal unless the condition holds. */
export function demand(condition: unknown, code: number, message: string): asserts condition {
  if (!condition) throw new Refusal(code, message);
}
