import type { Node } from '#engine/Node';
import { Button } from '#engine/widgets/Button';
import { Sprite } from '#engine/widgets/Sprite';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';
import { textsOn } from '../Person';
import type { Habit } from './Habit';

/** What buttons say that give something away, or make the player stronger. */
const USEFUL: readonly TextKey[] = [
  'Claim',
  'task_claim_all',
  'free',
  'task_sign',
  'upgrade',
  'forgeEnhance',
  'unlock',
  'wall_raiseStar',
  'breakThrough',
];

/** Presses every button that promises something. */
export const pressUseful: Habit = {
  async act(player) {
    const captions = new Set<string>(USEFUL.map((key) => lang.format(key) as string));
    const next = player.reachable.find(
      (node) => captions.has(textsOn(node)) && isLit(node) && player.isWorthTrying(node),
    );
    return !!next && player.tryOut(next);
  },
};

function isLit(node: Node): boolean {
  return !node.getComponent(Sprite)?.grayscale && node.getComponent(Button)?.interactable !== false;
}
