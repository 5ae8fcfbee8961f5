/*
 * Builds one fund type tab as a toggle with a dark face, a gold checked face and a red point.
 */
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { FundTypeItemCmpt } from '#game/recharge/funds/FundTypeItemCmpt';

const TAB = { w: 230, h: 124 } as const;

export default panel(FundTypeItemCmpt, (ui) => {
  // Called twice, once per face, so `icons` and `names` hold two entries each, and both need the
  // same content.
  const face = () => [
    ui.sprite('', { in: 'icons', ...square(72), y: 24 }),
    ui.text('', { in: 'names', ...oneLine(210, 30), y: -30 }),
  ];
  return ui.toggle(
    '',
    { name: 'fundTypeItem', ...TAB, picture: 'kit/button/dark', tap: 'onChosen' },
    ...face(),
    ui.sprite('kit/button/gold', { name: 'Checkmark', ...TAB }, ...face()),
    redPoint(ui, { node: 'red', x: 96, y: 48 }),
  );
});
