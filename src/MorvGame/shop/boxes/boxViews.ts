import type { Component } from '#engine/Component';
import type { Color } from '#engine/color';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ProgressBar } from '#engine/widgets/ProgressBar';
import type { Sprite } from '#engine/widgets/Sprite';
import { GuideId } from '#game/guide/GuideId';
import { showItemIcon } from '#game/hero/growthViews';
import { type DrawPrice, fullBottles } from '#game/shop/boxes/ShopBox';
import { showWord } from '#game/shop/wordArt';
import { Utils } from '#main/core/util/Utils';
import type { BoxId } from '#main/player/boxKinds';
import { Morv } from '#main/player/Morv';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { systemConfigs } from '#main/tables/initConfig';

interface BoxStyle {
  title: string;
  /** The box's picture in the shop's list. */
  cellPicture: string;
  isRadiant: boolean;
  /** The clips of the box pop-up and of the reward pop-up. */
  openClip: string;
  rewardClip: string;
}

const style = (title: string, picture: number, openClip: string, rewardClip: string): BoxStyle => ({
  title,
  cellPicture: `宝箱${picture}`,
  isRadiant: picture % 2 === 0,
  openClip: `anim/${openClip}`,
  rewardClip: `anim/${rewardClip}`,
});

export const showStyle: Readonly<Record<BoxId, BoxStyle>> = {
  box1: style('普通宝箱', 3, 'openBox2', 'boxreward'),
  box2: style('璀璨宝箱', 4, 'openBox', 'boxreward2'),
  b30001: style('普通装备', 1, 'openBox3', 'boxreward'),
  b30002: style('璀璨装备', 2, 'openBox4', 'boxreward2'),
  b50001: style('普通宝石', 3, 'openBox2', 'boxreward3'),
  b50002: style('璀璨宝石', 4, 'openBox', 'boxreward4'),
  b70001: style('普通宝箱', 1, 'openBox5', 'boxreward5'),
  b70002: style('璀璨宝箱', 2, 'openBox6', 'boxreward5'),
};

/** The colours of qualities 1 to 7 in the shop's list. */
export const boxLevel: readonly Color[] = [
  '#ffffff',
  '#9ef243',
  '#59fffd',
  '#f940ff',
  '#ff921d',
  '#ff4040',
  '#fffc00',
];
/** The same in the pop-ups. */
export const popLevel: readonly Color[] = [
  '#ffffff',
  '#9ef243',
  '#3eefff',
  '#ff69fd',
  '#ff921d',
  '#ff4040',
  '#fffc00',
];

/** The bar of an empty bottle still shows a drop. */
const LEAST_FILL = 0.02;

export const boxArt = (name: string): string => `Activity/shangcheng/baoxiang/${name}`;
export const chestArt = (id: BoxId): string => boxArt(showStyle[id].isRadiant ? '宝箱2' : '宝箱1');
export const vaultArt = (id: BoxId): string => boxArt(showStyle[id].isRadiant ? '璀璨宝箱底' : '普通宝箱底');

/** Shows the keys held against those needed if they suffice, and otherwise the currency price. */
export function showPrice(label: Label, icon: Sprite, { currency, keys, keysHeld, byKeys }: DrawPrice): void {
  label.string = byKeys ? `${Utils.propertyNumberToString(keysHeld)}/${keys.count}` : String(currency.count);
  showItemIcon(icon, byKeys ? keys.id : currency.id);
}

export interface WishGauge {
  progress: ProgressBar;
  wishNum: Label;
  /** The mark at the level of a partly filled bottle. */
  wishM: Node;
  wishTitle: Sprite;
}

export function showWishGauge({ progress, wishNum, wishM, wishTitle }: WishGauge, id: BoxId): void {
  const bottles = fullBottles(id);
  const isFull = bottles >= 1;
  progress.progress = bottles <= 0 ? LEAST_FILL : Math.min(1, bottles);
  wishNum.string = isFull ? `+${Math.floor(bottles)}` : `${(bottles * 100).toFixed(0)}%`;
  wishM.active = !isFull;
  wishM.y = (progress.progress - 0.5) * progress.node.height;
  showWord(wishTitle, 'WishBottle');
}

/** Hides a pop-up while a hero's information is open. A hidden component stops listening, so the node listens. */
export function hideBehindHeroInfo({ node }: Component): void {
  const hide = () => (node.active = false);
  const show = () => (node.active = true);
  gameEvents.on('heroCJHide', hide);
  gameEvents.on('heroCJshow', show);
  node.once('destroy', () => {
    gameEvents.off('heroCJHide', hide);
    gameEvents.off('heroCJshow', show);
  });
}

/** At the level that unlocks the boxes, the guide leads on to setting the gem. */
export function leadToGemGuide(): void {
  if (highestPassedLevel() === systemConfigs.GemBox_Unlocking)
    Morv.mainUICtrl.openGuideNode(GuideId.setGem, true);
}
