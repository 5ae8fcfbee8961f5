/** Codes that mean the same for every command. Each command numbers its own refusals from 1. */
export const ReplyCode = {
  Good: 0,
  /** On the long connection: verify the login first. */
  VerifyAgain: -1,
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
