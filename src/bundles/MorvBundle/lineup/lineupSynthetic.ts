/*
 * Builds the popup that combines glyphs. A seal with five sockets around a result stands above a
 * five-column list, with the combine button below. A tap on a socket goes to `onTapRemove` with
 * the socket's index, while the button calls `onTap`.
 */
import { bare, panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { turningRays } from '#bundles/kit/turningRays';
import type { Ui } from '#bundles/kit/Ui';
import { pentagon } from '#bundles/screens/glyphs/pictures';
import { LineupSyntheticCmpt } from '#game/hero/glyphs/LineupSyntheticCmpt';
import { ready } from '#main/lang/TextKey';

/**
 * Handed to the component as `emptyItemPrefab`, the cell for a place without an item.
 */
const emptyCell = bare((ui) => ui.sprite('kit/panel/inset', { name: 'empty', w: 154, h: 154 }));

/**
 * The five sockets are collected in `chooseNodes` in the order of the pentagon's corners, and
 * `data` carries the same index as text, '0' to '4'. Both must keep that order, or a tap would
 * name another socket. The corners' y is negated to turn the drawing's direction into the
 * layout's.
 */
const seal = (ui: Ui<LineupSyntheticCmpt>) =>
  ui.node(
    { name: 'seal', w: 880, h: 540 },
    ui.node(
      { y: -12 },
      ui.sprite('MorvBundle/lineup/seal', { w: 520, h: 520 }),
      ui.node({ node: 'readyGlow' }, turningRays(ui, 520, { speed: 40 })),
      ui.sprite(
        'kit/frame/5',
        { name: 'result', w: 116, h: 116 },
        ui.label(ready('?'), { look: 'title', fontSize: 76, y: 3 }),
      ),
      ...pentagon(208).map(([x, y], i) =>
        ui.tappable(
          {
            picture: 'MorvBundle/lineup/socket',
            nodeIn: 'chooseNodes',
            x,
            y: -y,
            w: 140,
            h: 140,
            tap: 'onTapRemove',
            data: `${i}`,
          },
          ui.sprite('', { name: 'icon', w: 116, h: 116 }),
        ),
      ),
    ),
  );

export default panel(
  LineupSyntheticCmpt,
  (ui) =>
    popup(ui, {
      title: 'lineupsynthesis',
      close: 'doClose',
      closeOutside: false,
      header: [
        seal(ui),
        ui.column(
          { name: 'tips', gapY: 2 },
          ui.label('lineupsynthesisTip1', { fontSize: 31 }),
          ui.label('lineupsynthesisTip2', { fontSize: 31 }),
        ),
      ],
      body: ui.scroll({
        name: 'ScrollView',
        list: 'list',
        columns: 5,
        w: 880,
        h: 530,
        flow: { gapY: 16, paddingTop: 8, paddingBottom: 12 },
      }),
      footer: ui.button('synthesis', { tone: 'green', w: 380, tap: 'onTap', node: 'combineButton' }),
    }),
  () => ({ emptyItemPrefab: emptyCell }),
);
