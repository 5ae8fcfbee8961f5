import { frameAt } from '#bundles/kit/art';
import { panel } from '#bundles/kit/Layout';
import { ChooseServerItemCmpt } from '#game/states/ChooseServerItemCmpt';

/** A server row, with the player's character on that server. */
export default panel(
  ChooseServerItemCmpt,
  (ui) =>
    ui.tappable(
      { w: 880, h: 150, tap: 'onTap' },
      ui.sprite('kit/panel/row', { as: 'bgSp', w: 880, h: 150 }),
      ui.row(
        { w: 810, gapX: 24 },
        ui.sprite('', { as: 'iconSp', w: 40, h: 40 }),
        ui.column(
          { name: 'server', grow: 1, align: 'start', gapY: 6 },
          ui.text('', { as: 'nameLb', fontSize: 40 }),
          ui.text('', { as: 'stateLb', fontSize: 32, look: 'faint' }),
        ),
        ui.column(
          { node: 'playerNode', w: 320, align: 'end', gapY: 6 },
          ui.text('', { as: 'playerNameLb' }),
          ui.row(
            { gapX: 24 },
            ui.text('', { as: 'lvLb', fontSize: 32, look: 'faint' }),
            ui.text('', { as: 'passLb', fontSize: 32, look: 'faint' }),
          ),
        ),
      ),
    ),
  () => ({
    arrSp: [1, 2, 3].map((state) => frameAt(`MorvBundle/Sprite/Server/${state}`)),
    y1: frameAt('MorvBundle/Sprite/Server/chosen'),
    y2: frameAt('kit/panel/row'),
  }),
);
