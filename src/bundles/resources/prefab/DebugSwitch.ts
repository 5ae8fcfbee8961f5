/*
 * Lays out the popup of debug switches for `DebugSwitchView`: two columns of checkboxes, then a
 * row for cards. The checkboxes share one handler, and the skill and card switches have an edit
 * box beside them for the ids they work with.
 */
import { panel } from '#bundles/kit/Layout';
import type { LayoutText } from '#bundles/kit/options';
import { popup } from '#bundles/kit/popup';
import { DebugSwitchView, type Switch } from '#game/gm/switches/DebugSwitchView';
import { lang } from '#main/lang/Language';

/**
 * `as const` keeps `align` as the literal 'start'; without it the type would widen to string.
 */
const COLUMN = { align: 'start', gapY: 18, grow: 1 } as const;
const ROW = { gapX: 24 };
/**
 * Shared by both edit boxes, which add their own width: a fixed 150 for the skill id, the
 * remaining space for the card ids.
 */
const FIELD = { h: 64, fontSize: 30 };

export default panel(DebugSwitchView, (ui) => {
  // The switch name serves as both the node's name and the tap's data, so `onSwitch` can tell
  // which box was tapped. The `Switch` type makes a misspelt name fail to compile.
  const flag = (text: LayoutText, name: Switch) =>
    ui.checkbox(text, { name, in: 'toggles', tap: 'onSwitch', data: name });
  return popup(ui, {
    title: 'switch_title',
    close: 'onClose',
    body: [
      ui.row(
        { align: 'start' },
        ui.column(
          COLUMN,
          flag('switch_gm', 'isShowGM'),
          flag('switch_profiler', 'isShowProfiler'),
          flag('switch_debugging', 'isDebugging'),
          flag('switch_protocol', 'isPrintProtocol'),
        ),
        ui.column(
          COLUMN,
          flag('switch_ignoreDamage', 'isEnemyIgnoreDamage'),
          flag('switch_attackIneffective', 'isEnemyAttackIneffective'),
          flag('switch_cardRefresh', 'isForceCardRefresh'),
          ui.row(
            ROW,
            flag('switch_skill', 'isDebugSkill'),
            ui.editBox(lang.format('switch_skillId'), {
              name: 'skillId',
              as: 'skillId',
              ...FIELD,
              w: 150,
              inputMode: 'number',
            }),
          ),
        ),
      ),
      ui.row(
        ROW,
        flag('switch_card', 'isDebugCard'),
        ui.editBox(lang.format('switch_cardIds'), { name: 'cards', as: 'cards', ...FIELD, grow: 1 }),
      ),
    ],
  });
});
