import type { Picture } from '#engine/Picture';

/** Server states by number: maintenance, open, new. */
const serverStates = [
  ['#c3c6d4', '#8a8fa3'],
  ['#b6f58f', '#4fb84a'],
  ['#ffe98a', '#f59a26'],
];

/** The pictures that show before the login. */
export const loginPictures: Record<string, Picture> = {
  ...Object.fromEntries(
    serverStates.map((fill, i) => [
      `Sprite/Server/${i + 1}`,
      { width: 40, height: 40, bleed: 4, layers: [{ radius: 20, fill, outline: 4 }] },
    ]),
  ),
  'Sprite/Server/chosen': {
    width: 96,
    height: 140,
    bleed: 6,
    slice: [30, 30, 30, 30],
    layers: [
      { fill: ['#fff6d2', '#ffdf8f'], radius: 20, outline: 6, outlineColor: '#e08a1e', shine: 0.8, drop: 4 },
    ],
  },
};
