import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { Track } from '#game/activity/tasks/periods';
import { SevenDaysTaskRewardItem } from '#game/activity/tasks/SevenDaysTaskRewardItem';

export interface TrackLook {
  prefab: Prefab;
  /** Takes all boxes but the last, the highest first, so that each covers the bar of the next. */
  list: Node;
  /** Takes the last box, which stands apart. */
  holder: Node;
  placeLast(box: Node): void;
  /** Returns the fill of the bar from the last but one threshold to the last. */
  lastStretch(points: number, from: number, to: number): number;
}

const LAST_BOX_INDEX = 3;

/** Rebuilds the boxes of a track. Returns the index of the last box of the list that is reached, or 0. */
export function showRewardTrack(track: Track, look: TrackLook): number {
  const { list, holder } = look;
  const tiers = track.tiers();
  const points = track.points();
  let last = 0;
  list.destroyAllChildren();
  holder.getComponentInChildren(SevenDaysTaskRewardItem)?.node.destroy();
  for (const [i, { _id, activityValue }] of tiers.entries()) {
    const box = look.prefab.create().getComponent(SevenDaysTaskRewardItem)!;
    box.type = track.kind;
    box.initParams(_id);
    if (i === tiers.length - 1) {
      box.setBarsDisable();
      look.placeLast(box.node);
      holder.insertChild(box.node, LAST_BOX_INDEX);
      break;
    }
    const fill = Math.min(points / activityValue, 1);
    if (fill === 1) last = i;
    box.setBarValue(true, i > last ? 0 : fill);
    box.setBarEnable(false, i === tiers.length - 2);
    box.setBarValue(
      false,
      fill === 1 ? look.lastStretch(points, activityValue, tiers[i + 1].activityValue) : 0,
    );
    list.insertChild(box.node, 0);
  }
  return last;
}
