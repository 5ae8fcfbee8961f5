/*
 * Draws one server with its name and status and, if the user has a character there, that
 * character's details. The server entry and the user's data arrive together as parameters and are
 * read through getters, so a redraw uses the current ones. A tap only emits `chooseServer` with
 * the id, and whoever listens acts on it.
 */
import type { SpriteFrame } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import type { Sprite } from '#engine/widgets/Sprite';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';
import type { TranslateLabel } from '#main/lang/TranslateLabel';
import type { ServerCharacter, ServerRecord, ServerUserData } from '#main/net/LoginInfo';
import { Morv } from '#main/player/Morv';
import { ExcelMServerInfo } from '#main/tables/settings/ExcelMServerInfo';
import { UICmpt } from '#main/ui/UICmpt';

/** By server status, starting at 1. */
const STATES: readonly TextKey[] = ['server_maintenance', 'server_open', 'server_recommended'];

/** A row of the server list, including the player's character on that server. */
export class ChooseServerItemCmpt extends UICmpt {
  /**
   * The first part is a map entry, id before record; the second holds the user's characters on all
   * servers, by server id.
   */
  declare _params: [[number, ServerRecord], ServerUserData];
  bgSp: Sprite;
  iconSp: Sprite;
  nameLb: TranslateLabel;
  stateLb: TranslateLabel;
  lvLb: TranslateLabel;
  playerNameLb: TranslateLabel;
  passLb: TranslateLabel;
  playerNode: Node;
  /** Server status icons, starting at status 1. */
  arrSp: SpriteFrame[];
  /** Row backgrounds for the selected and unselected states. */
  y1: SpriteFrame;
  y2: SpriteFrame;

  get server(): ServerRecord {
    return this._params[0][1];
  }

  get serverId(): number {
    return this._params[0][0];
  }

  /**
   * Undefined both for a user without any characters and for one with none on this server.
   */
  get userData(): ServerCharacter | undefined {
    return this._params[1].characters?.[this.serverId];
  }

  override start(): void {
    this.showUI();
  }

  showUI(): void {
    const { serverId, userData } = this;
    const name = ExcelMServerInfo.Inst.getDataById(serverId)?.name ?? '';
    // A server that isn't in the table shows its number alone, such as "s12:".
    this.nameLb.string = `s${serverId}:${name}`;
    // Status 2 takes index 1. A status without an icon gives null, which leaves no old frame in
    // place.
    this.iconSp.frame = this.arrSp[this.server.status - 1] ?? null;
    this.stateLb.text = STATES[this.server.status - 1];
    this.playerNode.active = !!userData;
    if (userData) {
      this.playerNameLb.string = userData.name;
      this.lvLb.string = `Lv.${userData.level}`;
      this.passLb.string = lang.format('stagesCleared', userData.maxLevel);
    }
    // The account's id is converted first, because a strict comparison of a number with a string
    // would never match.
    this.bgSp.frame = serverId === Number(Morv.myself.account.serverId) ? this.y1 : this.y2;
  }

  onTap(): void {
    gameEvents.emit('chooseServer', this.serverId);
  }
}
