/*
 * Starts the channel SDK, enters the server lookup state and then advances the state machine on
 * every update, thinning out the shared count of sound effects beforehand.
 */
import { GameStateCtrl } from '#game/states/GameStateCtrl';
import { StateGetServerInfo } from '#game/states/StateGetServerInfo';
import { GlobalSoundCtrl } from '#main/core/audio/GlobalSoundCtrl';
import { ChannelMgr } from '#main/sdk/ChannelMgr';

const EFFECT_DECAY = 0.05;

/** Updates the game state machine and decays the sound effect throttle counter. */
export class GameRootCtrl {
  private readonly machine = new GameStateCtrl();
  private untilDecay = EFFECT_DECAY;

  gameStart(): void {
    ChannelMgr.Inst.initialize();
    this.machine.setState(new StateGetServerInfo(this.machine));
  }

  doUpdate(dt: number): void {
    this.decayEffects(dt);
    this.machine.stateUpdate(dt);
  }

  private decayEffects(dt: number): void {
    if (GlobalSoundCtrl.effectAudioCount <= 0) return;
    this.untilDecay -= dt;
    if (this.untilDecay > 0) return;
    this.untilDecay = EFFECT_DECAY;
    // Takes off a third, rounded down: 9 becomes 6, then 4, 3 and 2, where the floor gives 0.
    GlobalSoundCtrl.effectAudioCount -= Math.floor(GlobalSoundCtrl.effectAudioCount / 3);
  }
}
