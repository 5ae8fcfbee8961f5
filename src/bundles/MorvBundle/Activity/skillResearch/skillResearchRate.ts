/*
 * Lays out one odds line without a component, its two texts told apart by the names prize and
 * share.
 */
import { bare } from '#bundles/kit/Layout';
import { oneLine } from '#bundles/kit/texts';
import { art } from '#bundles/screens/research/pieces';

/**
 * The texts meet at x 220 without overlapping: 620 centred on -90, and 180 centred on 310.
 */
export default bare((ui) =>
  ui.node(
    { w: 880, h: 98, picture: art('slate') },
    ui.text('', { name: 'prize', x: -90, ...oneLine(620, 38), align: 'left' }),
    ui.text('', { name: 'share', x: 310, ...oneLine(180, 38), align: 'right' }),
  ),
);
