import { part } from '#bundles/kit/Ui';
import { AnimationClip } from '#engine/Asset';
import type { Part } from '#engine/layout';
import { FrameAnimation, type MotionTrack } from '#engine/motion/FrameAnimation';

/** For each animated field, its values at equal steps through the clip. */
export type Steps = Partial<Record<MotionTrack['field'] | 'scale', readonly number[]>>;

/** Starts its clip over whenever its node is shown, so it suits pooled nodes. */
export class AutoAnimation extends FrameAnimation {
  override onEnable(): void {
    super.onEnable();
    this.play();
  }
}

function clipOf(duration: number, loop: boolean, { scale, ...rest }: Steps): AnimationClip {
  const fields = scale ? { scaleX: scale, scaleY: scale, ...rest } : rest;
  const motion = Object.entries(fields).map(([field, values]) => ({
    field,
    keys: values.map((value, i) => [(duration * i) / (values.length - 1), value]),
  }));
  return Object.assign(new AnimationClip('', 'motion'), { duration, loop, motion });
}

const animated = (seconds: number, loop: boolean, steps: Steps): Part =>
  part(AutoAnimation, { defaultClip: clipOf(seconds, loop, steps) });

/** A looping clip, for an animation that code starts. */
export const loopingClip = (seconds: number, steps: Steps): AnimationClip => clipOf(seconds, true, steps);

export const onceClip = (seconds: number, steps: Steps): AnimationClip => clipOf(seconds, false, steps);

/** A motion that plays each time the node is shown. */
export const once = (seconds: number, steps: Steps): Part => animated(seconds, false, steps);

export const looping = (seconds: number, steps: Steps): Part => animated(seconds, true, steps);
