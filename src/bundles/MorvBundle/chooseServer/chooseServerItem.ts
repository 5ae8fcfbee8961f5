import { frameAt } from '#bundles/kit/art';
import { panel } from '#bundles/kit/Layout';
import { ChooseServerItemCmpt } from '#game/states/ChooseServerItemCmpt';

const text = { h: 44, align: 'left', overflow: 'shrink' } as const;

/** One server with the player's character on it. */
export default panel(
  ChooseServerItemCmpt,
  (ui) =>
    ui.tappable(
      { w: 840, h: 150, tap: 'onTap', transition: 'none' },
      ui.sprite('kit/panel/row', { as: 'bgSp', w: 840, h: 150 }),
      ui.sprite('', { as: 'iconSp', x: -366, w: 40, h: 40 }),
      ui.label('', { as: 'nameLb', x: -320, anchor: [0, 0.5], w: 330, fontSize: 40, ...text }),
      ui.node(
        { node: 'playerNode', x: 210, w: 380, h: 130 },
        ui.label('', { as: 'playerNameLb', y: 30, w: 360, fontSize: 36, ...text }),
        ui.label('', { as: 'lvLb', x: -100, y: -26, w: 160, fontSize: 32, look: 'faint', ...text }),
        ui.label('', { as: 'passLb', x: 90, y: -26, w: 180, fontSize: 32, look: 'faint', ...text }),
      ),
    ),
  () => ({
    arrSp: [1, 2, 3].map((state) => frameAt(`MorvBundle/Sprite/Server/${state}`)),
    y1: frameAt('MorvBundle/Sprite/Server/chosen'),
    y2: frameAt('kit/panel/row'),
  }),
);
