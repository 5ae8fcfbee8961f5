/*
 * Lays out the older wall screen on the shared `wallPage`: a header with the level, two stat lines
 * and the upgrade controls, plus the cell for its list. The names `level` and `levelBg` occur in
 * both header and cell, so they are unique only within each.
 */
import { bare } from '#bundles/kit/Layout';
import { BEAM_Y, upgradeButton, wallPage } from '#bundles/screens/wall/wallPage';

/**
 * From -230 the text is 460 wide, which leaves 25 free at either end of the 510-wide pill.
 */
const STAT = { color: '#ffffff', fontSize: 32, x: -230, w: 460, anchor: [0, 0.5] } as const;
/**
 * Three buttons of the cell share this place, so its state decides which one shows. They start at
 * 360 - 115 = 245, 20 past the end of the description.
 */
const BUTTON = { x: 360, w: 230, h: 90 };

export default bare((ui) =>
  wallPage(ui, {
    header: [
      ui.sprite(
        'kit/panel/title',
        { name: 'levelBg', y: -262, w: 440, h: 100 },
        ui.text('', { name: 'level', look: 'title', fontSize: 54, w: 390, h: 76, y: 5 }),
      ),
      ui.sprite(
        'kit/pill',
        { name: 'hurtBg', x: -260, y: BEAM_Y + 4, w: 510, h: 140 },
        ui.node(
          { name: 'Node' },
          ui.rich('', { name: 'Label_1', ...STAT, y: 28 }),
          ui.rich('', { name: 'Label_2', ...STAT, y: -28 }),
        ),
      ),
      ui.node(
        { name: 'upgradeNode', y: BEAM_Y + 6 },
        ui.rich('', { name: 'richLab', fontSize: 34, x: 120, maxWidth: 0 }),
        upgradeButton(ui, { x: 380 }),
      ),
    ],
    flow: { paddingTop: 20 },
    cell: ui.sprite(
      'kit/panel/row',
      { w: 1000, h: 140 },
      ui.sprite(
        'kit/pill',
        { name: 'levelBg', x: -380, w: 190, h: 68 },
        ui.text('', { name: 'level', look: 'light', w: 160, h: 50 }),
      ),
      ui.text('', { name: 'des', fontSize: 30, x: -20, w: 490, h: 110, wrap: true }),
      ui.button('wall_upgrade', { name: 'upgradeBtn', tone: 'green', ...BUTTON }),
      ui.button('unlock', { name: 'unLockBtn', tone: 'grey', ...BUTTON }),
      ui.button('wall_max', { name: 'maxBtn', tone: 'grey', ...BUTTON }),
    ),
  }),
);
