/*
 * Draws one chat message as a row. On load it picks a side of the layout by whether the player
 * wrote the message, fills that side's head, name and body, and sets the row's height last,
 * because a text bubble gets its size only while it is filled. Text, emoji and invitations have
 * separate boxes, and a tap on an invitation is handed on with the whole message.
 */
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { escapeMarkup } from '#engine/widgets/markup';
import type { RichText } from '#engine/widgets/RichText';
import type { Sprite } from '#engine/widgets/Sprite';
import { acceptInvitation, isOwnMessage } from '#game/social/chat/invitations';
import { openPlayer } from '#game/social/players/openPlayer';
import { showEmoji, showHead } from '#game/social/players/playerViews';
import { lang } from '#main/lang/Language';
import { type ChatMessage, ChatTag, ChatType } from '#main/net/contracts/chat';
import { UICell } from '#main/ui/UICell';

const WIDEST_TEXT = 620;
/**
 * Added once to the label's size, not on each side: a label of 200 by 40 gets a bubble of 280 by
 * 65.
 */
const BUBBLE_MARGIN = { x: 80, y: 25 };
/** What a row needs around its body: the name above, a gap below. */
const ROW_MARGIN = 70;
/**
 * A body of 65 would give 135, so the row stays at 146; only bodies higher than 76 make it grow.
 */
const LOWEST_ROW = 146;
/** Longer names are cut, so that they stay within the row. */
const NAME_LETTERS = 20;

/** One message. The layout has two mirrored sides; the fields that end in 1 belong to `otherNode`. */
export class ChatExternalItemCmpt extends UICell {
  declare _params: ChatMessage;
  MyNode: Node;
  otherNode: Node;
  playerHead: Node;
  playerHead1: Node;
  playerNameLabel: RichText;
  playerNameLabel1: RichText;
  wordNode: Node;
  wordNode1: Node;
  wordLb: Label;
  wordLb1: Label;
  emojiNodebj: Node;
  emojiNodebj1: Node;
  emojiNode: Sprite;
  emojiNode1: Sprite;
  pvpNode: Node;
  pvpNode1: Node;
  pvpLbTitle: Label;
  pvpLbTitle1: Label;
  pvpLb: Label;
  pvpLb1: Label;

  /** Draws as soon as the row is added, since the list needs its height to scroll. */
  override onLoad(): void {
    const { chatCharacter } = this._params;
    const isOwn = isOwnMessage(this._params);
    // Choices between the two sides go through this, so a field and its twin must be passed in the
    // order own, other.
    const pick = <T>(own: T, other: T): T => (isOwn ? own : other);
    this.MyNode.active = isOwn;
    this.otherNode.active = !isOwn;
    showHead(pick(this.playerHead, this.playerHead1), chatCharacter, () => openPlayer(chatCharacter));
    pick(this.playerNameLabel, this.playerNameLabel1).string = signature(chatCharacter);
    const body = this.showBody(pick);
    // A message of another kind has no body; its row keeps the head and name at the lowest height.
    if (body) body.active = true;
    this.node.height = Math.max(LOWEST_ROW, (body?.height ?? 0) + ROW_MARGIN);
  }

  onTapPvp(): void {
    acceptInvitation(this._params);
  }

  /** Fills the box for this kind of message and returns it. */
  private showBody(pick: <T>(own: T, other: T) => T): Node | undefined {
    const { tag, typ, content, levelId } = this._params;
    // The tag is checked first, since for an invitation `typ` tells the kind of room and not the
    // kind of content.
    if (tag === ChatTag.Invitation) {
      const isRaid = typ === ChatType.RaidRoom;
      pick(this.pvpLbTitle, this.pvpLbTitle1).string = lang.format(isRaid ? 'teamraid' : 'jyms');
      pick(this.pvpLb, this.pvpLb1).string = lang.format(isRaid ? 'nandux' : 'sfjxVal1', levelId);
      return pick(this.pvpNode, this.pvpNode1);
    }
    if (typ === ChatType.Emoji) {
      showEmoji(pick(this.emojiNode, this.emojiNode1), content);
      return pick(this.emojiNodebj, this.emojiNodebj1);
    }
    if (typ !== ChatType.Text) return undefined;
    return fillBubble(pick(this.wordNode, this.wordNode1), pick(this.wordLb, this.wordLb1), content);
  }
}

function signature({ sid, name }: ChatMessage['chatCharacter']): string {
  // Splits by code points, so a cut never halves a surrogate pair. A name of 20 stays whole; one
  // of 21 becomes 20 and an ellipsis.
  const letters = Array.from(name);
  const shown = letters.length > NAME_LETTERS ? `${letters.slice(0, NAME_LETTERS).join('')}…` : name;
  // The name is escaped after the cut, so the cut can't split an escape, and markup typed into a
  // name is shown as text.
  return `<outline color=black width=3><color=#00ff00>[S${sid}]-</color>${escapeMarkup(shown)}</outline>`;
}

function fillBubble(bubble: Node, label: Label, text: string): Node {
  label.string = text;
  // Short text keeps its natural width. Wider text is fixed at 620 and wraps, so that only its
  // height grows.
  if (label.textWidth > WIDEST_TEXT) {
    label.overflow = 'resize-height';
    label.node.width = WIDEST_TEXT;
  }
  // The bubble takes its size from the label's node, so the label has to be laid out before that.
  label.arrange();
  bubble.setSize(label.node.width + BUBBLE_MARGIN.x, label.node.height + BUBBLE_MARGIN.y);
  return bubble;
}
