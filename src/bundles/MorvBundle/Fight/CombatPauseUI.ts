/*
 * Shows the pause popup: the rewards gathered so far with a button for the statistics beside their
 * heading, a raid tip, and the choice between retreating and going on.
 */
import { heading, raidTip, rewardGrid, statisticsButton } from '#bundles/battle/hud/pieces';
import { bare } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';

export default bare((ui) =>
  popup(ui, {
    title: 'hud_paused',
    header: heading(ui, 'hud_rewardsSoFar', statisticsButton(ui)),
    body: [
      rewardGrid(ui, { h: 364 }, 'hud_noRewardsYet'),
      ui.label('hud_rewardsGrow', { name: 'RewardsNote', look: 'faint', fontSize: 32 }),
      raidTip(ui),
    ],
    footer: [
      ui.button('hud_retreat', { name: 'BtnQuit', tone: 'red', h: 124 }),
      ui.button('hud_continue', { name: 'BtnContinue', w: 400, h: 124 }),
    ],
  }),
);
