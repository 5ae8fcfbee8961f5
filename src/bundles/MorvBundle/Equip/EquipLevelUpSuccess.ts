import { bare } from '#bundles/kit/Layout';
import { equipSlot } from '#bundles/screens/equip/equipSlot';
import {
  dimmed,
  fitted,
  goldTitle,
  nextArrow,
  RISEN,
  sunburst,
  wholeScreen,
} from '#bundles/screens/equip/pieces';

export default bare((ui) =>
  ui.node(
    wholeScreen,
    ui.tappable({ name: 'SpriteSplash', ...dimmed }),
    ui.node(
      { name: 'bg', w: 1080, h: 1200 },
      sunburst(ui, 440, 1300),
      ui.node({ picture: 'kit/band', w: 1080, h: 900 }),
      goldTitle(ui, 'forgeEnhanced', 450),
      ui.node(
        { name: 'equip_img_11', picture: 'kit/pill', y: 290, w: 900, h: 110 },
        ui.sprite('MorvBundle/Equip/sword', { x: -390, w: 110, h: 110 }),
        ui.label('攻击力：', { ...fitted(170, 70, 40), x: -240 }),
        ui.text('', { name: 'value_1', ...fitted(200, 80, 56), x: -30 }),
        nextArrow(ui, { x: 120, w: 60, h: 60 }),
        ui.text('', { name: 'value_2', ...fitted(240, 90, 70), x: 296, color: RISEN }),
      ),
      ui.scroll({
        name: 'ScrollView',
        y: -106,
        w: 1000,
        h: 620,
        flow: { direction: 'grid', gapX: 20, gapY: 14, fromStart: false },
      }),
      ui.node(
        { name: 'cell', picture: 'MorvBundle/Equip/stripe', w: 480, h: 192, active: false },
        equipSlot(ui, { name: 'EquipItem1', x: -136 }),
        nextArrow(ui, { w: 64, h: 64 }),
        equipSlot(ui, { name: 'EquipItem2', x: 136 }),
      ),
      ui.text('', { name: 'tips', ...fitted(800, 60, 36), y: -520 }),
      ui.tappable({ name: 'CloseBtn', picture: 'kit/close', x: 466, y: 450, w: 92, h: 92 }),
    ),
  ),
);
