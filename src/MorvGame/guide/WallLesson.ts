import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { Combat } from '#game/battle/Combat';
import { areCardsOpen } from '#game/battle/owedPicks';
import { leadFingerTo } from '#game/battle/wall/CombatWall';
import { anchorOn } from '#game/guide/anchors';
import { GuideId } from '#game/guide/GuideId';
import { Core } from '#main/core/Core';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** Lifts the wall's pause as soon as its lesson is over, whether by the drag or in any other way. */
export class WallLesson extends Component {
  override update(): void {
    const wall = Combat.combatWall;
    if (!wall?.awaitsLesson || UIMgrCmpt.Instance.inWallGuide || Core.guide.showingId === GuideId.wallSkill)
      return;
    wall.awaitsLesson = false;
    Core.message.dispatchEvent('GameResume');
  }
}

export function teachDrag(button: Node, target: Node | null): void {
  anchorOn(button, GuideId.wallSkill, 1);
  anchorOn(button, GuideId.wallSkill, 2).gestureMoveTarget = target;
  button.addComponent(WallLesson);
}

/** Keeps the hand of a reminder on the closest walker, and ends it with the last one, or when cards are dealt. */
class Reminder extends Component {
  guideId: string;

  override update(): void {
    const isShowing = Core.guide.showingId === this.guideId;
    if (isShowing && !areCardsOpen() && closestWalker()) return;
    if (isShowing) Core.guide.stopByCombat();
    this.destroy();
  }
}

/** The ids of these guides are also the types of their conditions. */
export function remind(button: Node, guideId: 5006 | 5007): boolean {
  const { guide } = Core;
  const target = guide.showingId ? null : closestWalker();
  if (!target) return false;
  guide.isClickGoTo = true;
  const anchor = anchorOn(button, `${guideId}`);
  anchor.gestureMoveTarget = target;
  anchor.enabled = true;
  guide.taskGoToShow(guideId);
  guide.isClickGoTo = false;
  // The button must not offer its reminder again when it is next shown.
  anchorOn(button, `${guideId}`);
  button.addComponent(Reminder).guideId = `${guideId}`;
  return true;
}

/** A tap on the button would only describe the device, so the hand shows the drag. Nothing that flies sets it off. */
function closestWalker(): Node | null {
  const { enemies } = Combat.enemySystem;
  const flyers = enemies.filter(({ model }) => model.isFly());
  const position = Combat.enemySystem.getClosestEnemy(flyers)?.getPosition();
  return position ? leadFingerTo(position) : null;
}
