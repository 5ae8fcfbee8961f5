/*
 * Waits for the deferred part of the game, fetches a fixed list of prefabs one after another, and
 * prepares the socket schema if long connections are enabled. The class of the next state arrives
 * with the deferred code, so awaitRestOfGame must succeed before prepareConnection can create it.
 * The prefab loop yields to a later step whenever its time budget is spent, and `next` keeps its
 * place.
 */
import { LoadingCtrl } from '#boot/LoadingCtrl';
import { system } from '#engine/system';
import { SHARE_OF_FRAME } from '#game/states/forFrameTime';
import { GameState } from '#game/states/GameState';
import { loadRestOfGame } from '#game/states/loadRestOfGame';
import type { StateGetUserInfoA } from '#game/states/StateGetUserInfoA';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { spc } from '#main/net/sproto/spc';
import { systemConfigs } from '#main/tables/initConfig';

const prefabs = [
  ['MorvBundle', 'Main/MainUI'],
  ['MorvBundle', 'Main/MailUI'],
  ['MorvBundle', 'Main/NoticeUI'],
  ['MorvBundle', 'MainCity/MainCityView'],
  ['MorvBundle', 'MainCity/ShowLevelView'],
  ['MorvBundle', 'Fight/CardSelect'],
  ['MorvBundle', 'Fight/CombatPauseUI'],
  ['MorvBundle', 'Fight/CombatVictoryUI'],
  ['MorvBundle', 'prefab/CombatNode'],
  ['MorvBundle', 'prefab/combat/Bullet/ArcaneMissiles'],
  ['creature', 'prefab/CombatPlayer'],
  ['creature', 'prefab/role/role01'],
] as const;

/** Preloads the first screens and the socket protocol schema. */
export class StatePreloadPrefab extends GameState {
  private next = 0;
  /**
   * Filled from the dynamic import; the import above is type-only, so it doesn't pull that module
   * into the first load.
   */
  private following: typeof StateGetUserInfoA;

  override stateBegin(): void {
    LoadingCtrl.Inst.reset();
    this.step = this.awaitRestOfGame;
  }

  /** Some browsers cache a failed module import, so only a restart recovers reliably. */
  private async awaitRestOfGame(): Promise<void> {
    LoadingCtrl.Inst.setProgress(0);
    try {
      this.following = (await loadRestOfGame()).StateGetUserInfoA;
      this.step = this.preload;
    } catch (error) {
      this.retry(error, () => system.restart());
    }
  }

  /**
   * Preloads as many prefabs as fit in the frame budget. One that fails is retried, and reported, on first
   * use.
   */
  private preload(until = performance.now() + SHARE_OF_FRAME): void {
    LoadingCtrl.Inst.setProgress(this.next / prefabs.length);
    // Advances before the request, so the callback goes on with the following prefab. After the
    // twelfth, the index is past the end, the bar stands at 1 and the connection is prepared.
    const prefab = prefabs[this.next++];
    if (!prefab) {
      this.prepareConnection();
      return;
    }
    // Calls within one run share the same deadline; once it has passed, `step` starts a run with a
    // new one.
    PoolSystem.Inst.getPrefab(prefab[0], prefab[1], () => {
      if (performance.now() < until) this.preload(until);
      else this.step = this.preload;
    });
  }

  private async prepareConnection(): Promise<void> {
    // Without a usable schema both switches go off, and the game continues without the long
    // connection.
    if (systemConfigs.LongConnection_Open && !(await spc.initData())) {
      systemConfigs.LongConnection_Open = false;
      systemConfigs.LongConnection_Connect = false;
    }
    this.machine.setState(new this.following(this.machine));
  }
}
