/*
 * Builds the floating number shown in battle, with three texts under one animated node. The clips
 * differ in length, size and tilt, and moving the parent carries all three texts along.
 */
import { clipOf, scaling } from '#bundles/battle/enemies/pieces';
import { bare } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import type { AnimationClip } from '#engine/assets';
import { FrameAnimation, type MotionTrack } from '#engine/motion/FrameAnimation';
import { AnimationCtrl } from '#main/core/view/AnimationCtrl';

/** Pops to `peak`, settles at `size`, and fades while it rises. */
function float(seconds: number, peak: number, size: number, rise: number, tilt = 0): AnimationClip {
  // Keys have to stay in order of time, so seconds * 0.7 must come after 0.16. For 0.65 seconds
  // the fade starts at 0.455.
  const motion: MotionTrack[] = [
    ...scaling([
      [0, size * 0.6],
      [0.06, peak],
      [0.16, size],
      [seconds * 0.7, size],
      [seconds, size * 0.8],
    ]),
    {
      field: 'y',
      keys: [
        [0, 0],
        [0.12, rise * 0.7],
        [seconds, rise],
      ],
    },
    {
      field: 'opacity',
      keys: [
        [seconds * 0.7, 255],
        [seconds, 0],
      ],
    },
    {
      field: 'angle',
      keys: [
        [0, -tilt],
        [0.16, tilt],
      ],
    },
  ];
  return clipOf('float', motion);
}

/**
 * The last one grows largest, to a peak of 2, and alone swings, from -5 to 5 degrees.
 */
const clips = {
  floatingDigital: float(0.65, 1.3, 1, 34),
  floatingDigitalCrit: float(0.8, 1.6, 1.15, 34),
  floatingDigitalCrith: float(0.8, 2, 1.45, 34, 5),
};

/**
 * Spread first below, so that a text can override the font size.
 */
const text = { bitmap: true, fontSize: 44, lineHeight: 44, overflow: 'none' } as const;

export default bare((ui) =>
  ui.node(
    {},
    ui.node(
      { name: 'Animation', with: [part(FrameAnimation, { clips }), part(AnimationCtrl)] },
      ui.text('', { name: 'Label', ...text }),
      ui.text('', { name: 'Label01', ...text, fontSize: 40 }),
      ui.text('', { name: 'Crit', ...text, fontSize: 24, y: 32, color: '#ff6a4d' }),
    ),
  ),
);
