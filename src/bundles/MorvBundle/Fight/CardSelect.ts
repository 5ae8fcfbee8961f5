/*
 * Lays out the screen for picking a card, with a heading, a refresh button, a tray of skills and
 * the cards themselves. Invisible nodes for the tutorial lie over the middle card, each tied to
 * one guide id. Only `GuideAnchor` starts active; those made from `PICK_GUIDES` wait to be
 * switched on.
 */
import { CARD } from '#bundles/battle/cards/cardPictures';
import { cardList, cardScreen, skillTray, starBurst, titleRibbon } from '#bundles/battle/cards/pieces';
import { adSign, freeTag } from '#bundles/kit/adSign';
import { guideAnchor } from '#bundles/kit/guideAnchor';
import { bare } from '#bundles/kit/Layout';
import { turningRays } from '#bundles/kit/turningRays';
import { PICK_GUIDES } from '#game/battle/cards/select/CCardSelectView';
import type { GuideId } from '#game/guide/guideScript';

/**
 * Cards, star burst and tutorial anchors share this height, so an anchor keeps covering its card
 * when the row moves.
 */
const CARDS_Y = 110;

/**
 * No `x` is given to an anchor, which leaves it in the centre, and `CARD` gives it the size of a
 * card.
 */
export default bare((ui) => {
  // The tutorial always points at the middle card.
  const anchor = (name: string, guideId: GuideId, active: boolean) =>
    ui.node({ name, ...CARD, y: CARDS_Y, active, with: [guideAnchor(guideId)] });

  // The anchors are named `Guide01`, `Guide02` and so on in the order of `PICK_GUIDES`, so
  // reordering that list changes which name carries which guide.
  return cardScreen(
    ui,
    ui.node(
      { name: 'Heading', y: 650 },
      turningRays(ui, 1000, { opacity: 170 }),
      titleRibbon(ui, 'cardPickTitle'),
    ),
    ui.button(
      'cardRefresh',
      { name: 'BtnRefresh', tone: 'blue', w: 400, h: 124, y: -430, size: 54 },
      ui.node(
        { name: 'AD' },
        adSign(ui, { w: 92, h: 92, x: -186, y: 36, angle: 12 }),
        freeTag(ui, { x: -150, y: 60 }),
      ),
      ui.text('', { name: 'RemainCount', look: 'light', fontSize: 36, w: 700, y: -108 }),
    ),
    skillTray(ui, 5),
    cardList(ui, CARDS_Y),
    starBurst(ui, CARDS_Y),
    anchor('GuideAnchor', '1003', true),
    ...PICK_GUIDES.map((guideId, i) => anchor(`Guide0${i + 1}`, guideId, false)),
  );
});
