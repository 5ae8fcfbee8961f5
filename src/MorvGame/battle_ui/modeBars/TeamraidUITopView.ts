/*
 * Prepares the top bar of a team raid. Loading applies the raid's game speed, hands the bar's
 * loading node to the UI manager and fills both portraits from the raid room. After that, a check
 * scheduled at one-second intervals greys the partner's portrait or restores its colours. Both the
 * portraits and the check read the room from `features.teamRaid` and do nothing while there is
 * none.
 */
import { Sprite } from '#engine/widgets/Sprite';
import { isHost } from '#game/battle/teamRaid';
import { RAID_SPEED, TeamraidUITopCtrl } from '#game/battle_ui/modeBars/TeamraidUITopCtrl';
import { WaveTopView } from '#game/battle_ui/top/WaveTopView';
import { BundleID } from '#main/core/assets/BundleID';
import { features } from '#main/core/features';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { lang } from '#main/lang/Language';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const DEFAULT_AVATAR = 1000;
const DEFAULT_FRAME = 2000;

type Id = string | number | undefined;

export class TeamraidUITopView extends WaveTopView {
  readonly ctrl = new TeamraidUITopCtrl();

  override onLoad(): void {
    super.onLoad();
    this.setGameSpeed(RAID_SPEED);
    UIMgrCmpt.Instance.teamLoadingNode = this.child('loading');
    this.showHeadIcon();
    this.schedule(this.showPresence, 1);
  }

  /** A player who raids alone fights beside a double. */
  showHeadIcon(): void {
    const room = features.teamRaid.TeamRaidInfo;
    if (!room) return;
    this.showHead('playerHeadL', room.inviteName, room.inviteAvatar, room.inviteFrame);
    this.showHead(
      'playerHeadR',
      room.beInviteName || lang.format('raid_double'),
      room.beInviteAvatar,
      room.beInviteFrame,
    );
  }

  /** Greys the partner's portrait while they are away. */
  private showPresence(): void {
    const { TeamRaidInfo, isPartnerAway } = features.teamRaid;
    // The room is cleared while the end screen is still up.
    if (!TeamRaidInfo) return;
    // The inviter stands on the left and the invited player on the right, so the host finds the
    // partner in `playerHeadR` and the guest in `playerHeadL`.
    const portrait = this.child(`PlayersHead/playerHead${isHost() ? 'R' : 'L'}`);
    for (const part of ['head', 'headK'])
      portrait.getChildByName(part)!.getComponent(Sprite)!.grayscale = isPartnerAway;
  }

  private showHead(side: string, name: string, avatar: Id, frame: Id): void {
    const path = `PlayersHead/${side}`;
    const show = (child: string, icon: string) =>
      ViewUtil.setSprite(this.child(`${path}/${child}`), BundleID.PropIcon, icon);
    // `||` also replaces 0 and an empty id, so a double without an avatar gets
    // `headIcon/head_1000`.
    show('head', `headIcon/head_${avatar || DEFAULT_AVATAR}`);
    show('headK', `headBorder/headIcon_${frame || DEFAULT_FRAME}`);
    this.label(`${path}/name/Label`).string = name;
  }
}
