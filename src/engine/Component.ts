import type { EventMap, Listener } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { type Emitter, Subscriptions } from '#engine/Subscriptions';

// biome-ignore lint/suspicious/noExplicitAny: constructors of every shape are looked up here
export type ClassOf<T> = abstract new (...args: any[]) => T;

type Step = 'onLoad' | 'onEnable' | 'start' | 'onDisable' | 'onDestroy';

/**
 * Behaviour on a node. The steps are ordinary methods: callers may run them again by hand,
 * subclasses call `super`, and a class's step can be replaced on its prototype.
 */
export class Component {
  /** Empty before the component is added and after it is destroyed. */
  node: Node;
  /** Names of the fields that the layout filled; a copy of the node gets them too. */
  layoutFields?: readonly string[];

  private _enabled = true;
  private loaded = false;
  private running = false;
  private started = false;
  private destroyed = false;
  /** The step that the engine is running now. */
  private currentStep?: Step;
  private subscriptions?: Subscriptions;
  /** Place in the stage's list of updates, -1 when not listed. */
  updateSlot = -1;

  /** Runs once, when the node is first live. */
  onLoad(): void {}
  onEnable(): void {}
  /** Runs once, before the first update. */
  start(): void {}
  update(_dt: number): void {}
  onDisable(): void {}
  onDestroy(): void {}

  /** Node name and class, such as "WallLeft<WallView>". */
  get name(): string {
    return `${this.node?.name ?? ''}<${this.constructor.name}>`;
  }

  get isValid(): boolean {
    return !this.destroyed;
  }

  get enabled(): boolean {
    return this._enabled;
  }

  set enabled(value: boolean) {
    this._enabled = value;
    this.engineRefresh();
  }

  /** Enabled, on a node that is live. */
  get isRunning(): boolean {
    return this.running;
  }

  addComponent<T extends Component>(type: new () => T): T {
    return this.node.addComponent(type);
  }

  getComponent<T>(type: ClassOf<T>): T | null {
    return this.node?.getComponent(type) ?? null;
  }

  /**
   * Listens to a bus, a node or a value while the component is enabled, with the component as `this`.
   * Disabling ends it. What was set up in `onLoad` or `start` resumes on the next enable, as they run only once.
   */
  listen<Events extends EventMap<Events>, K extends keyof Events>(
    emitter: Emitter<Events>,
    event: K,
    listener: Listener<Events[K]>,
  ): void {
    if (this.destroyed) return;
    if (!this.node) throw new Error(`${this.name} is on no node, so it is never enabled and can't listen`);
    this.subscriptions ??= new Subscriptions(this, this.running);
    const resumes = this.currentStep === 'onLoad' || this.currentStep === 'start';
    this.subscriptions.add(emitter, event, listener, resumes);
  }

  /** Ends one `listen` early. */
  stopListening<Events extends EventMap<Events>, K extends keyof Events>(
    emitter: Emitter<Events>,
    event: K,
    listener: Listener<Events[K]>,
  ): void {
    this.subscriptions?.remove(emitter, event, listener);
  }

  /**
   * Calls back on game time: first after `delay`, then every `interval` seconds, `repeat` times more.
   * Scheduling the same function again replaces its old schedule. Pauses while the node is hidden.
   */
  schedule(
    callback: (dt: number) => void,
    interval = 0,
    repeat = Number.POSITIVE_INFINITY,
    delay = interval,
  ): void {
    stage.timers.add(this, callback, interval, repeat, delay);
  }

  scheduleOnce(callback: (dt: number) => void, delay = 0): void {
    stage.timers.add(this, callback, 0, 0, delay);
  }

  unschedule(callback: (dt: number) => void): void {
    stage.timers.remove(this, callback);
  }

  /** The component is gone at once: not found, deaf, without a node. */
  destroy(): void {
    if (this.destroyed) return;
    this.destroyed = true;
    const node = this.node;
    node?.detachComponent(this);
    if (this.running) this.halt();
    stage.timers.removeAll(this);
    if (this.loaded) this.perform('onDestroy');
    this.node = undefined as unknown as Node;
  }

  // The engine's own steps; their names leave the common words to the game's components.

  /** Called by the node when it goes live. */
  engineLoad(): void {
    if (this.loaded || this.destroyed || !this.node.isLive) return;
    this.loaded = true;
    this.perform('onLoad');
  }

  /** Brings running in line with the node and the enabled switch. */
  engineRefresh(): void {
    const should = this._enabled && this.loaded && !this.destroyed && this.node.isLive;
    if (should === this.running) return;
    if (!should) {
      this.halt();
      return;
    }
    this.running = true;
    if (!this.started) stage.queueStart(this);
    if (this.update !== Component.prototype.update) stage.addUpdate(this);
    this.subscriptions?.resume();
    this.engineEnable();
    this.perform('onEnable');
  }

  /** For base classes: runs before `onEnable`, whether or not a subclass calls `super` there. */
  protected engineEnable(): void {}

  /** For base classes: runs before `onDisable`. */
  protected engineDisable(): void {}

  /** Called by the stage before the first update. */
  engineStart(): void {
    if (this.started || !this.running) return;
    this.started = true;
    this.perform('start');
  }

  get isStarted(): boolean {
    return this.started;
  }

  private halt(): void {
    this.running = false;
    stage.removeUpdate(this);
    this.subscriptions?.pause();
    this.engineDisable();
    this.perform('onDisable');
  }

  /** A step that fails is reported, and keeps no other component from its own. */
  private perform(step: Step): void {
    const outer = this.currentStep;
    this.currentStep = step;
    try {
      this[step]();
    } catch (error) {
      console.error(error);
    }
    this.currentStep = outer;
  }
}
