/*
 * Builds one preview row for SysOpenItemCmpt: rewards on the left, name and description in the
 * middle, state on the right.
 */
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { FROM_LEFT } from '#bundles/kit/places';
import { cellRow, claimedStamp } from '#bundles/screens/tasks/rows';
import { SysOpenItemCmpt } from '#game/events/small/SysOpenItemCmpt';

/**
 * Left anchored at -256 and 440 wide, so the text ends at 184, before the state column that starts
 * at 205. Longer text shrinks to fit.
 */
const LINE = { x: -256, w: 440, anchor: FROM_LEFT, align: 'left', overflow: 'shrink' } as const;
/**
 * The rule text, claim button and claimed stamp all stand here, so the component should show one
 * at a time.
 */
const STATE_X = 312;

export default panel(SysOpenItemCmpt, (ui) =>
  ui.node(
    { w: 880, h: 176, picture: 'kit/panel/row' },
    cellRow(ui, { node: 'rewardNode', x: -345, scale: 0.85 }),
    ui.text('', { as: 'itemName', ...LINE, y: 42, h: 56, fontSize: 40, wrap: false }),
    ui.text('', {
      as: 'itemDesc',
      ...LINE,
      y: -28,
      h: 76,
      fontSize: 29,
      lineHeight: 34,
      look: 'faint',
      wrap: true,
    }),
    ui.text('', {
      name: 'ruleBtn',
      as: 'ruleBtn',
      x: STATE_X,
      w: 210,
      h: 90,
      fontSize: 30,
      look: 'bad',
      wrap: true,
      overflow: 'shrink',
    }),
    ui.button(
      'draw',
      { node: 'getBtn', tap: 'onClaim', tone: 'green', x: STATE_X, w: 214, h: 96 },
      redPoint(ui, { x: 98, y: 40, active: true }),
    ),
    claimedStamp(ui, { name: 'ylqBtn', node: 'ylqBtn', x: STATE_X }),
  ),
);
