/*
 * Checks how settings are read from the launch address and from the client's configuration object,
 * and how texts are padded. The address tests build a fake window first, because the query object
 * takes its values from there when it is constructed.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { BuildTimeConstants } from '#main/core/config/BuildTimeConstants';
import { type ClientSettings, GameConfig } from '#main/core/config/GameConfig';
import { GameQueryConfig } from '#main/core/config/GameQueryConfig';

afterEach(() => {
  vi.unstubAllGlobals();
});

function openPage(search: string, hash = ''): GameQueryConfig {
  vi.stubGlobal('window', { document: {}, location: { search, hash } });
  return new GameQueryConfig();
}

describe('the launch address', () => {
  it('gives its parameters, those of the hash before the others', () => {
    // The hash wins over the search part, so lang is "kr?", with the second question mark kept. A
    // parameter without an equals sign is dropped, while "c=" stays as an empty text. A lone %E7
    // is not valid UTF-8 and is kept undecoded.
    const { data } = openPage('?a=1&b&c=&lang=en&name=%E7%8E%8B%20x&bad=%E7', '#page?lang=kr?&d=4');
    expect(data).toMatchObject({ a: '1', c: '', lang: 'kr?', name: '王 x', bad: '%E7', d: '4' });
    expect(data).not.toHaveProperty('b');
  });

  // Zero is a real margin and must stay distinct from undefined, which stands for unusable text.
  it.each([
    ['-5', undefined],
    ['abc', undefined],
    ['', undefined],
    ['0', 0],
    ['12.5', 12.5],
  ])('reads the margin "%s" as %s', (text, margin) => {
    expect(openPage(`?safeAreaTop=${text}`).safeAreaTop).toBe(margin);
  });

  it('makes a name for a player without one, new at every launch', () => {
    // A missing and an empty username are treated alike.
    const names = [openPage(''), openPage('?username=')].map((query) => query.username);
    expect(names[0]).toMatch(/^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/);
    expect(names[0]).not.toBe(names[1]);
    expect(openPage('').lang).toBe('zh');
  });
});

describe('the client settings', () => {
  const configOf = (config: Partial<ClientSettings>) => new GameConfig({ json: { config, language: {} } });

  // Only a missing value shows the defaults, which differ: the general switch is on and the native
  // one off. Numbers are turned into booleans.
  it.each([
    [undefined, true, false],
    [false, false, false],
    [0, false, false],
    [true, true, true],
    [1, true, true],
  ])('read the analytics switch %s', (value, enabled, native) => {
    const config = configOf({ thinkingDataEnabled: value, thinkingDataEnableNative: value });
    expect([config.thinkingDataEnabled, config.thinkingDataEnableNative]).toEqual([enabled, native]);
  });

  it('can not be changed', () => {
    const { data, language } = configOf({ version: '1' });
    // Assigning to a read-only property throws in module code, so a silent change is ruled out.
    expect(() => Object.assign(data, { config: {} })).toThrow();
    expect(language).toEqual(['zh']);
  });
});

it('fills texts on the left', () => {
  const constants = new BuildTimeConstants();
  // A text longer than the width is returned whole.
  expect([constants.padStart('ab', 5, ' '), constants.padStart('abcdef', 5)]).toEqual(['   ab', 'abcdef']);
});
