/*
 * Builds a row from one options object: the title at the top left, reward cells below it, an
 * optional progress bar at the bottom, and the buttons or stamp on the right. Positions are
 * computed once from `w` and `h`, measured from the row's centre. The title, rewards, bar and
 * stamp spread the caller's options after their defaults, so a caller can rename or move them.
 * Extra children come last, after the badge.
 */
import { redPoint } from '#bundles/kit/itemCell';
import { optionalButton } from '#bundles/kit/optionalButton';
import type {
  ButtonOptions,
  Common,
  Fields,
  LabelOptions,
  LayoutText,
  SpriteOptions,
} from '#bundles/kit/options';
import type { Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import type { Flow } from '#engine/widgets/Flow';
import type { ProgressBar } from '#engine/widgets/ProgressBar';

export interface ClaimRowOptions<C> extends Common<C, Component> {
  title?: LabelOptions<C> & { text?: LayoutText };
  /** A progress bar with numbers, below the title. */
  progress?: Common<C, ProgressBar> & Fields<ProgressBar> & { label?: LabelOptions<C> };
  /** The container for reward cells, and its static cells. */
  rewards?: Common<C, Flow>;
  cells?: readonly Piece[];
  /** Navigates to where the task is done. */
  go?: ButtonOptions<C> & { text: LayoutText };
  claim?: ButtonOptions<C> & { text: LayoutText };
  /** Shown once the reward is claimed. */
  done?: SpriteOptions<C>;
  /**
   * An empty object is enough to create the dot, which starts inactive in the upper right corner.
   */
  badge?: SpriteOptions<C>;
}

/** A task or milestone row with its rewards, progress and claim button. */
export function claimRow<C>(ui: Ui<C>, options: ClaimRowOptions<C>, ...children: Piece[]): Piece {
  const {
    progress,
    w = 880,
    h = progress ? 250 : 210,
    title,
    rewards,
    cells = [],
    go,
    claim,
    done,
    badge,
    ...rest
  } = options;
  // With the default width of 880, `left` is -410 and `right` is 310. The title runs from -410 to
  // 170, and a button 210 wide around 310 starts at 205, so they stay apart.
  const left = 30 - w / 2;
  const right = w / 2 - 130;
  const { text: titleText = '', ...titleOptions } = title ?? {};
  const { label: barLabel, ...bar } = progress ?? {};
  // Both buttons get this place and the stamp has the same x, so they overlap if more than one is
  // active.
  const button = { x: right, y: 0, w: 210, h: 92 };
  return ui.node(
    { picture: 'kit/panel/row', ...rest, w, h },
    ui.label(titleText, {
      name: 'title',
      x: left,
      y: h / 2 - 38,
      w: w - 300,
      h: 46,
      anchor: [0, 0.5],
      align: 'left',
      fontSize: 34,
      overflow: 'shrink',
      ...titleOptions,
    }),
    ui.row(
      {
        name: 'rewards',
        x: left,
        y: progress ? 8 : -22,
        h: 100,
        anchor: [0, 0.5],
        gapX: 12,
        ...rewards,
      },
      ...cells,
    ),
    ...(progress
      ? [
          ui.bar(
            {
              name: 'ProgressBar',
              x: left + (w - 330) / 2,
              y: 34 - h / 2,
              w: w - 330,
              h: 34,
              ...bar,
            },
            ui.label('', { name: 'Label', look: 'light', fontSize: 28, ...barLabel }),
          ),
        ]
      : []),
    ...optionalButton(ui, go, { name: 'go', ...button, tone: 'blue' }),
    ...optionalButton(ui, claim, { name: 'claim', ...button, tone: 'green' }),
    ...(done
      ? [ui.sprite('kit/stamp/done', { name: 'done', x: right, w: 110, h: 110, active: false, ...done })]
      : []),
    ...(badge ? [redPoint(ui, { x: w / 2 - 16, y: h / 2 - 16, ...badge })] : []),
    ...children,
  );
}
