import { frameAt } from '#bundles/kit/art';
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { part } from '#bundles/kit/Ui';
import playerHead from '#bundles/MorvBundle/acom/playerHead';
import { fromLeft } from '#bundles/screens/social/pieces';
import { AnimationClip } from '#engine/assets';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import { RankItemCmpt } from '#game/social/ranks/RankItemCmpt';

const SWEEP_SECONDS = 0.8;

/** A light that sweeps over a medal's row; each place's follows the one above. */
function gleam(place: number): AnimationClip {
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
  return Object.assign(new AnimationClip('MorvBundle', `rankSG${place}`), { duration: to, motion });
}

export default panel(
  RankItemCmpt,
  (ui) => {
    const clips = Object.fromEntries([1, 2, 3].map((place) => [`rankSG${place}`, gleam(place)]));
    const right = { w: 230, align: 'right', overflow: 'shrink', wrap: false } as const;
    return ui.node(
      { name: 'rankRow', picture: 'kit/panel/row', w: 900, h: 140 },
      ui.sprite('', { as: 'headBg', w: 896, h: 136, ...HIDDEN }),
      ui.node({
        as: 'animationSG',
        picture: 'kit/glow',
        w: 200,
        h: 150,
        opacity: 0,
        with: [part(FrameAnimation, { clips })],
      }),
      ui.sprite('', { as: 'numIcon', ...square(136), x: -368, ...HIDDEN }),
      ui.text('', { name: 'place', as: 'num', look: 'title', x: -368, y: 2, w: 130, h: 84, fontSize: 46 }),
      ui.use(playerHead, { node: 'playerHead', x: -226, y: 2, scale: 0.86 }),
      ui.text('', { name: 'name', as: 'playerName', ...fromLeft(-150, 330, 40) }),
      ui.column(
        { x: 306, w: 230 },
        ui.text('', { name: 'score', as: 'lv', ...right, look: 'gold', h: 62, fontSize: 50 }),
        ui.text('', { name: 'unit', as: 'typeTitle', ...right, h: 34, fontSize: 26 }),
      ),
    );
  },
  () => ({
    numIcon1: frameAt('MorvBundle/rank/medal1'),
    numIcon2: frameAt('MorvBundle/rank/medal2'),
    numIcon3: frameAt('MorvBundle/rank/medal3'),
    headBg1: frameAt('MorvBundle/rank/band1'),
    headBg2: frameAt('MorvBundle/rank/band2'),
    headBg3: frameAt('MorvBundle/rank/band3'),
  }),
);
