/** Quality of items and equipment. */
export enum EQuality {
  White = 1,
  Green = 2,
  Blue = 3,
  Purple = 4,
  Orange = 5,
  Red = 6,
  Gold = 7,
}

export enum EGemstoneQuality {
  EGT_White = 1,
  EGT_Green = 2,
  EGT_Blue = 3,
  EGT_Purple = 4,
  EGT_Orange = 5,
  EGT_Red = 6,
  EGT_Gold = 7,
}

/** Colours of equipment names by quality. */
export const EEquipQualityColor: Readonly<Record<number, string>> = {
  1: '#E2E2E2',
  2: '#83BE85',
  3: '#8D9FFF',
  4: '#B25FFF',
  5: '#FFEC5F',
  6: '#FF5555',
  7: '#FF55C2',
  8: '#FF55C2',
};

/** Outline colours of equipment names by quality. */
export const EEquipQualityLineColor: Readonly<Record<number, string>> = {
  1: '#000000',
  2: '#000000',
  3: '#000000',
  4: '#000000',
  5: '#000000',
  6: '#000000',
  7: '#000000',
  8: '#000000',
};
