import { bare } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { MONSTER_STAGE } from '#bundles/screens/castle/pictures';

/** The hidden "mask" is the room that the figure may take. */
export default bare((ui) =>
  popup(ui, {
    close: true,
    closeName: 'CloseBtn',
    maskName: 'MaskBg',
    w: 900,
    body: [
      ui.sprite(
        'ui/MonsterList/stage1',
        { name: 'MonsterIconBg', ...MONSTER_STAGE },
        ui.sprite('kit/shadow', { w: 320, h: 76, y: -196 }),
        ui.node({ name: 'mask', w: 480, h: 370, y: -11, active: false }),
        ui.node({ name: 'MonsterSD' }),
        ui.sprite(
          'kit/pill',
          { name: 'style', w: 220, h: 64, x: -276, y: 222 },
          ui.text('', { name: 'Label', look: 'light', fontSize: 34, w: 190, h: 56 }),
        ),
      ),
      ui.rich('', { name: 'MonsterName', fontSize: 62 }),
      ui.text('', { name: 'MonsterInfoContent', fontSize: 38 }),
    ],
  }),
);
