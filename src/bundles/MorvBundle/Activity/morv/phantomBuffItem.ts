import { square } from '#bundles/battle/hud/pieces';
import { panel } from '#bundles/kit/Layout';
import { morvArt } from '#bundles/screens/morv/pieces';
import { PhantomBuffItemCmpt } from '#game/modes/morv/screen/PhantomBuffItemCmpt';

const ARROW = { ...square(58), x: 52, y: -16 };

export default panel(PhantomBuffItemCmpt, (ui) =>
  ui.tappable(
    { name: 'phantomBuffItem', w: 170, h: 170, tap: 'onTap' },
    ui.sprite('kit/panel/dark', { node: 'kuangNode', ...square(124), y: 20 }),
    ui.sprite('', { as: 'iconSprite', ...square(96), y: 22 }),
    ui.sprite(morvArt('worse'), { node: 'arrowNode_1', ...ARROW }),
    ui.sprite(morvArt('better'), { node: 'arrowNode_2', ...ARROW }),
    ui.text('', { as: 'activationLabel', look: 'light', fontSize: 28, w: 176, h: 40, y: -64, wrap: false }),
  ),
);
