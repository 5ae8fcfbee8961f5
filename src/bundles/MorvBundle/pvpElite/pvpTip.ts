/*
 * Shows a green button near the top of the screen that tells of raid invitations. PvpTipCmpt
 * writes the label and gets the tap, while the letter picture rocks to catch the eye.
 */
import { looping } from '#bundles/battle/wall/motion';
import { panel } from '#bundles/kit/Layout';
import { square, WHOLE } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { raidArt } from '#bundles/screens/raid/pictures';
import { PvpTipCmpt } from '#game/modes/raid/invites/PvpTipCmpt';

/**
 * With evenly spaced keys, the five leading zeros hold the letter still for the first 0.8 of the
 * 1.6 seconds.
 */
const ring = looping(1.6, { angle: [0, 0, 0, 0, 0, 12, -12, 12, 0] });

export default panel(PvpTipCmpt, (ui) =>
  ui.node(
    WHOLE,
    ui.tappable(
      {
        name: 'BtnInvitations',
        picture: 'kit/button/green',
        w: 440,
        h: 100,
        edges: { top: 500 },
        tap: 'onTap',
      },
      ui.sprite(raidArt('invitation'), { ...square(124), x: -190, y: 8, with: [ring] }),
      ui.text('', { as: 'label', ...oneLine(320, 38), x: 40, y: 4 }),
    ),
  ),
);
