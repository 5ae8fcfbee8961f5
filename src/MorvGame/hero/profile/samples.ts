/*
 * Lists ways to open the profile's screens with sample data. Some entries first put a chosen title
 * and cornucopia points into the player's global state and load the real values again on closing;
 * the others open on the state as it is. Popups with a controller get it here in the same way as
 * in the game.
 */
import { CornucopiaInfo } from '#game/hero/profile/CornucopiaInfo';
import { openPlayerInfo, openPowerBox } from '#game/hero/profile/openPlayerInfo';
import { PersonalityCtrl } from '#game/hero/profile/PersonalityCtrl';
import { PersonalityUI } from '#game/hero/profile/PersonalityUI';
import { RenameCtrl } from '#game/hero/profile/RenameCtrl';
import { RenameUI } from '#game/hero/profile/RenameUI';
import { SPlayer } from '#main/player/SPlayer';
import { openPanel } from '#main/ui/openPanel';
import { openPopup } from '#main/ui/openPopup';
import { UIe } from '#main/ui/RES';
import type { ScreenSample, ScreenSamples } from '#main/ui/ScreenSample';
import { UIID } from '#main/ui/UIID';

/** A screen for a player who holds a lower title and has a full cornucopia. */
const atTitle = (PlayerTitle: number, open: () => void): ScreenSample => ({
  open() {
    // Only these two fields are replaced, and before the screen opens, because the screens read
    // them as they start.
    Object.assign(SPlayer.Inst.hGlobal, { PlayerTitle, CornucopiaActive: 100 });
    open();
  },
  // The sample values went into `hGlobal` alone, so the player's own data in `playerInfo.global`
  // can be loaded over them.
  close: () => SPlayer.Inst.hGlobal.updateData(SPlayer.Inst.playerInfo.global),
});

/**
 * A screen with two entries can be seen both with a set title and with the player's present one.
 */
export const samples: ScreenSamples = {
  PlayerInfo: [atTitle(22, openPlayerInfo), { open: openPlayerInfo }],
  playerTitleInfo: [atTitle(13, () => openPanel(UIe.Prefab.playerTitleInfo)), {}],
  PlayerRoleCEInfo: { open: () => openPowerBox({ x: 0, y: 650 }) },
  CornucopiaInfo: { open: () => openPopup(UIID.CornucopiaInfo, CornucopiaInfo) },
  RenameUI: { open: () => openPopup(UIID.RenameUI, RenameUI, (view) => new RenameCtrl().setView(view)) },
  Personality: {
    open: () => openPopup(UIID.Personality, PersonalityUI, (view) => new PersonalityCtrl().setView(view)),
  },
};
