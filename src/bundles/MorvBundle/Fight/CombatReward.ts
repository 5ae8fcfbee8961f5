/*
 * Shows an overview during a battle: the rewards gathered so far and, below them, a grid of
 * monsters. That grid starts empty and is found by its name, `MonsterLayout`. Its heading carries
 * a hint that the monsters can be tapped.
 */
import { heading, raidTip, rewardGrid } from '#bundles/battle/hud/pieces';
import { bare } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';

export default bare((ui) => {
  // `as const` keeps `'right'` a literal type instead of widening it to `string`.
  const hint = { look: 'faint', fontSize: 30, w: 540, align: 'right' } as const;
  return popup(ui, {
    title: 'hud_overview',
    close: true,
    closeName: 'closeBtn',
    maskName: 'MaskBg',
    body: [
      heading(ui, 'hud_rewardsSoFar'),
      rewardGrid(ui, { h: 364 }, 'hud_noRewardsYet'),
      ui.label('hud_rewardsGrow', { name: 'RewardsNote', look: 'faint', fontSize: 32 }),
      raidTip(ui),
      heading(ui, 'hud_monsters', ui.label('hud_tapMonster', hint)),
      ui.grid({
        name: 'MonsterLayout',
        picture: 'kit/panel/inset',
        gapX: 16,
        gapY: 16,
        paddingLeft: 22,
        paddingTop: 20,
        paddingBottom: 20,
      }),
    ],
    footer: ui.button('hud_continue', { name: 'BtnContinue', w: 400, h: 124 }),
  });
});
