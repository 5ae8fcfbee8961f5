/*
 * Hosts the boot state machine in the scene: creates it on load, then passes every frame's update
 * on to it.
 */
import { MainStateCtrl } from '#boot/MainStateCtrl';
import { StateLoadBundle } from '#boot/StateLoadBundle';
import { Component } from '#engine/Component';
import { statistics } from '#engine/statistics';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { GameSpeed } from '#main/core/time/GameSpeed';

/** Runs the boot state machine. Its scene, "GameMain", is never unloaded. */
export class GameMainMgr extends Component {
  private machine: MainStateCtrl;

  override onLoad(): void {
    const canvas = this.node.parent!.getChildByName('Canvas')!;
    this.machine = new MainStateCtrl(canvas);
    // This only stores the state. Its `stateBegin` runs in the first `update`, as does its first
    // step.
    this.machine.setState(new StateLoadBundle(this.machine));
  }

  override start(): void {
    statistics.visible = DebugSwitch.isShowProfiler;
    GameSpeed.Inst.init();
  }

  override update(dt: number): void {
    this.machine.stateUpdate(dt);
  }
}
