/** Feature callbacks for responses that have no handler, by command. */
export const Protocol: Record<number, (body: unknown) => void> = {};
