import type { Pictures } from '#bundles/screens/index';

export const pictures: Pictures = {
  'Gems/tag': () => ({
    width: 132,
    height: 36,
    layers: [{ radius: 18, fill: ['#5b86f2e8', '#3a54b8e8'], outline: 3 }],
  }),
  'Gems/chosen': () => ({
    width: 154,
    height: 154,
    bleed: 6,
    layers: [{ radius: 24, fill: ['#1b173040'], outline: 7, outlineColor: '#ffd54a' }],
  }),
};
