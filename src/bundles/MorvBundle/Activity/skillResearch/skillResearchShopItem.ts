/*
 * Lays out a research shop offer as an event gift row with a deal badge.
 */
import { frameAt } from '#bundles/kit/art';
import { panel } from '#bundles/kit/Layout';
import { eventGiftRow } from '#bundles/screens/fairs/offers';
import { art, dealBadge } from '#bundles/screens/research/pieces';
import { SkillResrearchShopItemCmpt } from '#game/events/research/SkillResrearchShopItemCmpt';

/**
 * The order of btnFrames matters to whoever indexes it: green is 0, gold is 1.
 */
export default panel(
  SkillResrearchShopItemCmpt,
  (ui) =>
    eventGiftRow(ui, art('glass'), dealBadge(ui, 150, { node: 'adv', x: 70, y: -28 }, { as: 'fbValue' })),
  () => ({ btnFrames: [frameAt('kit/button/green'), frameAt('kit/button/gold')] }),
);
