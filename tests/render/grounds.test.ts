/*
 * Checks the backgrounds that groundAt returns for a picture path: distinct soils, well-formed
 * paths, and undefined for names that aren't grounds.
 */
import { expect, it } from 'vitest';
import { chapters } from '#bundles/excel/world/campaign';
import { groundAt } from '#bundles/Map/grounds';

const ground = (name: string) => groundAt(`Sprite/Background/${name}`);

it('gives every chapter a soil of its own', () => {
  // Joined to a string, because a Set compares arrays by identity and would count equal fills as
  // different.
  const soils = chapters.map(({ id }) => ground(`bg0${id}`)!.layers[0].fill!.join());
  expect(new Set(soils).size).toBe(chapters.length);
});

it('paints the same ground for a level and for a map of that number', () => {
  expect(ground('bg3')).toEqual(ground('bg03'));
});

it.each([1, 2, 3, 4, 5, 6, 7, 8, 9, 30])('ground %i has no path that a canvas would cut short', (number) => {
  const paths = ground(`bg${number}`)!.layers.flatMap((layer) => ('path' in layer ? [layer.path] : []));
  // Comparing the filtered list with [] makes a failure print the broken paths.
  expect(paths.filter((path) => /NaN|Infinity|undefined/.test(path))).toEqual([]);
});

it.each(['bg', 'bg0', 'bg1.5', 'bgx', 'mainui'])('has no ground "%s"', (name) => {
  expect(ground(name)).toBeUndefined();
});
