/*
 * Shows the city's chat button once chat is unlocked and keeps its red point current. Enabling
 * registers the listeners and draws once; after that, friend, chat and combat events each redraw
 * the whole state.
 */
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { dressBadge } from '#game/redpoint/dressBadge';
import { isChatOpen, openChat } from '#game/social/chat/openChat';
import { FriendMgr } from '#game/social/friends/FriendMgr';
import { Core } from '#main/core/Core';
import { Dispatcher } from '#main/core/events/Dispatcher';

/** The city's chat button. Its own node stays active, so that it hears of the level that unlocks it. */
export class chatInfoCmpt extends Component {
  button: Node;
  red: Node;

  override onEnable(): void {
    this.listen(Dispatcher, 'FRIEND_UPDATE', this.show);
    this.listen(Dispatcher, 'CHAT_UPDATE', this.show);
    this.listen(Core.message, 'HttpCombatOverResponse', this.show);
    this.listen(Core.message, 'HttpCombatOverResponse2', this.show);
    // The listeners only report later changes, so the present state is drawn here.
    this.show();
  }

  onTap(): void {
    openChat();
  }

  private show(): void {
    this.button.active = isChatOpen();
    const friends = FriendMgr.Instance;
    this.red.active = friends.chatRed();
    // Tells the badge when no news is behind the red point.
    dressBadge(this.red, !friends.hasNews());
  }
}
