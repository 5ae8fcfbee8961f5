/** Layout pieces that the guild's screens share. */

import type { Common, LayoutText, TapMethod } from '#bundles/kit/options';
import { square } from '#bundles/kit/places';
import { fromLeft } from '#bundles/kit/texts';
import { part, Ui } from '#bundles/kit/Ui';
import playerHead from '#bundles/MorvBundle/acom/playerHead';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import type { Flow } from '#engine/widgets/Flow';
import { Mask } from '#engine/widgets/Mask';
import type { CharterPanel } from '#game/social/guild/CharterPanel';
import { lang } from '#main/lang/Language';

/** The width of the rows on a board. */
export const ROW = 960;

/** The longest texts that the server accepts. */
export const LENGTHS = { name: 12, declaration: 60, notice: 120 } as const;

/** A text box that shrinks its text to fit. */
export const inBox = (w: number, fontSize: number, h = Math.round(fontSize * 1.45)) =>
  ({ w, h, fontSize, overflow: 'shrink' }) as const;

/** One line that starts at `x`. */
export const lineAt = (x: number, y: number, w: number, fontSize: number) => ({
  ...fromLeft(x, w, fontSize),
  y,
});

export const head = <C>(ui: Ui<C>, options: Common<C, Component>): Piece => ui.use(playerHead, options);

/** A row's tappable background. */
export const rowButton = <C>(ui: Ui<C>, tap: TapMethod<C>, h: number): Piece =>
  ui.tappable({ name: 'row', picture: 'kit/panel/row', w: ROW, h, tap, transition: 'color' });

/** Hangs a scene from the upper edge of its parent. */
export const onTop = <C>(ui: Ui<C>, scene: Piece, ...over: Piece[]): Piece =>
  ui.node({ name: 'top', w: 1080, h: scene.place.h, edges: { top: 0 } }, scene, ...over);

/** A parchment column that fills its parent from `top` down. */
export const board = <C>(ui: Ui<C>, top: number, options: Common<C, Flow>, ...children: Piece[]): Piece =>
  ui.column(
    {
      name: 'board',
      picture: 'kit/panel',
      w: ROW + 72,
      h: 1200,
      edges: { top, bottom: 0 },
      grows: false,
      paddingLeft: 36,
      paddingRight: 36,
      paddingTop: 30,
      paddingBottom: 36,
      gapY: 16,
      ...options,
    },
    ...children,
  );

/** A pop-up's header: a framed window on a scene. `y` moves the scene up behind it. */
export const sceneWindow = <C>(ui: Ui<C>, scene: Piece, { h, y }: { h: number; y: number }): Piece =>
  ui.node(
    { name: 'window', picture: 'ui/Guild/frame', w: 880, h },
    ui.node({ w: 860, h: h - 20, with: [part(Mask)] }, ui.node({ scale: 0.82, y }, scene)),
  );

export const copyButton = <C>(ui: Ui<C>, tap: TapMethod<C>, place: { x: number; y?: number }): Piece =>
  ui.tappable({ ...square(76), ...place, tap }, ui.sprite('ui/Guild/copy', square(52)));

/** A flag between the two arrows that change it. */
export function flagChooser<C extends CharterPanel>(own: Ui<C>): Piece {
  const ui = Ui.sharing<CharterPanel, C>(own);
  const arrow = (data: string, x: number) =>
    ui.button(
      '',
      { tap: 'onTapChangeFlag', data, tone: 'blue', x, w: 110, h: 100 },
      ui.sprite('kit/icon/arrow', { ...square(56), y: 4, angle: x > 0 ? 90 : -90 }),
    );
  return ui.node(
    { name: 'flags', picture: 'kit/panel/dark', w: 880, h: 330 },
    ui.sprite('kit/glow', { ...square(380), y: 24, color: '#ffb04a' }),
    ui.sprite('', { as: 'guildFlagSprite', ...square(250), y: 28 }),
    ui.label('chooseFlag', { look: 'light', ...inBox(400, 32), y: -124 }),
    arrow('2', -250),
    arrow('1', 250),
  );
}

export const caption = <C>(ui: Ui<C>, text: LayoutText): Piece =>
  ui.label(text, { ...inBox(860, 34, 40), align: 'left' });

/** The declaration, the notice and the admission switch. */
export function charterFields<C extends CharterPanel>(own: Ui<C>): Piece[] {
  const ui = Ui.sharing<CharterPanel, C>(own);
  const lines = { w: 880, multiline: true };
  return [
    caption(ui, 'guildxy'),
    ui.editBox(lang.format('djsrghxy'), {
      name: 'guildDescEdit',
      as: 'guildDescEdit',
      ...lines,
      h: 150,
      maxLength: LENGTHS.declaration,
    }),
    caption(ui, 'guildNotice'),
    ui.editBox(lang.format('djsrghgg'), {
      name: 'guildNoticeEdit',
      as: 'guildNoticeEdit',
      ...lines,
      h: 260,
      maxLength: LENGTHS.notice,
    }),
    ui.checkbox('yxksjr', { as: 'quickToggle', tap: 'onTapToggle', checked: true }),
    ui.label('guildReviewHint', { look: 'faint', ...inBox(860, 28) }),
  ];
}
