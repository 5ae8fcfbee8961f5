import type { Point } from '#engine/Matrix';
import { stage } from '#engine/Stage';
import type { FloatingDigitalView } from '#game/battle/effects/FloatingDigitalView';
import { Core } from '#main/core/Core';

/** A text may take the place of one of a lower rank. */
export enum FloatRank {
  Plain,
  Critical,
  Notice,
}

/** The room that a floating text takes, in world space. */
export interface FloatingPlace extends Point {
  width: number;
  height: number;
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

/** A text has been read after this many seconds, and gives way to the next of its rank. */
const READ_SECONDS = 0.3;

/** Where a text is tried, in its own widths and heights. Rows go up, away from the face, unless the bars are there. */
const SLOTS: readonly Point[] = [
  { x: 0, y: 0 },
  { x: 0, y: 1 },
  { x: 1.2, y: 0.3 },
  { x: -1.2, y: 0.3 },
  { x: 0, y: 2 },
];

/** Keeps floating texts from covering each other. */
export class FloatingPlaces {
  private readonly taken = new Set<FloatingPlace>();

  /**
   * Returns a free place near the anchor, else one whose texts give way and are removed, else nothing.
   * `side` is the direction that is tried first.
   */
  claim(x: number, y: number, side: 1 | -1, text: string, rank: FloatRank): FloatingPlace | undefined {
    for (const place of this.taken) if (hasEnded(place)) this.taken.delete(place);
    const scale = rank === FloatRank.Critical ? CRITICAL_SCALE : 1;
    const width = widthOf(text) * scale + GAP;
    const place: FloatingPlace = { x, y, width, height: LINE * scale, rank, since: stage.time };
    const { left, right, top } = Core.gui.popup.worldBox;
    const ceiling = top - TOP_MARGIN;
    const base = Math.min(ceiling, y);
    for (const isObstacle of OBSTACLES) {
      for (const slot of SLOTS) {
        place.x = Math.max(left + MARGIN, Math.min(right - MARGIN, x + side * slot.x * width));
        const rise = slot.y * place.height;
        place.y = base + rise <= ceiling + LINE ? base + rise : base - rise;
        if (!this.isBlocked(place, isObstacle)) return this.take(place);
      }
    }
    return undefined;
  }

  private isBlocked(place: FloatingPlace, isObstacle: Obstacle): boolean {
    for (const other of this.taken) if (overlap(place, other) && isObstacle(other, place)) return true;
    return false;
  }

  private take(place: FloatingPlace): FloatingPlace {
    for (const other of this.taken) {
      if (!overlap(place, other)) continue;
      this.taken.delete(other);
      other.view?.doDestroy();
    }
    this.taken.add(place);
    return place;
  }
}

type Obstacle = (shown: FloatingPlace, wanted: FloatingPlace) => boolean;

/** At first every text is in the way; then only those that still have to be read. */
const OBSTACLES: readonly Obstacle[] = [
  () => true,
  (shown, wanted) =>
    shown.rank === wanted.rank ? wanted.since - shown.since < READ_SECONDS : shown.rank > wanted.rank,
];

const hasEnded = ({ view, since }: FloatingPlace) => (view ? !view.isValid : since !== stage.time);

/** The allowance of 1 keeps neighbouring slots apart despite rounding. */
const overlap = (a: FloatingPlace, b: FloatingPlace) =>
  2 * Math.abs(a.x - b.x) < a.width + b.width - 1 && 2 * Math.abs(a.y - b.y) < a.height + b.height - 1;

function widthOf(text: string): number {
  let width = 0;
  for (let i = 0; i < text.length; i++) width += text.charCodeAt(i) > 0xff ? WIDE_GLYPH : NARROW_GLYPH;
  return width;
}
