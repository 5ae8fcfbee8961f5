import { stage } from '#engine/Stage';
import { PoolSystem } from '#main/core/assets/PoolSystem';

/** Shows the developers' switches over everything; the layout brings its own component. */
export function openDebugSwitchDialog(): void {
  PoolSystem.Inst.getPrefab('resources', 'prefab/DebugSwitch', (error, prefab) => {
    if (!prefab) {
      console.error(error);
      return;
    }
    try {
      stage.root.find('Canvas')?.addChild(prefab.create());
    } catch (fault) {
      console.error(fault);
    }
  });
}
