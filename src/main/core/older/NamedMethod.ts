import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';

/**
 * Calls a method on a component looked up by class name on every call, so the component can be added later.
 */
export class NamedMethod extends Component {
  constructor(
    private readonly target: Node,
    private readonly componentName: string,
    private readonly method: string,
  ) {
    super();
  }

  call(...args: unknown[]): void {
    if (!this.target.isValid) return;
    const owner = this.target.components.find(({ constructor }) => constructor.name === this.componentName);
    const method: unknown = owner && Reflect.get(owner, this.method);
    if (typeof method === 'function') method.apply(owner, args);
    else console.error(`"${this.target.name}" has no ${this.componentName}.${this.method}`);
  }
}
