/** What features do when a command is refused, by command; they get the code. */
export const protocol_error: Record<number, (code: number) => void> = {};

/** What they do about a certain code, whatever the command; they get the body. */
export const error_rsp_handle: Record<number, (body: unknown) => void> = {};
