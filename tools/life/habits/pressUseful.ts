import type { Node } from '#engine/Node';
import { Button } from '#engine/widgets/Button';
import { ScrollView } from '#engine/widgets/ScrollView';
import { Sprite } from '#engine/widgets/Sprite';
import { lang } from '#main/lang/Language';
import type { CodeTextKey, TextKey } from '#main/lang/TextKey';
import { textByKey } from '#main/lang/textByKey';
import { labelsOn } from '../Person';
import type { Habit } from './Habit';

/** What buttons say that give something away, or make the player stronger. */
const CAPTIONS: readonly TextKey[] = [
  'Claim',
  'task_claim_all',
  'free',
  'task_sign',
  'forgeEnhance',
  'forgeQuality',
  'upgrade',
  'unlock',
  'breakThrough',
  'wall_raiseStar',
  'sz',
  'gem_inlay',
  'merge_title',
  'merge_go',
  'boxOpenTen',
  'boxOpenOne',
  'profilePromote',
  'end_double',
];

const CODE_CAPTIONS: readonly CodeTextKey[] = ['equip_tips_4', 'equip_tips_9', 'fashion_tips_1'];

/** Presses every button that promises something. */
export const pressUseful: Habit = {
  async act(player) {
    const captions = new Set(
      [...CAPTIONS.map((key) => lang.format(key)), ...CODE_CAPTIONS.map((key) => textByKey(key))].map(String),
    );
    const next = player.reachable.find((node) => {
      if (node.getComponent(ScrollView) || isTab(node) || !isLit(node)) return false;
      const labels = labelsOn(node);
      return (
        labels.some((text) => captions.has(text)) && labels.every(isCovered) && player.isWorthTrying(node)
      );
    });
    return !!next && player.tryOut(next);
  },
};

/** A tab may carry the same word as a button on its page. */
const isTab = (node: Node): boolean => node.name.startsWith('tab');

function isLit(node: Node): boolean {
  return !node.getComponent(Sprite)?.grayscale && node.getComponent(Button)?.interactable !== false;
}

/** Whether a price like "3/10" can be paid, or a count like "left: 3/10" isn't used up. Diamonds are kept. */
function isCovered(text: string): boolean {
  if (/^\d+$/.test(text)) return false;
  const [, words, held, needed] = text.match(/^(.*?)(\d+)\/(\d+)$/) ?? [];
  return held === undefined || Number(held) >= (words ? 1 : Number(needed));
}
