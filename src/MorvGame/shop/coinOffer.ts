/** The offer of coins for an ad, made when the player runs short. */
import { owned } from '#game/city/items/purse';
import { GameTime } from '#main/core/time/GameTime';
import { COIN_AD } from '#main/net/contracts/shop';
import { MsgNames } from '#main/net/MsgNames';
import { NetworkClient } from '#main/net/NetworkClient';
import { Item } from '#main/player/items/Item';
import { hasPassed, highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';
import type { CoinAdRecord } from '#main/player/shopRecords';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import { adConfig, levelsConfig, systemConfigs } from '#main/tables/initConfig';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** Why the offer is asked for: a cost can't be paid, or the player returns to the city with few coins. */
export const CoinOfferKind = { Shortage: 1, LowBalance: 2 } as const;

export interface CoinOfferReply extends Pick<CoinAdRecord, 'coin' | 'adCoin' | 'AdCoin'> {
  coinNum?: number;
  AdStageCoin?: CoinAdRecord;
  Reward?: unknown;
  reward?: unknown;
  rewards?: unknown;
}

/**
 * Makes an amount from a reply or a table usable: undefined, text that is no number and negatives
 * give 0, while '250' gives 250.
 */
const positive = (amount: unknown): number => Math.max(0, Number(amount) || 0);
/**
 * The first field that is set wins, even at 0: `{ coin: 0, adCoin: 50 }` gives 0.
 */
const amountIn = (record?: CoinAdRecord) => record?.coin ?? record?.adCoin ?? record?.AdCoin;

export function coinsAmong(rewards: unknown): number {
  if (!Array.isArray(rewards)) return 0;
  return positive(rewards.find(({ id }) => String(id) === Item.coins)?.count);
}

/**
 * Tries the reply's own amount, then its record, then its reward list. A source that yields 0
 * passes on to the next, so `{ coin: 0, AdStageCoin: { coin: 300 } }` gives 300.
 */
export function coinsOfReply(reply: CoinOfferReply): number {
  return (
    positive(amountIn(reply) ?? reply.coinNum) ||
    positive(amountIn(reply.AdStageCoin)) ||
    coinsAmong(reply.Reward || reply.reward || reply.rewards)
  );
}

/**
 * Finds the amount without a reply: the stored record comes first, then the two level tables, then
 * the ad's own reward. The result is 0 if none has a positive amount.
 */
export function coinsAtLevel(level = highestPassedLevel()): number {
  return (
    positive(amountIn(SPlayer.Inst.hGlobal.AdStageCoin)) ||
    positive(levelsConfig.GetConfig(level)?.AdCoin) ||
    positive(ExcelMLevel.Inst.getDataById(level)?.AdCoin) ||
    coinsAmong(adConfig.GetConfig(COIN_AD)?.Reward)
  );
}

/**
 * Spares the server requests that the client can already rule out. A shortage skips the balance
 * test; a low balance must be strictly under the limit. Without a stored record, the cooldown
 * counts as over and the shows in the current UTC hour as 0.
 */
function mayAsk(kind: number): boolean {
  const { AdStageCoin } = SPlayer.Inst.hGlobal;
  const isPoor = owned(Item.coins) < systemConfigs.CoinLimitNum;
  return (
    hasPassed(systemConfigs.AdStageCoin_Unlock) &&
    (kind === CoinOfferKind.Shortage || (kind === CoinOfferKind.LowBalance && isPoor)) &&
    (AdStageCoin?.cdTime ?? 0) <= GameTime.Now &&
    (AdStageCoin?.showList?.[GameTime.UTCHours]?.count ?? 0) < systemConfigs.AdStageCoin_CD_Hour
  );
}

/** Opens the offer if the server makes one, and reports whether it did. */
export function offerCoins(kind: number, answer?: (shown: boolean) => void): void {
  if (!mayAsk(kind)) {
    answer?.(false);
    return;
  }
  // Lets one request run at a time. A call dropped here doesn't reach `answer`.
  if (NetworkClient.isPosting(MsgNames.global_getAdStageCoin, {})) return;
  NetworkClient.DoGamePostAsync(MsgNames.global_getAdStageCoin, {}, (reply) => {
    // The record is kept even if no offer is shown, since `mayAsk` reads its cooldown and hourly
    // count next time. It must be stored before `coinsAtLevel` runs, which looks there first.
    if (reply.r === 0 && reply.AdStageCoin) SPlayer.Inst.hGlobal.AdStageCoin = reply.AdStageCoin;
    const isShown = reply.r === 0 && reply.isShow === 1;
    if (isShown) {
      const coins = coinsOfReply(reply) || coinsAtLevel();
      if (kind === CoinOfferKind.Shortage) openPanel(UIe.Prefab.coinAd, coins);
      else UIMgrCmpt.Instance.openUnasked(UIe.Prefab.coinAd, coins);
    }
    answer?.(isShown);
  });
}
