/*
 * Runs the checks of tryEveryScreen with the language switched to English.
 */
import { expect, it, vi } from 'vitest';
import { lang } from '#main/lang/Language';
import { tryEveryScreen } from '#tests/ui/checks/tryEveryScreen';

// Hoisted above the imports, so modules that read the location while loading already see the
// query.
vi.hoisted(() => vi.stubGlobal('location', { search: '?en' }));

it('runs in English', () => expect(lang.currentLanguage).toBe('en'));

tryEveryScreen();
