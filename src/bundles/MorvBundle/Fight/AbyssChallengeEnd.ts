/*
 * Builds the end screen of an abyss run, with one form for a new record and another for a run that
 * is simply over. The panel with the depths and the collect button stand outside both forms, so
 * they serve either outcome.
 */
import {
  BUTTONS_Y,
  celebration,
  droppingStar,
  endScreen,
  failForm,
  LINE_Y,
  TITLE_Y,
  title,
  victoryForm,
} from '#bundles/battle/hud/endScreen';
import { bare } from '#bundles/kit/Layout';
import type { LayoutText } from '#bundles/kit/options';
import { square } from '#bundles/kit/places';
import type { BareUi } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';

/** How deep the run went. */
function depths(ui: BareUi): Piece {
  // Returns the number and its caption as a pair to be spread into the panel. Only the number has
  // a name, since the caption never changes. Captions are 290 wide at a spacing of 310, so they
  // stay 20 apart.
  const depth = (name: string, caption: LayoutText, x: number, fontSize: number) => [
    ui.text('', { name, look: 'gold', fontSize, outlineWidth: 6, w: 260, h: 130, x, y: 36, wrap: false }),
    ui.label(caption, { look: 'light', fontSize: 34, w: 290, h: 50, x, y: -56, wrap: false }),
  ];
  // The depth reached is in the middle and set at 112 against 72 for its neighbours, which makes
  // it the main figure.
  return ui.sprite(
    'kit/panel/dark',
    { name: 'Depths', w: 960, h: 230, y: -462 },
    ...depth('Cleared', 'abyss_cleared', -310, 72),
    ...depth('Reached', 'abyss_reached', 0, 112),
    ...depth('Record', 'abyss_record', 310, 72),
  );
}

export default bare((ui) =>
  endScreen(
    ui,
    [],
    victoryForm(
      ui,
      droppingStar(ui, { ...square(300), y: TITLE_Y + 210 }, 0.48),
      title(ui, 'end_newRecord', '#fff08a'),
      ui.label('end_recordLine', { look: 'light', fontSize: 40, w: 940, y: LINE_Y }),
      celebration(ui, {}),
    ),
    failForm(ui, 'end_runOver', 'end_goDeeper'),
    depths(ui),
    ui.button('end_collect', { name: 'BtnSure', tone: 'green', w: 400, h: 136, size: 56, y: BUTTONS_Y }),
  ),
);
