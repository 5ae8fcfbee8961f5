import { type Color, rgb } from '#engine/color';
import type { CEnemyModel } from '#game/battle/enemies/CEnemyModel';
import { EmStateType as State } from '#game/rules/debuffs/EmStateType';
import type { StateStruct } from '#game/rules/debuffs/StateStruct';

/** The first of these states that an enemy has dyes it. */
const DYES: readonly (readonly [State, Color])[] = [
  [State.ImmunityToDamage, '#ffb82ac4'],
  [State.DeepFreeze, '#8fdcffd8'],
  [State.Frozen, '#2fb0ffc8'],
  [State.Frostbite, '#a6e2ff70'],
  [State.Burning, '#ff7a2e55'],
  [State.ReduceSpeed, '#6fa8ff5c'],
  [State.DamageReduction, '#a9b2c866'],
];

/** The red that a hit lays over a figure. It lets a crowd under constant fire keep its colours apart. */
const WOUND = [255, 40, 24, 0.35] as const;

const woundDyes = new Map<Color | null, Color>();

/** Returns the dye of a figure that has just been hit, over the dye that it has. */
export function woundDyeOf(dye: Color | null): Color {
  const known = woundDyes.get(dye);
  if (known) return known;
  const [red, green, blue, share] = WOUND;
  const part = (at: number) => Number.parseInt(dye?.slice(at, at + 2) ?? '0', 16);
  const under = (part(7) / 255) * (1 - share);
  const alpha = share + under;
  const mix = (over: number, at: number) => (over * share + part(at) * under) / alpha;
  const opacity = Math.round(255 * alpha).toString(16);
  const color = rgb(mix(red, 1), mix(green, 3), mix(blue, 5)) + opacity;
  woundDyes.set(dye, color);
  return color;
}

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
