/** Error callbacks by command. They receive the error code. */
export const protocol_error: Record<number, (code: number) => void> = {};

/** Error callbacks by error code, for any command. They receive the response body. */
export const error_rsp_handle: Record<number, (body: unknown) => void> = {};
