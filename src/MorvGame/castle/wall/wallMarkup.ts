import type { Node } from '#engine/Node';
import type { Sprite } from '#engine/widgets/Sprite';
import { canPay, type Price, type WallSkill } from '#game/castle/wall/wallRules';
import { framePath, showIcon } from '#game/city/cells/cellParts';
import { Utils } from '#main/core/util/Utils';
import { lang } from '#main/lang/Language';
import { ready } from '#main/lang/TextKey';

export const colored = (color: string, text: string | number): string => `<color=${color}>${text}</color>`;

export const outlined = (text: string, width: number, color = 'black'): string =>
  `<outline color=${color} width=${width}>${text}</outline>`;

const verdict = (price: Price) => (canPay(price) ? '#07FF2A' : '#ff0000');

/** Returns "owned/needed" as rich text; the first number is green or red. */
export const haveOfNeed = (price: Price): string =>
  outlined(
    colored(verdict(price), Utils.propertyNumberToString(price.have)) + colored('#FFFFFF', `/${price.need}`),
    3,
  );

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
