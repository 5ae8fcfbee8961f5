import type { EventMap, Listener } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { type Emitter, Subscriptions } from '#engine/Subscriptions';

// biome-ignore lint/suspicious/noExplicitAny: constructors of every shape are looked up here
export type ClassOf<T> = abstract new (...args: any[]) => T;

type Step = 'onLoad' | 'onEnable' | 'start' | 'onDisable' | 'onDestroy';

/**
 * Behaviour attached to a node. Lifecycle hooks are ordinary methods: callers may invoke them directly,
 * subclasses call `super`, and a hook can be replaced on the class's prototype.
 */
export class Component {
  /** Unset before the component is added and after it is destroyed. */
  node: Node;
  /** Names of the fields set by the layout; `cloneNode` copies them. */
  layoutFields: readonly string[] | undefined = undefined;
  /** Whether the renderer has a view for components of this class. It says so on the prototype. */
  declare readonly isDrawn: boolean;

  // Optional fields start as `undefined`, so that all objects of a class have one shape and are fast to read.
  private _enabled = true;
  private loaded = false;
  private running = false;
  private started = false;
  private destroyed = false;
  /** The lifecycle hook that is currently running. */
  private currentStep: Step | undefined = undefined;
  private subscriptions: Subscriptions | undefined = undefined;
  /** Index in the stage's update list, or -1 when not listed. */
  updateSlot = -1;

  /** Runs once, when the node first becomes live. */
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

  /** Whether it is enabled and its node is live. */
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
   * Disabling unsubscribes. Listeners added in `onLoad` or `start` resume on the next enable, since those
   * hooks run only once.
   */
  listen<Events extends EventMap<Events>, K extends keyof Events>(
    emitter: Emitter<Events>,
    event: K,
    listener: Listener<Events[K]>,
  ): void {
    if (this.destroyed) return;
    if (!this.node) throw new Error(`${this.name} can't listen: it is not attached to a node`);
    this.subscriptions ??= new Subscriptions(this, this.running);
    const resumes = this.currentStep === 'onLoad' || this.currentStep === 'start';
    this.subscriptions.add(emitter, event, listener, resumes);
  }

  /** Removes a listener added with `listen`. */
  stopListening<Events extends EventMap<Events>, K extends keyof Events>(
    emitter: Emitter<Events>,
    event: K,
    listener: Listener<Events[K]>,
  ): void {
    this.subscriptions?.remove(emitter, event, listener);
  }

  /**
   * Schedules a callback in game time: first after `delay`, then every `interval` seconds, `repeat` more
   * times. Scheduling the same function again replaces its schedule. Pauses while the node is inactive.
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

  /** Takes effect immediately: the component leaves its node and receives no more events. */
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

  // Engine internals. The prefix keeps common method names free for game components.

  /** Called by the node when it goes live. */
  engineLoad(): void {
    if (this.loaded || this.destroyed || !this.node.isLive) return;
    this.loaded = true;
    this.perform('onLoad');
  }

  /** Starts or stops the component to match `enabled` and the node's state. */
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

  /** For a component that goes back to a pool with its node: `start` runs again after the next enable. */
  protected startAgain(): void {
    this.started = false;
  }

  private halt(): void {
    this.running = false;
    stage.removeUpdate(this);
    this.subscriptions?.pause();
    this.engineDisable();
    this.perform('onDisable');
  }

  /** Runs a lifecycle hook. Errors are logged, so one failing component doesn't block the others. */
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

Object.assign(Component.prototype, { isDrawn: false });
