/*
 * Fills one scroll list with either the invited friends or the tasks, depending on the tab.
 * onEnable draws what the manager already holds and then fetches; the manager's event leads back
 * to refresh, which reads everything from the manager again and keeps no copy.
 */
import type { Prefab } from '#engine/assets';
import { gameEvents } from '#engine/EventBus';
import type { Node } from '#engine/Node';
import { Edges } from '#engine/widgets/Edges';
import type { Label } from '#engine/widgets/Label';
import { CommunityPanel } from '#game/social/community/CommunityPanel';
import { InviteMgr } from '#game/social/community/InviteMgr';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { NativeMgr } from '#main/sdk/NativeMgr';

const FRIENDS_TAB = 1;
/**
 * Bottom margins of the list. The friends tab needs the larger one, 150, because the code plate is
 * shown there; the tasks tab hides the plate and uses 50.
 */
const LIST_MARGIN = { abovePlate: 150, alone: 50 };

/** The player's invitation code, the friends who joined with it, and the tasks that they fulfil. */
export class WxInviteCmpt extends CommunityPanel {
  codePlate: Node;
  codeLabel: Label;
  btn_create: Node;
  taskBadge: Node;
  inviteePrefab: Prefab;

  override onEnable(): void {
    this.listen(gameEvents, 'inviteRedUpdate', this.refresh);
    this.refresh();
    InviteMgr.Instance.fetchInfo();
  }

  refresh(): void {
    const invites = InviteMgr.Instance;
    const invitees = invites.getInviteeList();
    const showsFriends = this.tab === FRIENDS_TAB;
    this.codeLabel.string = lang.format('invite_code', { val: invites.getInviteCode() });
    this.codePlate.active = showsFriends;
    this.btn_create.active = showsFriends;
    // The empty mark belongs to the friends tab alone, so a tasks tab without tasks does not show
    // it.
    this.none.active = showsFriends && invitees.length === 0;
    this.taskBadge.active = invites.hasRedPoint();
    this.scrollview.getComponent(Edges)!.bottom = showsFriends ? LIST_MARGIN.abovePlate : LIST_MARGIN.alone;
    if (!showsFriends) {
      this.showTasks(invites.getSortedTasks());
      return;
    }
    this.showRows(
      this.inviteePrefab,
      invitees.map((invitee, index) => [invitee, index]),
    );
  }

  onTapTJP(): void {
    InviteMgr.Instance.shareToWechat();
  }

  onTapCopy(): void {
    const invites = InviteMgr.Instance;
    // There may be no code until a reply has come. The copied text would then lack it, so a toast
    // takes the place of copying.
    if (invites.getInviteCode()) void NativeMgr.Inst.copy(invites.getCopyText());
    else Core.gui.toast(lang.format('invite_code_loading'));
  }
}
