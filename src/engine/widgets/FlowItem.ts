import { Component } from '#engine/Component';
import { setting } from '#engine/setting';

/** How the parent's `Flow` treats this node. */
export class FlowItem extends Component {
  /** Its share of the free length; 0 keeps its own length. */
  @setting grow = 0;
  /** In a column: as wide as the column. */
  @setting fullWidth = false;
}
