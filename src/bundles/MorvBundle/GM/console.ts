/*
 * Lays out a console for test commands: a button that opens it, two input boxes with a run button,
 * and a list of example commands. Tapping an example sends its text to `onExample`, while the run
 * button calls `gmItem`. Adding a pair to `EXAMPLES` is enough to get another row.
 */
import { panel } from '#bundles/kit/Layout';
import type { LayoutText } from '#bundles/kit/options';
import { HIDDEN, WHOLE } from '#bundles/kit/places';
import { toolButton, toolPanel } from '#bundles/MorvBundle/GM/pieces';
import { GmConsoleCmpt } from '#game/gm/console/GmConsoleCmpt';

/** A command with an argument, and what it does. */
const EXAMPLES: readonly (readonly [example: string, meaning: LayoutText])[] = [
  ['10001 1000', 'console_item'],
  ['e 301071', 'console_piece'],
  ['e 301071,5,23', 'console_pieceLines'],
  ['g 6005,1,7', 'console_gem'],
  ['e clear', 'console_clearPieces'],
  ['g clear', 'console_clearGems'],
  ['xypbox1 100', 'console_wishPoints'],
  ['pve', 'console_pass'],
  ['exp 1000', 'console_guildExp'],
  ['GCoin 1000', 'console_guildCoins'],
  ['GActivity 100', 'console_guildActivity'],
  ['addtl1 10', 'console_stored'],
  ['addtl2 10', 'console_missed'],
  ['w 1301,5,1601,5', 'console_wallSkills'],
  ['abyss 301,302,303', 'console_abyssAffixes'],
  ['abyss 0,0,0,101,102,103', 'console_abyssMonsters'],
  ['bianerge', 'console_grantOwn'],
  ['bianergeBatch ann,bob', 'console_grantEach'],
];

/**
 * Both input boxes share this height and font; only their widths differ.
 */
const FIELD = { h: 72, fontSize: 32 };

/**
 * `openConsole` stays outside the hidden `panel` node, or nothing would be left to tap while the
 * console is closed. The button and the panel's close control both call `onSwitch`. The example is
 * drawn with `ui.text`, since it must appear exactly as typed, and its meaning with `ui.label`,
 * which takes a text key. A row is 1004 wide: 420 for the command, a gap of 16 and the rest for
 * the meaning.
 */
export default panel(GmConsoleCmpt, (ui) =>
  ui.node(
    { name: 'GM', ...WHOLE },
    toolButton(ui, 'console_open', { name: 'openConsole', w: 130, tap: 'onSwitch', x: 440, y: -970 }),
    ui.node(
      { node: 'panel', ...WHOLE, ...HIDDEN },
      toolPanel(
        ui,
        { title: 'console_title', close: 'onSwitch' },
        ui.row(
          { gapX: 16 },
          ui.editBox('itemId', { name: 'testItemEdit', as: 'testItemEdit', ...FIELD, w: 300 }),
          ui.editBox('count', { name: 'testItemCountEdit', as: 'testItemCountEdit', ...FIELD, grow: 1 }),
          toolButton(ui, 'console_run', { tone: 'green', w: 170, tap: 'gmItem' }),
        ),
        ...EXAMPLES.map(([example, meaning]) =>
          ui.tappable(
            { tap: 'onExample', data: example, w: 1004, h: 46, transition: 'color' },
            ui.row(
              { gapX: 16 },
              ui.text(example, { w: 420, align: 'left', fontSize: 28, look: 'ink' }),
              ui.label(meaning, { grow: 1, align: 'left', fontSize: 28, look: 'faint' }),
            ),
          ),
        ),
      ),
    ),
  ),
);
