/** How a wall skill is aimed, and what its release does. */
export enum DragType {
  None,
  Barrel,
  GoblinBomb,
  Flag,
  Net,
  Tanks,
  BlastCharge,
  IceTrap,
  FrostSwords,
  Door,
  Grenade,
}

/** A drag released at or below this height of the battlefield is cancelled. */
export const WALL_LINE = -500;

/** The aim rises this far above the finger, which would hide it. */
export const LIFT = 150;
