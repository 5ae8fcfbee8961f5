import { Game_AccountDataMgr } from '#main/legacy/template/account/Game_AccountDataMgr';

/** What the game server has to know to find the account's role. Most of the fields are unused. */
export function roleQuestion(): (string | number)[] {
  const account = Game_AccountDataMgr.getInstance();
  return [account.getUserAccount(), '', '', account.getOSNameStr(), '', '', '', '', '', 255, 9999];
}
