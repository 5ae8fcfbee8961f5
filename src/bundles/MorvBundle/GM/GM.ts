/*
 * Lays out the test tools shown over a battle as one column of buttons. Each button names a method
 * of `GmBattleCmpt` to call on a tap, and buttons that share a method are told apart by their
 * `data` string. Flags also get a lamp, registered with the component under the flag's own name.
 * The speed label and its two step buttons close the column.
 */
import { panel } from '#bundles/kit/Layout';
import { square, WHOLE } from '#bundles/kit/places';
import { part, type Ui } from '#bundles/kit/Ui';
import { toolButton } from '#bundles/MorvBundle/GM/pieces';
import type { Piece } from '#engine/layout';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { GmBattleCmpt } from '#game/gm/GmBattleCmpt';
import { ready } from '#main/lang/TextKey';

const SMALL = { w: 176, h: 62, size: 28 };
const STEP = { w: 56, h: 62, size: 34 };

/**
 * `nodeIn` collects the lamps under `lamps`, keyed by `flag`, so this name must equal the one the
 * component uses. The lamp sits on the button's upper right corner, which is at (88, 31).
 */
const lamp = (ui: Ui<GmBattleCmpt>, flag: string): Piece =>
  ui.sprite('kit/badge', { name: flag, nodeIn: 'lamps', ...square(34), x: 100, y: 32 });

/** The buttons that open each panel or switch a flag, along the left edge of the battle. */
export default panel(GmBattleCmpt, (ui) => {
  // `data` goes to `onToggle` and also names the lamp, which keeps button and lamp paired. The
  // remove button has a lamp too but calls a method of its own, so it is built by hand.
  const flag = (text: 'gm_stop' | 'gm_range' | 'gm_stopCreate' | 'gm_forget', data: string) =>
    toolButton(ui, text, { ...SMALL, tone: 'violet', tap: 'onToggle', data }, lamp(ui, data));
  // `data` tells `onTapPanel` which panel is wanted.
  const opener = (text: 'gm_monsters' | 'gm_skills' | 'gm_debuffs' | 'gm_gems', data: string) =>
    toolButton(ui, text, { ...SMALL, tap: 'onTapPanel', data });
  // `ready` passes the signs as finished text where a text key would otherwise be looked up.
  return ui.node(
    WHOLE,
    ui.column(
      {
        node: 'buttons',
        picture: 'kit/panel/dark',
        w: 200,
        edges: { left: -8, centerY: 290 },
        with: [part(TouchBlocker)],
        gapY: 8,
        paddingTop: 16,
        paddingBottom: 20,
      },
      flag('gm_stop', 'STOP'),
      toolButton(ui, 'gm_remove', { ...SMALL, tone: 'red', tap: 'onRemoveAllMonsters' }, lamp(ui, 'REMOVE')),
      flag('gm_range', 'SHOWSKILLRANGE'),
      flag('gm_stopCreate', 'STOPCREATE'),
      flag('gm_forget', 'SKILLFORGET'),
      toolButton(ui, 'gm_cardWheel', { ...SMALL, tone: 'gold', tap: 'showCardWheelUI' }),
      toolButton(ui, 'gm_cardSelect', { ...SMALL, tone: 'gold', tap: 'showCardSelectUI' }),
      opener('gm_monsters', 'gmMonster'),
      opener('gm_skills', 'gmSkill'),
      opener('gm_debuffs', 'gmDebuff'),
      opener('gm_gems', 'gmGem'),
      toolButton(ui, 'gm_pass', { ...SMALL, tone: 'green', tap: 'onTapPass' }),
      ui.label('gm_speed', { as: 'timeScaleLabel', param: '1', look: 'light', fontSize: 28 }),
      ui.row(
        { gapX: 12 },
        toolButton(ui, ready('-'), { ...STEP, tap: 'onSetTimeScaleReduce' }),
        toolButton(ui, ready('+'), { ...STEP, tap: 'onSetTimeScaleAdd' }),
      ),
    ),
  );
});
