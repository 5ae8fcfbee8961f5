/*
 * Loads the city pages row by row, then opens the background and the main screen, and hands over
 * to `StateGameRun`. Each stage starts the next from its completion callback, either directly or
 * by setting `step`. A first login adds the plot bundle before the main screen. The controllers of
 * both screens are published on `Morv` as they open.
 */
import { LoadingCtrl } from '#boot/LoadingCtrl';
import { assets } from '#engine/assets';
import { BackgroundView } from '#game/city/BackgroundView';
import { cityPages } from '#game/city/cityPages';
import { MainUIView } from '#game/city/MainUIView';
import { GameState } from '#game/states/GameState';
import { StateGameRun } from '#game/states/StateGameRun';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { features } from '#main/core/features';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

const BUNDLE = 'MorvBundle';

/** Delay between the deferred initial fetches of features. */
const FETCH_GAP = 1200;

/** City pages in preload order. The state waits for the last entry of each row. */
const pages = [
  ['MainCity/MainCityView'],
  ['Circle/CircleMainUI', 'Equip/EquipUI'],
  ['Castle/CastleUI', 'Castle/factory/factory', 'Castle/magicNode'],
  ['Challenge/ChallengeUI', 'shop/shopUI'],
] as const;

/** Preloads the city pages and opens the main screen. */
export class StateEnterGame extends GameState {
  private row = 0;

  override stateBegin(): void {
    LoadingCtrl.Inst.setProgress(0.05, true);
    this.step = this.preload;
  }

  /** A page that fails to preload is loaded again when it is shown. */
  private preload(): void {
    LoadingCtrl.Inst.setProgress(0.05, true);
    // Each call takes one row and moves the index on. With four rows, the fifth call finds none
    // and opens the background.
    const row = pages[this.row++];
    if (!row) {
      for (const page of Object.values(cityPages)) page.prepare?.();
      this.openBackground();
      return;
    }
    // The factory page is skipped on a first login. It is not the last of its row, so the entry
    // being waited for stays the same.
    const wanted = row.filter((path) => path !== 'Castle/factory/factory' || !SPlayer.Inst.firstLogin);
    const last = wanted.at(-1);
    for (const path of wanted) {
      PoolSystem.Inst.getPrefab(BUNDLE, path, (error) => {
        if (error) console.error(error);
        // Runs on failure as well, so a broken page cannot stall loading. Earlier pages of the row
        // may still be loading when the next row starts.
        if (path === last) this.preload();
      });
    }
  }

  private openBackground(): void {
    openScreen(UIID.MainBackground, BackgroundView, ({ ctrl }) => {
      Morv.bkgCtrl = ctrl;
      ctrl.showMainUIBackground();
      this.step = SPlayer.Inst.firstLogin ? this.preloadPlot : this.openMainScreen;
    });
  }

  private preloadPlot(): void {
    LoadingCtrl.Inst.setProgress(0.05, true);
    assets.loadBundle('Plot', () => {
      this.step = this.openMainScreen;
    });
  }

  private openMainScreen(): void {
    LoadingCtrl.Inst.reset();
    LoadingCtrl.Inst.setProgress(1);
    openScreen(UIID.MainUI, MainUIView, ({ ctrl }) => {
      Morv.mainUICtrl = ctrl;
      this.step = this.finish;
    });
  }

  private finish(): void {
    features.invite.acceptPending();
    const due = [features.invite, features.survey, features.gameCircle].filter((each) => each.needsInfo());
    // Spaced by position among the due features: three go out after 1200, 2400 and 3600 ms, two
    // after 1200 and 2400. The state changes at once without waiting for them.
    for (const [i, feature] of due.entries()) setTimeout(() => feature.fetchInfo(), (i + 1) * FETCH_GAP);
    this.machine.setState(new StateGameRun(this.machine));
  }
}
