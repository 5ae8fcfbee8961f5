import type { WallSkillValues } from '#game/battle/wall/charges';
import type { CSkillSystem } from '#game/skills/CSkillSystem';
import { DragType } from '#game/skills/drag/DragType';
import { WALL_TANK_SPACING } from '#game/skills/rollingWood/formations';

/** A method of the skill system that places a trap. */
type PutTrap = Extract<keyof CSkillSystem, `PutExplosive${string}`>;

/** How one drag type is aimed. */
export interface Aim {
  shape: 'circle' | 'sector' | 'rect';
  /** The circle's radius, the side of the square around the sector's tip, or the strip's width. */
  size(values: WallSkillValues): number;
  /** The radius that the trap covers once it goes off, if that is larger. */
  spread?(values: WallSkillValues): number | undefined;
  /** Previews and places its trap. Without one, the release runs a cast of `dragCasts`. */
  trap?: PutTrap;
  /** The aim stays at the finger instead of rising clear of it. */
  atFinger?: true;
  /** The aim only moves sideways, at this height. */
  height?: number;
}

const buried = (trap: PutTrap): Aim => ({
  shape: 'circle',
  size: (values) => values[2] || 50,
  spread: (values) => values[3],
  trap,
});

const aims: Readonly<Partial<Record<DragType, Aim>>> = {
  [DragType.Barrel]: buried('PutExplosive'),
  [DragType.BlastCharge]: buried('PutExplosiveBoom'),
  [DragType.IceTrap]: buried('PutExplosiveIce'),
  [DragType.GoblinBomb]: { shape: 'circle', size: (values) => values[1] || 100, trap: 'PutExplosiveGoblin' },
  [DragType.Flag]: { shape: 'circle', size: (values) => values[2] || 200, trap: 'PutExplosiveFlag' },
  [DragType.Door]: { shape: 'circle', size: () => 1, trap: 'PutExplosiveDoor' },
  [DragType.Net]: { shape: 'sector', size: (values) => 1300 * (values[3] ?? 0), atFinger: true },
  [DragType.Tanks]: {
    shape: 'rect',
    size: (values) => WALL_TANK_SPACING * (values[1] || 1) * (values[5] || 1),
    atFinger: true,
    height: -350,
  },
  [DragType.FrostSwords]: { shape: 'circle', size: () => 1, atFinger: true },
  [DragType.Grenade]: { shape: 'circle', size: (values) => values[3] || 100 },
};

export function aimOf(type: DragType): Aim | undefined {
  return aims[type];
}
