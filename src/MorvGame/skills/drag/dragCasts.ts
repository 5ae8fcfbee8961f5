import type { Point } from '#engine/Matrix';
import type { WallSkillValues } from '#game/battle/wall/charges';
import type { DragType } from '#game/skills/drag/DragType';

/** The release of a wall skill that borrows one of the hero's skills. Its charge is already spent. */
export interface DragCast {
  /** The aim's position on the battlefield. */
  readonly point: Point;
  /** The player's total attack. */
  readonly attack: number;
  readonly values: WallSkillValues;
  /** For the net: how far short of `point` the aimed sector begins. */
  readonly reach: number;
}

export type CastDragType = DragType.Net | DragType.Tanks | DragType.FrostSwords | DragType.Grenade;

/** Each of the four skills fills in its own cast, in its `feature.ts`. */
export const dragCasts: Partial<Record<CastDragType, (cast: DragCast) => void>> = {};
