/*
 * Draws one light-blue bubble that pops in, under the node name 'Bubble'.
 */
import { art, popIn } from '#bundles/battle/enemies/pieces';
import { bare } from '#bundles/kit/Layout';

export default bare((ui) =>
  ui.node(
    {},
    ui.sprite(art('bubble'), { name: 'Bubble', w: 156, h: 156, color: '#7fd8ff', with: [popIn()] }),
  ),
);
