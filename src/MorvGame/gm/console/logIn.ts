import { C2S } from '#main/net/C2S';
import { LoginInfo } from '#main/net/LoginInfo';
import { HttpLogin } from '#main/net/requests/loginRequests';

/**
 * Makes an account the one that all requests are sent for, and resolves to the reason if that fails. An answer
 * that comes after the abort changes nothing.
 */
export function logIn(account: string, sid: number, signal: AbortSignal): Promise<string | undefined> {
  return new Promise((resolve) => {
    const fields = { ...LoginInfo.loginInfo, uid: account, code: account, sid };
    const request = HttpLogin.f(
      fields,
      ({ jsonData }) => {
        if (jsonData.error_code) resolve(jsonData.error_code);
        else resolve(LoginInfo.token && LoginInfo.open_id === account ? undefined : 'invalid token');
      },
      () => !signal.aborted,
    );
    request.failCallback = () => resolve('login failed');
    C2S.c2h(request);
  });
}
