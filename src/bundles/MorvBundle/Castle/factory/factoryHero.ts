/*
 * Draws one marching guard from a shadow, two swinging legs and a bobbing body, moved by time
 * alone.
 */
import { wave } from '#bundles/art/pen';
import { looping } from '#bundles/battle/wall/motion';
import { panel } from '#bundles/kit/Layout';
import { moved, prop } from '#bundles/scenes/staging';
import { guard, guardLeg, MARCH_COLORS } from '#bundles/screens/workshop/march';
import { FactoryHeroCmpt } from '#game/castle/workshop/patrol/FactoryHeroCmpt';

/**
 * Time for one full swing of a leg. The body's bob uses half of it, 0.4, so it rises once per
 * step.
 */
const STRIDE_SECONDS = 0.8;

export default panel(FactoryHeroCmpt, (ui) => {
  // A leg swings by up to 30 degrees about its top. The lags 0 and 0.5 keep the legs half a stride
  // apart, so one goes forward as the other goes back.
  const leg = (x: number, lag: number) =>
    ui.node(
      { x, y: 38 },
      moved((time) => ({ angle: 30 * wave(time / STRIDE_SECONDS, lag) }), prop(guardLeg, MARCH_COLORS)),
    );
  return ui.node(
    {},
    ui.sprite('kit/shadow', { w: 110, h: 28 }),
    leg(8, 0),
    leg(-10, 0.5),
    ui.node(
      { as: 'heroAnimation', with: [looping(STRIDE_SECONDS / 2, { y: [6, 11, 13, 11, 6] })] },
      prop(guard, MARCH_COLORS),
    ),
  );
});
