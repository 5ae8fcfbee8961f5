/** What the rows and panels that show other players share. */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { textMetrics } from '#engine/widgets/textMetrics';
import { showIcon } from '#game/city/cells/cellParts';
import { PlayerHeadCmpt } from '#game/city/cells/PlayerHeadCmpt';
import { MathUtils } from '#main/core/util/MathUtils';
import { lang } from '#main/lang/Language';
import { SPlayer } from '#main/player/SPlayer';

/** Lists name a player's frame in either place. */
export interface Looks {
  id: number | string;
  avatar: string;
  frame?: string;
  global?: { frame?: string };
}

export const isSelf = ({ id }: Pick<Looks, 'id'>): boolean => String(id) === String(SPlayer.Inst.id);

/** Fills a head widget. The player's own head wears their current frame. */
export function showHead(node: Node, player: Looks, onTap?: () => void): void {
  const head = node.getComponent(PlayerHeadCmpt)!;
  head.initParams([player.avatar, onTap, undefined]);
  head.isOther = !isSelf(player);
  head.show();
  if (head.isOther) head.showHeadK(player.frame || player.global?.frame);
}

/** Shows as much of a player's text as fits on one line of the label. */
export function showBeginning(label: Label, text: string): void {
  label.string = text.replace(/\s+/g, ' ');
  const room = label.node.width;
  if (label.textWidth <= room) return;
  // Built from the front, so that a long mail costs no more measurements than a short one.
  let beginning = '';
  for (const letter of label.string) {
    if (textMetrics.width(`${beginning}${letter}…`, label.style) > room) break;
    beginning += letter;
  }
  label.string = `${beginning}…`;
}

export function showEmoji(sprite: Sprite, number: string): void {
  showIcon(sprite, `bq/${number}`);
}

/** A robot is named and numbered after its place. */
export function robotIdentity(place: number | string): { id: string; name: string } {
  const digits = MathUtils.fix1(place, 4);
  return { id: `0100000${digits}`, name: lang.format('Mage') + digits };
}
