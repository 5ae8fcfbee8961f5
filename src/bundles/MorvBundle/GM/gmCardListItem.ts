import { bare } from '#bundles/kit/Layout';

/** A skill or a card, with its id. */
export default bare((ui) =>
  ui.node(
    { picture: 'kit/panel/row', w: 1004, h: 84 },
    ui.text('', { name: 'Label', w: 960, h: 72, align: 'left', fontSize: 28, overflow: 'shrink' }),
  ),
);
