/** Thrown when a setting prevents the server from starting. The message is a single line for the operator. */
export class BadSetting extends Error {
  constructor(
    readonly setting: 'host' | 'port' | 'dataFolder',
    message: string,
    /** What may help, other than another value. */
    readonly remedy?: string,
  ) {
    super(message);
  }
}
