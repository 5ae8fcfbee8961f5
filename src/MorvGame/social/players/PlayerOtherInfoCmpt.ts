/*
 * Asks the server for a player's record by address and fills the window once it arrives. Until
 * then the tabs and the chat button do nothing. The stored record then feeds the tabs, the
 * identity texts, the fashion picture and the friend buttons, and FRIEND_UPDATE events refresh the
 * last of these.
 */
import type { FrameAnimation } from '#engine/motion/FrameAnimation';
import type { Node } from '#engine/Node';
import type { Touch } from '#engine/Touch';
import type { Label } from '#engine/widgets/Label';
import { CircleMgr } from '#game/hero/circle/CircleMgr';
import { playLook } from '#game/hero/circle/playLook';
import { isChatOpen, openConversation } from '#game/social/chat/openChat';
import { FriendMgr } from '#game/social/friends/FriendMgr';
import { isSelf, robotIdentity, showHead } from '#game/social/players/playerViews';
import { showGear } from '#game/social/players/showGear';
import { BundleID } from '#main/core/assets/BundleID';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { Caption } from '#main/lang/codeTexts/Caption';
import { lang } from '#main/lang/Language';
import { textByIndex } from '#main/lang/textByKey';
import { BlackListAction } from '#main/net/contracts/chat';
import type { PlayerAddress, PortraitRecord } from '#main/net/contracts/friend';
import { NativeMgr } from '#main/sdk/NativeMgr';
import { ExcelMPlayerSkin } from '#main/tables/hero/ExcelMPlayerSkin';
import { UICmpt } from '#main/ui/UICmpt';

/**
 * The values count from 1, in the order of the panels and tab buttons, and match the text that a
 * tab's tap passes in.
 */
const Tab = { Lineup: 1, Equipment: 2, Circle: 3 } as const;
/**
 * Shown as the power when the record has none or 0.
 */
const UNKNOWN_POWER = 88;
/**
 * The skin shown when the record marks none as worn.
 */
const FIRST_FASHION = 'sk1000';

/** Shows another player's record, with the actions between friends. */
export class PlayerOtherInfoCmpt extends UICmpt {
  /**
   * The address the window was opened with, used for the request and until the record arrives.
   */
  declare _params: PlayerAddress;
  playerHead: Node;
  lvlabel: Label;
  namelabel: Label;
  id: Label;
  guildId: Label;
  lb_zhanli: Label;
  lb_fightLev: Label;
  equips: Node[];
  equipsBox: Node;
  otherBox: Node;
  avatarNode: Node;
  blockLabel: Label;
  okBtn: Node;
  noBtn: Node;
  sendChatBtn: Node;
  copyBtn: Node;
  panelNode1: Node;
  panelNode2: Node;
  panelNode3: Node;
  btn1: Node;
  btn2: Node;
  btn3: Node;
  circleAnim: FrameAnimation;
  nowTag: number = Tab.Equipment;

  /** Absent until the server has answered. */
  private player: PortraitRecord | undefined;

  override start(): void {
    // An event may come before the answer; showFriendButtons then returns without drawing.
    this.listen(Dispatcher, 'FRIEND_UPDATE', this.showFriendButtons);
    const { account, sid } = this._params;
    FriendMgr.Instance.sendgetInfoByAccount(account, sid, (player) => {
      if (!this.isValid) return;
      this.player = player;
      // Called directly, because nowTag already holds this tab and onTapChange would take it for
      // no change.
      this.showTab(Tab.Equipment, player);
      this.showIdentity(player);
      this.showFriendButtons();
      this.showFashion(player);
    });
  }

  onTapChange(_touch: Touch, tab: string): void {
    // The tab comes as text, so it is converted before it is compared or stored.
    if (this.player && Number(tab) !== this.nowTag) this.showTab(Number(tab), this.player);
  }

  onTapOK(): void {
    const { sid, account } = this.address;
    FriendMgr.Instance.sendRequestFriend({ sid, account });
  }

  onTapNO(): void {
    const { sid, account } = this.address;
    FriendMgr.Instance.sendRemoveFriend(sid, account);
  }

  onTapBlock(): void {
    const { sid, account } = this.address;
    // A player who is already blocked gets the toast and no second request.
    if (!this.refusesBlocked()) FriendMgr.Instance.sendBlackUser(BlackListAction.Block, sid, account);
  }

  onTapSendChat(): void {
    if (!this.player || this.refusesBlocked()) return;
    // The fields are taken from the record before the window closes, and then name the
    // conversation.
    const { sid, account, name, id } = this.player;
    this.doClose();
    openConversation({ sid, account, accountName: name, accountUid: id });
  }

  onCopyId(): void {
    void NativeMgr.Inst.copy(this.id.string);
  }

  private get address(): PlayerAddress {
    return this.player ?? this._params;
  }

  /**
   * Tells whether the player is blocked and, if so, says it in a toast, so callers just have to
   * stop.
   */
  private refusesBlocked(): boolean {
    if (this.isBlocked) Core.gui.toast(textByIndex(Caption.playerIsBlocked));
    return this.isBlocked;
  }

  private get isBlocked(): boolean {
    return FriendMgr.Instance.isblack(this.address.sid, this.address.account);
  }

  private showIdentity(player: PortraitRecord): void {
    // The strict comparison matters: a record without isPlayer counts as a real player.
    const isRobot = player.isPlayer === false;
    // A robot without a name gets an identity worked out from its id. The spread makes a copy, so
    // the stored record stays as it came.
    const shown = isRobot && !player.name ? { ...player, ...robotIdentity(player.id) } : player;
    const { guildInfo } = player;
    this.id.string = `ID${lang.colon}${shown.id}`;
    this.lvlabel.string = `Lv.${player.level}`;
    this.namelabel.string = shown.name;
    // A guild without a name is shown by its id; without a guild id the text says there is none
    // yet.
    this.guildId.string = `${textByIndex(Caption.guild)}${guildInfo?.id ? guildInfo.name || guildInfo.id : textByIndex(Caption.noneYet)}`;
    this.playerHead.active = true;
    showHead(this.playerHead, shown);
    for (const box of [this.equipsBox, this.otherBox, this.copyBtn]) box.active = !isRobot;
    // This switches the parent of okBtn, so it holds whatever showFriendButtons sets on the button
    // itself. Robots, the player's own record and a closed chat hide it.
    this.okBtn.parent!.active = !isRobot && !isSelf(player) && isChatOpen();
    this.lb_fightLev.string = lang.format('ClearanceGift', String(player.global?.max_level ?? 0));
    // The || also replaces 0, which ?? would let through.
    this.lb_zhanli.string = String(player.totalAtk || UNKNOWN_POWER);
  }

  private showTab(tab: number, player: PortraitRecord): void {
    this.nowTag = tab;
    for (const [index, panel] of [this.panelNode1, this.panelNode2, this.panelNode3].entries()) {
      // The array counts from 0 and the tabs from 1: tab 2 shows the panel at index 1.
      panel.active = index + 1 === tab;
    }
    for (const [index, button] of [this.btn1, this.btn2, this.btn3].entries()) {
      button.getChildByName('choose')!.active = index + 1 === tab;
    }
    // Gear and the circle are drawn when their tab is chosen. The lineup tab just switches its
    // panel.
    if (tab === Tab.Equipment) showGear(this.equips, player);
    else if (tab === Tab.Circle) playLook(this.circleAnim, CircleMgr.Instance.useViewed);
  }

  /** `isAnswered` keeps the add button hidden once a request has been sent. */
  private showFriendButtons(isAnswered?: boolean | 0): void {
    if (!this.player) return;
    // A record without an account is looked up by its id as text.
    const isFriend = FriendMgr.Instance.isFriend(this.player.account || String(this.player.id));
    this.okBtn.active = !isFriend && !isAnswered;
    this.noBtn.active = isFriend;
    this.sendChatBtn.active = isFriend;
    this.blockLabel.string = lang.format(this.isBlocked ? 'otherBlocked' : 'otherBlock');
  }

  private showFashion({ skin }: PortraitRecord): void {
    // Takes the first skin marked as used; a record without skins gives an empty list and so no
    // match.
    const worn = Object.values(skin?.skinList ?? {}).find(({ isUsed }) => isUsed);
    const image = ExcelMPlayerSkin.Inst.getDataById(worn?.skinId ?? FIRST_FASHION)?.image;
    // If the table has no image for the skin, the avatar keeps its present picture.
    if (image) ViewUtil.setSprite(this.avatarNode, BundleID.PropIcon, `skin/${image}`);
  }
}
