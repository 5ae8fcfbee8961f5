/*
 * Builds the lure flag trap: a wide trigger of 200 in its own collision group, a flag under
 * `Idle`, and under `Active` a turning reach with closing rings.
 */
import { COVER, dropped, trapArt, trigger } from '#bundles/battle/traps/looks';
import { looping } from '#bundles/battle/wall/motion';
import { bare } from '#bundles/kit/Layout';
import { CollisionGroup } from '#main/core/CollisionGroup';

/**
 * First and last keyframes match, so the loop has no jump.
 */
const waving = looping(0.7, { scaleX: [1, 0.86, 1, 0.93, 1], angle: [0, 5, 0, -4, 0] });

/** Rings close in on the flag, the way that the enemies will walk. */
const lure = (seconds: number) => looping(seconds, { scale: [1, 0.7, 0.4, 0.1], opacity: [0, 190, 150, 0] });

/**
 * The cloth's anchor lies near its left edge, so it swings from the pole. The pole comes after it
 * and covers the seam.
 */
export default bare((ui) =>
  ui.node(
    { with: [trigger(200, CollisionGroup.explosiveFlag)] },
    ui.node(
      { name: 'Active', active: false },
      ui.sprite(trapArt('reach'), { ...COVER, color: '#ff6b6b', with: [looping(16, { angle: [0, 360] })] }),
      ui.sprite(trapArt('ring'), { ...COVER, color: '#ffb060', with: [lure(1.1)] }),
    ),
    ui.node(
      { name: 'Idle', y: 30 },
      ...dropped(
        ui,
        90,
        ui.sprite(trapArt('cloth'), { w: 140, h: 140, y: 132, anchor: [0.04, 0.5], with: [waving] }),
        ui.sprite(trapArt('pole'), { w: 260, h: 260, y: 82 }),
      ),
    ),
  ),
);
