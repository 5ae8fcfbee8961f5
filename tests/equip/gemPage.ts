// Gems for a test player, and the ways to reach them on the equipment page.

import type { Node } from '#engine/Node';
import { GemstoneIconView } from '#game/equip/gems/GemstoneIconView';
import { addGem, heldGem, inlay } from '#server/player/gems';
import type { PlayerState } from '#server/player/PlayerState';
import { find } from '#tests/engine/headless';
import { expectAsAfterLogin } from '#tests/player/Replay';
import { HeadlessGame } from '#tools/battle/HeadlessGame';

/** Gives copies by uid: gem id, slot and quality. `inlaid` fills the sockets of plan 1 in order. */
export function giveGems(player: PlayerState, counts: Record<string, number>, inlaid: string[] = []): void {
  for (const [uid, count] of Object.entries(counts)) addGem(player, uid, count);
  const filled = new Map<number, number>();
  for (const uid of inlaid) {
    const gem = heldGem(player, uid in counts ? uid : addGem(player, uid, 1).uid);
    filled.set(gem.type, (filled.get(gem.type) ?? 0) + 1);
    inlay(player, gem, 1, filled.get(gem.type)!);
  }
}

/** The cells of a kind that show under a node, in reading order. */
export function cellsIn<View extends { node: Node }>(list: string, type: new () => View): View[] {
  const at = ({ node }: View) => node.worldPosition;
  return find(list)
    .getComponentsInChildren(type)
    .filter(({ node }) => node.isLive)
    .sort((a, b) => at(b).y - at(a).y || at(a).x - at(b).x);
}

export const bagGems = () => cellsIn('gemstoneScroll', GemstoneIconView).map(({ ctrl }) => ctrl.model!.uid);

export const gemCell = (uid: string): Node =>
  cellsIn('gemstoneScroll', GemstoneIconView).find(({ ctrl }) => ctrl.model!.uid === uid)!.node;

/** Checks that the client's record equals that of a fresh login. */
export async function expectInSync(after: string): Promise<void> {
  const { realm, line } = await HeadlessGame.open();
  await expectAsAfterLogin(
    async (cmd, data = {}) => JSON.parse(JSON.stringify(realm.run(line.account, cmd, data))),
    after,
  );
}
