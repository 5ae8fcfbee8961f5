import type { Component } from '#engine/Component';
import type { Color } from '#engine/color';
import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { FloatColor } from '#game/battle/effects/FloatColor';
import { FLOATING_DIGITAL, FloatingDigitalView } from '#game/battle/effects/FloatingDigitalView';
import { FloatingPlaces, FloatRank } from '#game/battle/effects/FloatingPlaces';
import { takeNode } from '#game/battle/effects/pooledNodes';
import { BundleID } from '#main/core/assets/BundleID';
import { Core } from '#main/core/Core';
import { Singleton } from '#main/core/Singleton';

export { FloatColor };

const MOST_NUMBERS = 32;
/** Critical hits and the wall's numbers still get through when the screen is full of plain ones. */
const MOST_WITH_RESERVE = 38;
const UNITS = ['K', 'M', 'B', 'T'];
const NUMERIC = /^(\+?)-?(\d+(?:\.\d+)?)$/;

/** Cues float above the numbers, and the same word shows at most once in this many seconds. */
const CUE_RISE = 56;
const CUE_GAP = 1.2;

/** Shows the numbers and words that float over enemies and the wall. Positions are in world space. */
export class FloatingDigitalSystem extends Singleton<FloatingDigitalSystem>() {
  /** The player's switch for texts over enemies and for the debuffs' particles. */
  showWord = true;
  /** Whether the battlefield hides the farthest monsters of a very large crowd. */
  hideMonster = true;

  /** The side of the next number. */
  private _flag = false;
  private places = new FloatingPlaces();
  private readonly cueTimes = new Map<string, number>();

  /** Shortens a numeric text and drops its minus sign. Any other text is returned unchanged. */
  static formatDigitalValue(text: string): string {
    const match = NUMERIC.exec(text);
    return match ? match[1] + FloatingDigitalSystem.formatDamageNumber(Number(match[2])) : text;
  }

  /** Returns the short form of a number: 999, 1.5K, 2.3M. */
  static formatDamageNumber(value: number): string {
    if (value < 1000) return String(Math.round(value));
    let unit = 0;
    let rest = value / 1000;
    for (; rest >= 1000 && unit < UNITS.length - 1; unit++) rest /= 1000;
    return Math.round(rest * 10) / 10 + UNITS[unit];
  }

  /** Whether it is worth asking for another number in this frame. In a crowd it mostly isn't. */
  hasRoom(crit: boolean): boolean {
    return this.showWord && !this.places.isFull(crit ? FloatRank.Critical : FloatRank.Plain);
  }

  /** Numbers alternate sides. One that finds no room near its anchor is dropped. */
  floatingDigital(
    { x, y }: Readonly<Point>,
    text: string,
    crit: boolean,
    color: Color = FloatColor.white,
    isDigital = true,
  ): void {
    if (!this.hasRoom(crit) || isCrowded(crit ? MOST_WITH_RESERVE : MOST_NUMBERS)) return;
    const rank = crit ? FloatRank.Critical : FloatRank.Plain;
    const spread = Math.floor(Math.random() * 15);
    this.show(x + (this._flag ? 15 : -30) + spread, y, rank, text, crit, color, isDigital);
    this._flag = !this._flag;
  }

  floatingDigitalForDefensiveWall(
    { x, y }: Readonly<Point>,
    text: string,
    crit: boolean,
    color: Color = FloatColor.red,
    isDigital = true,
  ): void {
    if (!isCrowded(MOST_WITH_RESERVE)) this.show(x, y, FloatRank.Notice, text, crit, color, isDigital);
  }

  /** Shows the word for an affix that has acted. It is throttled, since a whole wave may share the affix. */
  floatingCue({ x, y }: Readonly<Point>, word: string, color: Color): void {
    const last = this.cueTimes.get(word) ?? Number.NEGATIVE_INFINITY;
    if (!this.showWord || stage.time - last < CUE_GAP) return;
    this.cueTimes.set(word, stage.time);
    this.show(x, y + CUE_RISE, FloatRank.Notice, word, false, color, false);
  }

  /** Keeps the texts off a panel over the field, until this component of it is destroyed. */
  hideBehind(panel: Component, box: Node['worldBox']): void {
    this.places.hideBehind(panel, box);
  }

  /** Takes all texts off the screen, for panels of the battle's own layer that are about to cover the field. */
  clear(): void {
    this.places.clear();
  }

  /** Lets go of the last battle's texts. */
  forgetTexts(): void {
    this.places = new FloatingPlaces();
  }

  private show(
    x: number,
    y: number,
    rank: FloatRank,
    text: string,
    crit: boolean,
    color: Color,
    isDigital: boolean,
  ): void {
    const value = isDigital ? FloatingDigitalSystem.formatDigitalValue(text) : text;
    // Clearing all screens deactivates the layer, which has the screen's size only while it is active.
    Core.gui.popup.active = true;
    const place = this.places.claim(x, y, this._flag ? 1 : -1, value, rank);
    if (!place) return;
    takeNode(BundleID.MorvBundle, FLOATING_DIGITAL, (node) => {
      place.view = node.addComponent(FloatingDigitalView);
      place.view.ctrl.setData(place.x, place.y, value, crit, color, isDigital);
      addUnderScreens(node);
      node.active = true;
    });
  }
}

/** Puts a number below the open screens of its layer, since a raid keeps running during a card pick. */
function addUnderScreens(number: Node): void {
  const { popup } = Core.gui;
  number.removeFromParent();
  const firstScreen = popup.children.findIndex(({ active, name }) => active && name !== number.name);
  popup.insertChild(number, firstScreen < 0 ? popup.children.length : firstScreen);
}

function isCrowded(limit: number): boolean {
  const { children } = Core.gui.popup;
  if (children.length <= limit) return false;
  let active = 0;
  for (const child of children) if (child.active) active++;
  return active >= limit;
}
