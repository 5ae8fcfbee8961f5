import { Component } from '#engine/Component';
import { Framing } from '#main/core/time/Framing';

/** The badges of one feature area. */
export interface RedPointModule {
  readonly treeBuildFinish: boolean;
  buildNodeTree(): void;
  refreshRedPoint(...args: unknown[]): void;
}

export interface RedPointCondition {
  conditionCheck(condition: number, value?: unknown): void;
}

/** Holds the badge tree's modules and the deferred condition checks; exposed as `Core.redPoint`. */
export class RedPointCtrl {
  readonly framing = new Framing();
  private readonly modules = new Map<number, RedPointModule>();
  private readonly checks = new Map<number, RedPointCondition[]>();

  addModule(key: number, module: RedPointModule): void {
    this.modules.set(key, module);
  }

  getModule(key: number): RedPointModule | undefined {
    return this.modules.get(key);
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
}

/** Updates the badge service every frame. */
export class RedPointView extends Component {
  readonly ctrl = new RedPointCtrl();

  override update(): void {
    this.ctrl.framing.doOnce();
  }
}
