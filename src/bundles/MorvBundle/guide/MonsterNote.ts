import { bare } from '#bundles/kit/Layout';

/** The scouts' report. It slides in from the left and stays open to that edge. */
export default bare((ui) =>
  ui.node(
    { x: -125, y: -402 },
    ui.sprite(
      'kit/panel',
      { name: 'Sprite', x: -40, w: 900, h: 230 },
      ui.sprite('MorvBundle/guide/art/messenger', { x: -225, y: 110, w: 280, h: 280 }),
      ui.text('', {
        name: 'Label',
        x: 150,
        y: -8,
        w: 520,
        h: 160,
        fontSize: 40,
        wrap: true,
        overflow: 'shrink',
      }),
      ui.sprite(
        'kit/panel/title',
        { x: 150, y: 122, w: 400, h: 80 },
        ui.label('guide_scoutReport', { name: 'Title', look: 'title', fontSize: 40, w: 340, y: 3 }),
      ),
    ),
  ),
);
