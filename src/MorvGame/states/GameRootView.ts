/*
 * Plugs the game into the base `Root` by overriding its hooks: they supply the HTTP service and
 * the UI configuration, start the game flow, and pass each update's time on to it.
 */
import { GameRootCtrl } from '#game/states/GameRootCtrl';
import { Core } from '#main/core/Core';
import type { HttpService } from '#main/core/HttpService';
import { Root } from '#main/core/Root';
import { HttpProto } from '#main/net/http/HttpProto';
import { UIConfigData } from '#main/ui/UIConfigData';

/** The game's root component. */
export class GameRootView extends Root {
  private readonly ctrl = new GameRootCtrl();

  override onLoad(): void {
    // Keeps a `gui` node that is already assigned; otherwise this node stands in before the base
    // class loads.
    this.gui ??= this.node;
    super.onLoad();
  }

  protected override createHttp(): HttpService {
    return new HttpProto();
  }

  protected override initGui(): void {
    Core.gui.init(UIConfigData);
  }

  protected override run(): void {
    this.ctrl.gameStart();
  }

  override update(dt: number): void {
    this.ctrl.doUpdate(dt);
  }
}
