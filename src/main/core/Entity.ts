import { ModuleBase } from '#main/core/ModuleBase';
import { Utils } from '#main/core/util/Utils';

/** A module that copies its fields from plain data. */
export class Entity extends ModuleBase {
  inject(data: object | null | undefined): void {
    Utils.injectProp(this, data, (target, name, value) => this.onInject(target, name, value));
  }

  onInject(target: object, name: string, value: unknown): void {
    (target as Record<string, unknown>)[name] = value;
  }
}
