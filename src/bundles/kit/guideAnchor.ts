import type { Part } from '#engine/layout';
import { fillAnchor } from '#game/guide/anchors';
import { type GuideId, scriptOf } from '#game/guide/guideScript';
import { PlayerGuide } from '#game/guide/PlayerGuide';

/** Makes a node the place of a guide's step, for the `with` option. `guideScript` says what the step shows. */
export function guideAnchor(guideId: GuideId, step = 1): Part {
  return {
    type: PlayerGuide,
    enabled: !scriptOf(guideId, step).waits,
    set: (anchor) => fillAnchor(anchor as PlayerGuide, guideId, step),
  };
}
