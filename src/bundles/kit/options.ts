// The types that bind a layout to its component, and the options of the common widgets.

import type { Art } from '#bundles/kit/art';
import type { Tone } from '#bundles/kit/colors';
import type { texts } from '#bundles/kit/texts';
import type { Component } from '#engine/Component';
import type { Part, Place } from '#engine/layout';
import type { Node } from '#engine/Node';
import type { Touch } from '#engine/Touch';
import type { Button } from '#engine/widgets/Button';
import type { Edges } from '#engine/widgets/Edges';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import type { Toggle } from '#engine/widgets/Toggle';
import type { fixedTexts } from '#main/lang/fixedTexts';
import type { Wording } from '#main/lang/TextKey';
import type { TranslateLabel } from '#main/lang/TranslateLabel';

type OwnKeys<C> = Exclude<keyof C, keyof Component>;

/**
 * Whether a field accepts a V. A plain node's component type is unknown, so any component field accepts it.
 */
type Takes<F, V> = unknown extends F
  ? false
  : [V] extends [F]
    ? true
    : [Component, NonNullable<F>] extends [V, V]
      ? true
      : false;

/** Names of the fields of C that accept a V. */
export type FieldFor<C, V> = OrNone<
  { [K in OwnKeys<C>]-?: Takes<C[K], V> extends true ? K : never }[OwnKeys<C>] & string
>;

/** Gives a readable compiler error when no field matches. */
type OrNone<K extends string> = [K] extends [never] ? 'none: the component has no field of this kind' : K;

/** Names of the fields of C that hold a list of V. */
export type ListFor<C, V> = {
  [K in OwnKeys<C>]-?: NonNullable<C[K]> extends readonly (infer U)[]
    ? Takes<U, V> extends true
      ? K
      : never
    : never;
}[OwnKeys<C>] &
  string;

type IfWritable<T, K extends keyof T> =
  (<G>() => G extends { [Q in K]: T[K] } ? 1 : 2) extends <G>() => G extends { -readonly [Q in K]: T[K] }
    ? 1
    : 2
    ? K
    : never;

/** The fields of a component that a layout can set inline. */
export type Fields<W> = {
  [K in OwnKeys<W> as W[K] extends (...args: never[]) => unknown ? never : IfWritable<W, K>]?: W[K];
};

/** Distances from the parent's edges, as the fields of `Edges`. */
export type EdgeDistances = Pick<Fields<Edges>, 'left' | 'right' | 'top' | 'bottom' | 'centerX' | 'centerY'>;

/** Options of every node: placement, extra components, and bindings to fields of the screen's component C. */
export interface Common<C, W> extends Place {
  /** The field that receives the node's widget W. For a list field, it is appended. */
  as?: FieldFor<C, W>;
  in?: ListFor<C, W>;
  /** The field that receives the node itself. */
  node?: FieldFor<C, Node>;
  nodeIn?: ListFor<C, Node>;
  /** Keeps the node at these distances from the parent's edges; "all" covers the parent. */
  edges?: EdgeDistances | 'all';
  /** A background picture. */
  picture?: Art;
  /** Additional components. */
  with?: readonly Part[];
}

/** Matches no name. It makes the compiler error show the expected arguments instead of a list of names. */
interface AMethodThatTakes<Args> {
  readonly args: Args & never;
}

/** Names of the methods of C that can be called with Args. */
export type MethodFor<C, Args extends unknown[]> =
  | ({ [K in OwnKeys<C>]-?: C[K] extends (...args: Args) => unknown ? K : never }[OwnKeys<C>] & string)
  | AMethodThatTakes<Args>;

export type TapMethod<C> = MethodFor<C, [touch: Touch, data: string]>;
export type ToggleMethod<C> = MethodFor<C, [toggle: Toggle, data: string]>;

/** A method of C, and the string passed to it after the event's arguments. */
export interface Call<C, Args extends unknown[]> {
  method: MethodFor<C, [...Args, data: string]>;
  data?: string;
}

export interface Taps<C> {
  tap?: MethodFor<C, [touch: Touch, data: string]>;
  data?: string;
}

export interface ToggleCalls<C> {
  /** Called after every change, whether by touch or by code. */
  tap?: MethodFor<C, [toggle: Toggle, data: string]>;
  /** Called on a tap, before the state changes. */
  click?: TapMethod<C>;
  data?: string;
  checked?: boolean;
}

/** A text style preset, with optional overrides. */
export interface Look {
  look?: keyof typeof texts;
}

export interface Caption<C> {
  /** Font size. */
  size?: number;
  /** Options for the caption's label, such as its field binding. */
  caption?: LabelOptions<C>;
}

export type SpriteOptions<C> = Common<C, Sprite> & Fields<Sprite>;
export type TextOptions<C> = Common<C, TranslateLabel> & Fields<Label> & Look;
/** A text key, a Chinese text that `fixedTexts` translates, or any other text wrapped in `ready`. */
export type LayoutText = Wording | keyof typeof fixedTexts;

export type LabelOptions<C> = TextOptions<C> & { param?: string; param1?: string };
export type TappableOptions<C> = Common<C, Button> & Taps<C> & Fields<Button>;
export type ButtonOptions<C> = TappableOptions<C> & Caption<C> & { tone?: Tone };
export type ToggleOptions<C> = Common<C, Toggle> &
  ToggleCalls<C> &
  Caption<C> & { mark?: Art } & Fields<Toggle>;
