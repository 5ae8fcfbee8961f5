import { drawn } from '#engine/setting';
import { Widget } from '#engine/widgets/Widget';

/** Clips its node's descendants, both drawing and touches, to the node's size. */
export class Mask extends Widget {
  @drawn shape: 'box' | 'ellipse' = 'box';
  /** Corner radius of a box. */
  @drawn radius = 0;
}
