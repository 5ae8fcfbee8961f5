/*
 * Lays out the pop-up that lists the raid invitations a player has received. PvpEliteApplyCmpt
 * gets the list, the note for an empty list and the row prefab, and the pop-up's close control
 * calls its doClose.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import { HIDDEN } from '#bundles/kit/places';
import playerItem from '#bundles/MorvBundle/pvpElite/pvpEliteItem';
import { nobodyHere, partnerBanner } from '#bundles/screens/raid/partners';
import { PvpEliteApplyCmpt } from '#game/modes/raid/invites/PvpEliteApplyCmpt';

/**
 * The last function hands over the row prefab under the key playerItem, the same prefab that the
 * inviting pop-up uses.
 */
export default panel(
  PvpEliteApplyCmpt,
  (ui) =>
    listPopup(
      ui,
      {
        title: 'zdyq2',
        close: 'doClose',
        h: 1240,
        list: 'playerList',
        header: partnerBanner(ui, 'raid_invitedHint'),
        footer: [
          // The game has no elite stages to help on.
          ui.checkbox('raid_eliteReward', { as: 'eliteToggle', tap: 'onTapToggle', ...HIDDEN }),
        ],
      },
      nobodyHere(ui, 'emptyNode', 'raid_noInvitations'),
    ),
  () => ({ playerItem }),
);
