import { stage } from '#engine/Stage';
import { PoolSystem } from '#main/core/assets/PoolSystem';

/** Opens the debug flags dialog on top of everything. The prefab includes its own component. */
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
