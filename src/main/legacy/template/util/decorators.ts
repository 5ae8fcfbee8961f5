import type { Component } from '#engine/Component';
import type { Node } from '#engine/Node';

interface Binding {
  field: string;
  /** The name of the node. */
  name: string;
}

interface ComponentBinding extends Binding {
  type: new () => Component;
  optional: boolean;
}

type Lists<B> = WeakMap<object, B[]>;

const childBindings: Lists<Binding> = new WeakMap();
const componentBindings: Lists<ComponentBinding> = new WeakMap();

/** Fills a field with the node of that name when the component loads. */
export function child(options: { name?: string } = {}) {
  return (prototype: Component, field: string): void => {
    const bindings = bindingsOf(childBindings, prototype, (component, { field, name }) => {
      Reflect.set(component, field, findNode(component.node, name));
    });
    if (bindings.some((each) => each.field === field)) {
      throw new Error(`child 装饰器重复绑定属性：${field}，class：${prototype.constructor.name}`);
    }
    bindings.push({ field, name: options.name ?? field });
  };
}

/**
 * Fills a field with a component of the named node when the component loads, adding it if the node has none. If
 * the first binding of the class is optional, none of its nodes need to exist.
 */
export function comp<T extends Component>(type: new () => T, name?: string, optional = false) {
  return (prototype: Component, field: string): void => {
    const bindings = bindingsOf(componentBindings, prototype, fillComponent);
    if (!bindings.some((each) => each.field === field)) {
      bindings.push({ field, name: name ?? field, type, optional });
    } else if (!optional) {
      throw new Error(`comp装饰器重复绑定属性：${field}，class：${prototype.constructor.name}`);
    }
  };
}

function fillComponent(
  component: Component,
  { field, name, type }: ComponentBinding,
  [{ optional }]: readonly ComponentBinding[],
): void {
  const node = findNode(component.node, name);
  if (node) {
    Reflect.set(component, field, node.getComponent(type) ?? node.addComponent(type));
  } else if (!optional) {
    const place = `class：${component.constructor.name}，组件：${type.name}，childName：${name}`;
    throw new Error(`comp装饰器没有找到适合的node节点：${place}`);
  }
}

/**
 * Returns the bindings of a class, which start with those of its base class. The first request makes the class
 * fill its fields before its own `onLoad`.
 */
function bindingsOf<B>(
  lists: Lists<B>,
  prototype: Component,
  fill: (component: Component, binding: B, all: readonly B[]) => void,
): B[] {
  const own = lists.get(prototype);
  if (own) return own;
  const bindings = [...inherited(lists, prototype)];
  lists.set(prototype, bindings);
  const { onLoad } = prototype;
  prototype.onLoad = function (this: Component) {
    for (const binding of bindings) fill(this, binding, bindings);
    onLoad.call(this);
  };
  return bindings;
}

function inherited<B>(lists: Lists<B>, prototype: object): readonly B[] {
  const base = Object.getPrototypeOf(prototype);
  return base ? (lists.get(base) ?? inherited(lists, base)) : [];
}

/** A child comes before any deeper node of the same name. */
function findNode(node: Node, name: string): Node | null {
  const direct = node.getChildByName(name);
  if (direct) return direct;
  for (const each of node.children) {
    const found = findNode(each, name);
    if (found) return found;
  }
  return null;
}
