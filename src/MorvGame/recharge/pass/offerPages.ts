/*
 * Numbers the offer pages and decides which are unlocked: `gateOf` finds a page's gate in the
 * tables, and `isOfferPageOpen` checks it against the player's progress.
 */
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { foundationTypeConfig, systemConfigs } from '#main/tables/initConfig';

/** Also the sub ids of `Badge.SpecialOffers`. */
export const OfferPage = { cards: 1, pass: 2, guardFund: 3, mageFund: 4 } as const;

export const FUND_OF_PAGE: Readonly<Record<number, string>> = {
  [OfferPage.guardFund]: '1',
  [OfferPage.mageFund]: '2',
};

/** Whether the player has unlocked a page's tab. */
export const isOfferPageOpen = (page: number): boolean => hasPassed(gateOf(page));

function gateOf(page: number): number {
  if (page === OfferPage.cards) return systemConfigs.Privileges_Unlocking;
  if (page === OfferPage.pass) return systemConfigs.War_Order_Unlocking;
  // Without a fund row the gate is infinite, beyond what finite progress can reach.
  return foundationTypeConfig.GetConfig(FUND_OF_PAGE[page])?.condition.value ?? Number.POSITIVE_INFINITY;
}
