import { GameState } from '#game/states/GameState';
import { LoginView } from '#game/states/LoginView';
import { loadRestOfGame } from '#game/states/loadRestOfGame';
import { StatePreloadPrefab } from '#game/states/StatePreloadPrefab';
import { EmSoundConfig } from '#main/core/audio/EmSoundConfig';
import { playBGM } from '#main/core/audio/GlobalSoundCtrl';
import { Core } from '#main/core/Core';
import { Heartbeat } from '#main/net/http/Heartbeat';
import { Morv } from '#main/player/Morv';
import { PlayerSystem } from '#main/player/PlayerSystem';
import { enterMiniGame, findMiniGame } from '#main/sdk/miniGames';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

/**
 * Milliseconds to delay background loading, so that it doesn't compete with the login screen's requests and
 * intro animation.
 */
const HEAD_START = 1000;

/** Shows the login screen until login succeeds. */
export class StateLogin extends GameState {
  override stateBegin(): void {
    Core.message.on('LoginSuccess', this.onLoginSuccessEvent, this);
    Morv.playerSystem = new PlayerSystem();
    Morv.myself = Morv.playerSystem.myself;
    playBGM(EmSoundConfig.BGM0);
    this.step = this.openChannel;
  }

  override stateEnd(): void {
    super.stateEnd();
    Core.message.off('LoginSuccess', this.onLoginSuccessEvent, this);
  }

  /** A mini game logs in through its platform, whose SDK isn't part of the first load. */
  private openChannel(): void {
    const miniGame = findMiniGame();
    if (!miniGame) {
      this.openLoginUI();
      return;
    }
    enterMiniGame(miniGame).then(
      () => {
        this.step = this.openLoginUI;
      },
      (error) => this.retry(error, this.openChannel),
    );
  }

  private openLoginUI(): void {
    openScreen(UIID.LoginUI, LoginView);
    // Errors are ignored here: the next state awaits the same loads and reports them.
    setTimeout(() => loadRestOfGame().catch(() => {}), HEAD_START);
  }

  private onLoginSuccessEvent(): void {
    Heartbeat.Inst.init();
    this.machine.setState(new StatePreloadPrefab(this.machine));
  }
}
