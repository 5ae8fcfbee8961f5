/*
 * Boots the game in a fixed order: it loads the "config" asset, builds the settings and storage
 * from it, creates the shared services on `Core`, then hands over to the subclass hooks. Control
 * runs from `onLoad` through `configure` to `init` and `run`. The settings must come first,
 * because the audio service reads its saved values from the storage that `configure` opens. If
 * loading or configuring fails, a message is drawn on the stage and no service is created.
 */
import { JsonAsset } from '#engine/assets';
import { Component } from '#engine/Component';
import { Node } from '#engine/Node';
import { OUTLINE } from '#engine/Picture';
import { stage } from '#engine/Stage';
import { screen } from '#engine/screen';
import { Edges } from '#engine/widgets/Edges';
import { Label } from '#engine/widgets/Label';
import { VectorDrawing } from '#engine/widgets/VectorDrawing';
import { AudioManager } from '#main/core/audio/AudioManager';
import { Core } from '#main/core/Core';
import { BuildTimeConstants } from '#main/core/config/BuildTimeConstants';
import '#main/core/Doc';
import { GameConfig } from '#main/core/config/GameConfig';
import { GameQueryConfig } from '#main/core/config/GameQueryConfig';
import { EventMessage } from '#main/core/events/EventMessage';
import type { HttpService } from '#main/core/HttpService';
import { TimerManager } from '#main/core/time/TimerManager';
import { RedPointView } from '#main/core/view/RedPointView';
import { GUI } from '#main/ui/layers/GUI';
import { LayerManager } from '#main/ui/layers/LayerManager';

const CONFIG_FAULT =
  '游戏配置加载失败，请重新安装游戏。\nThe game settings could not be read. Please install the game again.';

/** Base class of the game's root component. Initialises the shared services once, then starts the game. */
export abstract class Root extends Component {
  /**
   * Set before the config load begins and never reset, so a second instance does nothing in
   * `onLoad`, even after a failed start.
   */
  private static started = false;

  /** Parent node of all UI layers. */
  gui: Node;
  persistRootNode: Node | null = null;

  /**
   * Called from `init` once the config and storage are ready, so an implementation may read both.
   */
  protected abstract createHttp(): HttpService;

  /** Called once the UI layers exist. */
  protected initGui(): void {}

  /** Starts the game. */
  protected run(): void {}

  /** The component stays disabled until the services are ready, so the game gets no update before then. */
  override onLoad(): void {
    if (Root.started) return;
    Root.started = true;
    this.enabled = false;
    Core.res.load('config', JsonAsset, (error) => {
      // Covers the load error and anything `configure` throws. `init` and `run` lie outside it, so
      // their errors aren't reported as a config fault.
      try {
        if (error) throw error;
        this.configure();
      } catch (fault) {
        this.reportConfigFault(fault);
        return;
      }
      this.enabled = true;
      this.init();
      this.run();
    });
  }

  private configure(): void {
    // Neither the load nor this lookup names a bundle, so both use the default one and find the
    // same asset.
    const asset = Core.res.get('config', JsonAsset);
    if (!asset) throw new Error('The asset "config" is missing');
    const { config } = Core;
    config.btc = new BuildTimeConstants();
    config.query = new GameQueryConfig();
    config.game = new GameConfig(asset);
    Core.storage.init(config.game.localDataKey, config.game.localDataIv);
    stage.frameRate = config.game.frameRate;
  }

  protected init(): void {
    const services = new Node('PersistRootNode');
    stage.root.addChild(services);
    this.persistRootNode = services;
    Core.persistRootNode = services;
    Core.http = this.createHttp();
    Core.audio = services.addComponent(AudioManager);
    Core.audio.load();
    Core.timer = services.addComponent(TimerManager);
    Core.redPoint = services.addComponent(RedPointView).ctrl;
    // `gui` must be assigned by now; nothing here creates it.
    Core.gui = new LayerManager(this.gui);
    this.initGui();
    this.followApp();
    this.followScreen();
  }

  /** Pauses the game while the app is in the background. */
  private followApp(): void {
    screen.events.on('show', () => {
      // The stage resumes before the event goes out, so listeners to GAME_ENTER already run on an
      // active stage.
      stage.resume();
      Core.message.dispatchEvent(EventMessage.GAME_ENTER);
    });
    screen.events.on('hide', () => {
      stage.pause();
      Core.message.dispatchEvent(EventMessage.GAME_EXIT);
    });
  }

  private followScreen(): void {
    const adaptation = this.gui.addComponent(GUI);
    const resize = () => {
      // The GUI adapts first, so listeners to GAME_RESIZE see the new layout.
      adaptation.resize();
      Core.message.dispatchEvent(EventMessage.GAME_RESIZE);
    };
    for (const event of ['window-resize', 'orientation-change', 'canvas-resize'] as const)
      screen.events.on(event, resize);
  }

  /** The game can't start without its config, so show the error on top of the loading screen. */
  private reportConfigFault(fault: unknown): void {
    console.error('[Root>onLoad]>>the game settings failed to load:', fault);
    const note = new Node('ConfigFault');
    note.addComponent(Edges).stretch();
    const panel = note.addComponent(VectorDrawing);
    panel.fillColor = OUTLINE;
    // Centred on the node's origin: x runs from -500 to 500 and y from -150 to 150. The text is
    // 920 wide, which leaves 40 on either side.
    panel.rect(-500, -150, 1000, 300, 30);
    panel.fill();
    const text = new Node('Text');
    text.setSize(920, 200);
    const label = text.addComponent(Label);
    label.overflow = 'resize-height';
    label.string = CONFIG_FAULT;
    note.addChild(text);
    // Goes straight onto the stage root, because `Core.gui` is only set in `init`, which doesn't
    // run after a fault.
    stage.root.addChild(note);
  }
}
