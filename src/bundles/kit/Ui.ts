import { type Art, showArt } from '#bundles/kit/art';
import type { Tone } from '#bundles/kit/colors';
import { texts } from '#bundles/kit/texts';
import type { Component } from '#engine/Component';
import { fill, type Owner, type Part, type Piece, type Place, type Tie, widgetOf } from '#engine/layout';
import type { Node } from '#engine/Node';
import { Button } from '#engine/widgets/Button';
import { Edges } from '#engine/widgets/Edges';
import { EditBox } from '#engine/widgets/EditBox';
import { Flow } from '#engine/widgets/Flow';
import { Handler, type MethodOf } from '#engine/widgets/Handler';
import { Label } from '#engine/widgets/Label';
import { Mask } from '#engine/widgets/Mask';
import { PageView } from '#engine/widgets/PageView';
import { ProgressBar } from '#engine/widgets/ProgressBar';
import { RichText } from '#engine/widgets/RichText';
import { ScrollView } from '#engine/widgets/ScrollView';
import { Sprite } from '#engine/widgets/Sprite';
import { Toggle } from '#engine/widgets/Toggle';
import { ToggleGroup } from '#engine/widgets/ToggleGroup';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { VirtualList } from '#engine/widgets/VirtualList';
import { TranslateLabel } from '#main/lang/TranslateLabel';

type OwnKeys<C> = Exclude<keyof C, keyof Component>;

/** Whether a field takes a V. Of a plain node's component no more is known, so any component's field takes it. */
type Takes<F, V> = unknown extends F
  ? false
  : [V] extends [F]
    ? true
    : [Component, NonNullable<F>] extends [V, V]
      ? true
      : false;

/** Names of the fields of C that take a V. */
export type FieldFor<C, V> = OrNone<
  { [K in OwnKeys<C>]-?: Takes<C[K], V> extends true ? K : never }[OwnKeys<C>] & string
>;

/** What the compiler says where no name would do. */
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

/** What can be set on a component in place. */
export type Fields<W> = {
  [K in OwnKeys<W> as W[K] extends (...args: never[]) => unknown ? never : IfWritable<W, K>]?: W[K];
};

/** Distances from the parent's edges, as the fields of `Edges`. */
export type EdgeDistances = Pick<Fields<Edges>, 'left' | 'right' | 'top' | 'bottom' | 'centerX' | 'centerY'>;

/** Where a node stands, what else it carries, and which fields of the screen's component C take it. */
export interface Common<C, W> extends Place {
  /** The field that takes the node's widget W, alone or at the end of a list. */
  as?: FieldFor<C, W>;
  in?: ListFor<C, W>;
  /** The field that takes the node itself. */
  node?: FieldFor<C, Node>;
  nodeIn?: ListFor<C, Node>;
  /** Keeps the node at these distances from the parent's edges; "all" covers the parent. */
  edges?: EdgeDistances | 'all';
  /** A picture behind everything else on the node. */
  picture?: Art;
  /** Further components. */
  with?: readonly Part[];
}

/** A method of C and the text that it gets after what happened. */
export interface Call<C> {
  method: MethodOf<C>;
  data?: string;
}

export interface Taps<C> {
  /** Called with (touch, data). */
  tap?: MethodOf<C>;
  data?: string;
}

export interface ToggleCalls<C> {
  /** Called with (toggle, data) after every change, by a finger or by code. */
  tap?: MethodOf<C>;
  /** Called with (touch, data) at a tap, before the state changes. */
  click?: MethodOf<C>;
  data?: string;
  checked?: boolean;
}

/** How a text looks by its place and meaning; single fields may differ. */
interface Look {
  look?: keyof typeof texts;
}

interface Caption<C> {
  /** Size of the letters. */
  size?: number;
  /** More about the caption's label, such as the field that takes it. */
  caption?: LabelOptions<C>;
}

export type SpriteOptions<C> = Common<C, Sprite> & Fields<Sprite>;
export type TextOptions<C> = Common<C, Label> & Fields<Label> & Look;
export type LabelOptions<C> = Common<C, TranslateLabel> &
  Fields<Label> &
  Look & { param?: string; param1?: string };
export type TappableOptions<C> = Common<C, Button> & Taps<C> & Fields<Button>;
export type ButtonOptions<C> = TappableOptions<C> & Caption<C> & { tone?: Tone };
export type ToggleOptions<C> = Common<C, Toggle> &
  ToggleCalls<C> &
  Caption<C> & { mark?: Art } & Fields<Toggle>;

/** A component with values for its fields, for the option `with`. */
export function part<W extends Component>(type: new () => W, fields: Fields<W> = {}, enabled = true): Part {
  return { type, enabled, set: (component) => fillAll(component, fields) };
}

/** Describes the nodes of a layout; C is the component that its fields and handlers belong to. */
export class Ui<C> {
  constructor(private readonly owner: Owner | null = null) {}

  node(options: Common<C, Component> = {}, ...children: Piece[]): Piece {
    return this.piece(options, null, [], children);
  }

  /** A picture; "" is a place for one that code sets. */
  sprite(art: Art | '', options: SpriteOptions<C> = {}, ...children: Piece[]): Piece {
    return this.widget(Sprite, { ...options, picture: art || options.picture }, children);
  }

  /** A text by its key in the language tables; other texts show as they are. */
  label(key: string, options: LabelOptions<C> = {}): Piece {
    return this.widget(TranslateLabel, { string: key, ...textFields(options) }, []);
  }

  /** A text that code fills in, such as a name or a number. */
  text(string: string, options: TextOptions<C> = {}): Piece {
    return this.widget(Label, { string, ...textFields(options) }, []);
  }

  /** A text with tags. */
  rich(string: string, options: Common<C, RichText> & Fields<RichText> & Look = {}): Piece {
    return this.widget(RichText, { string, ...textFields(options) }, []);
  }

  /** A raised button; its text becomes the child "Label". */
  button(key: string, options: ButtonOptions<C> = {}, ...children: Piece[]): Piece {
    const { tone = 'gold', w = 300, h = 110, ...rest } = options;
    return this.tappable(
      { picture: `kit/button/${tone}`, ...rest, w, h },
      ...this.captioned(key, { w, h, ...rest }, children),
    );
  }

  /** Anything to tap: a picture, or an invisible area without one. */
  tappable(options: TappableOptions<C> = {}, ...children: Piece[]): Piece {
    const { tap, data, ...rest } = options;
    return this.widget(Button, rest, children, this.call(Button, 'clicks', tap, data));
  }

  /** A tab: the child "Checkmark" covers it while it is checked. */
  toggle(key: string, options: ToggleOptions<C> = {}, ...children: Piece[]): Piece {
    const { tap, click, data, checked = false, mark = 'kit/button/gold', w = 270, h = 92, ...rest } = options;
    const calls = [...this.call(Toggle, 'checks', tap, data), ...this.call(Toggle, 'clicks', click, data)];
    const own = children.some((child) => child.place.name === 'Checkmark');
    const marks = own ? [] : [this.sprite(mark, { name: 'Checkmark', w, h })];
    const inside = [...marks, ...this.captioned(key, { w, h, ...rest }, children)];
    return this.widget(
      Toggle,
      { picture: 'kit/button/tan', ...rest, w, h },
      inside,
      calls,
      (toggle, node) => {
        toggle.checkMark ??= node.getChildByName('Checkmark');
        toggle.setSilently(checked);
      },
    );
  }

  /** A box to tick, with its text on the right. */
  checkbox(key: string, options: Common<C, Toggle> & ToggleCalls<C> & Look & Fields<Toggle> = {}): Piece {
    const { look, ...rest } = options;
    const label = this.label(key, { name: 'Label', x: 52, anchor: [0, 0.5], look, fontSize: 36 });
    const mark = this.sprite('kit/check/mark', { name: 'Checkmark', w: 56, h: 56, y: 4 });
    return this.toggle('', { picture: 'kit/check', w: 64, h: 64, ...rest }, mark, ...(key ? [label] : []));
  }

  /** Keeps one of its toggles checked, and places them side by side. */
  toggleGroup(
    options: Common<C, ToggleGroup> & ToggleCalls<C> & Fields<ToggleGroup> & { gap?: number } = {},
    ...toggles: Piece[]
  ): Piece {
    const { tap, data, gap = 18, with: more = [], ...rest } = options;
    const flow = part(Flow, { direction: 'row', gapX: gap, grows: false, fromStart: false });
    const calls = this.call(ToggleGroup, 'checks', tap, data);
    return this.widget(ToggleGroup, { w: 860, h: 96, ...rest, with: [flow, ...more] }, toggles, calls);
  }

  /** The child "Bar" grows; one is made unless the layout has it. */
  bar(
    options: Common<C, ProgressBar> & Fields<ProgressBar> & { tone?: 'green' | 'red' | 'blue' | 'gold' } = {},
    ...children: Piece[]
  ): Piece {
    const { w = 400, h = 40, tone = 'green', ...rest } = options;
    const own = children.some((child) => child.place.name === 'Bar');
    const grown = this.sprite(`kit/bar/${tone}`, {
      name: 'Bar',
      w: w - 8,
      h: h - 8,
      x: 4 - w / 2,
      anchor: [0, 0.5],
    });
    const all = { picture: 'kit/bar/track' as const, ...rest, w, h };
    return this.widget(ProgressBar, all, own ? children : [grown, ...children], [], (bar, node) => {
      bar.bar ??= widgetOf(node.getChildByName('Bar')!, Sprite);
    });
  }

  editBox(
    placeholder: string,
    options: Common<C, EditBox> & Fields<EditBox> & { onChanged?: Call<C>; onEnded?: Call<C> } = {},
  ): Piece {
    const { onChanged, onEnded, ...rest } = options;
    const calls = [
      ...this.call(EditBox, 'changed', onChanged?.method, onChanged?.data),
      ...this.call(EditBox, 'ended', onEnded?.method, onEnded?.data),
    ];
    const colors = { color: texts.ink.color, placeholderColor: texts.faint.color };
    return this.widget(
      EditBox,
      { picture: 'kit/field', w: 480, h: 76, placeholder, ...colors, ...rest },
      [],
      calls,
    );
  }

  /** A scrolled column. Its nodes are named "view" and "content"; `flow` changes the column, "none" leaves it out. */
  scroll(
    options: Common<C, ScrollView> &
      Fields<ScrollView> & {
        onScroll?: Call<C>;
        flow?: Fields<Flow> | 'none';
        list?: FieldFor<C, Node>;
      } = {},
    ...children: Piece[]
  ): Piece {
    const { onScroll, flow = {}, list, ...rest } = options;
    const calls = this.call(ScrollView, 'events', onScroll?.method, onScroll?.data);
    const direction = options.horizontal ? 'row' : 'column';
    const parts = flow === 'none' ? [] : [part(Flow, { direction, gapX: 16, gapY: 16, ...flow })];
    return this.widget(
      ScrollView,
      rest,
      this.window(options, { node: list, with: parts }, children),
      calls,
      lookIn,
    );
  }

  /** The children are the pages. */
  pageView(
    options: Common<C, PageView> & Fields<PageView> & { onTurn?: Call<C> } = {},
    ...pages: Piece[]
  ): Piece {
    const { onTurn, ...rest } = options;
    const calls = this.call(PageView, 'turns', onTurn?.method, onTurn?.data);
    return this.widget(
      PageView,
      rest,
      this.window({ horizontal: true, ...options }, {}, pages),
      calls,
      lookIn,
    );
  }

  /** A list of any length; the given piece is copied for each item in view. */
  list(
    options: Common<C, VirtualList> & Fields<VirtualList> & { onRender?: Call<C>; onTurn?: Call<C> },
    item?: Piece,
  ): Piece {
    const { onRender, onTurn, ...rest } = options;
    const calls = [
      ...this.call(VirtualList, 'renders', onRender?.method, onRender?.data),
      ...this.call(VirtualList, 'turns', onTurn?.method, onTurn?.data),
    ];
    const inside = this.window(options, {}, item ? [item] : []);
    return this.widget(VirtualList, rest, inside, calls, (list, node) => {
      lookIn(list, node);
      const template = list.content?.children[0];
      if (!template) return;
      template.removeFromParent();
      list.item = template;
    });
  }

  /** Children below one another; the node grows with them. */
  column(options: Common<C, Flow> & Fields<Flow> = {}, ...children: Piece[]): Piece {
    return this.widget(Flow, options, children);
  }

  row(options: Common<C, Flow> & Fields<Flow> = {}, ...children: Piece[]): Piece {
    return this.widget(Flow, { direction: 'row', ...options }, children);
  }

  grid(options: Common<C, Flow> & Fields<Flow> = {}, ...children: Piece[]): Piece {
    return this.widget(Flow, { direction: 'grid', ...options }, children);
  }

  /** Covers the parent and keeps touches from what lies below. */
  blocker(options: Common<C, TouchBlocker> = {}): Piece {
    return this.widget(TouchBlocker, { edges: 'all', ...options }, []);
  }

  /** Another layout as a part of this one; its own component keeps its own fields. */
  use(layout: Piece, options: Common<C, Component> = {}): Piece {
    const own = this.piece(options, null, [], []);
    return {
      place: { ...layout.place, ...own.place },
      parts: [...layout.parts, ...own.parts],
      ties: [...layout.ties, ...own.ties],
      children: layout.children,
    };
  }

  /** A node with one main component, whose fields stand among the options. */
  widget<W extends Component>(
    type: new () => W,
    options: Common<C, W> & Fields<W>,
    children: readonly Piece[] = [],
    calls: readonly Tie[] = [],
    finish?: (widget: W, node: Node) => void,
  ): Piece {
    const { common, fields } = sort(options);
    const main: Part<W> = { type, set: (component) => Object.assign(component, fields), finish };
    return this.piece(common as Common<C, Component>, main as unknown as Part, calls, children);
  }

  private piece(
    options: Common<C, Component>,
    main: Part | null,
    calls: readonly Tie[],
    children: readonly Piece[],
  ): Piece {
    const { as, in: list, node, nodeIn, edges, picture, with: more = [], ...place } = options;
    const parts: Part[] = [];
    const isPicture = main?.type === Sprite;
    if (picture && !isPicture) parts.push(pictured({ type: Sprite }, picture));
    if (main) parts.push(picture && isPicture ? pictured(main, picture) : main);
    if (edges) parts.push(part(Edges, edges === 'all' ? { left: 0, right: 0, top: 0, bottom: 0 } : edges));
    parts.push(...more);
    const type = main?.type;
    const ties = [
      ...this.tie(as, false, (target) => handedOver(target, type)),
      ...this.tie(list, true, (target) => handedOver(target, type)),
      ...this.tie(node, false, (target) => target),
      ...this.tie(nodeIn, true, (target) => target),
      ...calls,
    ];
    return { place, parts, ties, children };
  }

  private tie(field: string | undefined, toList: boolean, value: (node: Node) => unknown): Tie[] {
    if (!field) return [];
    return [{ owner: this.ownerOf(field), apply: (owner, node) => fill(owner, field, value(node), toList) }];
  }

  /** Ties a method of the screen's component to a list of handlers of the node's widget. */
  private call<W extends Component>(
    type: new () => W,
    list: keyof W & string,
    method: string | undefined,
    data = '',
  ): Tie[] {
    if (!method) return [];
    const apply = (owner: Component, node: Node) => {
      const handlers = widgetOf(node, type)[list] as Handler[];
      handlers.push(Handler.of(owner, method as MethodOf<Component>, data));
    };
    return [{ owner: this.ownerOf(method), apply }];
  }

  private ownerOf(name: string): Owner {
    if (!this.owner) throw new Error(`A bare layout has no component for "${name}"`);
    return this.owner;
  }

  /** The caption stands a little higher than the middle, since buttons have a thick lower edge. */
  private captioned(key: string, { w, h, size, caption }: Caption<C> & Place, children: Piece[]): Piece[] {
    if (!key && !caption) return children;
    const fontSize = size ?? Math.round(h! * 0.42);
    const place = { name: 'Label', w: w! - 28, h: h! - 12, y: 4 };
    return [
      this.label(key, { ...place, look: 'title', fontSize, overflow: 'shrink', wrap: false, ...caption }),
      ...children,
    ];
  }

  /** The masked view and the content that moves in it. */
  private window(
    { w = 100, h = 100, horizontal = false }: { w?: number; h?: number; horizontal?: boolean },
    content: Common<C, Component>,
    children: readonly Piece[],
  ): Piece[] {
    const start: Place = horizontal ? { x: -w / 2, anchor: [0, 0.5] } : { y: h / 2, anchor: [0.5, 1] };
    const inner = this.piece({ name: 'content', w, h, ...start, ...content }, null, [], children);
    return [this.piece({ name: 'view', w, h, with: [part(Mask)] }, null, [], [inner])];
  }
}

const commonKeys = new Set(
  'name x y w h anchor scale angle opacity active as in node nodeIn edges picture with'.split(' '),
);
const captionKeys = new Set(['size', 'caption']);

/** Tells the options of every node from the fields of the widget. */
function sort(options: object) {
  const common: Record<string, unknown> = {};
  const fields: Record<string, unknown> = {};
  for (const [key, value] of Object.entries(options)) {
    if (value === undefined || captionKeys.has(key)) continue;
    (commonKeys.has(key) ? common : fields)[key] = value;
  }
  return { common, fields };
}

function textFields<T extends Look>({ look = 'ink', ...rest }: T) {
  return { ...texts[look], ...rest };
}

function pictured(sprite: Part, art: Art): Part {
  return {
    ...sprite,
    set(component, node) {
      sprite.set?.(component, node);
      showArt(component as Sprite, art);
    },
  };
}

/** The node's widget; of a plain node the component that the layout put on it. */
function handedOver(node: Node, type?: new () => Component): Component | Node {
  return type ? widgetOf(node, type) : (node.components.at(-1) ?? node);
}

function lookIn(view: ScrollView, node: Node): void {
  view.content = node.getChildByPath('view/content');
}

function fillAll(component: Component, fields: object): void {
  for (const [field, value] of Object.entries(fields)) fill(component, field, value);
}
