/*
 * Registers the start of the circle's manager and provides the level of either circle, or 0 while
 * there is no data.
 */
import { CircleMgr } from '#game/hero/circle/CircleMgr';
import { provide } from '#main/core/features';
import { managerStarts } from '#main/ui/managerStarts';

managerStarts['CircleMgr.Init'] = () => CircleMgr.Instance.Init();
provide('runeCircle', {
  level: (other) => CircleMgr.Instance[other ? 'circleOther' : 'circle']?.circleInfo?.level ?? 0,
});
