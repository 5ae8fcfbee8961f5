/*
 * Starts a game root on freshly loaded engine modules and checks the order of its start: services
 * first, then the hand-over to the hooks, then frames. The helper installs a resources bundle with
 * the given settings and returns a function that puts the root on the stage. Overridden hooks
 * write to a log list, and since the start is asynchronous, the tests wait for that log before
 * they rely on a service. Frames run only when a test steps the stage.
 */
import { describe, expect, it, vi } from 'vitest';
import { expectError, logged } from '#tests/log';

const settings = {
  version: '1.0.0',
  frameRate: 61,
  localDataKey: 'passphrase',
  localDataIv: '0a0b',
  miAppKey: 'payment',
};

/** A fresh client, since the game root starts only once per run. */
async function launch(config: unknown) {
  // Has to come before the imports below: they then load new module instances, so state held in
  // modules, such as the stage and the services on Core, doesn't carry over from an earlier
  // launch.
  vi.resetModules();
  const { assets } = await import('#engine/assets');
  const { Node } = await import('#engine/Node');
  const { stage } = await import('#engine/Stage');
  const { screen } = await import('#engine/screen');
  const { Core } = await import('#main/core/Core');
  const { Root } = await import('#main/core/Root');
  const log: string[] = [];
  const http = { get: vi.fn(), post: vi.fn() };

  class GameRoot extends Root {
    override onLoad(): void {
      // Nothing assigns gui in these tests, so the root's own node stands in, and it is set before
      // the base class begins its start.
      this.gui ??= this.node;
      super.onLoad();
    }
    protected createHttp() {
      return http;
    }
    protected override initGui(): void {
      // Logs whether the service is set at the moment of the call, so the log proves the order of
      // the start and not just that the hook ran.
      log.push(`initGui with gui ${!!Core.gui}`);
    }
    protected override run(): void {
      log.push(`run with timer ${!!Core.timer}`);
    }
    override update(): void {
      log.push('update');
    }
  }

  // An undefined config installs no "config" entry at all, which is a different failure from an
  // entry that lacks its settings.
  assets.install({ resources: async () => ({ default: { json: config === undefined ? {} : { config } } }) });
  const open = () => {
    const node = new Node('GameRoot');
    stage.root.addChild(node);
    return node.addComponent(GameRoot);
  };
  return { Core, stage, screen, log, http, open };
}

/** The screen bundles aren't installed here, so the layers log this error. */
const NO_SCREENS = 'There is no bundle "MorvBundle"';

describe('the start of the game root', () => {
  it('fills the services, hands over once, and only then gets frames', async () => {
    expectError(NO_SCREENS);
    const { Core, stage, log, http, open } = await launch({ config: settings, language: {} });
    const root = open();
    expect(Core.config.game).toBeUndefined();
    // This frame falls while the start is still pending. An 'update' in the log here would mean
    // that frames reach a root without services.
    stage.step(0.016);
    expect(log).toEqual([]);

    await vi.waitFor(() => expect(log).toHaveLength(2));
    stage.step(0.016);
    expect(log).toEqual(['initGui with gui true', 'run with timer true', 'update']);
    expect(root.persistRootNode).toBe(Core.persistRootNode);
    expect(Core.persistRootNode.isLive).toBe(true);
    expect(Core.http).toBe(http);
    expect(stage.frameRate).toBe(61);
    for (const service of [Core.audio, Core.timer, Core.redPoint, Core.gui]) expect(service).toBeDefined();
    expect(Core.guide).toBeUndefined();

    const second = open();
    // Nothing is expected to happen, so there is nothing to wait for. The 20 ms give a wrong
    // second start time to show itself in the log.
    await new Promise((resolve) => setTimeout(resolve, 20));
    expect(log.filter((line) => line !== 'update')).toHaveLength(2);
    expect(second.enabled).toBe(true);
    expect(second.persistRootNode).toBeNull();
  });

  it('pauses before it tells that the app is hidden, and resumes before it tells that it is back', async () => {
    expectError(NO_SCREENS);
    const { Core, stage, screen, log, open } = await launch({ config: settings, language: {} });
    open();
    await vi.waitFor(() => expect(log).toHaveLength(2));
    const told: unknown[] = [];
    // Each listener notes stage.paused at the moment it is told, so true beside GAME_EXIT means
    // that the pause came first.
    for (const event of ['GAME_EXIT', 'GAME_ENTER', 'GAME_RESIZE'] as const)
      Core.message.on(`EventMessage.${event}`, () => told.push([event, stage.paused]));
    screen.events.emit('hide');
    screen.events.emit('show');
    screen.events.emit('window-resize', 1080, 2160);
    expect(told).toEqual([
      ['GAME_EXIT', true],
      ['GAME_ENTER', false],
      ['GAME_RESIZE', false],
    ]);
  });

  it.each([
    ['missing', undefined],
    ['without settings', { language: {} }],
    ['without a storage key', { config: { frameRate: 61 }, language: {} }],
  ])('tells the player when the settings are %s', async (_, config) => {
    expectError('the game settings failed to load');
    const { stage, log, open } = await launch(config);
    const root = open();
    // Waits for the error instead of the hooks, because a failed start never calls them.
    await vi.waitFor(() => expect(logged('error')).not.toEqual([]));
    // Imported after the launch, so that it is the same class the fresh engine modules use. A
    // static import would give another class, and the search by component would miss.
    const { Label } = await import('#engine/widgets/Label');
    const note = stage.root.children.at(-1);
    expect(note?.getComponentInChildren(Label)?.string).toContain('游戏配置加载失败');
    expect(root.enabled).toBe(false);
    expect(log).toEqual([]);
  });

  it('keeps keys out of the log', async () => {
    expectError(NO_SCREENS);
    const { log, open } = await launch({ config: settings, language: {} });
    open();
    await vi.waitFor(() => expect(log).toHaveLength(2));
    const printed = logged('log').join();
    // Shows that the settings were printed at all; with an empty log the checks for the keys would
    // prove nothing.
    expect(printed).toContain('1.0.0');
    for (const secret of ['passphrase', '0a0b', 'payment']) expect(printed).not.toContain(secret);
  });
});
