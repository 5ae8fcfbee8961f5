/*
 * Provides sample states of three popups, each with a function that opens it. Some fashion samples
 * also remove an outfit from the player, wait for the screen and press a button on it; their close
 * function reloads the outfits from the player's data. Building the samples changes nothing until
 * one is opened.
 */
import { Button } from '#engine/widgets/Button';
import { FashionMainUI } from '#game/hero/fashion/FashionMainUI';
import { openFashion } from '#game/hero/fashion/openFashion';
import { openStarDetails, openStarUp } from '#game/hero/fashion/openStarPopups';
import { Core } from '#main/core/Core';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMPlayerSkin } from '#main/tables/hero/ExcelMPlayerSkin';
import type { ScreenSample, ScreenSamples } from '#main/ui/ScreenSample';

/** The screen after a press on one of its buttons, for a player who has yet to activate the phoenix. */
function afterPressing(button: string, describedSkill?: string): ScreenSample {
  // Looked up at each call, because the samples are built when the module loads.
  const skins = () => SPlayer.Inst.hSkin;
  return {
    open() {
      skins().skinMap.delete('sk1003');
      // Registered before the popup opens, or its arrival would be missed.
      Core.gui.popup.once('child-added', (screen) => {
        const view = screen.getComponent(FashionMainUI)!;
        view.scheduleOnce(() => {
          screen.find(button)!.getComponent(Button)!.click();
          if (describedSkill) view.showTips(describedSkill);
        }, 0.1);
      });
      openFashion();
    },
    close: () => skins().updateSkinListData(SPlayer.Inst.playerInfo.skin),
  };
}

export const samples: ScreenSamples = {
  Fashion: [
    { open: openFashion },
    afterPressing('sk1002'),
    afterPressing('sk1003'),
    afterPressing('ToggleDressSkill'),
    afterPressing('sk1002', '1002'),
  ],
  UpgradeFashionStar: { open: () => openStarUp(ExcelMPlayerSkin.Inst.getDataById('sk1002')!) },
  SkillUpgradeStarDetail: { open: () => openStarDetails('sk1002') },
};
