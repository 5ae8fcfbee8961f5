import { type Drawing, put } from '#bundles/art/shapes';
import { banner, crossedSwords, hornedSkull, shield } from '#bundles/icons/arms';
import { chest, openChest, present } from '#bundles/icons/chests';
import {
  alarmClock,
  backpack,
  bell,
  calendar,
  castle,
  checklist,
  cog,
  friends,
  keep,
  letter,
  partyPopper,
  priceTag,
  stall,
  treasureMap,
  trophy,
  wishTree,
} from '#bundles/icons/city';
import { flask, podium, starShield, wingedGift } from '#bundles/icons/entries';
import { gear } from '#bundles/icons/gear';
import { diamond } from '#bundles/icons/gems';
import { mask, scroll } from '#bundles/icons/goods';
import { medal } from '#bundles/icons/money';
import { heart, plumpStar } from '#bundles/icons/signs';

/** The pages of the main screen. */
export const tabs: Readonly<Record<string, Drawing>> = {
  shop: stall,
  equip: [
    put([0, 0, 0, 1.16], crossedSwords),
    put([0, 6, 0, 0.66], shield('blue', put([0, 0, 0, 0.42], plumpStar('yellow')))),
  ],
  city: castle,
  castle: keep,
  challenge: hornedSkull,
};

/** The permanent buttons around the city. */
export const cityButtons: Readonly<Record<string, Drawing>> = {
  rank: trophy(),
  task: scroll('red'),
  activity: present('red'),
  mail: letter,
  friend: friends,
  guild: banner('blue'),
  bag: backpack,
  settings: cog,
  notice: bell,
  patrol: chest('wood', 'gold'),
};

/** Event buttons by icon name. */
export const activities: Readonly<Record<string, Drawing>> = {
  activity: partyPopper,
  wish_tree: wishTree,
  th_new: priceTag,
  th: gear(4, 6)!,
  xsth: present('green', 'red'),
  limit: trophy('rose'),
  new_sign: calendar,
  seven: starShield,
  fg: openChest('red', 'gold', put([0, -16, 0, 0.62], diamond())),
  kftz: medal('gold'),
  timeLimit1: podium,
  yrj: mask,
  labour_day: treasureMap,
  skillResearch: flask,
  xrhl: wingedGift(0.5),
  survey: checklist('blue'),
  th_shop: alarmClock,
  invite: [put([0, -8, 0, 0.95], friends), put([22, 34, 0, 0.5], letter)],
  gameCircle: [put([0, -8, 0, 0.95], friends), put([24, 32, 0, 0.42], heart('red'))],
};
