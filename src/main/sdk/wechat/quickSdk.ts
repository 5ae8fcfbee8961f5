/**
 * Finds the operator's login object among the globals and tells whether it can log in; both
 * lookups tolerate its absence.
 */
interface QuickLogin {
  uid?: string;
  token?: string;
}

interface QuickSdk {
  login?(done: (answer?: QuickLogin & { data?: QuickLogin; message?: string }) => void): void;
}

/** The operator's login on the platform "quicksdk_wx". */
export const quickSdk = (): QuickSdk | undefined =>
  (globalThis as { QGSDK?: { QGManager?: QuickSdk } }).QGSDK?.QGManager;

export const hasQuickLogin = (): boolean => !!quickSdk()?.login;
