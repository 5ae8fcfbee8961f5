import type { Color } from '#engine/color';
import type { CEnemyModel } from '#game/battle/enemies/CEnemyModel';
import { EmStateType as State } from '#game/rules/debuffs/EmStateType';
import type { StateStruct } from '#game/rules/debuffs/StateStruct';

/** The first of these states that an enemy has dyes it. */
const DYES: readonly (readonly [State, Color])[] = [
  [State.ImmunityToDamage, '#ffd75e80'],
  [State.DeepFreeze, '#8fdcffd8'],
  [State.Frozen, '#2fb0ffc8'],
  [State.Frostbite, '#a6e2ff70'],
  [State.Burning, '#ff7a2e55'],
  [State.ReduceSpeed, '#6fa8ff5c'],
  [State.DamageReduction, '#a9b2c866'],
];

export const PLAIN_RIM: Color = '#fff3d94d';

export function dyeOf(states: readonly StateStruct[]): Color | null {
  for (const [type, color] of DYES) for (const state of states) if (state.type === type) return color;
  return null;
}

/** The colour of the outline and ground ring that pick an enemy out of the crowd; none for ordinary ones. */
export function rankColorOf(model: CEnemyModel): Color | undefined {
  if (model.isBoss()) return '#ff4f5e';
  if (model.isElite()) return '#ffc83a';
  if (model.isBox) return '#7df3ff';
  return model.invincible ? '#d9a8ff' : undefined;
}
