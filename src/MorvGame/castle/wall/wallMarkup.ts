import type { Node } from '#engine/Node';
import type { Sprite } from '#engine/widgets/Sprite';
import type { WallSkill } from '#game/castle/wall/wallRules';
import { framePath, showIcon } from '#game/city/cells/cellParts';
import { type Cost, canPay, owned } from '#game/city/items/purse';
import { Utils } from '#main/core/util/Utils';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';

export const colored = (color: string, text: string | number): string => `<color=${color}>${text}</color>`;

export const outlined = (text: string, width: number, color = 'black'): string =>
  `<outline color=${color} width=${width}>${text}</outline>`;

/** Returns "owned/needed" as rich text; the first number is green or red. */
export function haveOfNeed(cost: Cost): string {
  const color = canPay(cost) ? '#07FF2A' : '#ff0000';
  const have = Utils.propertyNumberToString(owned(cost.id));
  return outlined(colored(color, have) + colored('#FFFFFF', `/${cost.count}`), 3);
}

/** Reads as green rich text, and still counts as a number where words depend on it. */
class GreenNumber {
  constructor(private readonly value: number) {}

  valueOf(): number {
    return this.value;
  }

  toString(): string {
    return `<color=green>${this.value}</>`;
  }
}

/** Fills the placeholders of a skill's description, with the values in green. */
export function withGreenValues(text: string, values: Record<string, number | undefined>): string {
  const green = Object.entries(values).flatMap(([name, value]) =>
    value === undefined ? [] : [[name, new GreenNumber(value)]],
  );
  return lang.format(ready(text), Object.fromEntries(green));
}

/** Returns what a skill does at a level, as plain text. */
export const effectAt = (skill: WallSkill, level: number): string =>
  lang.format(ready(skill.skilldescs[level - 1]), skill.getForamt(level));

export function showSkillPicture(
  { quality, icon }: WallSkill,
  frameSprite: Sprite,
  iconSprite: Sprite,
): void {
  showIcon(frameSprite, framePath(quality));
  showIcon(iconSprite, icon);
}

/** Lights the first stars of a `starRow`. */
export function lightStars(row: Node, count: number): void {
  for (const [i, star] of row.children.entries()) star.getChildByName('full')!.active = i < count;
}
