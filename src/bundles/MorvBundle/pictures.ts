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
    layers: [{ radius: 0, fill: ['#3b3063', '#221b3a'], outline: 6 }],
  },
};
