import { PALE, RISEN } from '#bundles/kit/colors';
import { bare } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { fitted } from '#bundles/kit/texts';
import { turningRays } from '#bundles/kit/turningRays';
import { equipSlot } from '#bundles/screens/equip/equipSlot';
import { dimmed, goldTitle, nextArrow } from '#bundles/screens/equip/pieces';

/** The band grows with the list, whose height code sets. */
export default bare((ui) =>
  ui.node(
    WHOLE,
    ui.tappable({ name: 'SpriteSplash', ...dimmed }),
    turningRays(ui, 1700, { y: 200, speed: 10 }),
    ui.column(
      { name: 'bg', picture: 'kit/band', w: 1080, gapY: 28, paddingTop: 104, paddingBottom: 40 },
      ui.node(
        { name: 'equip_img_11', picture: 'kit/pill', w: 900, h: 110 },
        ui.sprite('MorvBundle/Equip/sword', { x: -390, w: 110, h: 110 }),
        ui.label('攻击力：', { ...fitted(170, 70, 40), x: -240 }),
        ui.text('', { name: 'value_1', ...fitted(200, 80, 56), x: -30 }),
        nextArrow(ui, { x: 120, w: 60, h: 60 }),
        ui.text('', { name: 'value_2', ...fitted(240, 90, 70), x: 296, color: RISEN }),
      ),
      ui.scroll({
        name: 'ScrollView',
        w: 1000,
        h: 604,
        flow: { direction: 'grid', gapX: 20, gapY: 14, fromStart: false },
      }),
      ui.text('', { name: 'tips', ...fitted(800, 50, 34), color: PALE }),
      ui.node(
        { name: 'cell', picture: 'MorvBundle/Equip/stripe', w: 480, h: 192, active: false },
        equipSlot(ui, { name: 'EquipItem1', x: -136 }),
        nextArrow(ui, { w: 64, h: 64 }),
        equipSlot(ui, { name: 'EquipItem2', x: 136 }),
      ),
      ui.node({ w: 640, h: 130, edges: { top: -65 } }, goldTitle(ui, 'forgeEnhanced', 0)),
      ui.tappable({ name: 'CloseBtn', picture: 'kit/close', w: 92, h: 92, edges: { top: -46, right: 28 } }),
    ),
  ),
);
