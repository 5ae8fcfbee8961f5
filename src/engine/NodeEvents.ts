import type { Node } from '#engine/Node';
import type { Touch } from '#engine/Touch';
import type { Button } from '#engine/widgets/Button';
import type { EditBox } from '#engine/widgets/EditBox';
import type { PagedScroll } from '#engine/widgets/PagedScroll';
import type { ScrollEvent, ScrollView } from '#engine/widgets/ScrollView';
import type { Toggle } from '#engine/widgets/Toggle';

export type TouchEvent = 'touch-start' | 'touch-move' | 'touch-end' | 'touch-cancel';

export type EditEvent = 'editing-began' | 'text-changed' | 'editing-ended' | 'editing-return';

/** The events of a node and its widgets. A feature adds its own with `declare module '#engine/NodeEvents'`. */
export interface NodeEvents
  extends Record<TouchEvent, [touch: Touch]>,
    Record<EditEvent, [box: EditBox]>,
    Record<ScrollEvent, [view: ScrollView]> {
  'child-added': [child: Node];
  'child-removed': [child: Node];
  'parent-changed': [before: Node | null];
  resized: [];
  /** Emitted while the node's components still exist. */
  destroy: [];
  click: [button: Button];
  toggle: [toggle: Toggle];
  'page-turning': [view: PagedScroll];
}
