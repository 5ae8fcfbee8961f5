/*
 * Lays out the wheel that draws cards: a lit disc with a highlight and an icon for each slot, a
 * pointer, four card faces for the results and an icon with a comet trail. Slots run clockwise
 * from the top, and highlights and icons must agree on that. Highlights, icons, pointer, card
 * faces, flying icon and both closing controls start inactive, to be switched on as the draw goes
 * on.
 */
import { cardArt, cardFace, cardScreen, starBurst, titleRibbon } from '#bundles/battle/cards/pieces';
import { POINTER, WHEEL_SIZE } from '#bundles/battle/cards/wheelPictures';
import { bare } from '#bundles/kit/Layout';
import { turningRays } from '#bundles/kit/turningRays';
import { part } from '#bundles/kit/Ui';
import { Trail, type TrailSpec } from '#engine/motion/Trail';
import { SLOT_ANGLE, SLOTS } from '#game/battle/cards/wheel/spin';
import { IdleMotion } from '#main/core/view/IdleMotion';

const DISC = { w: WHEEL_SIZE, h: WHEEL_SIZE };
const ICON = { w: 124, h: 124 };
/**
 * Distance of the icons from the centre of the wheel.
 */
const ICON_RADIUS = 288;

const comet: TrailSpec = { seconds: 0.25, width: 110, colors: ['#ffffff', '#ffb938'], glow: true };

export default bare((ui) => {
  const slots = Array.from({ length: SLOTS }, (_, slot) => slot);
  // Two layers of lights lie half a slot apart and flicker with periods of 0.5 and 0.7, so they
  // drift against each other and meet again only after 3.5.
  const lights = (angle: number, period: number) =>
    ui.sprite(cardArt('wheelLights'), { ...DISC, angle, with: [part(IdleMotion, { flicker: 1, period })] });
  // The picture marks the top slot, and a negative angle turns it clockwise to the others. Names
  // count from 1, so slot 0 is `Select_1`.
  const highlight = (slot: number) =>
    ui.sprite(cardArt('wheelSelect'), {
      name: `Select_${slot + 1}`,
      ...DISC,
      scale: 1.1,
      angle: -slot * SLOT_ANGLE,
      active: false,
    });
  const icon = (slot: number) => {
    // `SLOT_ANGLE` is in degrees, while `Math.sin` and `Math.cos` take radians.
    const angle = (slot * SLOT_ANGLE * Math.PI) / 180;
    // Sine gives `x` and cosine gives `y`, so slot 0 is at the top, (0, 288). With slots 45
    // degrees apart, slot 2 would be at the far right, (288, 0).
    return ui.node(
      {
        name: `SkillIcon_${slot + 1}`,
        x: ICON_RADIUS * Math.sin(angle),
        y: ICON_RADIUS * Math.cos(angle),
        active: false,
      },
      ui.sprite('', { name: 'Plate', w: 158, h: 164, y: -2 }),
      ui.sprite('', { name: 'Icon', ...ICON }),
    );
  };

  // `BtnSure` and `CloseNote` share y -840, so they are meant to be shown one at a time. `FlyIcon`
  // has the size of a slot's icon and belongs to the screen, not the wheel, so it can travel from
  // one to the cards.
  return cardScreen(
    ui,
    ui.node(
      { name: 'Wheel', y: 290 },
      turningRays(ui, 1700),
      ui.sprite(cardArt('wheel'), { name: 'MainBg', ...DISC }, lights(0, 0.5), lights(SLOT_ANGLE / 2, 0.7)),
      ...slots.map(highlight),
      ...slots.map(icon),
      ui.sprite(cardArt('wheelPointer'), { name: 'Pointer', ...POINTER, active: false }),
    ),
    titleRibbon(ui, 'MorvTurntable', 830),
    ui.node(
      { name: 'CardItems', y: -470 },
      ...[1, 2, 3, 4].map((n) => cardFace(ui, { name: `CardItem0${n}`, active: false })),
    ),
    ui.button('cardSkip', { name: 'BtnSure', tone: 'blue', w: 320, y: -840, active: false }),
    ui.label('cardCollect', {
      name: 'CloseNote',
      look: 'title',
      fontSize: 52,
      y: -840,
      active: false,
      with: [part(IdleMotion, { flicker: 0.5 })],
    }),
    ui.sprite('', { name: 'FlyIcon', ...ICON, active: false, with: [part(Trail, { spec: comet })] }),
    starBurst(ui),
  );
});
