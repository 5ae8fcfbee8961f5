// The names under which items are found in `RedPointTree`.

/** Returns a function that joins the prefix and its arguments with "_". */
export const keyMaker =
  (prefix: string) =>
  (...keys: (string | number)[]): string =>
    [prefix, ...keys].join('_');

export const RPMailRoot = 'MailRoot';
export const RPMailPrefix = 'MailPrefix';
export const RPMailKey = keyMaker(RPMailPrefix);

export const RPSweepRoot = 'SweepRoot';
export const RPRankRoot = 'RankRoot';
export const RPEquipRoot = 'EquipRoot';

export const RPChallengeRoot = 'ChallengeRoot';
export const RPChallengeAbyss = 'ChallengeAbyss';
export const RPChallengeAbyssPrefix = 'RPChallengeAbyssPrefix';
export const RPChallengeAbyssKey = keyMaker(RPChallengeAbyssPrefix);
