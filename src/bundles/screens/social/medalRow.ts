/*
 * Lays out a ranking row that can show a medal, a coloured band and a passing light for the first
 * three places. `medalRow` binds the pieces to the fields of `MedalRow` and gives its animation
 * one clip per place. The medal and the band start hidden, and the light is transparent until a
 * clip plays. The frames they need come from `medalFrames`.
 */
import { frameAt } from '#bundles/kit/art';
import { HIDDEN, square } from '#bundles/kit/places';
import { part, Ui } from '#bundles/kit/Ui';
import { AnimationClip } from '#engine/assets';
import type { Piece } from '#engine/layout';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import type { MedalRow } from '#game/social/ranks/MedalRow';

const SWEEP_SECONDS = 0.8;

/** A light that sweeps over a medal's row; each place's follows the one above. */
function gleam(place: number): AnimationClip {
  // Place 1 runs from 0.2 to 1 second, place 3 from 0.6 to 1.4.
  const [from, to] = [place * 0.2, place * 0.2 + SWEEP_SECONDS];
  const motion: AnimationClip['motion'] = [
    {
      field: 'x',
      keys: [
        [from, -340],
        [to, 340],
      ],
    },
    {
      field: 'opacity',
      keys: [
        [from, 0],
        [from + 0.15, 170],
        [to - 0.15, 170],
        [to, 0],
      ],
    },
  ];
  // The duration is the end time, not the sweep's length, because the keys count the wait as well.
  return Object.assign(new AnimationClip('MorvBundle', `rankSG${place}`), { duration: to, motion });
}

/** The layout of a `MedalRow`, with its place on the left. Its panel also needs `medalFrames`. */
export function medalRow<C extends MedalRow>(own: Ui<C>, w: number, ...more: Piece[]): Piece {
  const ui = Ui.sharing<MedalRow, C>(own);
  const clips = Object.fromEntries([1, 2, 3].map((place) => [`rankSG${place}`, gleam(place)]));
  // The medal and the number share this x, 82 from the left edge.
  const x = 82 - w / 2;
  return ui.node(
    { name: 'rankRow', picture: 'kit/panel/row', w, h: 140 },
    ui.sprite('', { as: 'headBg', w: w - 4, h: 136, ...HIDDEN }),
    ui.node({
      as: 'animationSG',
      picture: 'kit/glow',
      w: 200,
      h: 150,
      opacity: 0,
      with: [part(FrameAnimation, { clips })],
    }),
    ui.sprite('', { as: 'numIcon', ...square(136), x, ...HIDDEN }),
    ui.text('', { name: 'place', as: 'num', look: 'title', x, y: 2, w: 104, h: 84, fontSize: 46 }),
    ...more,
  );
}

export const medalFrames = () => ({
  numIcon1: frameAt('MorvBundle/rank/medal1'),
  numIcon2: frameAt('MorvBundle/rank/medal2'),
  numIcon3: frameAt('MorvBundle/rank/medal3'),
  headBg1: frameAt('MorvBundle/rank/band1'),
  headBg2: frameAt('MorvBundle/rank/band2'),
  headBg3: frameAt('MorvBundle/rank/band3'),
});
