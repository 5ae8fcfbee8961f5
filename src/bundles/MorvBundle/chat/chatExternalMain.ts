/*
 * Builds the chat popup for ChatExternalMainCmpt from small functions that each return a piece of
 * the layout. Five toggles stand above five sibling nodes, `panelNode1` to `panelNode5`, of which
 * the first alone starts visible. One message list lies outside these nodes and serves the chat
 * tabs, while the friend pages bring lists of their own. All the pieces are created together, so
 * changing tab means showing and hiding named nodes; the layout itself only passes on handler
 * names and data strings.
 */
import { entryBadge, redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import type { Common, LayoutText } from '#bundles/kit/options';
import { HIDDEN, square } from '#bundles/kit/places';
import { closeHint, popup } from '#bundles/kit/popup';
import { fromLeft } from '#bundles/kit/texts';
import type { Ui } from '#bundles/kit/Ui';
import chatEmojiItem from '#bundles/MorvBundle/chat/chatEmojiItem';
import chatExternalItem from '#bundles/MorvBundle/chat/chatExternalItem';
import friendItem from '#bundles/MorvBundle/friend/friendItem';
import { emptyNote, ON_BOARD } from '#bundles/screens/social/pieces';
import { tavern } from '#bundles/screens/social/scenes';
import type { Component } from '#engine/Component';
import type { Piece } from '#engine/layout';
import { ChatExternalMainCmpt } from '#game/social/chat/ChatExternalMainCmpt';
import { MAX_CHAT_LENGTH } from '#main/net/contracts/chat';

type ChatUi = Ui<ChatExternalMainCmpt>;
type Options = Common<ChatExternalMainCmpt, Component>;

const WIDTH = 940;
/** The middle of the strip above the list, and of the row below it. */
const HEAD_Y = 376;
const FOOT_Y = -790;
/**
 * Spans y from 312 down to -712. That leaves room for the strip above, whose lower edge is at 330,
 * and for the send button below, whose upper edge is at -740.
 */
const LIST = { w: WIDTH, h: 1024, y: -200 };
/** The friend pages have a line of their own above the list, and one below it. */
const SHORT_LIST = { w: WIDTH, h: 860, y: -214 };

/**
 * The order matters: the position gives each tab its number, and with it the `data` value and the
 * picture. It also follows the numbering of the `panelNode` nodes, so a moved entry needs its
 * panel and picture renumbered too.
 */
const TABS = [
  ['chatWorld', 'red1'],
  ['招募', 'red2'],
  ['私聊', 'red3'],
  ['friend', 'red4'],
  ['gonghui', 'red5'],
] as const;

/**
 * Five tabs of 180 and four gaps of 10 fill the 940 of WIDTH exactly, so another tab needs
 * narrower ones.
 */
const tabs = (ui: ChatUi): Piece =>
  ui.toggleGroup(
    { name: 'tabs', y: 504, w: WIDTH, h: 128, gap: 10 },
    ...TABS.map(([text, red], i) =>
      ui.toggle(
        text,
        {
          name: `tab${i + 1}`,
          in: 'btnChatNode1',
          tap: 'onTapChange',
          data: `${i + 1}`,
          w: 180,
          h: 128,
          size: 32,
          caption: { y: -30, h: 48 },
        },
        ui.sprite(`MorvBundle/chat/tab${i + 1}`, { ...square(72), y: 28 }),
        redPoint(ui, { node: red, x: 74, y: 52 }),
      ),
    ),
  );

/**
 * The options are spread last so that a caller can replace the defaults. The recruit tab uses this
 * to place a second, narrower note at FOOT_Y.
 */
const note = (ui: ChatUi, text: LayoutText, options: Options = {}): Piece =>
  ui.node(
    { name: 'note', picture: 'kit/panel/inset', y: HEAD_Y, w: WIDTH, h: 92, ...options },
    ui.label(text, { w: 880, h: 60, fontSize: 34, wrap: false }),
  );

/**
 * The later `h` overrides the one from `size`, so the board is 12 taller than its list: 872 for
 * SHORT_LIST, or 6 more at each end.
 */
const board = (ui: ChatUi, size: typeof LIST): Piece =>
  ui.node({ picture: 'MorvBundle/chat/board', ...size, h: size.h + 12 });

/**
 * Shared by the message list and both friend lists, so that their rows are spaced alike.
 */
const flow = { gapY: 10, paddingTop: 14, paddingBottom: 14 };

/**
 * Serves the world, private and guild tabs. Each passes its own field and handler, because the
 * three inputs exist side by side and must not share a name. Return in the field and the send
 * button call the same handler.
 */
function inputRow(
  ui: ChatUi,
  box: 'editBox' | 'editBoxSL' | 'editBoxGH',
  send: 'onTapsSend' | 'onTapsSendSL' | 'onTapsSendGH',
  options: Options = {},
): Piece {
  // An emoji character counts twice towards the server's limit.
  const field = { x: -50, w: 600, h: 96, fontSize: 36, maxLength: MAX_CHAT_LENGTH / 2 };
  // The emoji button passes '1' to `onTapShowEmoji`, while the layer behind the picker passes '2'
  // to the same method, which lets the handler tell the two taps apart.
  return ui.node(
    { name: 'input', y: FOOT_Y, ...options },
    ui.tappable({
      tap: 'onTapShowEmoji',
      data: '1',
      picture: 'PropIcon/bq/1',
      x: -416,
      y: 6,
      ...square(108),
    }),
    ui.editBox('', { name: box, as: box, ...field, onReturn: { method: send } }),
    ui.button('chatSend', { tap: send, tone: 'green', x: 370, w: 200, h: 100 }),
  );
}

/**
 * The only one of the five tab nodes without HIDDEN, so it is what shows before the component
 * switches tabs.
 */
const worldTab = (ui: ChatUi): Piece =>
  ui.node(
    { name: 'world', node: 'panelNode1' },
    note(ui, 'chatWorldNote'),
    inputRow(ui, 'editBox', 'onTapsSend'),
  );

/**
 * This channel has no input row. The note in its place spans x from -470 to 150 and the join
 * button from 170 to 470, so together they fill the width with a gap of 20.
 */
const recruitTab = (ui: ChatUi): Piece =>
  ui.node(
    { name: 'recruit', node: 'panelNode2', ...HIDDEN },
    note(ui, 'chatRecruitNote'),
    note(ui, '该频道不能发言', { x: -160, y: FOOT_Y, w: 620 }),
    ui.button('chatQuickJoin', { tap: 'onTapsJoin', x: 320, y: FOOT_Y, w: 300, h: 100 }),
  );

/**
 * The prompt to pick a talk and the input row both stand at FOOT_Y. They have separate nodes,
 * `sendChatNodeHW` and `sendChatNode`, so that one can take the place of the other.
 */
const privateTab = (ui: ChatUi): Piece =>
  ui.node(
    { name: 'private', node: 'panelNode3', ...HIDDEN },
    ui.node(
      { picture: 'kit/panel/inset', y: HEAD_Y, w: WIDTH, h: 92 },
      ui.text('', { name: 'partner', as: 'FiendNameLabel', w: 660, h: 60, fontSize: 42, wrap: false }),
      ui.button(
        '',
        {
          name: 'firendReturn',
          node: 'returnBtn',
          tap: 'firendReturn',
          tone: 'blue',
          x: -404,
          y: 2,
          w: 120,
          h: 80,
        },
        ui.sprite('kit/icon/arrow', { ...square(48), y: 4, angle: -90 }),
      ),
    ),
    emptyNote(
      ui,
      24,
      '暂无私聊信息',
      { node: 'fiendNOTchat', y: LIST.y },
      { ...ON_BOARD, y: -50, h: 60 },
      ui.label('chatStartTalk', { ...ON_BOARD, y: -110, w: 800, h: 50, fontSize: 32 }),
    ),
    note(ui, 'chatPickTalk', { node: 'sendChatNodeHW', y: FOOT_Y }),
    inputRow(ui, 'editBoxSL', 'onTapsSendSL', { node: 'sendChatNode' }),
  );

/** A caption with a number after it. */
const counter = (ui: ChatUi, text: LayoutText, as: 'decsLb' | 'decsLb1', x: number): Piece =>
  ui.row(
    { x, y: -694, gapX: 12 },
    ui.label(text, { fontSize: 30, look: 'faint', overflow: 'none' }),
    ui.text('', { as, fontSize: 36, look: 'good', overflow: 'none' }),
  );

/**
 * The list covers y from 216 down to -644. The friend count and notice fit above it at 274, and
 * the two counters fit at -694, between the list and the buttons, whose tops are at -740. A change
 * to SHORT_LIST has to keep both gaps open.
 */
const friendList = (ui: ChatUi): Piece =>
  ui.node(
    { name: 'friendList', node: 'panelNode4_1' },
    ui.sprite('MorvBundle/chat/tab4', { ...square(60), x: -430, y: 274 }),
    ui.text('', { name: 'friendNum', as: 'friendNum', ...fromLeft(-388, 200, 38), y: 274 }),
    ui.text('', {
      name: 'notice',
      as: 'frienServer',
      ...fromLeft(-100, 560, 32),
      align: 'right',
      look: 'faint',
      y: 274,
    }),
    board(ui, SHORT_LIST),
    ui.scroll({ name: 'friends', list: 'playerList1', ...SHORT_LIST, flow }),
    emptyNote(ui, 23, '', { node: 'noFriendsNode', y: SHORT_LIST.y }, { ...ON_BOARD, as: 'noFriendsLabel' }),
    counter(ui, 'friendCollectsLeft', 'decsLb1', -30),
    counter(ui, 'friendSendsLeft', 'decsLb', 310),
    ui.button('friendBlackList', { tap: 'onTapBlack', tone: 'blue', x: -340, y: FOOT_Y, w: 260, h: 100 }),
    ui.button(
      'friendGifts',
      { tap: 'onTapLQTL', x: -30, y: FOOT_Y, w: 320, h: 100 },
      redPoint(ui, { node: 'red4_2', x: 146, y: 40 }),
    ),
    ui.button('friendSendAll', { tap: 'onTapYJZS', tone: 'green', x: 310, y: FOOT_Y, w: 320, h: 100 }),
  );

/**
 * The second friend page starts hidden because `friendList` occupies the same area. Search runs
 * through `onTapFind` both from the button and from Return. The field asks for a number keyboard
 * and takes at most 16 characters.
 */
const findFriends = (ui: ChatUi): Piece =>
  ui.node(
    { name: 'findFriends', node: 'panelNode4_2', ...HIDDEN },
    ui.editBox('', {
      name: 'editBoxFriend',
      as: 'editBoxFriend',
      x: -120,
      y: 274,
      w: 700,
      h: 80,
      maxLength: 16,
      inputMode: 'number',
      onReturn: { method: 'onTapFind' },
    }),
    ui.button('friendSearch', { tap: 'onTapFind', tone: 'blue', x: 360, y: 276, w: 220, h: 84 }),
    board(ui, SHORT_LIST),
    ui.scroll({ name: 'candidates', list: 'playerList2', ...SHORT_LIST, flow }),
    emptyNote(ui, 7, 'friendNobody', { node: 'noPlayersNode', y: SHORT_LIST.y }, ON_BOARD),
    ui.text('', { name: 'ownId', as: 'ownIdLabel', ...fromLeft(-450, 560, 38), y: -760 }),
    ui.button('hyp', { tap: 'onTapHYP', x: 310, y: -760, w: 320, h: 100 }),
  );

/**
 * Nests a second level of tabs: `panelNode4` holds the page toggles and both pages, so hiding that
 * one node hides everything about friends. The toggles' data '1' and '2' match the endings of
 * `panelNode4_1` and `panelNode4_2`.
 */
function friendsTab(ui: ChatUi): Piece {
  // Options common to both toggles; two widths of 462 and the gap of 16 make up the 940 of WIDTH.
  const page = {
    in: 'friendToggles',
    tap: 'onTapChangeFriend',
    mark: 'kit/button/blue',
    w: 462,
    h: 88,
  } as const;
  return ui.node(
    { name: 'friendPages', node: 'panelNode4', ...HIDDEN },
    ui.toggleGroup(
      { name: 'pages', y: HEAD_Y, w: WIDTH, gap: 16 },
      ui.toggle('friendList', { ...page, data: '1' }),
      ui.toggle('tjhy', { ...page, data: '2' }, entryBadge(ui, { node: 'red4_1', x: 214, y: 32 })),
    ),
    friendList(ui),
    findFriends(ui),
  );
}

/**
 * All the strips and the input row start hidden, since what belongs here depends on the player's
 * guild. Three alternatives share HEAD_Y (member, guildless, not open) and two share FOOT_Y
 * (input, muted), so the component has to pick one for each place.
 */
function guildTab(ui: ChatUi): Piece {
  const strip = { picture: 'kit/panel/inset', y: HEAD_Y, w: WIDTH, h: 92, ...HIDDEN } as const;
  // One piece is placed in both strips, so the button looks and acts the same with or without a
  // guild.
  const go = ui.button('chatToGuild', {
    tap: 'gotoGuild',
    tone: 'blue',
    x: 344,
    y: 2,
    w: 240,
    h: 80,
    size: 32,
  });
  return ui.node(
    { name: 'guild', node: 'panelNode5', ...HIDDEN },
    ui.node(
      { name: 'member', node: 'guildgoto', ...strip },
      ui.sprite('', { as: 'guildFlagSprite', ...square(84), x: -416 }),
      ui.text('', { as: 'guildNameLabel', ...fromLeft(-360, 560, 34), y: 18 }),
      ui.text('', { as: 'guildNoticeLabel', ...fromLeft(-360, 560, 30), look: 'faint', y: -20 }),
      go,
    ),
    ui.node(
      { name: 'guildless', node: 'guildadd', ...strip },
      ui.label('没有加入协会，无法发言', fromLeft(-440, 640, 34)),
      go,
    ),
    note(ui, '协会暂未开启，无法发言', { node: 'guildnotopen', ...HIDDEN }),
    inputRow(ui, 'editBoxGH', 'onTapsSendGH', { node: 'guildInput', ...HIDDEN }),
    note(ui, '该频道不能发言', { node: 'guildMuted', y: FOOT_Y, ...HIDDEN }),
  );
}

/**
 * The first child covers the whole screen and catches taps beside the panel. The blocker comes
 * after it, so that a tap between the emojis does not count as one outside. Eight cells of 108
 * take 864 of the grid's 912, which leaves 48 to spread between the columns.
 */
const emojiPicker = (ui: ChatUi): Piece =>
  ui.node(
    { name: 'emojis', node: 'emojiNode', ...HIDDEN },
    ui.tappable({ tap: 'onTapShowEmoji', data: '2', w: 1080, h: 2160 }),
    ui.blocker({ picture: 'kit/panel', edges: undefined, y: -476, w: 960, h: 510 }),
    ui.grid({
      name: 'grid',
      node: 'emojiList',
      columns: 8,
      spread: true,
      grows: false,
      gapY: 6,
      y: -474,
      w: 912,
      h: 452,
    }),
  );

/**
 * The picker comes after the tabs so that it lies over them when open. The last function hands
 * over the row layouts for the lists: messages, friends and emojis are made from these and not
 * placed here.
 */
export default panel(
  ChatExternalMainCmpt,
  (ui) =>
    popup(
      ui,
      { title: 'chatTitle', close: 'closeMain', closeOutside: 'onTapOutside', w: 1010, h: 1790, y: 0 },
      tavern(ui, { y: 722 }),
      tabs(ui),
      ui.scroll({
        name: 'messages',
        node: 'playerListBox',
        list: 'playerList',
        picture: 'MorvBundle/chat/board',
        ...LIST,
        flow,
      }),
      emptyNote(
        ui,
        11,
        '',
        { name: 'quiet', node: 'quietNode', y: LIST.y },
        { ...ON_BOARD, as: 'quietLabel' },
      ),
      worldTab(ui),
      recruitTab(ui),
      privateTab(ui),
      friendsTab(ui),
      guildTab(ui),
      emojiPicker(ui),
      closeHint(ui, { node: 'closeNote', y: -946 }),
    ),
  () => ({ playerItem: chatExternalItem, playerItemFriend: friendItem, emojiItem: chatEmojiItem }),
);
