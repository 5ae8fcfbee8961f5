/** Pictures and figures that the profile's screens share. */
import type { Node } from '#engine/Node';
import { ProgressBar } from '#engine/widgets/ProgressBar';
import { Sprite } from '#engine/widgets/Sprite';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMPlayerHead } from '#main/tables/hero/ExcelMPlayerHead';
import { ExcelMPlayerLevel } from '#main/tables/hero/ExcelMPlayerLevel';
import { RES } from '#main/ui/RES';

/** Stands for both numbers of a full bar at the highest level. */
const FULL = 999;
/**
 * Neighbouring titles share one crest in groups of this size.
 */
const TITLES_A_RANK = 5;

export const headPath = (id = SPlayer.Inst.avatarId.value): string =>
  ExcelMPlayerHead.Inst.getAvatarIconSpriteById(id);

export const framePath = (id = SPlayer.Inst.frameId.value): string =>
  ExcelMPlayerHead.Inst.getFrameIconSpriteById(id);

export function experience(): [current: number, total: number] {
  const { level, curExp } = SPlayer.Inst;
  const levels = ExcelMPlayerLevel.Inst;
  if (level.value >= levels.maxLevel) return [FULL, FULL];
  return [curExp.value, levels.getDataByLevel(level.value + 1)?.exp ?? FULL];
}

export function fillBar(bar: Node | null, held: number, needed: number): void {
  // A missing node or widget is skipped. A goal of zero counts as reached, which also avoids
  // dividing by zero, and a surplus is capped: 120 of 100 gives 1, not 1.2.
  const widget = bar?.getComponent(ProgressBar);
  if (widget) widget.progress = needed > 0 ? Math.min(1, held / needed) : 1;
}

/** Shows the crest of a title's rank. */
export function showCrest(node: Node | null, title: number): void {
  // Rounding up puts titles 1 to 5 on crest 1 and title 6 on crest 2.
  RES.loadImgUiAsync(`Profile/crest${Math.ceil(title / TITLES_A_RANK)}`, node?.getComponent(Sprite));
}
