import type { Art } from '#bundles/kit/art';
import type { Common, ToggleOptions, Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import type { MethodOf } from '#engine/widgets/Handler';

export interface Tab<C> extends ToggleOptions<C> {
  /** Key of the text on the tab. */
  text: string;
  /** The page that the tab shows; code switches pages. */
  page: Piece;
}

export interface TabbedPageOptions<C> extends Common<C, Component> {
  /** Called with (toggle, number of the tab from "1" on). */
  change: MethodOf<C>;
  tabs: readonly Tab<C>[];
  background?: Art;
}

/** A whole screen of pages, with their tabs below. */
export function tabbedPage<C>(ui: Ui<C>, options: TabbedPageOptions<C>, ...content: Piece[]): Piece {
  const { change, tabs, background = 'kit/panel', ...rest } = options;
  const w = Math.min(300, 1000 / tabs.length - 16);
  return ui.node(
    { w: 1080, h: 2160, edges: 'all', ...rest },
    ui.node({ name: 'bg', picture: background, edges: { left: 20, right: 20, top: 150, bottom: 150 } }),
    ...tabs.map(({ page }) => page),
    ui.toggleGroup(
      { name: 'tabs', w: 1040, h: 100, edges: { bottom: 40, centerX: 0 }, gap: 16 },
      ...tabs.map(({ text, page: _, ...tab }, i) =>
        ui.toggle(text, {
          name: `tab${i + 1}`,
          w,
          h: 100,
          tap: change,
          data: `${i + 1}`,
          checked: i === 0,
          ...tab,
        }),
      ),
    ),
    ...content,
  );
}
