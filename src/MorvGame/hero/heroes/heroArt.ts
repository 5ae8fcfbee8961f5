import { AnimationClip, type SpriteFrame } from '#engine/assets';
import { RES } from '#main/ui/RES';

export const DEFAULT_HEAD = 'head_1003';

/** The heads that aren't named after their hero's id. */
const numberedHeads = {
  71001: 1003,
  71002: 1004,
  72001: 1006,
  72002: 1005,
  73001: 1008,
  73002: 1007,
  74001: 1010,
  74002: 1009,
};

const laterHeroes = [71, 72, 73, 74].flatMap((type) => ['003', '004', '101'].map((n) => `${type}${n}`));

/** Head image names by hero id. */
export const heads: Readonly<Record<string, string>> = Object.fromEntries(
  [...Object.entries(numberedHeads), ...laterHeroes.map((id) => [id, id])].map(([id, n]) => [
    id,
    `head_${n}`,
  ]),
);

export const heroAnimations: Readonly<Record<string, { frames: number; perSecond: number }>> = {
  idle: { frames: 3, perSecond: 4 },
  run: { frames: 2, perSecond: 2 },
  hit: { frames: 3, perSecond: 3 },
};

/** Builds a clip from the numbered frames in a folder. Returns undefined if there are none. */
export async function loadClip(folder: string, name: string): Promise<AnimationClip | undefined> {
  const animation = heroAnimations[name];
  if (!animation) return undefined;
  const frames: SpriteFrame[] = [];
  for (let i = 0; i < animation.frames; i++) {
    const frame = await RES.loadImgAsync(`${folder}/${i}`);
    if (!frame) {
      console.log('Monster frame is null', `${folder}/${i}`);
      break;
    }
    frames.push(frame);
  }
  if (frames.length === 0) return undefined;
  const duration = frames.length / animation.perSecond;
  return Object.assign(new AnimationClip('formalUI', folder, name), { frames, duration });
}
