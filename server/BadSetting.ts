/** Thrown when the server can't start with a setting. The message is one line for whoever started it. */
export class BadSetting extends Error {
  constructor(
    readonly setting: 'host' | 'port' | 'dataFolder',
    message: string,
  ) {
    super(message);
  }
}
