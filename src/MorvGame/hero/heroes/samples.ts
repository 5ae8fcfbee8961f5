/*
 * Supplies params for opening the hero screens, each in the shape that its screen reads.
 */
import type { HeroRecord } from '#main/player/records';
import type { ScreenSamples } from '#main/ui/ScreenSample';

/**
 * The type is the second digit of the id, so '72101' gives type 2.
 */
const hero = (id: string, quality: string): HeroRecord => ({ uid: id, id, type: Number(id[1]), quality });

export const samples: ScreenSamples = {
  heroGet: { params: () => hero('71002', '3') },
  heroTpSuccess: { params: () => hero('72101', '6_4') },
  heroInfoShop: { params: () => hero('73101', '5') },
  heroUpSuccess: {
    // Level 12 after 9 makes the screen read "Lv.9 → Lv.12".
    params: () => ({
      heroInfo: { type: 4, level: 12, unlock: true, heroInfo: hero('74001', '4_2') },
      old_level: 9,
    }),
  },
  heroTipsInfo: { params: () => ['74002', 0, { x: 0, y: 200 }, '3'] },
};
