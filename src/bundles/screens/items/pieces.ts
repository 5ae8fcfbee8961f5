import { CELL } from '#bundles/kit/cellEffects';
import { countStepper } from '#bundles/kit/countStepper';
import type { Common } from '#bundles/kit/options';
import { WHOLE } from '#bundles/kit/places';
import { Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import type { Flow } from '#engine/widgets/Flow';
import { Sprite } from '#engine/widgets/Sprite';
import type { CountPanel } from '#game/city/dialogs/CountPanel';

/** Five hidden sprites for the icons of the skills that an item belongs to. */
export function miniIcons<C>(ui: Ui<C>, options: Common<C, Flow>): Piece {
  const icons = Array.from({ length: 5 }, () => ui.sprite('', { w: 30, h: 30, active: false }));
  return ui.row(options, ...icons);
}

/** The root of a tip: an invisible sheet over the whole screen. */
export function tipSheet<C>(ui: Ui<C>, ...children: Piece[]): Piece {
  return ui.node(WHOLE, ...children);
}

/** A tip's dark card "bg", as high as its lines. */
export function tipCard<C>(ui: Ui<C>, options: Common<C, Flow>, ...lines: Piece[]): Piece {
  const padding = { paddingLeft: 36, paddingRight: 36, paddingTop: 30, paddingBottom: 40 };
  return ui.column(
    { name: 'bg', picture: 'kit/panel/dark', w: 560, gapY: 12, align: 'start', ...padding, ...options },
    ...lines,
  );
}

/** An item's icon, name and count on a plate of its quality. `onIcon` goes on the icon's frame. */
export function itemHeader<C extends CountPanel>(own: Ui<C>, ...onIcon: Piece[]): Piece {
  const ui = Ui.sharing<CountPanel, C>(own);
  const line = { x: -204, anchor: [0, 0.5], w: 590 } as const;
  return ui.widget(Sprite, { as: 'TopBg', picture: 'kit/panel/dark', w: 880, h: 220 }, [
    ui.sprite('kit/rays', { w: 220, h: 220, x: -330, y: 4 }),
    ui.sprite('kit/pill', { w: 650, h: 84, x: 92, y: 42 }),
    ui.sprite(
      'kit/frame/1',
      { as: 'Frame', ...CELL, x: -330, y: 4 },
      ui.sprite('', { as: 'Icon', w: 120, h: 120, y: 4 }),
      ...onIcon,
    ),
    ui.text('', { as: 'Name', look: 'title', fontSize: 50, y: 44, ...line }),
    ui.text('', { as: 'Count', look: 'light', fontSize: 34, y: -44, ...line }),
  ]);
}

export function itemStepper<C extends CountPanel>(ui: Ui<C>): Piece {
  return countStepper(Ui.sharing<CountPanel, C>(ui), {
    field: { as: 'EditBox', fontSize: 42 },
    typed: 'onEditTextChange',
    less: { node: 'Minus' },
    more: { node: 'Add' },
    least: { tap: 'onTapMin' },
    most: { tap: 'onTapMax' },
  });
}
