/** A request over the legacy socket. */
export class CRequest {
  private readonly _params: unknown[] = [];

  constructor(private readonly _protocolId: number) {}

  get protocolId(): number {
    return this._protocolId;
  }

  get params(): unknown[] {
    return this._params;
  }

  /** Replaces the body. */
  toArray(...values: unknown[]): void {
    this._params.splice(0, this._params.length, ...values);
  }
}
