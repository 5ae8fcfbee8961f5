/*
 * Builds the mine: a trigger of 72, a scorch mark, and a body with a blinking red light.
 */
import { dropped, scorched, trapArt, trigger } from '#bundles/battle/traps/looks';
import { looping } from '#bundles/battle/wall/motion';
import { bare } from '#bundles/kit/Layout';

/**
 * The light peaks a quarter into each 1.2 seconds and stays dark for the second half.
 */
const blinking = looping(1.2, { opacity: [0, 255, 0, 0, 0] });

export default bare((ui) =>
  ui.node(
    { with: [trigger(72)] },
    scorched(ui),
    ui.node(
      { name: 'Idle' },
      ...dropped(
        ui,
        100,
        ui.sprite(trapArt('mine'), { w: 104, h: 104 }),
        ui.sprite('kit/glow', { w: 84, h: 84, y: 16, color: '#ff3a3a', glow: true, with: [blinking] }),
      ),
    ),
  ),
);
