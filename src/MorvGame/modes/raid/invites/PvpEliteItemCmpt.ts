/*
 * Draws one player's row in either of two roles, chosen by `showType`: an invite button with a
 * countdown, or an accept and deny pair that lasts until the invitation ends. The panel that adds
 * the row sets `showType`, `nowLv` and `isTeam` before `start` reads them or a button uses them.
 * `start` fills the row from `_params` at once, while the head and the remaining assists wait for
 * the player's public record. A timer then runs `showTime` every second.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import type { PlayerHeadCmpt } from '#game/city/cells/PlayerHeadCmpt';
import { type Invitation, PvpEliteMgr } from '#game/modes/raid/PvpEliteMgr';
import { openLobby, TeamRaidMgr } from '#game/modes/raid/TeamRaidMgr';
import { FriendMgr } from '#game/social/friends/FriendMgr';
import { openPlayer } from '#game/social/players/openPlayer';
import { showHead } from '#game/social/players/playerViews';
import { GameTime } from '#main/core/time/GameTime';
import { lang } from '#main/lang/Language';
import type { PortraitRecord } from '#main/net/contracts/friend';
import type { RaiderRecord } from '#main/net/contracts/raid';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { LayerType } from '#main/ui/layers/LayerType';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UICmpt } from '#main/ui/UICmpt';

export enum RowType {
  Invite = 1,
  Received = 2,
}

/** A player who can be invited, or whose invitation waits for an answer. */
export class PvpEliteItemCmpt extends UICmpt {
  declare _params: RaiderRecord & Partial<Invitation>;
  bg: Sprite;
  playerHead: PlayerHeadCmpt;
  /** The difficulty. */
  typeLabel: Label;
  playerNameLabel: Label;
  /** The combat power. */
  playerLevelLabel: Label;
  /** Holds the invite button `btnNode`, and the wait that replaces it. */
  friendNode: Node;
  btnNode: Node;
  timeLabel: Label;
  /** Holds the two answers. */
  applyNode: Node;
  EliteAssistTimesLb: Label;

  showType = RowType.Invite;
  nowLv = 1;
  isTeam = false;
  /** The player's public record, once it has arrived. */
  playerDataInfo2: PortraitRecord | undefined;

  override start(): void {
    const { name, level, atk, levelId, isTeam, account, sid } = this._params;
    // Either source is enough: the panel may have set it already, or a received invitation carries
    // it in its record.
    this.isTeam ||= !!isTeam;
    this.playerNameLabel.string = `${name} Lv.${level}`;
    showIfAny(this.typeLabel, levelId ? this.stageText(levelId) : '');
    showIfAny(this.playerLevelLabel, atk ? lang.format('zhanli') + atk : '');
    this.friendNode.active = this.showType === RowType.Invite;
    this.applyNode.active = this.showType === RowType.Received;
    // Stays hidden until `showRecord` has a portrait to put in it.
    this.playerHead.node.active = false;
    this.watchTime();
    // Posts go one at a time, so the look-ups of a closed list would hold up the start of the battle.
    const isOpen = () => this.isValid;
    FriendMgr.Instance.sendgetInfoByAccount(account, sid, (record) => this.showRecord(record), false, isOpen);
  }

  /** Follows the wait after an invitation, or the end of a received one. */
  watchTime(): void {
    // Scheduled before the first call, because `showTime` unschedules itself when there is no wait
    // to count down.
    this.schedule(this.showTime, 1);
    this.showTime();
  }

  onTapTJP(): void {
    const { account, sid } = this._params;
    // The reply may come after the list was closed or rebuilt, when this row is gone.
    const onSent = () => this.isValid && this.watchTime();
    // A row without an account is invited through the robot request. That one takes no callback,
    // so the wait is shown straight away.
    if (!account) {
      PvpEliteMgr.Instance.sendEliteInviteRobot(this.nowLv);
      onSent();
    } else if (this.isTeam) TeamRaidMgr.Instance.sendInvite([{ sid, account }], this.nowLv, onSent);
    else PvpEliteMgr.Instance.sendEliteInvite([{ sid, account }], this.nowLv, onSent);
  }

  onTapTY(): void {
    const raid = TeamRaidMgr.Instance;
    const { uid = '', levelId = null } = this._params;
    const accept = () =>
      raid.sendPermit(uid, (reply) => {
        // The lobby opens only if the permit brought a reply, but the row closes either way.
        if (reply) openLobby(levelId, LayerType.UI);
        this.doClose();
      });
    // A player who is already in a team is asked first. On yes the old team is quit, and `accept`
    // runs as the callback of that, so the new room is joined only afterwards.
    if (raid.InTeam === 0) accept();
    else {
      const [title, question] = [lang.format('teamraid'), lang.format('jrxdw')];
      TipsMgr.show4(title, question, lang.format('retreat1'), () => raid.sendQuit(accept));
    }
  }

  onTapJJ(): void {
    TeamRaidMgr.Instance.sendDeny(this._params.uid ?? '', () => this.doClose());
  }

  private stageText(levelId: number): string {
    if (this.isTeam) return lang.format('nandux', levelId);
    return `${lang.format('jygq')} ${lang.format('level', levelId)}`;
  }

  private showRecord(record: PortraitRecord): void {
    const head = this.playerHead.node;
    this.playerDataInfo2 = record;
    head.active = true;
    showHead(head, record, () => record.account && openPlayer(record));
    // A missing count means none used yet: with a limit of 5 and 2 used, 3 is shown.
    const assistsLeft = systemConfigs.Elite_assist_times - (SPlayer.Inst.hGlobal.EliteAssistTimes ?? 0);
    const countsAssists = !this.isTeam && PvpEliteMgr.Instance.eliteRewardType !== 0;
    showIfAny(this.EliteAssistTimesLb, countsAssists ? lang.format('todayremaintimes') + assistsLeft : '');
  }

  private showTime(): void {
    const { account, endTime = 0 } = this._params;
    if (this.showType === RowType.Received) {
      // The row is still open in the second that equals `endTime` and closes after it.
      if (GameTime.Now > endTime) this.doClose();
      return;
    }
    // If the wait ends at 130 and it is now 100, the label reads "30s" and the button is hidden.
    // At 0 the label empties, the button returns and the timer stops until `watchTime` starts it
    // again.
    const left = PvpEliteMgr.Instance.waitEndOf(account) - GameTime.Now;
    this.timeLabel.string = left > 0 ? `${left}s` : '';
    this.btnNode.active = left <= 0;
    if (left <= 0) this.unschedule(this.showTime);
  }

  // Nothing calls the members below

  get playerDataInfo(): PvpEliteItemCmpt['_params'] {
    return this._params;
  }
}

/**
 * Hides the whole node for an empty text, so an absent level or power leaves no blank label
 * behind.
 */
function showIfAny(label: Label, text: string): void {
  label.string = text;
  label.node.active = !!text;
}
