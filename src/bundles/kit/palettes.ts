import type { Colors, IconLayer, Picture } from '#engine/Picture';

/** Gradients from light at the top to dark at the bottom. */
export const palettes = {
  white: ['#ffffff', '#cdd5ee'],
  gold: ['#fff0a0', '#f7a021'],
  blue: ['#b5e4ff', '#3a8ef5'],
  red: ['#ffa89a', '#dd3149'],
  green: ['#cff7a6', '#36a546'],
  violet: ['#e7c4ff', '#8748dd'],
  ice: ['#f0fdff', '#5fc4f2'],
  fire: ['#ffe98f', '#fb5f2a'],
  brown: ['#e6bb8c', '#8f5a35'],
  steel: ['#f0f4fb', '#8590ab'],
  paper: ['#fff8e2', '#deb06a'],
  pink: ['#ffd0e4', '#ec5c99'],
  storm: ['#fffbd0', '#ffdb4a', '#a376ff'],
  dark: ['#8d86ad', '#453b68'],
  stone: ['#d9d3e6', '#7d7796'],
  bone: ['#ffffff', '#b9c0dc'],
  moss: ['#c3e0cd', '#5f8f83'],
  leaf: ['#c4ee7d', '#4b9a3a'],
  rust: ['#ffc98a', '#c4692e'],
  /** Blue hat, rosy face, white beard. */
  wizard: [
    ...['#b9c8ff', '#6f8dff', '#5b78f7', '#4b66e6', '#4058d6', '#374cc4'],
    ...['#ffd9b8', '#ffc59c', '#ffffff', '#ffffff', '#eef2ff', '#d5def6', '#b7c4e8'],
  ],
} satisfies Record<string, Colors>;

export type Palette = keyof typeof palettes;

/** An icon and its palette. */
export type Drawn = readonly [icon: string, palette: Palette];

const SIZE = 128;

/** Returns the number at the end of a picture name, or 0 if there is none. */
export const numberIn = (name: string): number => Number(/\d+$/.exec(name)?.[0] ?? 0);

/** The standard icon style: thick dark outline, lit from above, short shadow. */
export function drawn([icon, palette]: Drawn, more: Partial<IconLayer> = {}, size = SIZE): Picture {
  const layer = {
    icon,
    fill: palettes[palette],
    outline: size / 26,
    drop: size / 32,
    size: size * 0.9,
    ...more,
  };
  return { width: size, height: size, bleed: size / 16, layers: [layer] };
}
