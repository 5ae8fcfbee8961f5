/*
 * Announces an activated piece of equipment: a round animation with the icon on it, then a band
 * with the skill's name, its description and the power gained. Values given with "as" are bound to
 * fields of EquipActivateSucceedCmpt, so a rename has to be made in both places. A tap on the
 * dimmed mask calls its doClose.
 */
import { RISEN } from '#bundles/kit/colors';
import { panel } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { closeHint } from '#bundles/kit/popup';
import { fitted } from '#bundles/kit/texts';
import { turningRays } from '#bundles/kit/turningRays';
import { circleLook } from '#bundles/screens/circle/pieces';
import { dimmed, goldTitle } from '#bundles/screens/equip/pieces';
import { EquipActivateSucceedCmpt } from '#game/equip/upgrade/EquipActivateSucceedCmpt';

/**
 * Rays, circle and icon share y 220 and have to move together. The power row has a height and side
 * padding but no width, which leaves it free to fit numbers of different length.
 */
export default panel(EquipActivateSucceedCmpt, (ui) =>
  ui.node(
    WHOLE,
    ui.tappable({ name: 'maskBg', ...dimmed, tap: 'doClose' }),
    ui.node(
      { name: 'bg', w: 1080, h: 1500 },
      turningRays(ui, 1400, { y: 220, speed: 10 }),
      goldTitle(ui, 'forgeActivated', 620, { as: 'titleLabel' }),
      circleLook(ui, { as: 'iconAnim', y: 220, w: 520 }),
      ui.sprite('', { as: 'icon', y: 220, w: 300, h: 300 }),
      ui.node(
        { picture: 'kit/band', y: -320, w: 1080, h: 460 },
        ui.text('', { as: 'skillNameLabel', ...fitted(900, 80, 60), look: 'gold', y: 160 }),
        ui.rich('', { as: 'desc', look: 'light', fontSize: 42, w: 960, y: 10 }),
        ui.row(
          { picture: 'kit/pill', y: -156, h: 84, gapX: 20, paddingLeft: 48, paddingRight: 48 },
          ui.label('equipPower', { look: 'light', fontSize: 36 }),
          ui.text('', { as: 'baseLabel', look: 'gold', fontSize: 48 }),
          ui.text('', { as: 'addLabel', look: 'light', fontSize: 48, color: RISEN }),
        ),
      ),
      closeHint(ui, { y: -640 }),
    ),
  ),
);
