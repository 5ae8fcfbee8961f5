import { loginPictures } from '#bundles/MorvBundle/loginPictures';
import { citySky } from '#bundles/scenes/city';
import type { Picture } from '#engine/Picture';

/** Pictures that belong to no other bundle: scenes and main screen icons. */
export const pictures: Record<string, Picture> = {
  'Sprite/Background/mainui': citySky,
  ...loginPictures,
  'Sprite/Tab/bar': {
    width: 96,
    height: 240,
    slice: [20, 20, 20, 20],
    layers: [
      { radius: 0, fill: ['#1b1730'] },
      { radius: 0, fill: ['#fff1a0'], inset: [0, 5, 0, 0] },
      { radius: 0, fill: ['#f5b030'], inset: [0, 9, 0, 0] },
      { radius: 0, fill: ['#1b1730'], inset: [0, 15, 0, 0] },
      { radius: 0, fill: ['#4c3f86', '#33295e', '#221b3a'], inset: [0, 19, 0, 0] },
    ],
  },
};
