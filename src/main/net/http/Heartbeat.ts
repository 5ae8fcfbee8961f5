import { afterFrame } from '#engine/afterFrame';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { C2S } from '#main/net/C2S';
import { HttpHeartbeat } from '#main/net/requests/HttpHeartbeat';
import { systemConfigs } from '#main/tables/initConfig';

/** Sends a heartbeat to the game server at a fixed period of game time. */
export class Heartbeat {
  private static inst: Heartbeat | undefined;
  private timer: string | undefined;

  static get Inst(): Heartbeat {
    Heartbeat.inst ??= new Heartbeat();
    return Heartbeat.inst;
  }

  /** Called on every login, but starts only one timer. */
  init(): void {
    const seconds = systemConfigs.Heartbeat_Time || 0;
    if (DebugSwitch.isShowGM) this.onStep();
    if (this.timer) Core.timer.unRegister(this.timer);
    const beat = () => afterFrame(this.onStep);
    this.timer = seconds > 0 ? Core.timer.register(this, seconds, 0, beat) : undefined;
  }

  onStep(): void {
    C2S.c2h(HttpHeartbeat.f());
  }
}
