/*
 * Connects the battle screen's nodes to one combat controller. On load it attaches a view to each
 * of three named child nodes and hands their controllers over; after that, start and update only
 * forward to the combat controller. Subclasses supply that controller through getCtrl.
 */
import { Component } from '#engine/Component';
import { stage } from '#engine/Stage';
import { CombatAreaView } from '#game/battle/area/CombatAreaView';
import type { CombatCtrl } from '#game/battle/CombatCtrl';
import { TURN } from '#game/battle/longFrame';
import { CombatWall } from '#game/battle/wall/CombatWall';
import { CombatUIView } from '#game/battle_ui/CombatUIView';
import { CombatMaskView } from '#game/battle_ui/pause/CombatMaskView';

/** The root component of the battle screen. Its update drives the whole battle. */
export abstract class CombatView extends Component {
  private _ctrl: CombatCtrl | undefined;

  protected abstract getCtrl(): CombatCtrl;

  /**
   * Fetched on first use and then kept, so getCtrl runs once.
   */
  get ctrl(): CombatCtrl {
    this._ctrl ??= this.getCtrl();
    return this._ctrl;
  }

  override onLoad(): void {
    const { ctrl } = this;
    ctrl.setView(this);
    ctrl.setCombatUICtrl(this.bind('CombatUI', CombatUIView).ctrl);
    ctrl.setCombatAreaCtrl(this.bind('CombatArea', CombatAreaView).ctrl);
    ctrl.setCombatMaskCtrl(this.bind('CombatMask', CombatMaskView).ctrl);
    // Must follow the setters above, so that the controller has its view and child controllers by
    // then.
    ctrl.viewOnLoaded();
    new CombatWall().init();
  }

  /** Longer steps would cost the player casts and hits. */
  override onEnable(): void {
    stage.longestStep = TURN;
  }

  override onDisable(): void {
    // Lifts the step limit that onEnable put on the shared stage.
    stage.longestStep = Number.POSITIVE_INFINITY;
  }

  override start(): void {
    this.ctrl.viewOnStart();
  }

  override update(dt: number): void {
    this.ctrl.doUpdate(dt);
  }

  doDestroy(): void {
    this.destroy();
  }

  private bind<View extends Component>(name: string, view: new () => View): View {
    const child = this.node.getChildByName(name)!;
    child.active = true;
    return child.addComponent(view);
  }
}
