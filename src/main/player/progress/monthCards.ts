import { DAY } from '#main/core/time/seconds';
import { Item } from '#main/player/items/Item';

/** Ids of the table "BenefitCard". */
export const Card = {
  value: '3_1',
  privilege: '3_2',
  discountedPrivilege: '3_5',
  lifetime: '3_6',
  discountedLifetime: '3_7',
} as const;

export const CARD_DAYS = 30;

/** How long after an account's creation the lifetime card is cheaper. */
export const LIFETIME_DISCOUNT = 3 * DAY;

/** What the lifetime card adds to the workshop's coins. */
export const LIFETIME_COIN_BONUS = 0.5;

/** What the privilege card grants at its purchase. */
export const privilegeWelcome = [
  { id: Item.stamina, count: 60 },
  { id: Item.diamonds, count: 120 },
];

interface CardProduct {
  /** The expiry that a purchase extends. */
  end?: 'monthcard' | 'monthcard_special';
  /** The flag that it sets. */
  flag?: 'monthcard_sub' | 'monthcard_special_sub' | 'monthcard_lifelong';
}

/** The fields of the player's record that each card product changes. */
export const cardProducts: Readonly<Record<string, CardProduct | undefined>> = {
  '3_1': { end: 'monthcard' },
  '3_2': { end: 'monthcard_special' },
  '3_3': { end: 'monthcard', flag: 'monthcard_sub' },
  '3_4': { end: 'monthcard_special', flag: 'monthcard_special_sub' },
  '3_5': { end: 'monthcard_special' },
  '3_6': { flag: 'monthcard_lifelong' },
  '3_7': { flag: 'monthcard_lifelong' },
};

/** Returns a card's expiry after a purchase, which keeps the time that was left. */
export const extendedEnd = (end: number, today: number): number => Math.max(end, today) + CARD_DAYS * DAY;

/** The record fields of the two 30-day cards: the expiry, and the day of the last daily claim. */
export const monthCardFields = {
  [Card.value]: { end: 'monthcard', claimedOn: 'monthcardpick' },
  [Card.privilege]: { end: 'monthcard_special', claimedOn: 'monthcard_specialpick' },
} as const;

export type MonthCardId = keyof typeof monthCardFields;

export const isMonthCard = (id: string): id is MonthCardId => Object.hasOwn(monthCardFields, id);

/** What the privilege card adds to the stamina that regenerates, and to the patrol's income. */
export const privilegeBonus = { stamina: 20, patrol: 0.1 } as const;
