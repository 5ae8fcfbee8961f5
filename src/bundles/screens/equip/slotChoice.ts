import { type Layout, panel } from '#bundles/kit/Layout';
import type { LayoutText } from '#bundles/kit/options';
import { dimmed, fitted, wholeScreen } from '#bundles/screens/equip/pieces';
import { EquipReplaceMaskCmpt } from '#game/equip/upgrade/EquipReplaceMaskCmpt';

const PITCH = 300;

/** Frames over the lineup's slots, which show through the thin dimming. */
export const slotChoice = (question: LayoutText, slots: readonly number[]): Layout =>
  panel(EquipReplaceMaskCmpt, (ui) =>
    ui.node(
      wholeScreen,
      ui.tappable({ name: 'SpriteSplash', ...dimmed, opacity: 130, tap: 'doClose' }),
      ui.node(
        { name: 'bg', w: 1080, h: 900, edges: { top: 230 } },
        ...slots.map((slot, i) =>
          ui.tappable(
            { tap: 'onTap', data: `${slot}`, x: (i - (slots.length - 1) / 2) * PITCH, w: 260, h: 320 },
            ui.sprite('MorvBundle/Equip/pointer', { y: 210, angle: -90, w: 80, h: 80 }),
            ui.sprite('MorvBundle/Equip/choice', { w: 260, h: 320 }),
          ),
        ),
        ui.label(question, { node: 'tips', ...fitted(900, 80, 50), look: 'gold', y: 330 }),
        ui.label('点击空白处关闭弹窗', { ...fitted(800, 60, 34), y: -290 }),
      ),
    ),
  );
