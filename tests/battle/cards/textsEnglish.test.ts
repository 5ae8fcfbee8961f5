/*
 * Repeats the fit check of all cards in English.
 */
import { expect, it, vi } from 'vitest';
import { lang } from '#main/lang/Language';
import { expectEveryCardToFit } from '#tests/battle/cards/everyCardFits';

// Hoisted above the imports, so that the language is set before they load.
vi.hoisted(() => vi.stubGlobal('location', { search: '?en' }));

it("every card's text fits in English", async () => {
  await expectEveryCardToFit();
  expect(lang.currentLanguage).toBe('en');
}, 60_000);
