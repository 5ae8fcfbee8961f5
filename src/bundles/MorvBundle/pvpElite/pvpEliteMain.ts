/*
 * Lays out the pop-up for inviting raid partners: a banner and three tabs above the player list,
 * and a footer of buttons below. PvpEliteMainCmpt gets each tap, and shows or hides the nodes
 * bound to it.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import { HIDDEN, square } from '#bundles/kit/places';
import { tabBar } from '#bundles/kit/tabBar';
import playerItem from '#bundles/MorvBundle/pvpElite/pvpEliteItem';
import { nobodyHere, partnerBanner } from '#bundles/screens/raid/partners';
import { PvpEliteMainCmpt } from '#game/modes/raid/invites/PvpEliteMainCmpt';

/**
 * Shared by all five footer buttons; the guild button widens to 380 by setting w after the spread.
 */
const BUTTON = { w: 272, h: 112, size: 40 } as const;

/**
 * Two footer buttons, friendBtn and addGuildBtn, start hidden, which leaves three visible at 3 *
 * 272 = 816 wide before gaps. The negative edges push the help icon 20 and 30 units out past the
 * corner.
 */
export default panel(
  PvpEliteMainCmpt,
  (ui) =>
    listPopup(
      ui,
      {
        title: 'raid_invitePartner',
        close: 'doClose',
        list: 'playerList',
        h: 1560,
        header: [
          partnerBanner(ui, 'raid_inviteHint'),
          tabBar(ui, {
            change: 'onTapChange',
            tabs: [{ text: 'tuijian' }, { text: 'friend' }, { text: 'gonghui', node: 'guildBtn' }],
          }),
        ],
        footer: [
          ui.button('hyp', { node: 'HYPBtn', tone: 'blue', ...BUTTON, tap: 'onTapHYP' }),
          ui.button('yjyq', { node: 'YJYQBtn', tone: 'green', ...BUTTON, tap: 'onTapYJYQ' }),
          ui.button('chatfbzm', { as: 'ZMBtn', ...BUTTON, tap: 'onTapZM' }),
          ui.button('tjhy', { node: 'friendBtn', ...BUTTON, tap: 'onTapTJHY', ...HIDDEN }),
          ui.button('raid_joinGuild', {
            node: 'addGuildBtn',
            ...BUTTON,
            w: 380,
            tap: 'onTapJRGH',
            ...HIDDEN,
          }),
        ],
      },
      nobodyHere(ui, 'emptyNode', 'raid_nobodyOnline'),
      ui.tappable({
        picture: 'kit/icon/help',
        ...square(84),
        edges: { left: -20, top: -30 },
        tap: 'onTapHelp',
      }),
    ),
  () => ({ playerItem }),
);
