// What the panels and rows of invitations and the game circle share.

import { redPoint } from '#bundles/kit/itemCell';
import type { LayoutText } from '#bundles/kit/options';
import { FROM_LEFT } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { type TabBarOptions, tabBar } from '#bundles/kit/tabBar';
import { Ui } from '#bundles/kit/Ui';
import { campfire } from '#bundles/screens/post/scenes';
import { cellRow, claimedStamp } from '#bundles/screens/tasks/rows';
import type { Piece } from '#engine/layout';
import type { CommunityPanel } from '#game/social/community/CommunityPanel';
import type { CommunityTaskRow } from '#game/social/community/CommunityTaskRow';

/**
 * Spread after `x` in both buttons. It must not get an `x` of its own, or it would override `goX`
 * and both buttons would land on one spot.
 */
const BUTTON = { y: -42, w: 214, h: 96 } as const;
/**
 * Also the default of `goX`, so without that option the go button, the claim button and the
 * claimed stamp all lie at one place. The button ends at 312 + 107 = 419, inside the row's half
 * width of 440.
 */
const BUTTON_X = 312;

interface CommunityPopupOptions<C> {
  title: LayoutText;
  pitch: LayoutText;
  tabs: TabBarOptions<C>;
}

/** `placed` pieces go over the list, whose middle is their origin. */
export function communityPopup<C extends CommunityPanel>(
  own: Ui<C>,
  { title, pitch, tabs }: CommunityPopupOptions<C>,
  ...placed: Piece[]
): Piece {
  // The shared pieces are bound to the names of `CommunityPanel`, while the tabs keep `own`,
  // because their options are typed for the concrete panel `C`.
  const ui = Ui.sharing<CommunityPanel, C>(own);
  // The insets and the height say the same thing: the parent `tips` is 1050 high, less 50 at the
  // bottom, which leaves 1000. Change them together.
  const list = { name: 'scrollview', w: 900, h: 1000, edges: { top: 0, bottom: 50 } };
  // The placed pieces are children of `tips`, not of the column, so they move up with the list and
  // take no room in the stack.
  return popup(
    ui,
    { title, close: 'doClose', w: 1000, h: 1620 },
    campfire(ui, { y: 604 }),
    ui.label(pitch, { y: 426, w: 900, h: 56, fontSize: 34, overflow: 'shrink', wrap: false }),
    // The list moves up when the tabs are hidden.
    ui.column(
      { w: 900, gapY: 18, edges: { top: 426 } },
      tabBar(own, tabs),
      ui.node(
        { name: 'tips', w: 900, h: 1050 },
        ui.scroll({ ...list, as: 'scrollview', flow: { paddingTop: 8, paddingBottom: 12 } }),
        ...placed,
      ),
    ),
  );
}

/** `goX` moves the button that leads to the task away from the claim button's place. */
export function communityTaskRow<C extends CommunityTaskRow>(
  own: Ui<C>,
  { go, goX = BUTTON_X }: { go: LayoutText; goX?: number },
  ...more: Piece[]
): Piece {
  const ui = Ui.sharing<CommunityTaskRow, C>(own);
  // Anchored at its left end, the title runs from -410 to 410 at most, which leaves 30 on either
  // side of the row.
  const title = { x: -410, y: 66, anchor: FROM_LEFT, look: 'light', fontSize: 33, maxWidth: 820 } as const;
  // The pieces given come last, so they lie over the buttons and the stamp.
  return ui.node(
    { w: 880, h: 236, picture: 'kit/panel/row' },
    ui.sprite('MorvBundle/Tasks/band', { y: 66, w: 856, h: 80 }),
    ui.rich('', { as: 'itemName1', ...title }),
    cellRow(ui, { node: 'itemList', x: -410, y: -44, anchor: FROM_LEFT }),
    ui.button(go, { node: 'go', tap: 'onGo', tone: 'blue', x: goX, ...BUTTON }),
    ui.button(
      'Claim',
      {
        node: 'buy',
        tap: 'onUseItem',
        tone: 'green',
        x: BUTTON_X,
        ...BUTTON,
        size: 36,
        caption: { as: 'buyLabel' },
      },
      redPoint(ui, { node: 'redIcon', x: 98, y: 40 }),
    ),
    claimedStamp(ui, { name: 'soldout', node: 'soldout', x: BUTTON_X, y: BUTTON.y }),
    ...more,
  );
}
