/*
 * Compares the guild's members with the cuts once, when the panel starts, and adds a row for each
 * member without one. Cuts made later don't change a panel that is already open.
 */
import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { GuildMgr } from '#game/social/guild/GuildMgr';
import { GameTime } from '#main/core/time/GameTime';
import { UICmpt } from '#main/ui/UICmpt';

/** The members who haven't cut the bargain's price. */
export class GuildPDDNotCmpt extends UICmpt {
  list: Node;
  /** A row with the labels "name" and "time". */
  itemPrefab: Prefab;
  emptyNode: Node;

  override start(): void {
    const { members, cutList } = GuildMgr.Instance;
    // Here an entry counts whatever its cut time. With members A, B and C and one entry for B, A
    // and C remain.
    const waiting = members.filter(({ id }) => !cutList.some(({ memberId }) => memberId === id));
    this.emptyNode.active = waiting.length === 0;
    for (const { name, logintime } of waiting) {
      const row = this.itemPrefab.create();
      row.getChildByName('name')!.getComponent(Label)!.string = name;
      row.getChildByName('time')!.getComponent(Label)!.string = GameTime.GetVassalTime(logintime);
      this.list.addChild(row);
    }
  }
}
