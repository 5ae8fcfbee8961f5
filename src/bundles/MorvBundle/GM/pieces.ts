// The parts that the developers' panels share. They are small, so that the battle stays in view.
import type { ButtonOptions, LayoutText, TapMethod } from '#bundles/kit/options';
import { square, WHOLE } from '#bundles/kit/places';
import { part, type Ui } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';

export interface ToolPanelOptions<C> {
  title: LayoutText;
  close: TapMethod<C>;
  w?: number;
  /** By default the panel fits its content. A list needs a height. */
  h?: number;
}

/** A panel at the bottom of the screen, which doesn't dim it. Its content is stacked. */
export function toolPanel<C>(
  ui: Ui<C>,
  { title, close, w = 1060, h }: ToolPanelOptions<C>,
  ...content: Piece[]
): Piece {
  return ui.node(
    WHOLE,
    ui.column(
      {
        name: 'bg',
        w,
        h,
        picture: 'kit/panel',
        edges: { bottom: 16 },
        with: [part(TouchBlocker)],
        paddingLeft: 28,
        paddingRight: 28,
        paddingTop: 20,
        paddingBottom: 32,
        gapY: 14,
        align: 'start',
      },
      ui.row(
        { name: 'heading' },
        ui.label(title, { name: 'title', grow: 1, align: 'left', fontSize: 40 }),
        ui.tappable({ name: 'BtnClose', picture: 'kit/close', ...square(72), tap: close }),
      ),
      ...content,
    ),
  );
}

export type FieldOptions<C> = NonNullable<Parameters<Ui<C>['editBox']>[1]>;

/** A small input field. */
export const toolField = <C>(ui: Ui<C>, placeholder: string, options: FieldOptions<C>): Piece =>
  ui.editBox(placeholder, { h: 60, fontSize: 30, align: 'center', ...options });

/** The same with its caption above it. */
export function labelledField<C>(ui: Ui<C>, caption: LayoutText, options: FieldOptions<C> = {}): Piece {
  const { w = 180, ...field } = options;
  return ui.column(
    { w, gapY: 2 },
    ui.label(caption, { name: 'desc', h: 38, fontSize: 28, look: 'faint' }),
    toolField(ui, '', { w, ...field }),
  );
}

/** A small button is a large one, scaled down with its outlines. */
const BUTTON_SCALE = 0.75;

/** A small button, for a row or a grid of them. */
export function toolButton<C>(
  ui: Ui<C>,
  text: LayoutText,
  { w = 190, h = 72, size = 28, ...options }: ButtonOptions<C>,
  ...on: Piece[]
): Piece {
  const [width, height, fontSize] = [w, h, size].map((length) => length / BUTTON_SCALE);
  const place = { w: width, h: height, size: fontSize, scale: BUTTON_SCALE };
  return ui.button(text, { tone: 'blue', ...place, ...options }, ...on);
}

/** Buttons side by side, in as many rows as they need at the parent's width. */
export const buttonGrid = <C>(ui: Ui<C>, ...buttons: Piece[]): Piece =>
  ui.grid({ name: 'buttons', gapX: 12, gapY: 12 }, ...buttons);
