import type { ChatPartner } from '#game/social/events';
import { Dispatcher } from '#main/core/events/Dispatcher';
import { CHAT_LEVEL } from '#main/net/contracts/chat';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { systemConfigs } from '#main/tables/initConfig';
import { isPanelOpen, openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/** The number of the tab to show first, or the friend whose conversation to open. */
export type ChatOpening = `${1 | 2 | 3 | 4 | 5}` | ChatPartner;

/** Whether the player has unlocked chat and friends. */
export const isChatOpen = (): boolean => hasPassed(systemConfigs.Chat_unlock || CHAT_LEVEL);

export function openChat(opening?: ChatOpening): void {
  openPanel(UIe.Prefab.chatExternalMain, opening);
}

/** Shows the conversation with a friend, in the chat screen that is open or in a new one. */
export function openConversation(partner: ChatPartner): void {
  if (isPanelOpen(UIe.Prefab.chatExternalMain)) Dispatcher.dispatch('CHAT_FRIEND_CLICK', partner);
  else openChat(partner);
}
