/** Steps that several of the guild's screens share. */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { Sprite } from '#engine/widgets/Sprite';
import { PlayerHeadCmpt } from '#game/city/cells/PlayerHeadCmpt';
import { ShopManager } from '#game/shop/ShopManager';
import { openPlayer, serverOfId } from '#game/social/players/openPlayer';
import type { GuildMember } from '#main/net/contracts/guild';
import { RES } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

export const showFlag = (sprite: Sprite, flag: string | number): Promise<unknown> =>
  RES.loadImgAsyncIcon(`guild/flag/flag_${flag}`, sprite);

/** Folds line breaks, so that a player's text can't outgrow its label. */
export const runOn = (text: string): string => text.replace(/\s+/g, ' ').trim();

/** Replaces a list's rows with one for each of these parameters. */
export function fillList(list: Node, prefab: Prefab, params: readonly unknown[]): void {
  list.destroyAllChildren();
  for (const each of params) {
    const row = prefab.create();
    row.getComponent(UICmpt)!.initParams(each);
    list.addChild(row);
  }
}

export function fillRewards(list: Node, rewards: readonly { id: string; count: number }[]): void {
  list.destroyAllChildren();
  for (const reward of rewards) ShopManager.Instance.showAllItem(list, reward);
}

export const openMember = ({ id, role_id }: Pick<GuildMember, 'id' | 'role_id'>): void =>
  openPlayer({ account: id, sid: serverOfId(role_id) });

/** Shows another player's head, whose tap opens their panel. */
export function showHead(node: Node, member: Pick<GuildMember, 'id' | 'role_id' | 'avatar'>): void {
  const head = node.getComponent(PlayerHeadCmpt)!;
  head.isOther = true;
  head.initParams([member.avatar, () => openMember(member), null]);
  head.show();
  head.showHeadK();
}
