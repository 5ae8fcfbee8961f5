import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import { HIDDEN } from '#bundles/kit/places';
import playerItem from '#bundles/MorvBundle/pvpElite/pvpEliteItem';
import { nobodyHere } from '#bundles/screens/raid/nobodyHere';
import { PvpEliteApplyCmpt } from '#game/modes/raid/invites/PvpEliteApplyCmpt';

export default panel(
  PvpEliteApplyCmpt,
  (ui) =>
    listPopup(
      ui,
      {
        title: 'zdyq2',
        close: 'doClose',
        h: 1100,
        list: 'playerList',
        footer: [
          ui.label('raid_inviteCost', { look: 'faint', fontSize: 30, w: 860, wrap: true }),
          // The game has no elite stages to help on.
          ui.checkbox('raid_eliteReward', { as: 'eliteToggle', tap: 'onTapToggle', ...HIDDEN }),
        ],
      },
      nobodyHere(ui, 'emptyNode', 'raid_noInvitations'),
    ),
  () => ({ playerItem }),
);
