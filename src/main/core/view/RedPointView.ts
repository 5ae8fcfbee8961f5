import { Component } from '#engine/Component';
import { Framing } from '#main/core/time/Framing';

/** The badges of one feature area. */
export interface BadgeModule {
  readonly treeBuildFinish: boolean;
  buildNodeTree(): void;
}

/** The class of each module, by its id. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface RedPointModules {}

export interface RedPointCondition {
  conditionCheck(condition: number, value?: unknown): void;
}

/** Holds the badge tree's modules and the deferred condition checks; exposed as `Core.redPoint`. */
export class RedPointCtrl {
  readonly framing = new Framing();
  private readonly modules = new Map<number, BadgeModule>();
  private readonly checks = new Map<number, RedPointCondition[]>();

  addModule(key: number, module: BadgeModule): void {
    this.modules.set(key, module);
  }

  getModule<K extends keyof RedPointModules>(key: K): RedPointModules[K] | undefined {
    return this.modules.get(key) as RedPointModules[K] | undefined;
  }

  /** Builds one module per frame. */
  buildRedPointTree(): void {
    for (const key of this.modules.keys()) this.framing.add(() => this.modules.get(key)?.buildNodeTree());
  }

  checkRedPointTreeFinish(): boolean {
    return [...this.modules.values()].every((module) => module.treeBuildFinish);
  }

  registerConditionCheck(condition: number, item: RedPointCondition): void {
    this.checks.set(condition, [...(this.checks.get(condition) ?? []), item]);
  }

  triggerConditionCheck(condition: number, value?: unknown): void {
    for (const item of this.checks.get(condition) ?? []) item.conditionCheck(condition, value);
  }

  clear(): void {
    this.modules.clear();
    this.checks.clear();
  }
}

/** Updates the badge service every frame. */
export class RedPointView extends Component {
  readonly ctrl = new RedPointCtrl();

  override update(): void {
    this.ctrl.framing.doOnce();
  }
}
