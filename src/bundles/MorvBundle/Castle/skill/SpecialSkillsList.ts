/*
 * Lays out a window with a three-column grid of skill cards, a note below it, a ribbon and a close
 * button. The grid holds a single inactive card as its template, and the title and note start out
 * empty.
 */
import { cardScreen } from '#bundles/battle/cards/pieces';
import { bare } from '#bundles/kit/Layout';
import { ribbon } from '#bundles/kit/popup';
import { part } from '#bundles/kit/Ui';
import skillCard from '#bundles/MorvBundle/Castle/skill/SkillCard';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';

/**
 * The grid ends at 36 - 360 = -324 and the note begins at -396 + 50 = -346, so a taller grid would
 * soon run into the note.
 */
export default bare((ui) =>
  cardScreen(
    ui,
    ui.sprite(
      'kit/panel',
      { name: 'Container', w: 980, h: 960, with: [part(TouchBlocker)] },
      ui.scroll(
        {
          name: 'ScrollView',
          picture: 'kit/panel/dark',
          w: 940,
          h: 720,
          y: 36,
          columns: 3,
          flow: { gapY: 40, paddingTop: 70, paddingBottom: 40, paddingLeft: 14, paddingRight: 14 },
        },
        ui.use(skillCard, { name: 'PrefabNode', scale: 0.83, active: false }),
      ),
      ui.text('', { name: 'Note', look: 'faint', fontSize: 30, w: 880, h: 100, y: -396, wrap: true }),
      ribbon(ui, '', { name: 'titleBg', y: 476 }),
      ui.sprite('kit/close', { name: 'CloseBtn', w: 92, h: 92, x: 470, y: 470 }),
    ),
  ),
);
