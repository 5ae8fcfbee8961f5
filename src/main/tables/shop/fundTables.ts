/**
 * Fixes the seven table names as literals, so the type derived below accepts no other string.
 */
export const FUND_TABLES = [
  'GuardFoundation1',
  'GuardFoundation2',
  'GuardFoundation3',
  'GuardFoundation4',
  'MageFoundation1',
  'MageFoundation2',
  'MageFoundation3',
] as const;

export type FundName = (typeof FUND_TABLES)[number];
