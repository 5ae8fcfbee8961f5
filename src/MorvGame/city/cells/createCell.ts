import type { Component } from '#engine/Component';
import { BundleID } from '#main/core/assets/BundleID';
import { PoolSystem } from '#main/core/assets/PoolSystem';

/** Builds a layout and adds a view to it. The node has no parent; `use` may run on a later frame. */
export function createCell<View extends Component>(
  path: string,
  type: new () => View,
  use: (view: View) => void,
): void {
  PoolSystem.Inst.getPrefab(BundleID.MorvBundle, path, (error, prefab) => {
    if (prefab) use(prefab.create().addComponent(type));
    else console.error(error);
  });
}
