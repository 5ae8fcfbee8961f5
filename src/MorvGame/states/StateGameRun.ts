/*
 * Listens for battle requests while the player is in the city and turns each into the matching
 * battle state. On entry it first tries to resume the battle type kept in storage, and only if
 * there is nothing to resume does it run the follow-up requests and prompts. Listeners are added
 * on entry and removed on exit, so they exist only while this state is active.
 */
import { LoadingCtrl } from '#boot/LoadingCtrl';
import type { BattleState } from '#game/battle/states/BattleState';
import { battleModes, CombatType } from '#game/battle/states/battleModes';
import { GameState } from '#game/states/GameState';
import { Core } from '#main/core/Core';
import type { Messages } from '#main/core/events/MessageManager';
import { features } from '#main/core/features';
import { C2S } from '#main/net/C2S';
import { HttpCombatPhantomGetInfo } from '#main/net/requests/phantomRequests';
import { UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** The player is in the city. Resumes an interrupted battle, or waits for the request of a new one. */
export class StateGameRun extends GameState {
  private isCurrent = false;

  override stateBegin(): void {
    this.isCurrent = true;
    for (const { request } of battleModes) Core.message.on(request, this.onBattleRequest, this);
    Core.guide.start();
    this.step = this.checkResume;
  }

  override stateEnd(): void {
    super.stateEnd();
    this.isCurrent = false;
    for (const { request } of battleModes) Core.message.off(request, this.onBattleRequest, this);
  }

  private onBattleRequest<K extends keyof Messages>(event: K, ...data: Messages[K]): void {
    // Always finds a mode, as this handler is registered only for the requests listed in
    // `battleModes`.
    const mode = battleModes.find(({ request }) => request === event)!;
    // A player in a team raid leaves it before any other kind of battle starts.
    if (mode.combatType !== CombatType.TeamRaid) features.teamRaid.leaveForOtherBattle();
    LoadingCtrl.Inst.showBar();
    this.machine.setState(mode.create(this.machine, ...data));
  }

  private checkResume(): void {
    const stored = Core.storage.getNumber('CombatType');
    const mode = battleModes.find(({ combatType }) => combatType === stored);
    // Moves on when the stored type matches no mode, the mode cannot resume, or its `resume`
    // returns a falsy result. Otherwise the follow-up is skipped and the mode answers through the
    // callback.
    if (!mode?.resume?.(this.machine, (state) => this.resume(state))) this.step = this.followUp;
  }

  /** A mode may answer late, when the player has already started another battle. */
  private resume(state: BattleState): void {
    if (!this.isCurrent) return;
    Core.guide.stopByCombat();
    // Must be set before the switch, so that the battle state already knows it is a resumed one
    // when it begins.
    state.setReopen(true);
    this.machine.setState(state);
  }

  private followUp(): void {
    C2S.c2h(HttpCombatPhantomGetInfo.f());
    const manager = UIMgrCmpt.Instance;
    if (manager.needTipXrhl && !manager.isInGuideXrhl) {
      manager.openUnasked(UIe.Prefab.xrhl);
    }
  }
}
