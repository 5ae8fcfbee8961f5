import type { FrameAnimation } from '#engine/motion/FrameAnimation';
import { PoolSystem } from '#main/core/assets/PoolSystem';

/** The look that was requested last for each animation, so that a slow load can't replace a later one. */
const wanted = new WeakMap<FrameAnimation, string>();

/** Plays the circle of a rune, or the basic circle. The animation keeps the clips that it has loaded. */
export function playLook(animation: FrameAnimation, id: string): void {
  if (wanted.get(animation) === id && animation.getState(id)?.isPlaying) return;
  wanted.set(animation, id);
  if (animation.getState(id)) {
    animation.play(id);
    return;
  }
  PoolSystem.Inst.getAnimationClip('ui', `Circle/anim/${id}/${id}`, (error, clip) => {
    if (!clip) return console.error(error);
    if (!animation.isValid) return;
    animation.addClip(clip, id);
    if (wanted.get(animation) === id) animation.play(id);
  });
}
