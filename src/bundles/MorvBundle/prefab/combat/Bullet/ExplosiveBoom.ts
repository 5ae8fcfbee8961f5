/*
 * Builds the explosive charge trap: a contact trigger of 50, a scorch mark, and an `Idle` node
 * with the charge, its ping and fuse sparks.
 */
import { dropped, emitter, fuseSparks, ping, scorched, trapArt, trigger } from '#bundles/battle/traps/looks';
import { bare } from '#bundles/kit/Layout';

export default bare((ui) =>
  ui.node(
    { with: [trigger(50)] },
    scorched(ui),
    ui.node(
      { name: 'Idle' },
      ping(ui, '#ff6b6b'),
      ...dropped(
        ui,
        110,
        ui.sprite(trapArt('charge'), { w: 132, h: 132, y: 20 }),
        emitter(ui, fuseSparks, 42, 52),
      ),
    ),
  ),
);
