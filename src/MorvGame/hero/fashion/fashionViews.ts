/** Texts and pictures that the fashion screens share. */
import type { Node } from '#engine/Node';
import { Sprite } from '#engine/widgets/Sprite';
import { costMarkup } from '#game/city/items/costMarkup';
import { attributeText } from '#game/hero/circle/circleViews';
import { type Fashion, type SkinSkill, valueAt } from '#game/hero/fashion/fashionRules';
import { Utils } from '#main/core/util/Utils';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';
import { DEFAULT_SKIN_IMAGE, SKIN_COPIES } from '#main/player/hero/skinConst';
import { itemConfigs } from '#main/tables/initConfig';
import { RES } from '#main/ui/RES';

const FIGURE_HEIGHT = 600;
const SILHOUETTE = '#00000096';
const UNKNOWN_SKILL_ICON = 'sk_skill0';

/** Values are filled in by name, since a text's word order differs between languages. */
export function skillText(skill: SkinSkill | undefined, star: number): string {
  const values = skill && valueAt(skill, star);
  if (!values) return '';
  return lang.format(ready(skill.desc), { X: values[0], Y: values[1], cd: skill.cd[star - 1] });
}

export const skillTitle = ({ name }: SkinSkill, star: number): string => `${name} Lv.${star}`;

export function bonusText(fashion: Fashion, star: number): string {
  const value = valueAt(fashion, star);
  return value === undefined ? '' : attributeText(fashion.attribute1, 'desc', value);
}

/** Returns the copies held against those needed, as rich text. */
export function copiesText(count: number, enoughColor?: string): string {
  return costMarkup(Utils.propertyNumberToString(count), SKIN_COPIES, count >= SKIN_COPIES, 3, enoughColor);
}

export function showPicture(node: Node | null, path: string): void {
  RES.loadImgAsyncIcon(path, node?.getComponent(Sprite));
}

export function showSkillIcon(node: Node | null, icon: string | undefined): void {
  showPicture(node, `fashionIcon/${icon || UNKNOWN_SKILL_ICON}`);
}

export function showCopyIcon(node: Node | null, { itemID }: Fashion): void {
  const icon = itemConfigs.GetConfig(itemID)?.icon;
  if (icon) showPicture(node, `item/${icon}`);
}

/** The default image stands in for an unknown outfit, unless the player owns that outfit. */
export const figureTint = ({ image }: Fashion, isOwned: boolean): string =>
  image === DEFAULT_SKIN_IMAGE && !isOwned ? SILHOUETTE : '#ffffff';

/** Shows a figure at full height, as wide as its picture's proportions make it. */
export async function showFigure(sprite: Sprite, image: string): Promise<void> {
  const frame = await RES.loadImgAsyncIcon(`skin/${image}`, sprite);
  if (!frame || !sprite.isValid || sprite.frame !== frame) return;
  sprite.node.setSize((FIGURE_HEIGHT * frame.width) / frame.height, FIGURE_HEIGHT);
}
