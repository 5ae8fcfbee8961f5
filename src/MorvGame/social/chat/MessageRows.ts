import type { Prefab } from '#engine/assets';
import type { Node } from '#engine/Node';
import type { ScrollView } from '#engine/widgets/ScrollView';
import { ChatExternalItemCmpt } from '#game/social/chat/ChatExternalItemCmpt';
import { isOwnMessage } from '#game/social/chat/invitations';
import type { ChatMessage } from '#main/net/contracts/chat';

/** A reader who is this close to the end follows new messages. */
const NEAR_THE_END = 120;

/** Keeps a list's rows in step with its messages, so that a busy channel builds one row for each. */
export class MessageRows {
  private rows = new Map<ChatMessage, Node>();

  constructor(
    private readonly scroll: ScrollView,
    private readonly prefab: Prefab,
  ) {}

  /** Messages may only have been added at the end since the last call; else `clear` comes first. */
  show(messages: readonly ChatMessage[]): void {
    const { scroll, rows } = this;
    const wasAtEnd = !rows.size || scroll.getMaxScrollOffset().y - scroll.getScrollOffset().y < NEAR_THE_END;
    const added = messages.filter((message) => !rows.has(message));
    const kept = new Set(messages);
    for (const [message, row] of rows) {
      if (kept.has(message)) continue;
      row.destroy();
      rows.delete(message);
    }
    for (const message of added) rows.set(message, this.addRow(message));
    if (added.length && (wasAtEnd || added.some(isOwnMessage))) scroll.scrollToBottom();
  }

  /** Empties the list, including rows of other kinds. */
  clear(): void {
    this.rows = new Map();
    this.scroll.content!.destroyAllChildren();
    this.scroll.scrollToTop();
  }

  private addRow(message: ChatMessage): Node {
    const row = this.prefab.create();
    row.getComponent(ChatExternalItemCmpt)!.initParams(message);
    this.scroll.content!.addChild(row);
    return row;
  }
}
