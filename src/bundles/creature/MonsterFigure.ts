import { DrawnFigure } from '#bundles/art/DrawnFigure';
import type { Kind } from '#bundles/art/Kind';
import type { Picture } from '#engine/Picture';

export interface MonsterKind extends Kind {
  /** Body width and height to the top of the head, in drawing units. */
  extent: readonly [width: number, height: number];
  /** Seconds per loop of "run". */
  pace?: number;
  /** The joints that the portrait shows, if the head alone isn't recognisable. */
  bust?: readonly string[];
}

/**
 * The battle scales bosses up, so they are drawn large for finer lines and then scaled down by this factor.
 */
const BOSS_ZOOM = 0.6;

/** A monster's figure. Its name is the tables' "image" column. */
export class MonsterFigure extends DrawnFigure {
  declare readonly kind: MonsterKind;
  /** The body's size in points, available without computing any shapes. */
  readonly width: number;
  readonly height: number;

  constructor(name: string, kind: MonsterKind, zoom = 1) {
    const clips = {
      run: { duration: kind.pace ?? 0.6 },
      attack: { duration: 0.6 },
      idle: { duration: 1.8 },
      dead: { duration: 0.6 },
    };
    super(name, kind, clips, zoom);
    [this.width, this.height] = kind.extent.map((units) => Math.round(units * (kind.size ?? 1) * zoom));
  }

  override portrait(size: number): Picture {
    return this.still(size, size, { only: this.kind.bust ?? ['head'] });
  }
}

export const monster = (name: string, kind: MonsterKind) => new MonsterFigure(name, kind);

export const boss = (name: string, kind: MonsterKind) =>
  new MonsterFigure(name, { size: 1.7, pace: 1, ...kind }, BOSS_ZOOM);
