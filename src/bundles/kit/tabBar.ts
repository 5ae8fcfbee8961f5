import { redPoint } from '#bundles/kit/itemCell';
import type { LayoutText, SpriteOptions, ToggleMethod, ToggleOptions } from '#bundles/kit/options';
import type { Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';

export interface Tab<C> extends ToggleOptions<C> {
  /** Key of the text on the tab. */
  text: LayoutText;
  badge?: SpriteOptions<C>;
}

export interface TabBarOptions<C> {
  /** Receives the tab's `data`, by default its number starting at "1". */
  change?: ToggleMethod<C>;
  tabs: readonly Tab<C>[];
  w?: number;
}

const GAP = 16;
const NARROWEST = 160;
const WIDEST = 380;
const HEIGHT = 96;

/** Tabs "tab1", "tab2" ... in a node "tabs". They share the width, and scroll sideways when there are many. */
export function tabBar<C>(ui: Ui<C>, { change, tabs, w = 880 }: TabBarOptions<C>): Piece {
  const share = (w + GAP) / tabs.length - GAP;
  const width = Math.max(NARROWEST, Math.min(WIDEST, share));
  const group = ui.toggleGroup(
    { name: 'tabs', w: Math.max(w, tabs.length * (width + GAP) - GAP), h: HEIGHT, gap: GAP },
    ...tabs.map(({ text, badge, ...tab }, i) =>
      ui.toggle(
        text,
        { name: `tab${i + 1}`, w: width, h: HEIGHT, tap: change, data: `${i + 1}`, checked: i === 0, ...tab },
        ...(badge ? [redPoint(ui, { x: width / 2 - 16, y: HEIGHT / 2 - 10, ...badge })] : []),
      ),
    ),
  );
  return share < NARROWEST
    ? ui.scroll({ name: 'tabScroll', w, h: HEIGHT + 24, horizontal: true }, group)
    : group;
}
