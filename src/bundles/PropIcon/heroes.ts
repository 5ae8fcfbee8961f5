/** The hero's pictures in menus, all made from the figures of the outfits. */
import { avatarOf } from '#bundles/creature/heroes/avatar';
import { outfits } from '#bundles/creature/heroes/outfits';
import type { Picture } from '#engine/Picture';

const SIZE = 128;
const FIRST_NUMBER = 1000;

const inOrder = [...outfits.values()].sort((a, b) => a.role.localeCompare(b.role));

export const outfitImages = inOrder.map(({ image }) => image);

/** The whole figure, by the outfit's image with or without "_icon". */
export const outfitFigure = (name: string): Picture | undefined =>
  outfits.get(name.replace(/_icon$/, ''))?.front.still(600);

/** The item that activates an outfit. Outfits and avatars are numbered from 1000. */
export const outfitItem = (number: number): Picture | undefined =>
  inOrder[number - FIRST_NUMBER]?.front.portrait(SIZE);

/** An unknown number returns the first avatar. */
export const avatar = (number: number): Picture =>
  avatarOf(inOrder[number - FIRST_NUMBER] ?? inOrder[0], SIZE);
