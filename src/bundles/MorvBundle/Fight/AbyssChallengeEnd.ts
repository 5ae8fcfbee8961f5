import {
  celebration,
  droppingStar,
  endScreen,
  failForm,
  LINE_Y,
  TITLE_Y,
  title,
  victoryForm,
} from '#bundles/battle/hud/endScreen';
import { square } from '#bundles/battle/hud/pieces';
import { bare } from '#bundles/kit/Layout';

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
    ui.button('end_collect', { name: 'BtnSure', tone: 'green', w: 400, h: 136, size: 56, y: -460 }),
  ),
);
