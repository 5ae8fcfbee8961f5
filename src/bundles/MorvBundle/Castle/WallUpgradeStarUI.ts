/*
 * Popup for raising a skill's star, with the skill before and after on either side of an arrow,
 * the step's contents and a price in wall runes. A confirmation box is laid over it and starts
 * hidden.
 */
import { bare } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { withChildren } from '#bundles/kit/slots';
import { starRow } from '#bundles/kit/starRow';
import { nextArrow, stepContents, stepPrice } from '#bundles/screens/wall/pieces';
import { Item } from '#main/player/items/Item';

/**
 * Built without a component, so left, right and confirm are reached by name.
 */
export default bare((ui) => {
  // Pinned by its top edge with no height of its own, so the picture's centre sits 200 below the
  // top. The level number ends 238 further down.
  const side = (name: string, x: number) =>
    ui.node(
      { name, x, h: 0, edges: { top: 200 } },
      ui.sprite('', { name: 'Skill', ...square(190) }),
      starRow(ui, { size: 58, y: -140 }),
      ui.text('', { name: 'LevelNum', fontSize: 42, w: 300, h: 56, y: -210 }),
    );
  // The two sides are attached beside the body, not in it, so the flow doesn't count them. The 350
  // high node holds their place and keeps the contents from sliding underneath.
  const screen = popup(
    ui,
    {
      title: '',
      close: true,
      body: [
        ui.node({ h: 350 }, nextArrow(90, { y: 60 })),
        stepContents(ui),
        ...stepPrice(ui, Item.wallRunes, 'wall_raiseStar'),
      ],
    },
    side('left', -228),
    side('right', 228),
  );
  const confirm = ui.sprite(
    'kit/panel',
    { name: 'confirm', w: 760, h: 360, active: false },
    ui.text('', { name: 'title', fontSize: 48, y: 110 }),
    ui.text('', { name: 'text', w: 660, h: 160, y: -30, wrap: true }),
    ui.tappable({ name: 'closeConfirm', picture: 'kit/close', ...square(92), x: 360, y: 170 }),
  );
  return withChildren(screen, confirm);
});
