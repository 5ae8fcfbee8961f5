/** Handles the responses to one command. */
export interface ProtocolHandler {
  parsingData(body: unknown, id: number): void;
}

/** Handler classes by command. Each registers itself when its module loads. */
export class ProtocolMap {
  static readonly mapTable = new Map<number, new () => ProtocolHandler>();
}
