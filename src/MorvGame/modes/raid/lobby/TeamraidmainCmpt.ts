import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { escapeMarkup } from '#engine/widgets/markup';
import type { RichText } from '#engine/widgets/RichText';
import type { Sprite } from '#engine/widgets/Sprite';
import { canPay, owned } from '#game/city/items/purse';
import { extraRewardWait } from '#game/modes/raid/lobby/extraReward';
import { TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import { hasRaidClaims } from '#game/modes/raid/tasks/taskRules';
import { CellStyle } from '#game/shop/rewardCell';
import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { EventNames } from '#main/core/events/EventNames';
import { GameTime } from '#main/core/time/GameTime';
import { Utils } from '#main/core/util/Utils';
import { lang } from '#main/lang/Language';
import { ready, type TextKey } from '#main/lang/TextKey';
import { RaidRole } from '#main/net/contracts/raid';
import { NetworkClient } from '#main/net/NetworkClient';
import { LogicFormula } from '#main/player/formulas/LogicFormula';
import { Item } from '#main/player/items/Item';
import { highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMPlayerSkin } from '#main/tables/hero/ExcelMPlayerSkin';
import { teamRaidBuffConfigs, teamRaidLevelsConfigs } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { openPanel, withdrawQuestion } from '#main/ui/openPanel';
import { RES, UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

const DEFAULT_BUFF = '1001';
const DEFAULT_UNLOCK = 10;
const RAID_RANKING = 3;
const COST_COLORS = { enough: '#ffffff', lacking: '#ff6b6b' };

/** The raid's lobby. It shows the manager's room, or a difficulty that the player has no room for yet. */
export class TeamraidmainCmpt extends UICmpt {
  /** It opens on more than one layer, so it sees to being the only one itself. */
  private static latest: TeamraidmainCmpt | undefined;

  declare _params: number | null | undefined;
  title: Label;
  titleBg: Sprite;
  leftArrow: Node;
  rightArrow: Node;
  buffName: Label;
  /** What the buff does for the players, and for the enemies. */
  desc1: RichText;
  desc2: RichText;
  /** The owner's side ends in 1, the member's in 2. */
  avatar1: Sprite;
  avatar2: Sprite;
  name1: RichText;
  name2: RichText;
  power1: Label;
  power2: Label;
  /** The invite button and its caption. */
  btnYQNode: Node;
  labelYQNode: Node;
  /** Leaves the room, or removes its member. */
  btnLKNode: Node;
  Props: Node;
  bottomNode: Node;
  costNode: Node;
  cost1Num: Label;
  cost2Num: Label;
  btnNode: Node;
  /** Stands in for the start button on the member's screen. */
  waitNode: Node;
  /** The bottom of a locked difficulty. */
  bottomNextNode: Node;
  tgTip: Label;
  free_btn: Node;
  itemTimeLabel: Label;
  taskRed: Node;
  gm: Node;

  showLevel = 1;

  /** A player without a room acts as its owner. */
  get identity(): RaidRole {
    return raid().identity ?? RaidRole.Owner;
  }

  /** The highest difficulty that the player may play, or 0. */
  get callengeMax(): number {
    return Number(teamRaidLevelsConfigs.GetConfigUnlock(highestPassedLevel()));
  }

  get isTeam(): boolean {
    return raid().isTeam;
  }

  /** A room keeps the buff of the day on which it opened. */
  get buff(): string {
    return raid().TeamRaidInfo?.buffId ?? raid().TeamRaidBuff?.[`level${this.showLevel}`] ?? DEFAULT_BUFF;
  }

  override start(): void {
    const before = TeamraidmainCmpt.latest;
    TeamraidmainCmpt.latest = this;
    before?.doClose();
    this.listen(Dispatcher, EventNames.PVPTEAMRAID_UPDATE, this.onRoomChanged);
    this.listen(Dispatcher, EventNames.ITEM_MODIFIED, this.showItem);
    this.listen(Core.message, 'PrepareToTeamraidBattle', this.doClose);
    this.listen(gameEvents, 'newDay', this.showAgain);
    this.gm.active = DebugSwitch.isShowGM;
    this.schedule(this.showTime, 1);
    this.show(raid().level ?? this._params ?? this.callengeMax);
    raid().teamRaidInfo(() => this.isValid && this.showTime());
  }

  /** Leaves the room, however the lobby was closed: a link to where a reward is found doesn't ask. */
  override onDestroy(): void {
    if (TeamraidmainCmpt.latest !== this) return;
    TeamraidmainCmpt.latest = undefined;
    raid().leaveWithLobby();
  }

  show(level: number): void {
    this.free_btn.active = ShopManager.Instance.advOpen;
    this.showLevel = Number(level) || 1;
    if (!raid().TeamRaidBuff && !this.isTeam) {
      raid().teamRaidBuffList((isRefused) => (isRefused ? this.doClose() : this.showAgain()));
      return;
    }
    this.leftArrow.active = this.showLevel > 1;
    this.rightArrow.active = this.showLevel < Number(teamRaidLevelsConfigs.getLevelMax());
    if (!this.row) return;
    this.title.string = lang.format('teamraidTitle', this.showLevel);
    this.showBuff(this.buff);
    this.showNext();
    this.showItem();
    this.showTime();
    this.showPlayer();
  }

  /** The rewards, and the bottom of a playable or a locked difficulty. */
  showNext(): void {
    const { isLocked } = this;
    this.bottomNode.active = !isLocked;
    this.bottomNextNode.active = isLocked;
    this.tgTip.string = lang.format('yhdj6', this.row?.unlock);
    this.Props.destroyAllChildren();
    for (const reward of teamRaidLevelsConfigs.getItemShow2(this.showLevel)) {
      ShopManager.Instance.showAllItem(this.Props, reward, undefined, CellStyle.NoCount);
    }
  }

  showItem(): void {
    const [ticket, stamina] = this.row?.cost1 ?? [];
    showCost(this.cost1Num, Item.raidTickets, ticket?.count ?? 1);
    showCost(this.cost2Num, Item.stamina, stamina?.count ?? 10);
  }

  showPlayer(): void {
    const room = raid().TeamRaidInfo;
    const isOwner = this.identity === RaidRole.Owner;
    if (!room?.inviteName && !isOwner) {
      this.doClose();
      return;
    }
    const { name, hSkin } = SPlayer.Inst;
    const ownPower = LogicFormula.calculateTotalCE();
    const isFull = !!room?.beInviteName;
    if (isFull) withdrawQuestion(UIe.Prefab.Tips4, lang.format('teamraidndjd'));
    this.name1.string = nameTag(
      room?.inviteName || name.value,
      room?.inviteSid || NetworkClient.Instance.serverId,
    );
    this.name2.string = isFull ? nameTag(room.beInviteName, room.beInviteSid) : '';
    this.power1.string = String(isOwner ? ownPower : room?.inviteAtk);
    this.power2.string = isFull ? String(isOwner ? room.beInviteAtk : ownPower) : '';
    this.power2.node.parent!.active = isFull;
    this.avatar2.node.parent!.active = isFull;
    showOutfit(
      this.avatar1,
      outfitOf(room?.inviteSkinId) ?? outfitOf(hSkin.getEquipFashionID()) ?? 'sk_default_icon',
    );
    showOutfit(this.avatar2, outfitOf(room?.beInviteSkinId));
    this.btnNode.active = this.costNode.active = isOwner && !this.isLocked;
    this.waitNode.active = !isOwner;
    this.btnYQNode.active = this.labelYQNode.active = !isFull;
    this.btnLKNode.active = isFull;
    this.btnLKNode.getComponentInChildren(Label)!.string = lang.format(isOwner ? 'tc' : 'ld');
  }

  showTime(): void {
    const wait = extraRewardWait();
    this.itemTimeLabel.string = wait > 0 ? GameTime.GetResidueTime1(wait) : lang.format('free');
    this.taskRed.active = hasRaidClaims();
  }

  onTapStart(): void {
    const begin = () => raid().withRoom(this.showLevel, () => raid().sendGameStart());
    if (!this.canOpenRoom()) return;
    if (this.hasPartner) begin();
    else ask('teamraidndjd', 'enter1', begin);
  }

  /** Doesn't wait for the server, which may be out of reach. */
  onTapClose(): void {
    if (this.isAwaited) ask('teamraidcancel', 'retreat1', () => this.doClose());
    else this.doClose();
  }

  /** "1" shows the next difficulty and "2" the previous. One locked difficulty can be previewed. */
  onTapRight(_event: unknown, direction: string): void {
    const level = this.showLevel + (direction === '1' ? 1 : -1);
    if (this.identity !== RaidRole.Owner || level < 1 || level > this.callengeMax + 1) return;
    this.afterLeaving(() => this.isValid && this.show(level));
  }

  onTapQuit(): void {
    if (this.identity === RaidRole.Owner) raid().sendRemove();
    else raid().sendQuit();
  }

  onTapZM(): void {
    const level = this.showLevel;
    if (!raid().uid && this.isLocked) Core.gui.toast(lang.format('tgjs', this.row?.unlock ?? DEFAULT_UNLOCK));
    else if (this.canOpenRoom()) {
      raid().withRoom(level, () => {
        if (this.isValid) open(UIe.Prefab.pvpEliteMain, level);
        else raid().leaveWithLobby();
      });
    }
  }

  onTapAd(): void {
    openPanel(UIe.Prefab.teamraidAd, null, { onDone: () => this.isValid && this.showTime() });
  }

  onTapPlan(): void {
    open(UIe.Prefab.teamraidPlan);
  }

  onTapTask(): void {
    open(UIe.Prefab.teamraidTask);
  }

  onRank(): void {
    open(UIe.Prefab.rankMain, { type: RAID_RANKING });
  }

  /** Developer tool: a raid beside the test account. */
  test(): void {
    raid().sendCreateRoom(1, () => {
      this.doClose();
      raid().test();
    });
  }

  /** Developer tool: "1" overrides the buff with the table's next one, anything else with the previous. */
  test2(_event: unknown, direction: string): void {
    const ids = teamRaidBuffConfigs.GetArrConfig().map(({ _id }) => String(_id));
    const index = ids.indexOf(raid().GMBuffId ?? this.buff) + (direction === '1' ? 1 : -1);
    const id = ids.at(index % ids.length)!;
    raid().GMBuffId = id;
    this.showBuff(id);
  }

  private get row() {
    return teamRaidLevelsConfigs.GetConfig(this.showLevel);
  }

  private get isLocked(): boolean {
    return this.showLevel > this.callengeMax;
  }

  private get hasPartner(): boolean {
    return !!raid().TeamRaidInfo?.beInviteName;
  }

  /** Whether giving up the room would let somebody down. */
  private get isAwaited(): boolean {
    return this.hasPartner || raid().isInviting;
  }

  /** Says what the player lacks for the raid. A room that is open may have been paid for already. */
  private canOpenRoom(): boolean {
    if (raid().uid) return true;
    const missing = this.row?.cost1.find((cost) => !canPay(cost));
    if (missing) TipsMgr.showNoItem(missing.id);
    return !missing;
  }

  private showAgain(): void {
    if (this.isValid) this.show(this.showLevel);
  }

  /** An invitation can be accepted while the lobby shows another difficulty. */
  private onRoomChanged(): void {
    const { level } = raid();
    if (level) this.show(level);
    else this.showPlayer();
  }

  private showBuff(id: string): void {
    const row = teamRaidBuffConfigs.GetConfig(id);
    const filled = (text = '') => `<outline color=black width=3>${lang.format(ready(text), row)}</outline>`;
    this.buffName.string = row?.name ?? '';
    this.desc1.string = filled(row?.buffdesc);
    this.desc2.string = filled(row?.debuffdesc);
  }

  /** A room that nobody else needs is given up unasked. */
  private afterLeaving(action: () => void): void {
    const leave = () => raid().sendQuit(action);
    if (this.isAwaited) ask('teamraidcancel', 'retreat1', leave);
    else leave();
  }
}

const raid = () => TeamRaidMgr.Instance;

function open(panel: string, params: unknown = null): void {
  openPanel(panel, params);
}

function ask(question: TextKey, button: TextKey, onYes: () => void): void {
  TipsMgr.show4(lang.format('teamraid'), lang.format(question), lang.format(button), onYes);
}

function nameTag(name: string, server: number | undefined): string {
  return `<outline color=black width=3>${escapeMarkup(name)}<color=yellow>[S${server}]</color></outline>`;
}

function showCost(label: Label, itemId: string, cost: number): void {
  const held = owned(itemId);
  label.string = `${Utils.propertyNumberToString(held)}/${cost}`;
  label.color = held < cost ? COST_COLORS.lacking : COST_COLORS.enough;
}

function outfitOf(skinId: string | null | undefined): string | undefined {
  return skinId ? ExcelMPlayerSkin.Inst.getDataById(skinId)?.image : undefined;
}

function showOutfit(sprite: Sprite, image: string | undefined): void {
  if (image) RES.loadImgAsyncIcon(`skin/${image}`, sprite);
}
