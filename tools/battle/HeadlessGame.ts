/*
 * Boots the client and its server together and exposes them as one object that is stepped by hand.
 * `open` starts a single launch, which loads bundles and tables first, because the constructor and
 * `mount` take assets that must be there. After that, commands from the client reach the realm
 * through `line`, whose replies come back on the fake clock, and `step` moves that clock and the
 * stage together. The client keeps its state in singletons that outlive a login, so `logIn` resets
 * them one by one before it starts the next session.
 */
import { LoadingCtrl } from '#boot/LoadingCtrl';
import { LoadingView } from '#boot/LoadingView';
import { bundles } from '#bundles/bundles';
import { staticData } from '#bundles/excel/staticData';
import { AssetBundle } from '#engine/AssetBundle';
import { assets, JsonAsset, Prefab } from '#engine/assets';
import { input } from '#engine/input';
import { Tween } from '#engine/motion/Tween';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { storage, storedKeys } from '#engine/system';
import '#game/allFeatures';
import { Combat } from '#game/battle/Combat';
import { CombatState } from '#game/battle/CombatConst';
import { GuideSwitch } from '#game/guide/GuideSwitch';
import { StoredRoom, TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import { GameState } from '#game/states/GameState';
import { GameStateCtrl } from '#game/states/GameStateCtrl';
import { StateGetUserInfoA } from '#game/states/StateGetUserInfoA';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { Core } from '#main/core/Core';
import { Root } from '#main/core/Root';
import { GameSpeed } from '#main/core/time/GameSpeed';
import { lang } from '#main/lang/Language';
import { PostQueue } from '#main/net/http/PostQueue';
import { LoginInfo } from '#main/net/LoginInfo';
import { NetworkClient } from '#main/net/NetworkClient';
import { spc } from '#main/net/sproto/spc';
import { Morv } from '#main/player/Morv';
import { PlayerSystem } from '#main/player/PlayerSystem';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelFactory } from '#main/tables/ExcelFactory';
import { initConfig, systemConfigs } from '#main/tables/initConfig';
import { stretch } from '#main/ui/layers/stretch';
import { UIConfigData } from '#main/ui/UIConfigData';
import type { World } from '#server/Call';
import { findFamilies } from '#server/findFamilies';
import { Realm } from '#server/Realm';
import { ServerClock } from '#server/ServerClock';
import { StaticTables } from '#server/StaticTables';
import { load } from '#tests/tables/load';
import { FakeClock } from './FakeClock';
import { LocalLine } from './LocalLine';
import { MirroredStore } from './MirroredStore';
import type { SavedGame } from './SavedGame';

/** The usual length of a frame, in seconds. */
export const FRAME = 1 / 60;

// Imported up front, so that a test's time limit doesn't have to cover it.
const [families] = await Promise.all([findFamilies(), ...Object.values(bundles).map((load) => load())]);

// Guides would pause the battles of a simulated newcomer.
GuideSwitch.guidesEnabled = false;

/**
 * `Date.UTC` counts months from 0, so this is 4 June 2025, 04:00 UTC. Eight hours ahead of UTC,
 * the 8 that `launch` gives to `ServerClock`, it is 12:00.
 */
const NOON = Date.UTC(2025, 5, 4, 4);
const LISTING = { id: 1, name: 'Simulation', status: 3, createTime: '2025-01-01T00:00:00.000Z' };

/**
 * The whole client and a server in one process, on a fake clock. Assets load synchronously, so a run depends on
 * nothing but its seed. There is one per module graph.
 */
export class HeadlessGame {
  /**
   * Holds the promise and not the finished game, so calls made while the launch still runs share
   * it.
   */
  private static instance: Promise<HeadlessGame> | undefined;

  readonly clock = new FakeClock(NOON);
  readonly realm: Realm;
  readonly line: LocalLine;
  /**
   * The realm writes here and `save` reads from here, so both must have the same store.
   */
  private readonly store = new MirroredStore();
  /** Seconds from frame to frame. Like a slow phone, the game may run with longer ones. */
  frame = FRAME;
  private readonly machine = new GameStateCtrl();

  /** The first call may go on with a saved game. */
  static open(saved?: SavedGame): Promise<HeadlessGame> {
    // Once a launch has begun, a `saved` passed by a later call is ignored.
    HeadlessGame.instance ??= HeadlessGame.launch(saved);
    return HeadlessGame.instance;
  }

  private static async launch(saved?: SavedGame): Promise<HeadlessGame> {
    assets.install(bundles);
    await Promise.all(
      Object.keys(bundles).map((name) => new Promise((done) => assets.loadBundle(name, done))),
    );
    await lang.initData();
    const data = staticData();
    // Needs the bundles loaded above, as it takes files from the `excel` bundle. The same `data`
    // goes to the server's tables below, so both sides play by the same numbers.
    loadTables(data);
    loadSynchronously();
    const world: World = {
      server: LISTING.id,
      clock: new ServerClock(8),
      tables: new StaticTables(data),
      // Each roll is 0 unless a caller replaces this function.
      chance: () => 0,
      integrityKey: 'simulation',
      families,
    };
    return new HeadlessGame(world, saved);
  }

  private constructor(
    readonly world: World,
    saved?: SavedGame,
  ) {
    this.clock.install();
    // Comes after the clock is installed, because it advances it, and before the realm is built,
    // which thus starts with the saved records and the saved time.
    if (saved) this.restore(saved);
    this.realm = new Realm(LISTING, world, this.store);
    this.line = new LocalLine(this.realm);
    mount(this.machine, this.line);
    // Requests of the long connection take the same line as posts, so they show up in `line.posts`
    // and can be lost too.
    spc.doRequest = (cmd, data, callback) => this.line.request(cmd, data, callback);
    Object.assign(LoginInfo, {
      server: LISTING,
      serverUrl: 'http://simulation/',
      integrityKey: world.integrityKey,
    });
  }

  /** Returns what the server and the device remember. */
  save(): SavedGame {
    // The `!` holds because each key was just listed by the storage itself.
    const device = storedKeys().map((key): [string, string] => [key, storage.getItem(key)!]);
    return { now: this.world.clock.now, records: this.store.records, device };
  }

  private restore({ now, records, device }: SavedGame): void {
    // Both times are in seconds. A game saved an hour after the start moves a fresh clock on by
    // 3600.
    this.clock.advance(now - this.world.clock.now);
    // Goes through the mirror, so the next `save` has these records even if the realm never
    // touches them.
    this.store.write(records);
    for (const [key, value] of device) storage.setItem(key, value);
  }

  step(): void {
    // Time moves before the stage does. A post made during a frame, with a latency of 20 ms and
    // frames of 16.7 ms, is therefore answered in the second step after it.
    this.clock.advance(this.frame);
    stage.step(this.frame);
  }

  /** Ends the session without a word to the server or to storage, like a closed page, and logs in. */
  logIn(account: string): void {
    // The old session must go first, while its battle and screens still exist to be taken down.
    // The login state comes last, when the line has its account and `Morv` its new player.
    this.dropSession();
    this.realm.enter(account, '');
    this.line.connect(account);
    Morv.playerSystem = new PlayerSystem();
    Morv.myself = Morv.playerSystem.myself;
    LoadingCtrl.Inst.show();
    this.machine.setState(new StateGetUserInfoA(this.machine));
  }

  private dropSession(): void {
    // Comes before the rest of the teardown, so that whatever the steps below store isn't kept
    // under the player's name.
    Core.storage.setUser('nobody');
    input.cancelAll();
    if (Combat.areaCtrl && Combat.combatSystem.state !== CombatState.GameEnd) {
      Combat.combatCtrl.prepareToLeaveTheBattleScene();
    }
    // A state without any behaviour of its own takes over, so the old one no longer runs while its
    // screens are destroyed.
    this.machine.setState(new (class extends GameState {})(this.machine));
    Object.assign(TeamRaidMgr.Instance, { getState: StoredRoom.Unknown, battleFunc: undefined }).clearRoom();
    const { ui, popup, dialog, system } = Core.gui;
    for (const layer of [system, dialog, popup, ui]) {
      layer.clear();
      layer.destroyAllChildren();
    }
    stage.root.find('RetryNote')?.destroy();
    Combat.clearAll();
    Combat.boxNum = 0;
    Tween.stopEverything();
    GameSpeed.Inst.setTimeScale(1);
    // Empties the array in place, so that all who hold it see it empty.
    PostQueue.postQueue.length = 0;
    NetworkClient['inflightGamePosts'].clear();
    PoolSystem._Instance = undefined;
    SPlayer.Inst.firstLogin = false;
    this.clock.reset();
  }
}

function loadTables(data: Record<string, unknown>): void {
  load(data);
  initConfig();
  const excel = assets.bundle('excel')!;
  for (const path of excel.list('config', JsonAsset))
    ExcelFactory.excelConfigFactory(excel.take(path, JsonAsset)!);
  // No long connection is opened. What would use it goes through `spc.doRequest`, which the
  // constructor points at the line.
  systemConfigs.LongConnection_Open = false;
  systemConfigs.LongConnection_Connect = false;
}

function loadSynchronously(): void {
  // Changes the prototype, so it holds for all bundles. `done` runs before `load` returns, and a
  // missing asset reaches it as an error instead of being thrown. It must be a `function`, since
  // `this` is the bundle.
  AssetBundle.prototype.load = function (path, type, done) {
    const asset = this.take(path, type);
    if (asset) done(null, asset);
    else done(new Error(`Bundle "${this.name}" has no "${path}"`));
  };
}

/** Puts the game's root and the loading screen on the stage. */
function mount(machine: GameStateCtrl, line: LocalLine): void {
  class HeadlessRoot extends Root {
    protected createHttp = () => line;

    protected override initGui(): void {
      Core.gui.init(UIConfigData);
    }

    /**
     * Doesn't call `super.update`, so a frame of the root does nothing but run the state machine.
     */
    override update(dt: number): void {
      machine.stateUpdate(dt);
    }
  }
  GameSpeed.Inst.init();
  const [root, gui] = [new Node('GameRoot'), new Node('GUI')];
  stretch(root);
  root.addChild(gui);
  // `gui` is set while the root is still off the stage, so the component has it by the time it
  // joins.
  root.addComponent(HeadlessRoot).gui = gui;
  stage.root.addChild(root);
  const loading = assets.take('BundleLoading', 'Loading', Prefab)!.create();
  LoadingCtrl.Inst.setView(loading.addComponent(LoadingView));
  stage.root.addChild(loading);
}
