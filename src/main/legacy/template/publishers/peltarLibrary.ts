/**
 * Types the part of the platform's library that the adapter calls, and creates the library from a
 * global class.
 */
interface Outcome<Result = unknown> {
  success(result: Result): void;
  fail(fault?: { code?: number }): void;
}

export interface PeltarAccount {
  user_id: string;
  token: string;
  display_name: string;
  avatar: string;
}

/** What the adapter uses of the platform's library. */
export interface PeltarLibrary {
  init(request: { option: object } & Outcome): void;
  login(request: Outcome<PeltarAccount>): void;
  logout(request: Outcome): void;
  pay(request: { pay_info: object } & Outcome): void;
  updateRoleInfo(request: { roleInfo: object } & Outcome): void;
}

interface LibraryGlobals {
  SorrelbySDK: new (runtime: string) => PeltarLibrary;
}

/**
 * The global class is looked up at the call, not at import, so its script has to have run by then;
 * otherwise `new` throws a TypeError.
 */
export const createPeltarLibrary = (runtime: string): PeltarLibrary =>
  new (globalThis as unknown as LibraryGlobals).SorrelbySDK(runtime);
