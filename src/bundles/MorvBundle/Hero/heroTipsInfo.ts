/*
 * Shows a name and a description in a bubble, over a screen-wide area that calls doClose when
 * tapped.
 */
import { panel } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { HeroTipsInfoCmpt, TIPS_SIZE } from '#game/hero/heroes/HeroTipsInfoCmpt';

/**
 * The bubble takes its size from the component's TIPS_SIZE, so both work with the same numbers.
 */
export default panel(HeroTipsInfoCmpt, (ui) =>
  ui.tappable(
    { ...WHOLE, transition: 'color', tap: 'doClose' },
    ui.sprite(
      'kit/panel/dark',
      { name: 'bg', node: 'bubble', w: TIPS_SIZE.width, h: TIPS_SIZE.height },
      ui.text('', { ...oneLine(580, 36), as: 'nameLabel', y: 26, color: '#ffdc78' }),
      ui.text('', { ...oneLine(580, 28), as: 'desc', y: -20 }),
    ),
  ),
);
