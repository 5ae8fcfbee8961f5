export interface PacketRequest {
  /** The protocol's name, such as "heartbeat". */
  name: string;
  /** The client's number for this request; the answer carries it back. */
  session: number;
  args: Record<string, unknown>;
}

/** Turns the long connection's packets into records and back. Frames and logins are not its concern. */
export interface PacketCodec {
  /** Reads one client message. Throws on bytes that are no request. */
  decode(bytes: Uint8Array): PacketRequest;
  encodeAnswer(request: PacketRequest, answer: object): Uint8Array;
  /** @param tag the push's number, which names its handler on the client */
  encodePush(tag: number, body: object): Uint8Array;
}
