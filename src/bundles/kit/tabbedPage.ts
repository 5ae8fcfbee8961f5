import type { Art } from '#bundles/kit/art';
import type { Common, TapMethod, ToggleMethod } from '#bundles/kit/options';
import { floating } from '#bundles/kit/sizing';
import { piecesOf, type Slot, type Slots, stack } from '#bundles/kit/slots';
import { type Tab, tabBar } from '#bundles/kit/tabBar';
import { part, type Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import type { Node } from '#engine/Node';
import { Flow } from '#engine/widgets/Flow';
import { Toggle } from '#engine/widgets/Toggle';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';

export interface PageTab<C> extends Omit<Tab<C>, 'page'> {
  /** Shown while the tab is checked, in a column named "page1", "page2" ... */
  page?: Slot;
  /** Options for that column, such as the field that receives its node. */
  pageNode?: Common<C, Flow>;
}

/** The slots are common to all tabs; `body` suits one list that code refills. */
export interface TabbedPageOptions<C> extends Slots {
  name?: string;
  /** Receives the tab number, starting at "1". */
  change?: ToggleMethod<C>;
  tabs?: readonly PageTab<C>[];
  /** Handler of the close button next to the tabs. With `true`, code attaches the handler. */
  close?: TapMethod<C> | true;
  /** Placed above the panel. */
  top?: Slot;
  background?: Art;
}

/** Leaves 880 for the slots, as a pop-up does. */
export const PAGE_WIDTH = 1000;
const CROSS = 100;

/** A whole screen: a panel "bg" that takes the free height, and the tabs below it. */
export function tabbedPage<C>(ui: Ui<C>, options: TabbedPageOptions<C>, ...placed: Piece[]): Piece {
  const { name, tabs = [], top, background = 'kit/panel' } = options;
  const pages = tabs.flatMap(({ page, pageNode }, i) =>
    page ? [ui.column({ name: `page${i + 1}`, grow: 1, gapY: 20, ...pageNode }, ...piecesOf(page))] : [],
  );
  const body = [...piecesOf(options.body), ...pages];
  const panel = ui.column(
    {
      name: 'bg',
      picture: background,
      w: PAGE_WIDTH,
      grow: 1,
      paddingLeft: 60,
      paddingRight: 60,
      paddingTop: 44,
      paddingBottom: 48,
      gapY: 20,
    },
    ...stack(ui, { ...options, body }, true),
  );
  const tiePages = (_: Flow, root: Node) => {
    for (const [i, tab] of root.getChildByName('bar')!.find('tabs')?.children.entries() ?? []) {
      if (!tabs[i].page) continue;
      const toggle = tab.getComponent(Toggle)!;
      toggle.page = root.getChildByPath(`bg/${tabs[i].pageNode?.name ?? `page${i + 1}`}`)!;
      toggle.page.active = toggle.isChecked;
    }
  };
  const screen = {
    name,
    w: 1080,
    h: 2160,
    edges: 'all',
    picture: 'kit/dim',
    with: [part(TouchBlocker)],
  } as const;
  return ui.widget(
    Flow,
    { ...screen, paddingTop: top ? 40 : 150, paddingBottom: 36, gapY: 22 },
    [...piecesOf(top), panel, bar(ui, options), ...placed.map(floating)],
    [],
    tiePages,
  );
}

function bar<C>(ui: Ui<C>, { change, tabs = [], close }: TabbedPageOptions<C>): Piece {
  const tap = close === true ? undefined : close;
  const w = close ? PAGE_WIDTH - CROSS - 20 : PAGE_WIDTH;
  const plain = tabs.map(({ page: _page, pageNode: _node, ...tab }) => tab);
  return ui.row(
    { name: 'bar', w: PAGE_WIDTH, h: 120, gapX: 20, grows: false },
    ...(close ? [ui.tappable({ name: 'BtnClose', picture: 'kit/close', w: CROSS, h: CROSS, tap })] : []),
    ...(tabs.length ? [tabBar(ui, { change, tabs: plain, w })] : []),
  );
}
