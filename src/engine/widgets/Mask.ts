import { drawn } from '#engine/setting';
import { Widget } from '#engine/widgets/Widget';

/** What lies below its node is seen and touched only within the node's size. */
export class Mask extends Widget {
  @drawn shape: 'box' | 'ellipse' = 'box';
  /** Corner radius of a box. */
  @drawn radius = 0;
}
