/*
 * Lays out the screen of a card chest: turning rays and the chest on top, a title ribbon, the list
 * of cards and a row of buttons below. The buttons offer taking all the cards or using a key, and
 * a skip button sits under them. The cards and the plus signs between them hang on the same
 * height, `CARDS_Y`.
 */
import { CARD_PITCH, cardArt, cardList, cardScreen, titleRibbon } from '#bundles/battle/cards/pieces';
import { adSign, freeTag } from '#bundles/kit/adSign';
import { bare } from '#bundles/kit/Layout';
import { turningRays } from '#bundles/kit/turningRays';

/**
 * The plus signs sit 190 above this, at 150, so moving the cards moves them too.
 */
const CARDS_Y = -40;
const BUTTON = { w: 400, h: 130, size: 52 };
/**
 * Shared by the ad sign and the key picture, so both stick out of the upper left corner of their
 * buttons at the same tilt.
 */
const BADGE = { w: 96, h: 96, x: -184, y: 40, angle: 12 };

/**
 * The plus signs stand at half a `CARD_PITCH` either side of the centre, (1 - 1.5) and (2 - 1.5),
 * which is midway between neighbours in a centred row of three cards.
 */
export default bare((ui) =>
  cardScreen(
    ui,
    turningRays(ui, 1100, { y: 680 }),
    ui.sprite(cardArt('chest'), { w: 380, h: 380, y: 700 }),
    titleRibbon(ui, 'cardChestTitle', 470),
    ui.row(
      { name: 'Layout', y: -570, gapX: 70 },
      ui.button(
        'cardTakeAll',
        { name: 'BtnRefresh', ...BUTTON, tone: 'green' },
        adSign(ui, BADGE),
        freeTag(ui, { x: -150, y: 60 }),
      ),
      ui.button(
        'cardUseKey',
        { name: 'BtnItem', ...BUTTON },
        ui.sprite('PropIcon/item/item_SkillChestKey', BADGE),
        ui.text('', { name: 'Count', look: 'light', fontSize: 36, y: -108, overflow: 'none' }),
      ),
      // Activate it to give the cards away for free.
      ui.button('cardTakeAll', { name: 'Btn', ...BUTTON, active: false }),
    ),
    ui.button('cardSkip', { name: 'skip', tone: 'dark', w: 260, h: 96, y: -790 }),
    cardList(ui, CARDS_Y),
    ui.node(
      { name: 'addList', y: CARDS_Y + 190 },
      ...[1, 2].map((n) =>
        ui.sprite('kit/icon/plus', { name: `add${n}`, w: 76, h: 76, x: (n - 1.5) * CARD_PITCH }),
      ),
    ),
  ),
);
