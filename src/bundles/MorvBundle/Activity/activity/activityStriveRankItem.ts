/*
 * Draws a player's row in a ranking: medal, head, name and score, on the medal row that other
 * rankings can share. For the first three places it also prepares a flash of rays behind the
 * medal, which ActivityStriveRankItemCmpt can play by clip name.
 */
import { onceClip } from '#bundles/battle/wall/motion';
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { fromLeft } from '#bundles/kit/texts';
import { part } from '#bundles/kit/Ui';
import playerHead from '#bundles/MorvBundle/acom/playerHead';
import { ROW_WIDTH, SCORE } from '#bundles/screens/races/pieces';
import { medalFrames, medalRow } from '#bundles/screens/social/medalRow';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import { ActivityStriveRankItemCmpt } from '#game/events/limit/ActivityStriveRankItemCmpt';

/** The better the place, the longer its medal flashes. */
const flashes = () =>
  Object.fromEntries(
    [1, 2, 3].map((place) => [
      `rankHR${place}`,
      onceClip(1.6 - 0.3 * place, { opacity: [0, 200, 0], scale: [0.5, 1.2] }),
    ]),
  );

/**
 * The rays start at opacity 0 and their clips begin and end at 0, so they are seen only while one
 * plays. The clips are rankHR1, rankHR2 and rankHR3, with lengths of 1.3, 1.0 and 0.7.
 */
export default panel(
  ActivityStriveRankItemCmpt,
  (ui) =>
    medalRow(
      ui,
      ROW_WIDTH,
      ui.node({
        as: 'animationHR',
        picture: 'kit/rays',
        x: -358,
        ...square(200),
        opacity: 0,
        with: [part(FrameAnimation, { clips: flashes() })],
      }),
      ui.tappable({ name: 'card', tap: 'onTap', w: ROW_WIDTH, h: 140 }),
      ui.use(playerHead, { node: 'playerHead', x: -196, y: 2, scale: 0.86 }),
      ui.text('', { as: 'playerName', ...fromLeft(-120, 310, 40) }),
      ui.text('', { as: 'scoreText', ...SCORE }),
    ),
  medalFrames,
);
