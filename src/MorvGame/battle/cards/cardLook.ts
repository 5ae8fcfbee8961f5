import type { Color } from '#engine/color';
import { widgetOf } from '#engine/layout';
import { tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import type { RichText } from '#engine/widgets/RichText';
import { Sprite } from '#engine/widgets/Sprite';
import { isSkillCard } from '#game/battle/cards/cardRules';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';
import type { MSkillStrengthenExcelData as CardRow } from '#main/tables/skills/MSkillStrengthenExcelData';
import { passTouches } from '#main/ui/passTouches';

const SMALLEST_TEXT = 20;

export type Worth = 'skill' | 'basic' | 'promote' | 'harmony' | 'ultimate';

/** Names a set of frame pictures. */
export type CardShape = 'frame' | 'wide';

interface WorthLook {
  tag: TextKey;
  /** The quality whose plate backs the tag. */
  plate: number;
  /** The colour of the tag's text outside battle. */
  color: Color;
  glow?: Color;
}

export const WORTH_LOOKS: Readonly<Record<Worth, WorthLook>> = {
  skill: { tag: 'cardNewSkill', plate: 2, color: '#ffffff', glow: '#5cff6a' },
  basic: { tag: 'skillTag1', plate: 3, color: '#59fffd' },
  promote: { tag: 'skillTag2', plate: 4, color: '#f940ff', glow: '#b060ff' },
  harmony: { tag: 'skillTag3', plate: 5, color: '#ff921d', glow: '#ffb428' },
  ultimate: { tag: 'skillTag4', plate: 6, color: '#ff4040', glow: '#ff5a3c' },
};

/** By `skillType`. */
export const TIERS: Readonly<Record<number, Worth | undefined>> = {
  1: 'basic',
  2: 'promote',
  3: 'harmony',
  4: 'ultimate',
};

export function worthOf(card: CardRow): Worth {
  return isSkillCard(card.id) ? 'skill' : (TIERS[card.skillType] ?? 'basic');
}

/** Colours a face: its frame and glow by the card's worth, its window by the card's series. */
export function paintCard(face: Node, card: CardRow, shape: CardShape = 'frame'): void {
  const worth = worthOf(card);
  const show = (name: string, picture: string) =>
    ViewUtil.setSprite(face.getChildByName(name)!, 'MorvBundle', `Battle/cards/${picture}`);
  show('Frame', `${shape}_${worth}`);
  show('FrameS', worth === 'ultimate' ? 'ornate_ultimate' : 'ornate_harmony');
  show('School', `school_${card.series}`);
  const { glow } = WORTH_LOOKS[worth];
  const aura = face.getChildByName('Aura')!;
  aura.active = !!glow;
  if (glow) widgetOf(aura, Sprite).color = glow;
}

export function showPlate(tag: Node, worth: Worth): void {
  ViewUtil.setSprite(tag, 'PropIcon', `ItemQualityBg/ItemQualityBg_${WORTH_LOOKS[worth].plate}`);
}

/** Fills a card's text box, with smaller letters if the text is too long. */
export function showDescription(text: RichText, description: string): void {
  const box = text.node.parent!;
  const height = () => {
    text.arrange();
    return text.node.height;
  };
  text.keepsPhrases = true;
  text.string = highlighted(description);
  text.maxWidth = box.width;
  text.fontSize = lang.currentLanguage === 'cn' ? 36 : 34;
  while (height() > box.height && text.fontSize > SMALLEST_TEXT) text.fontSize -= 2;
}

/**
 * Returns a description as rich text, with its numbers in green and those of a drawback in red. A number stays on the
 * line of what it counts.
 */
function highlighted(description: string): string {
  return description
    .replace(/,(?=[A-Z])/g, ', ')
    .replace(/(?<=[A-Za-z])(?=-\d)/g, ' ')
    .replace(/(?<=\d) (?=[a-z])/g, '\u00a0')
    .replace(/[-+]?\d+(\.\d+)?%?/g, (n) => `<color=${n[0] === '-' ? '#b01c30' : '#11701f'}>${n}</color>`);
}

const FLIGHT = 0.42;
const BETWEEN_CARDS = 0.07;

/**
 * Throws a card in from below the screen, as one of a fanned hand of three. Until the last one has landed, a touch was
 * aimed at the battle.
 */
export function dealCard(card: Node, slot: number): void {
  passTouches(card, FLIGHT + 2 * BETWEEN_CARDS);
  const flight = { x: card.x * 0.8, y: 1500, angle: (slot - 1) * 30 || 14 };
  card.setPosition(card.x - flight.x, card.y - flight.y);
  card.angle -= flight.angle;
  tween(card)
    .delay(slot * BETWEEN_CARDS)
    .by(FLIGHT, flight, { easing: settle })
    .start();
}

/** Eases out with a slight overshoot. */
function settle(t: number): number {
  return 1 + (t - 1) ** 2 * (2 * (t - 1) + 1);
}
