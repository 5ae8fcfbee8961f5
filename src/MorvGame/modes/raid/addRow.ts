import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { UICmpt } from '#main/ui/UICmpt';

/** Appends a row to a list. The row reads its parameters, and any fields set now, on its first frame. */
export function addRow<Row extends UICmpt>(
  list: Node,
  prefab: Prefab,
  type: new () => Row,
  params: unknown,
): Row {
  const node = prefab.create();
  const row = node.getComponent(type)!;
  row.initParams(params);
  list.addChild(node);
  return row;
}
