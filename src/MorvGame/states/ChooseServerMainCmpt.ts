import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { ChooseServerItemCmpt } from '#game/states/ChooseServerItemCmpt';
import type { ServerRecord, ServerUserData } from '#main/net/LoginInfo';
import { UICmpt } from '#main/ui/UICmpt';

/** Lets the player pick a game server. */
export class ChooseServerMainCmpt extends UICmpt {
  declare _params: [ReadonlyMap<number, ServerRecord>, ServerUserData];
  list: Node;
  itemPrefab: Prefab;
  /** The tab of servers on which the player has a character. */
  playerNode: Node;
  noPlayerNode: Node;
  tabs: Node;
  private nodeArr1: Node[] = [];

  get serverMap(): ReadonlyMap<number, ServerRecord> {
    return this._params[0];
  }

  get userData(): ServerUserData {
    return this._params[1];
  }

  override onEnable(): void {
    this.listen(gameEvents, 'chooseServer', this.doClose);
  }

  override start(): void {
    this.showUI();
  }

  showUI(): void {
    const characters = this.userData.characters ?? {};
    this.list.destroyAllChildren();
    this.nodeArr1 = [];
    for (const entry of this.serverMap) {
      const item = this.itemPrefab.create();
      item.getComponent(ChooseServerItemCmpt)!.initParams([entry, this.userData]);
      this.list.addChild(item);
      if (characters[entry[0]]) this.nodeArr1.push(item);
    }
    const count = Object.keys(characters).length;
    this.playerNode.active = count > 0;
    this.noPlayerNode.active = count !== this.serverMap.size;
    // A single tab would be no choice.
    this.tabs.active = this.playerNode.active && this.noPlayerNode.active;
  }

  /** "1" shows the servers with a character, anything else all of them. */
  changePanel(_event: unknown, data: string): void {
    for (const item of this.list.children) item.active = Number(data) !== 1 || this.nodeArr1.includes(item);
  }
}
