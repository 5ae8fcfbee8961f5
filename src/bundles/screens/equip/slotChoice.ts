import { type Layout, panel } from '#bundles/kit/Layout';
import type { LayoutText } from '#bundles/kit/options';
import { WHOLE } from '#bundles/kit/places';
import { closeHint } from '#bundles/kit/popup';
import { fitted } from '#bundles/kit/texts';
import { HALF_HEIGHT } from '#bundles/screens/equip/heroHalf';
import { dimmed } from '#bundles/screens/equip/pieces';
import { EquipReplaceMaskCmpt } from '#game/equip/upgrade/EquipReplaceMaskCmpt';

/** Where the lineup tab's standing stones are, by slot. */
const STONES = {
  1: { y: -26, w: 350, h: 540 },
  2: { x: -336, y: -92, w: 300, h: 460 },
  3: { x: 336, y: -92, w: 300, h: 460 },
};

/** Frames over the lineup's slots, which show through the thin dimming. */
export const slotChoice = (question: LayoutText, slots: readonly (keyof typeof STONES)[]): Layout =>
  panel(EquipReplaceMaskCmpt, (ui) =>
    ui.node(
      WHOLE,
      ui.tappable({ name: 'SpriteSplash', ...dimmed, opacity: 130, tap: 'doClose' }),
      // Dimmed twice more, the list hardly shows behind the hint.
      ui.node(
        { ...dimmed, edges: { left: 0, right: 0, top: HALF_HEIGHT, bottom: 0 } },
        ui.node({ ...dimmed }),
      ),
      ui.node(
        { name: 'bg', w: 1080, h: 900, edges: { top: HALF_HEIGHT - 900 } },
        ...slots.map((slot) =>
          ui.tappable(
            { tap: 'onTap', data: `${slot}`, picture: 'MorvBundle/Equip/choice', ...STONES[slot] },
            ui.sprite('MorvBundle/Equip/pointer', { y: STONES[slot].h / 2 + 24, angle: -90, w: 72, h: 72 }),
          ),
        ),
        ui.label(question, { as: 'question', node: 'tips', ...fitted(860, 80, 52), look: 'gold', y: 376 }),
      ),
      closeHint(ui, { y: -560 }),
    ),
  );
