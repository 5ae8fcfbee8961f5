/*
 * Shows a single gem card in the middle of an otherwise clear, tappable screen.
 */
import { bare } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { gemCard } from '#bundles/screens/gems/inlay';

/**
 * Sizes both the holder and the card. The 530 wide text leaves 20 free on either side, so a
 * narrower card needs narrower text.
 */
const CARD = { w: 570, h: 440 };

/** A tap anywhere closes it. */
export default bare((ui) =>
  ui.node(
    WHOLE,
    ui.tappable({ name: 'closeBtn', ...WHOLE }),
    ui.node(
      { name: 'bg', ...CARD },
      gemCard(ui, CARD, {
        icon: { x: -140, y: 112 },
        name: { x: 130, y: 116, w: 270, h: 96 },
        quality: { x: 130, y: 48, w: 270, h: 36 },
        text: { y: -114, w: 530, h: 170 },
        align: 'center',
      }),
    ),
  ),
);
