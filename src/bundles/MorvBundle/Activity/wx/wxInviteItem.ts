/*
 * Lays out one invited friend: number, head, name and two smaller texts.
 */
import { panel } from '#bundles/kit/Layout';
import { fromLeft } from '#bundles/kit/texts';
import playerHead from '#bundles/MorvBundle/acom/playerHead';
import { WxInviteItemCmpt } from '#game/social/community/WxInviteItemCmpt';

/**
 * The name spans -170 to 400. Below it, playerLv ends at -20 and lv starts at 0, so widening
 * playerLv past 170 would make them collide.
 */
export default panel(WxInviteItemCmpt, (ui) =>
  ui.node(
    { w: 880, h: 170, picture: 'kit/panel/row' },
    ui.text('', { as: 'num', x: -380, w: 80, fontSize: 48, wrap: false }),
    ui.use(playerHead, { node: 'playerHead', x: -256, scale: 0.86 }),
    ui.text('', { as: 'playerName', ...fromLeft(-170, 570, 38), y: 28 }),
    ui.text('', { as: 'playerLv', ...fromLeft(-170, 150, 32), y: -30, look: 'good' }),
    ui.text('', { as: 'lv', ...fromLeft(0, 400, 32), y: -30, look: 'faint' }),
  ),
);
