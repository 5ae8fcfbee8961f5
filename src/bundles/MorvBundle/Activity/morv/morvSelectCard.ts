/*
 * Lays out one card of the deck builder, tappable over its whole face, with icon, name and
 * description. Two full-size overlays mark a card as taken or excluded, and a small tag marks a
 * skill card.
 */
import { ink } from '#bundles/kit/colors';
import { panel } from '#bundles/kit/Layout';
import type { LayoutText } from '#bundles/kit/options';
import { square } from '#bundles/kit/places';
import { DECK_CARD } from '#bundles/screens/morv/pictures';
import { morvArt } from '#bundles/screens/morv/pieces';
import { MorvSelectCardCmpt } from '#game/modes/morv/deck/MorvSelectCardCmpt';

/**
 * The name shrinks to fit its 180 by 96 box. The description's maximum width equals the 268 of the
 * node around it, so change both together.
 */
export default panel(MorvSelectCardCmpt, (ui) => {
  // Both strips use this caption and pass a width smaller than their own, 108 in 124 and 170 in
  // 190, to keep the text off the edges.
  const caption = (text: LayoutText, w: number) =>
    ui.label(text, { look: 'light', fontSize: 28, w, h: 40, y: 3, wrap: false });
  return ui.tappable(
    { name: 'card', ...DECK_CARD, tap: 'onTap' },
    ui.sprite('', { as: 'bg', ...DECK_CARD }),
    ui.sprite('', { as: 'icon', ...square(86), x: -93, y: 99 }),
    ui.text('', {
      as: 'label',
      look: 'light',
      fontSize: 32,
      w: 180,
      h: 96,
      x: 46,
      y: 99,
      wrap: true,
      overflow: 'shrink',
    }),
    ui.node(
      { w: 268, h: 162, y: -45 },
      ui.rich('', { as: 'desc', color: ink, maxWidth: 268, align: 'center' }),
    ),
    ui.sprite(
      morvArt('taken'),
      { node: 'checkmask', ...DECK_CARD },
      ui.sprite('kit/stamp/done', { ...square(64), x: 126, y: -152 }),
    ),
    ui.sprite('kit/tag', { node: 'fg', w: 124, h: 46, y: -156 }, caption('morv_skillCard', 108)),
    ui.sprite(
      morvArt('veil'),
      { node: 'huchi', ...DECK_CARD },
      ui.sprite('kit/mark', { w: 190, h: 50, y: -154 }, caption('morv_excluded', 170)),
    ),
  );
});
