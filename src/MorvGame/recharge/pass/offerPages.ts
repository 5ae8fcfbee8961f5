/** Also the sub ids of `Badge.SpecialOffers`. */
export const OfferPage = { cards: 1, pass: 2, guardFund: 3, mageFund: 4 } as const;

export const FUND_OF_PAGE: Readonly<Record<number, string>> = {
  [OfferPage.guardFund]: '1',
  [OfferPage.mageFund]: '2',
};
