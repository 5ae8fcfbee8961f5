/*
 * Builds the goblin bomb: a goblin with a lit fuse, an initially empty `time` text, and a scorch
 * mark.
 */
import { dropped, emitter, fuseSparks, scorched, trapArt, trigger } from '#bundles/battle/traps/looks';
import { looping } from '#bundles/battle/wall/motion';
import { bare } from '#bundles/kit/Layout';
import { CHAIN_REACH } from '#game/skills/traps/LineGoblin';
import { CollisionGroup } from '#main/core/CollisionGroup';

/**
 * Starts and ends upright at normal height, so the loop runs without a jump.
 */
const giggling = looping(0.5, { angle: [0, 7, 0, -7, 0], scaleY: [1, 1.05, 1, 1.05, 1] });

/**
 * The root's trigger is tiny; the `boom` child carries the reach for chains, shared with
 * `LineGoblin` through `CHAIN_REACH`.
 */
export default bare((ui) =>
  ui.node(
    { with: [trigger(1)] },
    ui.node({ name: 'boom', with: [trigger(CHAIN_REACH, CollisionGroup.explosiveGoblin)] }),
    scorched(ui),
    ui.node(
      { name: 'Idle' },
      ...dropped(
        ui,
        100,
        ui.sprite(
          trapArt('goblin'),
          { w: 144, h: 144, y: 18, with: [giggling] },
          emitter(ui, fuseSparks, 48, 40),
        ),
      ),
      ui.text('', { name: 'time', x: -14, y: 92, bitmap: true, fontSize: 62, color: '#ffe65e' }),
    ),
  ),
);
