import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { getNodeByPath } from '#main/core/view/NodeUtil';
import { ViewUtil } from '#main/core/view/ViewUtil';

/** Base class of views that reach the parts of their layout by path. The parts must exist. */
export abstract class PathView extends Component {
  protected child(path: string): Node {
    return getNodeByPath(this.node, path)!;
  }

  protected write(path: string, text: string): void {
    ViewUtil.setLabelStr(this.child(path), text);
  }
}
