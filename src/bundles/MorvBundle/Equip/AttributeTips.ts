/*
 * Shows one stone on a casket over a dimmed full-screen splash, with its name, description, a lock
 * and one action button. The touch blocker on the casket keeps taps on it from reaching the splash
 * behind.
 */
import { bare } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { fitted } from '#bundles/kit/texts';
import { part } from '#bundles/kit/Ui';
import { dimmed } from '#bundles/screens/equip/pieces';
import { lockButton } from '#bundles/screens/gems/cellMarks';
import { onCushion } from '#bundles/screens/gems/inlay';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';

/**
 * The remove and confirm buttons occupy the same place at y -272. Confirm starts inactive, so code
 * that shows it has to hide the other.
 */
export default bare((ui) =>
  ui.node(
    WHOLE,
    ui.tappable({ name: 'SpriteSplash', ...dimmed }),
    ui.node(
      { name: 'bg', picture: 'MorvBundle/Gems/casket', w: 760, h: 760, with: [part(TouchBlocker)] },
      ...onCushion(ui, 0, 220),
      ui.sprite('', { name: 'stone', y: 220, w: 160, h: 160 }),
      ui.text('', { name: 'name', ...fitted(660, 60, 46), y: 46 }),
      ui.sprite('MorvBundle/Equip/stripe', { y: -90, w: 660, h: 180 }),
      ui.text('', { name: 'des', ...fitted(620, 160, 34), y: -90 }),
      lockButton(ui, { x: 290, y: 290, scale: 1.5, active: true }),
      ui.button('gem_remove', { name: 'unUseBtn', tone: 'red', y: -272 }),
      ui.button('gem_confirm', { name: 'sureBtn', y: -272, active: false }),
    ),
  ),
);
