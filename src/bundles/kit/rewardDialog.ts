/*
 * Stacks a dimmed, tappable mask, a centred "bg" group and an optional hint in a node that covers
 * the screen. The group holds the rays, the band, the title and a scrolling grid, whose container
 * goes to the `list` field so that code can fill it. Extra content joins that group and is placed
 * relative to it.
 */
import type { Common, FieldFor, LabelOptions, LayoutText, TapMethod } from '#bundles/kit/options';
import type { Ui } from '#bundles/kit/Ui';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import type { Node } from '#engine/Node';

export interface RewardDialogOptions<C> extends Common<C, Component> {
  /** Key of the title. */
  title: LayoutText;
  /** Called on a tap anywhere. */
  close?: TapMethod<C>;
  /** The field that receives the cell container. */
  list?: FieldFor<C, Node>;
  hint?: LabelOptions<C> & { text: LayoutText };
}

/** Shows rewards over rays of light. */
export function rewardDialog<C>(ui: Ui<C>, options: RewardDialogOptions<C>, ...content: Piece[]): Piece {
  const { title, close, list, hint, ...rest } = options;
  // The fallbacks only let this line run without a hint, in which case no label is built.
  const { text = '', ...hintOptions } = hint ?? {};
  // `rest` comes last, so the caller can replace the full-screen size and edges.
  return ui.node(
    { w: 1080, h: 2160, edges: 'all', ...rest },
    ui.tappable({ name: 'maskBg', picture: 'kit/dim', edges: 'all', w: 1080, h: 2160, tap: close }),
    ui.node(
      { name: 'bg', w: 1080, h: 900 },
      ui.sprite('kit/rays', { name: 'rays', w: 1400, h: 1400, y: 130 }),
      ui.node({ name: 'band', picture: 'kit/band', w: 1080, h: 460, y: -20 }),
      ui.node(
        { name: 'title', picture: 'kit/panel/title-gold', w: 620, h: 130, y: 240 },
        ui.label(title, {
          name: 'Label',
          look: 'title',
          fontSize: 66,
          w: 560,
          h: 110,
          y: 5,
          overflow: 'shrink',
        }),
      ),
      ui.scroll({
        name: 'ScrollView',
        w: 960,
        h: 380,
        y: -20,
        list,
        flow: { direction: 'grid', gapX: 24, gapY: 24, fromStart: false, paddingTop: 30 },
      }),
      ...content,
    ),
    ...(hint ? [ui.label(text, { name: 'hint', look: 'light', fontSize: 34, y: -420, ...hintOptions })] : []),
  );
}
