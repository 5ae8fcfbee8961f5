// The rows and boxes that the task screens share with the events.

import { redPoint } from '#bundles/kit/itemCell';
import type { Common, Fields, LabelOptions, Taps } from '#bundles/kit/options';
import { FROM_LEFT, HIDDEN, square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { turningRays } from '#bundles/kit/turningRays';
import { Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import type { Flow } from '#engine/widgets/Flow';
import type { SignInRow } from '#game/activity/signIn/SignInRow';
import type { TaskRow } from '#game/activity/tasks/TaskRow';

const ROW_WIDTH = 880;
const BUTTON = { w: 214, h: 96 } as const;
const BUTTON_X = 312;

const faces = { claim: 'green', go: 'blue', unfinished: 'grey', buy: 'gold' } as const;

/** The holder for the cells that `showStacks` makes. They are 154 wide before `scale`. */
export const cellRow = <C>(ui: Ui<C>, options: Common<C, Flow> & Fields<Flow>): Piece =>
  ui.row({ h: 154, gapX: 14, scale: 0.7, ...options });

/** The stamp in place of the button of a claimed row. */
export const claimedStamp = <C>(ui: Ui<C>, options: Common<C, Component>): Piece =>
  ui.node(
    { w: 200, h: 110, angle: 8, picture: 'MorvBundle/Tasks/stamp', ...HIDDEN, ...options },
    ui.label('task_claimed', { x: 23, w: 104, h: 60, fontSize: 30, look: 'good', wrap: false }),
  );

export interface TaskRowOptions {
  /** Adds the rich-text title `itemName1`. */
  rich?: boolean;
}

/** The layout of a `TaskRow`: rewards on the left, title and bar in the middle, the button on the right. */
export function taskRow<C extends TaskRow>(
  own: Ui<C>,
  options: TaskRowOptions = {},
  ...more: Piece[]
): Piece {
  const ui = Ui.sharing<TaskRow, C>(own);
  const { rich } = options;
  const title = { x: -410, y: 64, w: 600, h: 84, anchor: FROM_LEFT, align: 'left', fontSize: 36 } as const;
  return ui.node(
    { w: ROW_WIDTH, h: 236, picture: 'kit/panel/row' },
    ui.text('', { as: 'itemName', ...title, lineHeight: 40, overflow: 'shrink', wrap: true }),
    ...(rich
      ? [
          ui.sprite('MorvBundle/Tasks/band', { y: 66, w: ROW_WIDTH - 24, h: 80 }),
          ui.rich('', {
            as: 'itemName1',
            x: -410,
            y: 66,
            anchor: FROM_LEFT,
            look: 'light',
            fontSize: 33,
            maxWidth: 610,
          }),
        ]
      : []),
    cellRow(ui, { node: 'itemlist', x: -410, y: -44, anchor: FROM_LEFT }),
    ui.bar({ as: 'ProgressBar', x: BUTTON_X, y: 64, w: BUTTON.w, h: 40, tone: 'gold' }),
    ui.text('', { as: 'progressLabel', x: BUTTON_X, y: 65, ...oneLine(196, 30) }),
    ui.tappable(
      { node: 'btn', tap: 'onUseItem', x: BUTTON_X, y: -36, ...BUTTON },
      ui.node(
        { name: 'faces' },
        ...Object.entries(faces).map(([name, tone]) =>
          ui.sprite(`kit/button/${tone}`, { name, ...BUTTON, active: name === 'claim' }),
        ),
      ),
      ui.label('Claim', { as: 'btnLabel', y: 4, ...oneLine(186, 36), look: 'title' }),
      redPoint(ui, { node: 'redIcon', x: 98, y: 40 }),
    ),
    claimedStamp(ui, { node: 'soldout', x: BUTTON_X, y: -36 }),
    ...more,
  );
}

const laterMarks = {
  note: (ui: Ui<SignInRow>) =>
    ui.label('task_not_open', { w: 210, h: 60, fontSize: 32, look: 'faint', wrap: false }),
  greyButton: (ui: Ui<SignInRow>) =>
    ui.sprite('kit/button/grey', BUTTON, ui.label('task_sign', { y: 4, ...oneLine(186, 40), look: 'title' })),
};

/** The layout of a `SignInRow`: the day, its free lane, its paid lane and its button. `later` marks a day to come. */
export function signInRow<C extends SignInRow>(own: Ui<C>, later: keyof typeof laterMarks = 'note'): Piece {
  const ui = Ui.sharing<SignInRow, C>(own);
  const row = { w: ROW_WIDTH, h: 148 };
  const tick = { ...square(84), y: -6, ...HIDDEN };
  return ui.node(
    { ...row, picture: 'kit/panel/row' },
    ui.node(
      { name: 'leaf', x: -360, w: 128, h: 116, picture: 'MorvBundle/Tasks/leaf' },
      ui.text('', { as: 'itemName', y: -14, w: 112, h: 56, fontSize: 34, wrap: false }),
    ),
    cellRow(ui, { node: 'itemlist', x: SIGN_LANES.free }),
    ui.sprite('MorvBundle/Tasks/paidLane', { x: SIGN_LANES.paid, w: 256, h: 128 }),
    cellRow(ui, { node: 'itemlist1', x: SIGN_LANES.paid }),
    ui.sprite('kit/icon/lock', { node: 'lockNode', x: SIGN_LANES.paid + 100, y: 36, ...square(52) }),
    ui.sprite('kit/stamp/done', { node: 'duig', x: SIGN_LANES.free + 30, ...tick }),
    ui.sprite('kit/stamp/done', { node: 'duig1', x: SIGN_LANES.paid + 30, ...tick }),
    ui.button(
      'task_sign',
      { node: 'qdBtn', tap: 'onQD', tone: 'green', x: BUTTON_X, ...BUTTON, ...HIDDEN },
      redPoint(ui, { x: 98, y: 40, active: true }),
    ),
    ui.label('task_make_up', {
      node: 'kbq',
      x: BUTTON_X,
      y: 46,
      w: 220,
      h: 40,
      fontSize: 28,
      look: 'bad',
      wrap: false,
    }),
    ui.button(
      '',
      { node: 'btn', tap: 'onUseItem', x: BUTTON_X, y: -16, w: BUTTON.w, h: 80, ...HIDDEN },
      ui.sprite('PropIcon/item/item_10001', { x: -42, y: 4, ...square(54) }),
      ui.text('', { as: 'btnLabel', x: 34, y: 4, ...oneLine(96, 38), look: 'title' }),
    ),
    claimedStamp(ui, { node: 'soldout', x: BUTTON_X }),
    ui.use(laterMarks[later](ui), { node: 'notOpen', x: BUTTON_X }),
    ui.sprite('MorvBundle/Tasks/veil', { node: 'mask', ...row, ...HIDDEN }),
  );
}

/** The middles of the two lanes of a sign-in row, for the captions above the list. */
export const SIGN_LANES = { free: -184, paid: 58 } as const;

export interface ThresholdBoxOptions<C> extends Common<C, Component>, Taps<C> {
  /** The holder of the reward's cell. */
  cells: Common<C, Flow>;
  threshold: LabelOptions<C>;
  /** Shown while the box can be claimed. It also keeps the tap from the cell, which would describe its item. */
  glow: Common<C, Component>;
  claimed: Common<C, Component>;
  badge?: Common<C, Component>;
}

export const BOX_WIDTH = 140;

/** A reward on a track of points, with its threshold below. The pieces of the track go behind it. */
export function thresholdBox<C>(ui: Ui<C>, options: ThresholdBoxOptions<C>, ...track: Piece[]): Piece {
  const { cells, threshold, glow, claimed, badge, tap, data, ...rest } = options;
  return ui.node(
    { w: BOX_WIDTH, h: 170, ...rest },
    ...track,
    cellRow(ui, { y: 20, scale: 0.66, ...cells }),
    ui.node(
      { y: 20, ...HIDDEN, ...glow },
      turningRays(ui, 200, { speed: 40, opacity: 60, glow: true }),
      ui.tappable({ name: 'claim', ...square(112), picture: 'MorvBundle/Tasks/ring', tap, data }),
    ),
    ui.node(
      { y: 20, ...HIDDEN, ...claimed },
      ui.sprite('MorvBundle/Tasks/shade', square(104)),
      ui.sprite('kit/stamp/done', square(76)),
    ),
    ui.node(
      { name: 'tag', y: -58, w: 88, h: 42, picture: 'MorvBundle/Tasks/tag' },
      ui.text('', { ...oneLine(76, 28), ...threshold }),
    ),
    ...(badge
      ? [ui.node({ x: 48, y: 68, ...HIDDEN, ...badge }, redPoint(ui, { ...square(34), active: true }))]
      : []),
  );
}
