/*
 * Builds the main glyph popup: a list of groups made from `lineupGroupItem`, with plan buttons and
 * help above it and the way to synthesis below.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import lineupGroupItem from '#bundles/MorvBundle/lineup/lineupGroupItem';
import { LineupmainCmpt } from '#game/hero/glyphs/LineupmainCmpt';

/**
 * The plan number is a string that serves twice, as the `data` for `onTapPlan` and as the
 * parameter of the button's caption.
 */
export default panel(
  LineupmainCmpt,
  (ui) =>
    listPopup(ui, {
      title: 'lineup',
      close: 'doClose',
      w: 1020,
      picture: 'kit/panel/dark',
      header: ui.row(
        { gapX: 16 },
        ...['1', '2', '3'].map((data) =>
          ui.button('circlePlan', {
            tone: 'blue',
            w: 240,
            h: 90,
            tap: 'onTapPlan',
            data,
            caption: { param: data },
          }),
        ),
        ui.tappable({ picture: 'kit/icon/help', w: 72, h: 72, tap: 'onTapRule' }),
      ),
      list: 'list',
      footer: ui.button('synthesis', { tap: 'onTapSyntheticLineup' }),
    }),
  () => ({ groupPrefab: lineupGroupItem }),
);
