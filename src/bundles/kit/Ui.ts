import { type Art, frameOf } from '#bundles/kit/art';
import type { Tone } from '#bundles/kit/colors';
import { type TextLookName, textLooks } from '#bundles/kit/textLooks';
import { Button } from '#engine/Button';
import type { ClassOf, Component } from '#engine/Component';
import type { Color } from '#engine/color';
import { Edges } from '#engine/Edges';
import { EditBox } from '#engine/EditBox';
import { Flow } from '#engine/Flow';
import { Handler } from '#engine/Handler';
import { Label, type Overflow } from '#engine/Label';
import {
  fill,
  type MethodOf,
  type Owner,
  type Part,
  type Piece,
  type Place,
  type Tie,
  type Ties,
  widgetOf,
} from '#engine/layout';
import { Mask } from '#engine/Mask';
import { ProgressBar } from '#engine/ProgressBar';
import { RichText } from '#engine/RichText';
import { ScrollView } from '#engine/ScrollView';
import { Sprite, type SpriteType } from '#engine/Sprite';
import { Toggle } from '#engine/Toggle';
import { ToggleGroup } from '#engine/ToggleGroup';
import { TranslateLabel } from '#main/lang/TranslateLabel';

/** Distances from the parent's edges; two opposite ones stretch the node. */
export type EdgeDistances = Partial<Pick<Edges, 'left' | 'right' | 'top' | 'bottom' | 'centerX' | 'centerY'>>;

/** Where a node stands, which fields of the screen's component take it, and what else it carries. */
export interface Bare<C> extends Place, Pick<Ties<C, never>, 'node' | 'nodeIn'> {
  edges?: EdgeDistances;
  with?: readonly Part[];
}

/** The same for a node whose widget W is handed over too. */
export interface Spot<C, W> extends Bare<C>, Pick<Ties<C, W>, 'as' | 'in'> {}

/** A method of the screen's component, and the text it gets. */
export interface Tap<C> {
  tap?: MethodOf<C>;
  data?: string;
}

export interface TextOptions {
  look?: TextLookName;
  size?: number;
  color?: Color;
  /** Width of the outline; 0 for none. */
  outline?: number;
  align?: Label['align'];
  valign?: Label['verticalAlign'];
  overflow?: Overflow;
  line?: number;
  bold?: boolean;
  /** For numbers that change every frame. */
  bitmap?: boolean;
}

export interface PictureOptions {
  type?: SpriteType;
  color?: Color;
  grayscale?: boolean;
}

export interface FlowOptions {
  gap?: number;
  padding?: number;
  align?: Flow['align'];
  grows?: boolean;
  fromStart?: boolean;
  columns?: number;
}

/** Makes the nodes of a layout whose component is a C. Fields and methods that C doesn't have don't compile. */
export class Ui<C> {
  constructor(readonly owner: Owner | null) {}

  node(spot: Bare<C>, ...children: Piece[]): Piece {
    return this.piece(spot, [], [], children);
  }

  /** A picture; those with edges that keep their size are stretched that way. */
  sprite(art: Art | null, spot: Spot<C, Sprite> & PictureOptions = {}, ...children: Piece[]): Piece {
    const picture = art && frameOf(art);
    const sized = { w: picture?.width, h: picture?.height, ...spot };
    return this.piece(sized, [spritePart(art, spot)], this.ties(spot, Sprite), children);
  }

  /** A text by its key in the language tables; other texts are shown as they are. */
  label(key: string, spot: Spot<C, TranslateLabel> & TextOptions & { param?: string } = {}): Piece {
    const part: Part<TranslateLabel> = {
      type: TranslateLabel,
      set: (label) => {
        label.string = key;
        if (spot.param !== undefined) label.param = spot.param;
        applyText(label, spot);
      },
    };
    return this.piece(textPlace(spot), [asPart(part)], this.ties(spot, TranslateLabel), []);
  }

  /** A text that code fills in: names, numbers. */
  text(string: string, spot: Spot<C, Label> & TextOptions = {}): Piece {
    const part: Part<Label> = {
      type: Label,
      set: (label) => {
        label.string = string;
        applyText(label, spot);
      },
    };
    return this.piece(textPlace(spot), [asPart(part)], this.ties(spot, Label), []);
  }

  /** A text with tags. */
  rich(
    string: string,
    spot: Spot<C, RichText> &
      Pick<TextOptions, 'look' | 'size' | 'color' | 'line'> & { align?: RichText['align'] } = {},
  ): Piece {
    const part: Part<RichText> = {
      type: RichText,
      set: (text, node) => {
        text.string = string;
        text.fontSize = spot.size ?? 32;
        text.color = spot.color ?? textLooks[spot.look ?? 'ink'].color;
        text.lineHeight = spot.line ?? 0;
        text.align = spot.align ?? 'left';
        text.maxWidth = spot.w ? node.width : 0;
      },
    };
    return this.piece(spot, [asPart(part)], this.ties(spot, RichText), []);
  }

  /** A coloured button with a text; children stand over it. */
  button(
    key: string,
    spot: Spot<C, Button> &
      Tap<C> & {
        tone?: Tone;
        size?: number;
        labelName?: string;
        labelAs?: Spot<C, TranslateLabel>['as'];
      } = {},
    ...children: Piece[]
  ): Piece {
    const w = spot.w ?? 300;
    const h = spot.h ?? 110;
    const text = this.label(key, {
      name: spot.labelName ?? 'Label',
      as: spot.labelAs,
      look: 'title',
      size: spot.size ?? Math.round(h * 0.4),
      w: w - 30,
      h: h - 16,
      y: 4,
      overflow: 'shrink',
    });
    const parts = [spritePart(`button/${spot.tone ?? 'gold'}`, { type: 'sliced' }), BUTTON];
    return this.piece(
      { ...spot, w, h },
      parts,
      [...this.ties(spot, Button), ...this.taps(spot)],
      [text, ...children],
    );
  }

  /** Anything to tap: a picture, or an invisible area without one. */
  tappable(
    art: Art | null,
    spot: Spot<C, Button> & Tap<C> & PictureOptions = {},
    ...children: Piece[]
  ): Piece {
    const picture = art && frameOf(art);
    const sized = { w: picture?.width, h: picture?.height, ...spot };
    const parts = art ? [spritePart(art, spot), BUTTON] : [BUTTON];
    return this.piece(sized, parts, [...this.ties(spot, Button), ...this.taps(spot)], children);
  }

  /** A tab or a box with a state. `off` shows always, the child "checked" only in the other state. */
  toggle(
    key: string,
    spot: Spot<C, Toggle> &
      Tap<C> & { on?: Art; off?: Art; checked?: boolean; size?: number; check?: MethodOf<C> } = {},
    ...children: Piece[]
  ): Piece {
    const w = spot.w ?? 270;
    const h = spot.h ?? 92;
    const toggle: Part<Toggle> = {
      type: Toggle,
      finish: (toggle, node) => {
        toggle.checkMark = node.getChildByName('checked');
        toggle.setSilently(spot.checked ?? false);
      },
    };
    const look = {
      look: 'title',
      size: spot.size ?? Math.round(h * 0.42),
      w: w - 24,
      h,
      y: 3,
      overflow: 'shrink',
    } as const;
    return this.piece(
      { ...spot, w, h },
      [spritePart(spot.off ?? 'button/tan', { type: 'sliced' }), asPart(toggle)],
      [...this.ties(spot, Toggle), ...this.taps(spot), ...this.checks(spot)],
      [
        this.sprite(spot.on ?? 'button/gold', {
          name: 'checked',
          w,
          h,
          type: 'sliced',
          active: spot.checked ?? false,
        }),
        ...(key ? [this.label(key, { name: 'Label', ...look })] : []),
        ...children,
      ],
    );
  }

  /** A box to tick, with its text on the right. */
  checkbox(
    key: string,
    spot: Spot<C, Toggle> & Tap<C> & { checked?: boolean; check?: MethodOf<C>; look?: TextLookName } = {},
  ): Piece {
    const toggle: Part<Toggle> = {
      type: Toggle,
      finish: (toggle, node) => {
        toggle.checkMark = node.getChildByName('checked');
        toggle.setSilently(spot.checked ?? false);
      },
    };
    return this.piece(
      { ...spot, w: 64, h: 64 },
      [spritePart('check', {}), asPart(toggle)],
      [...this.ties(spot, Toggle), ...this.taps(spot), ...this.checks(spot)],
      [
        this.sprite('check/mark', { name: 'checked', y: 2, active: spot.checked ?? false }),
        ...(key
          ? [
              this.label(key, {
                name: 'Label',
                x: 50,
                anchor: [0, 0.5],
                align: 'left',
                look: spot.look ?? 'ink',
                size: 36,
              }),
            ]
          : []),
      ],
    );
  }

  /** Keeps one of its toggles checked. */
  toggles(
    spot: Spot<C, ToggleGroup> & FlowOptions & { allowSwitchOff?: boolean },
    ...toggles: Piece[]
  ): Piece {
    const group: Part<ToggleGroup> = {
      type: ToggleGroup,
      set: (group) => {
        group.allowSwitchOff = spot.allowSwitchOff ?? false;
      },
    };
    const flow = flowPart('row', { gap: 18, ...spot });
    return this.piece(
      { w: 860, h: 96, ...spot },
      [asPart(group), flow],
      this.ties(spot, ToggleGroup),
      toggles,
    );
  }

  /** A bar that shows a share. The part that grows is the child "bar". */
  bar(
    spot: Spot<C, ProgressBar> & { tone?: 'green' | 'red' | 'blue' | 'gold'; value?: number },
    ...children: Piece[]
  ): Piece {
    const w = spot.w ?? 400;
    const h = spot.h ?? 40;
    const part: Part<ProgressBar> = {
      type: ProgressBar,
      finish: (bar, node) => {
        bar.bar = widgetOf(node.getChildByName('bar')!, Sprite);
        bar.totalLength = w - 8;
        bar.progress = spot.value ?? 1;
      },
    };
    return this.piece(
      { ...spot, w, h },
      [spritePart('bar/track', { type: 'sliced' }), asPart(part)],
      this.ties(spot, ProgressBar),
      [
        this.sprite(`bar/${spot.tone ?? 'green'}`, {
          name: 'bar',
          x: -w / 2 + 4,
          anchor: [0, 0.5],
          w: w - 8,
          h: h - 8,
          type: 'sliced',
        }),
        ...children,
      ],
    );
  }

  /** A field for typing. */
  edit(
    spot: Spot<C, EditBox> & {
      placeholder?: string;
      size?: number;
      max?: number;
      mode?: EditBox['inputMode'];
      password?: boolean;
      changed?: MethodOf<C>;
      ended?: MethodOf<C>;
      data?: string;
    },
  ): Piece {
    const part: Part<EditBox> = {
      type: EditBox,
      set: (box) => {
        box.placeholder = spot.placeholder ?? '';
        box.fontSize = spot.size ?? 34;
        box.color = textLooks.ink.color;
        box.placeholderColor = textLooks.faint.color;
        box.maxLength = spot.max ?? -1;
        box.inputMode = spot.mode ?? 'any';
        box.password = spot.password ?? false;
      },
    };
    const w = spot.w ?? 480;
    const h = spot.h ?? 76;
    const handlers = [
      ...this.handler(spot.changed, spot.data, EditBox, (box) => box.changed),
      ...this.handler(spot.ended, spot.data, EditBox, (box) => box.ended),
    ];
    return this.piece(
      { ...spot, w, h },
      [spritePart('field', { type: 'sliced' }), asPart(part)],
      [...this.ties(spot, EditBox), ...handlers],
      [],
    );
  }

  /** Children one below the other; the node grows with them. */
  column(spot: Spot<C, Flow> & FlowOptions, ...children: Piece[]): Piece {
    return this.piece(spot, [flowPart('column', spot)], this.ties(spot, Flow), children);
  }

  /** Children side by side. */
  row(spot: Spot<C, Flow> & FlowOptions, ...children: Piece[]): Piece {
    return this.piece(spot, [flowPart('row', spot)], this.ties(spot, Flow), children);
  }

  /** Children in rows that fill the node's width. */
  grid(spot: Spot<C, Flow> & FlowOptions, ...children: Piece[]): Piece {
    return this.piece(spot, [flowPart('grid', spot)], this.ties(spot, Flow), children);
  }

  /**
   * A part of the screen that scrolls: "view" cuts, "view/content" moves. `content` names the field or the
   * list that takes the content's node.
   */
  scroll(
    spot: Spot<C, ScrollView> &
      FlowOptions & { horizontal?: boolean; flow?: Flow['direction'] | 'none'; content?: Spot<C, Flow> },
    ...children: Piece[]
  ): Piece {
    const { horizontal = false, flow = horizontal ? 'row' : 'column' } = spot;
    const w = spot.w ?? 860;
    const h = spot.h ?? 900;
    const part: Part<ScrollView> = {
      type: ScrollView,
      finish: (view, node) => {
        view.horizontal = horizontal;
        view.vertical = !horizontal;
        view.content = node.getChildByPath(`view/${spot.content?.name ?? 'content'}`);
      },
    };
    const place: Place = horizontal
      ? { x: -w / 2, anchor: [0, 0.5], w: 0, h }
      : { y: h / 2, anchor: [0.5, 1], w, h: 0 };
    const content = this.piece(
      { name: 'content', ...place, ...spot.content },
      flow === 'none' ? [] : [flowPart(flow, { gap: 16, ...spot, grows: true })],
      spot.content ? this.ties(spot.content, Flow) : [],
      children,
    );
    const view = this.piece(
      { name: 'view', w, h, edges: { left: 0, right: 0, top: 0, bottom: 0 } },
      [{ type: Mask }],
      [],
      [content],
    );
    return this.piece({ ...spot, w, h }, [asPart(part)], this.ties(spot, ScrollView), [view]);
  }

  /** Hands over a component of any kind that the node carries. */
  part<W extends Component>(
    type: new () => W,
    spot: Spot<C, W>,
    set?: (part: W) => void,
    ...children: Piece[]
  ): Piece {
    return this.piece(spot, [asPart({ type, set })], this.ties(spot, type), children);
  }

  private piece(
    spot: Bare<C>,
    parts: readonly Part[],
    ties: readonly Tie[],
    children: readonly Piece[],
  ): Piece {
    const extra = [...(spot.with ?? [])];
    if (spot.edges) extra.push(edgesPart(spot.edges));
    return { place: spot, parts: [...parts, ...extra], ties: [...ties, ...this.nodeTies(spot)], children };
  }

  /** The fields that take the node itself. */
  private nodeTies({ node, nodeIn }: Bare<C>): Tie[] {
    const ties: Tie[] = [];
    if (node) ties.push(this.tie((owner, target) => fill(owner, node, target)));
    if (nodeIn) ties.push(this.tie((owner, target) => fill(owner, nodeIn, target, true)));
    return ties;
  }

  /** The fields that take the node's widget. */
  private ties<W extends Component>(spot: Pick<Ties<C, W>, 'as' | 'in'>, type: ClassOf<W>): Tie[] {
    const { as, in: list } = spot;
    const ties: Tie[] = [];
    if (as) ties.push(this.tie((owner, node) => fill(owner, as, widgetOf(node, type))));
    if (list) ties.push(this.tie((owner, node) => fill(owner, list, widgetOf(node, type), true)));
    return ties;
  }

  private taps({ tap, data }: Tap<C>): Tie[] {
    return this.handler(tap, data, Button, (button) => button.clicks);
  }

  private checks({ check, data }: { check?: MethodOf<C>; data?: string }): Tie[] {
    return this.handler(check, data, Toggle, (toggle) => toggle.checks);
  }

  private handler<W extends Component>(
    method: MethodOf<C> | undefined,
    data: string | undefined,
    type: ClassOf<W>,
    list: (widget: W) => Handler[],
  ): Tie[] {
    if (!method) return [];
    return [
      this.tie((owner, node) => {
        list(widgetOf(node, type)).push(Handler.of(owner, method as MethodOf<Component>, data));
      }),
    ];
  }

  private tie(apply: Tie['apply']): Tie {
    if (!this.owner) throw new Error('A layout without a component has no fields and no methods');
    return { owner: this.owner, apply };
  }
}

const BUTTON: Part = { type: Button };

/** Parts are kept in one list, whatever they set. */
function asPart<T extends Component>(part: Part<T>): Part {
  return part as unknown as Part;
}

function spritePart(art: Art | null, { type, color, grayscale }: PictureOptions): Part {
  return asPart<Sprite>({
    type: Sprite,
    set: (sprite) => {
      const frame = art && frameOf(art);
      if (frame) sprite.frame = frame;
      sprite.type = type ?? (frame?.picture?.slice ? 'sliced' : 'simple');
      if (color) sprite.color = color;
      if (grayscale) sprite.grayscale = true;
    },
  });
}

function edgesPart(edges: EdgeDistances): Part {
  return asPart<Edges>({ type: Edges, set: (part) => Object.assign(part, edges) });
}

function flowPart(direction: Flow['direction'], options: FlowOptions): Part {
  return asPart<Flow>({
    type: Flow,
    set: (flow) => {
      flow.direction = direction;
      flow.gap = options.gap ?? 0;
      flow.padding = options.padding ?? 0;
      if (options.align) flow.align = options.align;
      if (options.grows !== undefined) flow.grows = options.grows;
      if (options.fromStart !== undefined) flow.fromStart = options.fromStart;
      if (options.columns) flow.columns = options.columns;
    },
  });
}

function applyText(label: Label, options: TextOptions): void {
  const look = textLooks[options.look ?? 'ink'];
  label.color = options.color ?? look.color;
  label.outlineWidth = options.outline ?? look.outline;
  label.fontSize = options.size ?? 34;
  if (options.align) label.align = options.align;
  if (options.valign) label.verticalAlign = options.valign;
  if (options.overflow) label.overflow = options.overflow;
  if (options.line) label.lineHeight = options.line;
  if (options.bold === false) label.bold = false;
  if (options.bitmap) label.bitmap = true;
}

/** Texts with a width of their own keep to it. */
function textPlace<S extends Place & TextOptions>(spot: S): S {
  return { w: 100, h: (spot.size ?? 34) * 1.25, ...spot };
}
