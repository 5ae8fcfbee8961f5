import type { Component } from '#engine/Component';
import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import type { FloatingDigitalView } from '#game/battle/effects/FloatingDigitalView';
import { Core } from '#main/core/Core';

/** A text may take the place of one of a lower rank. */
export enum FloatRank {
  Plain,
  Critical,
  Notice,
}

/** A rectangle around its middle, in world space. */
interface Room extends Point {
  width: number;
  height: number;
}

/** The room that a floating text takes. */
export interface FloatingPlace extends Room {
  rank: FloatRank;
  since: number;
  /** Unset until the pool delivers the text's node. */
  view?: FloatingDigitalView;
}

/** Texts start this far from the sides of the screen, and far enough down to stay off the top bars. */
const MARGIN = 90;
const TOP_MARGIN = 380;

const LINE = 54;
const NARROW_GLYPH = 26;
const WIDE_GLYPH = 42;
const GAP = 20;
const CRITICAL_SCALE = 1.4;
/** How far a text floats up. */
const RISE = 34;

/** A text has been read after this many seconds of real time, and gives way to the next of its rank. */
const READ_SECONDS = 0.3;

/** In a crowd nearly all hits of a frame find no room. After this many, the rest of their rank isn't tried. */
const MOST_REFUSED = 2;

/** Where a text is tried, in its own widths and heights. Rows go up, away from the face, unless the bars are there. */
const SLOTS: readonly Point[] = [
  { x: 0, y: 0 },
  { x: 0, y: 1 },
  { x: 1.2, y: 0.3 },
  { x: -1.2, y: 0.3 },
  { x: 0, y: 2 },
];

/** What stands in the way of a text: nothing, texts that may be removed for it, or one that has to stay. */
enum Obstacle {
  None,
  Removable,
  Lasting,
}

/** Keeps floating texts from covering each other. */
export class FloatingPlaces {
  private readonly taken: FloatingPlace[] = [];
  /** How many texts of each rank found no room in this frame. */
  private readonly refused = [0, 0, 0];
  private frame = -1;
  /** What lies over the field, and hides the texts behind it. */
  private panel: { component: Component; room: Room } | undefined;

  /** Shows no text where a panel is until its component is destroyed. */
  hideBehind(component: Component, { left, right, bottom, top }: Node['worldBox']): void {
    const low = bottom - RISE;
    const room = { x: (left + right) / 2, y: (low + top) / 2, width: right - left, height: top - low };
    this.panel = { component, room };
    this.removeTexts(room);
  }

  /** Takes all texts off the screen. */
  clear(): void {
    this.keepUnless(({ view }) => {
      if (view?.isValid) view.doDestroy();
      return true;
    });
  }

  /** Whether it isn't worth trying another text of this rank in this frame. */
  isFull(rank: FloatRank): boolean {
    this.startFrame();
    return this.refused[rank] >= MOST_REFUSED;
  }

  /**
   * Returns a free place near the anchor, else one whose texts give way and are removed, else nothing.
   * `side` is the direction that is tried first.
   */
  claim(x: number, y: number, side: 1 | -1, text: string, rank: FloatRank): FloatingPlace | undefined {
    this.startFrame();
    const scale = rank === FloatRank.Critical ? CRITICAL_SCALE : 1;
    const width = widthOf(text) * scale + GAP;
    const place: FloatingPlace = { x, y, width, height: LINE * scale, rank, since: stage.time };
    const { left, right, top } = Core.gui.popup.worldBox;
    const ceiling = top - TOP_MARGIN;
    const base = Math.min(ceiling, y);
    place.y = base;
    if (this.isBehindPanel(place)) return undefined;
    const moveTo = (slot: Point) => {
      place.x = Math.max(left + MARGIN, Math.min(right - MARGIN, x + side * slot.x * width));
      const rise = slot.y * place.height;
      place.y = base + rise <= ceiling + LINE ? base + rise : base - rise;
    };
    let second: Point | undefined;
    for (const slot of SLOTS) {
      moveTo(slot);
      const obstacle = this.obstacleAt(place);
      if (obstacle === Obstacle.None) return this.take(place);
      if (obstacle === Obstacle.Removable) second ??= slot;
    }
    if (!second) {
      this.refused[rank]++;
      return undefined;
    }
    moveTo(second);
    this.removeTexts(place);
    return this.take(place);
  }

  private removeTexts(room: Room): void {
    this.keepUnless((other) => {
      const isCovered = overlap(room, other);
      if (isCovered && other.view?.isValid) other.view.doDestroy();
      return isCovered;
    });
  }

  private isBehindPanel(place: Room): boolean {
    return !!this.panel?.component.isValid && overlap(place, this.panel.room);
  }

  private startFrame(): void {
    if (this.frame === stage.frame) return;
    this.frame = stage.frame;
    this.refused.fill(0);
    this.keepUnless(hasEnded);
  }

  private obstacleAt(place: FloatingPlace): Obstacle {
    if (this.isBehindPanel(place)) return Obstacle.Lasting;
    let obstacle = Obstacle.None;
    for (const other of this.taken) {
      if (!overlap(place, other)) continue;
      if (!givesWay(other, place)) return Obstacle.Lasting;
      obstacle = Obstacle.Removable;
    }
    return obstacle;
  }

  private take(place: FloatingPlace): FloatingPlace {
    this.taken.push(place);
    return place;
  }

  private keepUnless(isGone: (place: FloatingPlace) => boolean): void {
    const { taken } = this;
    let kept = 0;
    for (const place of taken) if (!isGone(place)) taken[kept++] = place;
    taken.length = kept;
  }
}

/** Whether a text of this rank may replace one that is shown. */
const givesWay = (shown: FloatingPlace, wanted: FloatingPlace) =>
  shown.rank === wanted.rank
    ? wanted.since - shown.since >= READ_SECONDS * stage.timeScale
    : shown.rank < wanted.rank;

const hasEnded = ({ view, since }: FloatingPlace) => (view ? !view.isValid : since !== stage.time);

/** The allowance of 1 keeps neighbouring slots apart despite rounding. */
const overlap = (a: Room, b: Room) =>
  2 * Math.abs(a.x - b.x) < a.width + b.width - 1 && 2 * Math.abs(a.y - b.y) < a.height + b.height - 1;

function widthOf(text: string): number {
  let width = 0;
  for (let i = 0; i < text.length; i++) width += text.charCodeAt(i) > 0xff ? WIDE_GLYPH : NARROW_GLYPH;
  return width;
}
