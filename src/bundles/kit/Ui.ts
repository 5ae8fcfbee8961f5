import { type Art, showArt } from '#bundles/kit/art';
import type {
  ButtonOptions,
  Call,
  Caption,
  Common,
  FieldFor,
  Fields,
  LabelOptions,
  LayoutText,
  Look,
  SpriteOptions,
  TappableOptions,
  TextOptions,
  ToggleCalls,
  ToggleOptions,
} from '#bundles/kit/options';
import { texts } from '#bundles/kit/texts';
import type { Component } from '#engine/Component';
import { fill, type Owner, type Part, type Piece, type Place, type Tie, widgetOf } from '#engine/layout';
import type { Node } from '#engine/Node';
import { Button } from '#engine/widgets/Button';
import { Edges } from '#engine/widgets/Edges';
import { EditBox } from '#engine/widgets/EditBox';
import { Flow } from '#engine/widgets/Flow';
import { Handler, type MethodOf } from '#engine/widgets/Handler';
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

/** A component with initial field values, for the `with` option. */
export function part<W extends Component>(type: new () => W, fields: Fields<W> = {}, enabled = true): Part {
  return { type, enabled, fields, set: (component) => fillAll(component, fields) };
}

/** Describes the nodes of a layout; C is the component that its fields and handlers belong to. */
export class Ui<C> {
  constructor(private readonly owner: Owner | null = null) {}

  /** For pieces that several components share: returns a `ui` that binds the fields they have in common. */
  static sharing<Shared, C extends Shared>(ui: Ui<C>): Ui<Shared> {
    return new Ui<Shared>(ui.owner);
  }

  node(options: Common<C, Component> = {}, ...children: Piece[]): Piece {
    return this.piece(options, null, [], children);
  }

  /** A sprite. Pass "" if code sets the picture. */
  sprite(art: Art | '', options: SpriteOptions<C> = {}, ...children: Piece[]): Piece {
    return this.widget(Sprite, { ...options, picture: art || options.picture }, children);
  }

  /**
   * A text by its key in the language tables; wrap any other text in `ready`. See `sizing.ts` for its width.
   */
  label(key: LayoutText, options: LabelOptions<C> = {}): Piece {
    return this.widget(TranslateLabel, { string: key, ...textFields(options) }, []);
  }

  /** A text that code fills in, such as a name or a number. */
  text(string: string, options: TextOptions<C> = {}): Piece {
    return this.widget(TranslateLabel, { string, isKey: false, ...textFields(options) }, []);
  }

  /** Rich text with markup tags. */
  rich(string: string, options: Common<C, RichText> & Fields<RichText> & Look = {}): Piece {
    return this.widget(RichText, { string, ...textFields(options) }, []);
  }

  /** A raised button; its text becomes the child "Label". */
  button(key: LayoutText, options: ButtonOptions<C> = {}, ...children: Piece[]): Piece {
    const { tone = 'gold', w = 300, h = 110, ...rest } = options;
    const inside = this.captioned(key, { w, h, ...rest }, children);
    const button = this.tappable({ picture: `kit/button/${tone}`, ...rest, w, h }, ...inside);
    return named(button, options, key);
  }

  /** A tappable picture, or an invisible touch area if there is no picture. */
  tappable(options: TappableOptions<C> = {}, ...children: Piece[]): Piece {
    const { tap, data, ...rest } = options;
    return named(this.widget(Button, rest, children, this.call(Button, 'clicks', tap, data)), options);
  }

  /** A tab: the child "Checkmark" covers it while it is checked. */
  toggle(key: LayoutText, options: ToggleOptions<C> = {}, ...children: Piece[]): Piece {
    const { tap, click, data, checked = false, mark = 'kit/button/gold', w = 270, h = 92, ...rest } = options;
    const calls = [...this.call(Toggle, 'checks', tap, data), ...this.call(Toggle, 'clicks', click, data)];
    const own = children.some((child) => child.place.name === 'Checkmark');
    const marks = own ? [] : [this.sprite(mark, { name: 'Checkmark', w, h })];
    const inside = [...marks, ...this.captioned(key, { w, h, ...rest }, children)];
    const finish = (toggle: Toggle, node: Node) => {
      toggle.checkMark ??= node.getChildByName('Checkmark');
      toggle.setSilently(checked);
    };
    const all = { picture: 'kit/button/tan' as const, ...rest, w, h };
    return named(this.widget(Toggle, all, inside, calls, finish), options, key);
  }

  /** A checkbox. With a text on its right, the node spans both and the text is tappable too. */
  checkbox(key: LayoutText, options: Common<C, Toggle> & ToggleCalls<C> & Look & Fields<Toggle> = {}): Piece {
    const { look, with: more = [], ...rest } = options;
    const box = { w: 64, h: 64 };
    const mark = { name: 'Checkmark', w: 56, h: 56, y: 4 };
    if (!key) {
      const all = { picture: 'kit/check' as const, ...box, ...rest, with: more };
      return this.toggle('', all, this.sprite('kit/check/mark', mark));
    }
    const row = part(Flow, { direction: 'row', gapX: 18 });
    const toggle = this.toggle(
      '',
      { picture: undefined, ...box, ...rest, with: [row, ...more] },
      this.sprite('kit/check', { name: 'Background', ...box }),
      this.sprite('kit/check/mark', { ...mark, edges: { left: 4 } }),
      this.label(key, { name: 'Label', look }),
    );
    return named(toggle, options, key);
  }

  /** A row of toggles of which one is checked. */
  toggleGroup(
    options: Common<C, ToggleGroup> & ToggleCalls<C> & Fields<ToggleGroup> & { gap?: number } = {},
    ...toggles: Piece[]
  ): Piece {
    const { tap, data, gap = 18, with: more = [], ...rest } = options;
    const flow = part(Flow, { direction: 'row', gapX: gap, grows: false, fromStart: false });
    const calls = this.call(ToggleGroup, 'checks', tap, data);
    return this.widget(ToggleGroup, { w: 860, h: 96, ...rest, with: [flow, ...more] }, toggles, calls);
  }

  /** A progress bar. It resizes the child "Bar", which is created unless the layout has one. */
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
    options: Common<C, EditBox> &
      Fields<EditBox> &
      Partial<Record<'onChanged' | 'onEnded' | 'onReturn', Call<C, [box: EditBox]>>> = {},
  ): Piece {
    const { onChanged, onEnded, onReturn, ...rest } = options;
    const calls = [
      ...this.call(EditBox, 'changed', onChanged?.method, onChanged?.data),
      ...this.call(EditBox, 'ended', onEnded?.method, onEnded?.data),
      ...this.call(EditBox, 'returned', onReturn?.method, onReturn?.data),
    ];
    const colors = { color: texts.ink.color, placeholderColor: texts.faint.color };
    return this.widget(
      EditBox,
      { picture: 'kit/field', w: 480, h: 76, placeholder, ...colors, ...rest },
      [],
      calls,
    );
  }

  /**
   * A scrolling column with the nodes "view" and "content". `flow` configures the column; "none" omits it.
   * Without a size it fills its parent column.
   */
  scroll(
    options: Common<C, ScrollView> &
      Fields<ScrollView> & {
        onScroll?: Call<C, [view: ScrollView, event: number]>;
        /** Makes it a grid with this many columns. */
        columns?: number;
        flow?: Fields<Flow> | 'none';
        list?: FieldFor<C, Node>;
      } = {},
    ...children: Piece[]
  ): Piece {
    const { onScroll, flow = {}, columns, list, ...rest } = options;
    const calls = this.call(ScrollView, 'events', onScroll?.method, onScroll?.data);
    const direction = options.horizontal ? 'row' : 'column';
    const grid: Fields<Flow> = columns ? { direction: 'grid', columns, spread: true } : {};
    const { w = 100, h = 100 } = options;
    const content =
      flow === 'none'
        ? {}
        : { w, h, with: [part(Flow, { direction, gapX: 16, gapY: 16, ...grid, ...flow })] };
    const inside = this.window(options, { node: list, ...content }, children);
    return this.widget(ScrollView, { vertical: !options.horizontal, ...rest }, inside, calls, lookIn);
  }

  /** The children are the pages. */
  pageView(
    options: Common<C, PageView> & Fields<PageView> & { onTurn?: Call<C, [page: number]> } = {},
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

  /** A virtual list; the given piece is cloned for each visible item. */
  list(
    options: Common<C, VirtualList> &
      Fields<VirtualList> & {
        onRender?: Call<C, [item: Node, index: number]>;
        onTurn?: Call<C, [page: number]>;
      },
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

  /** Stacks the children vertically; the node grows with them. */
  column(options: Common<C, Flow> & Fields<Flow> = {}, ...children: Piece[]): Piece {
    return this.widget(Flow, options, children);
  }

  /**
   * Lays out the children side by side. With a growing child the row is as wide as its parent; otherwise it
   * fits its children.
   */
  row(options: Common<C, Flow> & Fields<Flow> = {}, ...children: Piece[]): Piece {
    return this.widget(Flow, { direction: 'row', ...options }, children);
  }

  grid(options: Common<C, Flow> & Fields<Flow> = {}, ...children: Piece[]): Piece {
    return this.widget(Flow, { direction: 'grid', ...options }, children);
  }

  /** Covers the parent and blocks touches to the nodes behind it. */
  blocker(options: Common<C, TouchBlocker> = {}): Piece {
    return this.widget(TouchBlocker, { edges: 'all', ...options }, []);
  }

  /** Embeds another layout. Its component keeps its own field bindings. */
  use(layout: Piece, options: Common<C, Component> = {}): Piece {
    const own = this.piece(options, null, [], []);
    return {
      place: { ...layout.place, ...own.place },
      parts: [...layout.parts, ...own.parts],
      ties: [...layout.ties, ...own.ties],
      children: layout.children,
      defaultName: options.node ?? layout.defaultName,
    };
  }

  /** A node with one main component, whose fields can be set in the options. */
  widget<W extends Component>(
    type: new () => W,
    options: Common<C, W> & Fields<W>,
    children: readonly Piece[] = [],
    calls: readonly Tie[] = [],
    finish?: (widget: W, node: Node) => void,
  ): Piece {
    const { common, fields } = sort(options);
    const main: Part<W> = { type, fields, set: (component) => Object.assign(component, fields), finish };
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

  /** Adds a method of the screen's component to a handler list of the node's widget. */
  private call<W extends Component>(
    type: new () => W,
    list: keyof W & string,
    method: string | object | undefined,
    data = '',
  ): Tie[] {
    if (typeof method !== 'string') return [];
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

  /** The caption sits slightly above centre, since buttons have a thick bottom edge. */
  private captioned(
    key: LayoutText,
    { w, h, size, caption }: Caption<C> & Place,
    children: Piece[],
  ): Piece[] {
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
    { w, h, horizontal = false }: { w?: number; h?: number; horizontal?: boolean },
    content: Common<C, Component>,
    children: readonly Piece[],
  ): Piece[] {
    const start: Place = horizontal
      ? { x: -(w ?? 100) / 2, anchor: [0, 0.5] }
      : { y: (h ?? 100) / 2, anchor: [0.5, 1] };
    const inner = this.piece({ name: 'content', w, h, ...start, ...content }, null, [], children);
    return [this.piece({ name: 'view', w, h, with: [part(Mask)] }, null, [], [inner])];
  }
}

/** The `ui` of a layout that has no component. */
export type BareUi = Ui<Component>;

const commonKeys = new Set(
  'name x y w h anchor scale angle opacity active grow floats as in node nodeIn edges picture with'.split(
    ' ',
  ),
);
const captionKeys = new Set(['size', 'caption']);

/** Splits options into the common node options and the widget's fields. */
function sort(options: object) {
  const common: Record<string, unknown> = {};
  const fields: Record<string, unknown> = {};
  for (const [key, value] of Object.entries(options)) {
    if (value === undefined || captionKeys.has(key)) continue;
    (commonKeys.has(key) ? common : fields)[key] = value;
  }
  return { common, fields };
}

/**
 * Names a button so tests and tools can find it: after its field, else its method and data, else its text.
 */
function named(
  button: Piece,
  {
    node,
    as,
    tap,
    click,
    data = '',
  }: { node?: string; as?: string; tap?: unknown; click?: unknown; data?: string },
  key = '',
): Piece {
  const method = tap ?? click;
  return { ...button, defaultName: node ?? as ?? (method ? `${method}${data}` : key || undefined) };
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

/** Returns the node's widget or, for a plain node, the component that the layout added. */
function handedOver(node: Node, type?: new () => Component): Component | Node {
  return type ? widgetOf(node, type) : (node.components.at(-1) ?? node);
}

function lookIn(view: ScrollView, node: Node): void {
  view.content = node.getChildByPath('view/content');
  view.viewFollows = true;
}

function fillAll(component: Component, fields: object): void {
  for (const [field, value] of Object.entries(fields)) fill(component, field, value);
}
