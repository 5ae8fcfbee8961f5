import { gemGrants, itemGrants, levelPasses, pieceGrants } from '#game/gm/console/grants';
import { GameMgr } from '#game/social/GameMgr';
import type { CommandName, DataOf, ReplyOf } from '#main/net/contract';
import { NetworkClient } from '#main/net/NetworkClient';
import { ItemManager } from '#main/player/items/ItemManager';

/** Resolves to any reply, refusals and lost ones included. */
const post = <C extends CommandName>(command: C, data: DataOf<C>) =>
  new Promise<ReplyOf<C>>((resolve) => NetworkClient.DoGamePostAsync(command, data, resolve));

/** Sends a request each time its next promise is taken. */
function* requests(): Iterable<Promise<void>> {
  for (const grant of itemGrants)
    yield post('global_add_items', grant).then(({ items }) => void ItemManager.Instance.UpdateItems(items));
  for (const level of levelPasses)
    yield new Promise((done) => GameMgr.Instance.sendPassGM(level, () => done()));
  for (const grant of pieceGrants)
    yield post('equipment_create', grant).then((reply) => {
      if (!reply.equipmentInfo) warn('equipment_create', grant.equipmentId, reply);
    });
  for (const grant of gemGrants)
    yield post('gem_create', grant).then((reply) => {
      if (!reply.gemInfo) warn('gem_create', grant.gemId, reply);
    });
}

function warn(command: CommandName, id: string | number, reply: object): void {
  console.warn(`[bianergeBatch] ${command} failed or skipped`, id, reply);
}

/**
 * Sends the grants to the account that is logged in, each after the reply to the one before. Once aborted it
 * sends no more, and resolves when the last one is answered.
 */
export async function grantEverything(signal: AbortSignal): Promise<undefined> {
  for (const answered of requests()) {
    await answered;
    if (signal.aborted) return;
  }
}
