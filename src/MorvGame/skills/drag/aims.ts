import type { WallSkillValues } from '#game/battle/wall/charges';
import { DragType } from '#game/skills/drag/DragType';
import { WALL_TANK_SPACING } from '#game/skills/rollingWood/formations';
import { ExplosiveBoomView } from '#game/skills/traps/ExplosiveBoomView';
import { ExplosiveDoorView } from '#game/skills/traps/ExplosiveDoorView';
import { ExplosiveFlagView } from '#game/skills/traps/ExplosiveFlagView';
import { ExplosiveGoblinView } from '#game/skills/traps/ExplosiveGoblinView';
import { ExplosiveIceView } from '#game/skills/traps/ExplosiveIceView';
import { ExplosiveView } from '#game/skills/traps/ExplosiveView';
import type { TrapKind } from '#game/skills/traps/TrapView';

/** How one drag type is aimed. */
export interface Aim {
  shape: 'circle' | 'sector' | 'rect';
  /** The circle's radius, the side of the square around the sector's tip, or the strip's width. */
  size(values: WallSkillValues): number;
  /** The radius that the trap covers once it goes off, if that is larger. */
  spread?(values: WallSkillValues): number | undefined;
  /** The trap that is previewed and placed. Without one, the release runs a cast of `dragCasts`. */
  trap?: TrapKind;
  /** The aim stays at the finger instead of rising clear of it. */
  atFinger?: true;
  /** The aim only moves sideways, at this height. */
  height?: number;
}

const buried = (trap: TrapKind): Aim => ({
  shape: 'circle',
  size: (values) => values[2] || 50,
  spread: (values) => values[3],
  trap,
});

/** A function, because the trap classes may not be loaded yet when this module is. */
export function aimOf(type: DragType): Aim | undefined {
  const aims: Partial<Record<DragType, Aim>> = {
    [DragType.Barrel]: buried(ExplosiveView),
    [DragType.BlastCharge]: buried(ExplosiveBoomView),
    [DragType.IceTrap]: buried(ExplosiveIceView),
    [DragType.GoblinBomb]: { shape: 'circle', size: (values) => values[1] || 100, trap: ExplosiveGoblinView },
    [DragType.Flag]: { shape: 'circle', size: (values) => values[2] || 200, trap: ExplosiveFlagView },
    [DragType.Door]: { shape: 'circle', size: () => 1, trap: ExplosiveDoorView },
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
  return aims[type];
}
