/*
 * Tests the older protocol from the bytes on a real local socket up to the player's record. One
 * peer and one connection serve the whole file, and so does the single player, so what a test
 * changes is still there for the next one. Most tests push a message from the peer and wait for
 * the event that the client emits once its handler has run. The last one goes the other way and
 * compares the bodies that the request builders put on the wire.
 */
import { encode } from '@msgpack/msgpack';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { ESlotView } from '#game/equip/page/SingleEquipCtrl';
import { SingleEquipView } from '#game/equip/page/SingleEquipView';
import { Core } from '#main/core/Core';
import { ErrorMsg } from '#main/legacy/protocol/ErrorMsg';
import { Protocol } from '#main/legacy/protocol/Protocol';
import { ProtocolMap } from '#main/legacy/protocol/ProtocolMap';
import { ProtoUtil } from '#main/legacy/protocol/ProtoUtil';
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { rep_code } from '#main/legacy/protocol/rep_code';
import { SCHeroEquipRemoveGem } from '#main/legacy/protocol/replies/gems';
import { CSFightEnd, CSGemRework, CSGetAvatar, CSHeroEquipRemoveGem } from '#main/legacy/protocol/requests';
import { C2S } from '#main/net/C2S';
import { BackpackSystem } from '#main/player/older/BackpackSystem';
import { SBackpackData } from '#main/player/older/records/SBackpackData';
import { SPlayer } from '#main/player/SPlayer';
import type { LayerManager } from '#main/ui/layers/LayerManager';
import { UIID } from '#main/ui/UIID';
import { ProtocolPeer } from '#tests/legacy/protocolPeer';
import { soon } from '#tests/soon';
import '#game/legacy/feature';
// The first command imports it. On a busy machine that can take too long for a test.
import '#game/legacy/allModules';

let peer: ProtocolPeer;
const open = vi.fn();
const player = SPlayer.Inst;

/** Three of an item: its type, id and count. */
const THREE = [32, 70, 3];

beforeAll(async () => {
  peer = await ProtocolPeer.start();
  // Only open is provided, so a reply that calls for another method of the layer manager would
  // fail here.
  Core.gui = { open } as unknown as LayerManager;
  C2S.c2s(CSGetAvatar.f());
  // One command makes two frames, because a new connection first sends a frame of its own that
  // shows the key. Waiting for both means that the later tests start on an open socket.
  await soon(() => expect(peer.frames).toHaveLength(2));
});

afterAll(() => peer.stop());

/** Pushes a message. Returns the handler that is emitted, and what `read` returns at that moment. */
function push(cmd: number, body: unknown, read = (): unknown => undefined): Promise<[unknown, unknown]> {
  // The listener is registered before the answer is sent, so the event cannot be missed. Calling
  // read inside the listener catches the record as it is when the event fires, which shows that
  // the player is changed before anybody is told.
  const told = new Promise<[unknown, unknown]>((resolve) =>
    Core.message.once(ProtoUtil.eventName(cmd), (_event, handler) => resolve([handler, read()])),
  );
  peer.answer(cmd, body);
  return told;
}

it('has every command, response code and handler', () => {
  const names = Object.keys(protocol_id).filter((name) => Number.isNaN(Number(name)));
  // A numeric enum also maps its numbers back to names, and those reverse keys are the ones that
  // parse as numbers. 550 names over 544 numbers leave six names that repeat a number.
  expect([names.length, Object.keys(protocol_id).length - names.length]).toEqual([550, 544]);
  const codes = Object.values(rep_code);
  // The list and its set have the same size, so no two names share a response code.
  expect([codes.length, new Set(codes).size, ProtocolMap.mapTable.size]).toEqual([497, 497, 107]);

  // Both lists are sorted as text, negative numbers included. That order is odd but equal on both
  // sides, which is what the comparison needs.
  expect(Object.keys(ErrorMsg).map(Number).sort()).toEqual([...codes].sort());
  // 28 codes share the text of another one, such as the checks of each card.
  expect(new Set(Object.values(ErrorMsg)).size).toBe(497 - 28);
});

it('names shared numbers by the later name', () => {
  // Each later member overwrites the reverse entry of its number, so a lookup by number gives the
  // last name. The earlier name still leads to the number, as BUY_FOUNDATION shows.
  const shared = [10104, 10134, 10153, 10159, 10171, 10176].map((id) => protocol_id[id]);
  expect(shared.filter((name) => !name.startsWith('MSG_LOGIC_'))).toEqual([]);
  expect(protocol_id.BUY_FOUNDATION).toBe(10104);
});

/** What is pushed, what the handler then holds, and what the player's record holds when it is emitted. */
const pushes: [cmd: protocol_id, body: unknown, told: object, read?: () => unknown, stored?: unknown][] = [
  [protocol_id.CHANGE_NICK, ['Ann'], { nickName: 'Ann' }, () => player.base.nick, 'Ann'],
  [protocol_id.MSG_LOGIC_SYNC_ITEMS, [[[1, 0, 5]]], { newItems: [] }, () => player.currency.gold.value, 5],
  [
    protocol_id.MSG_LOGIC_SYNC_ITEMS,
    [[THREE, THREE]],
    { itemUpdate: true, newItems: [{ id: 70 }] },
    () => player.backpack.getItemById(70)?.count.value,
    6,
  ],
  [
    protocol_id.MSG_LOGIC_SYNC_ITEMS,
    [[], 0, [[9007199254740993n], [9007199254740994n]]],
    { itemUpdate: false, newItems: [] },
    () => [...player.apprentices.apprentices.keys()],
    ['9007199254740993', '9007199254740994'],
  ],
  [
    protocol_id.MSG_LOGIC_NOTIFY_FASHION,
    [[3, 2]],
    { fashionId: 3 },
    () => player.fashions.getFashionById(3)?.star,
    2,
  ],
  [
    protocol_id.MSG_LOGIC_NOTIFY_HERO_DATA,
    [[5, 20, 0, 1]],
    { heroes: [{ id: 5 }] },
    () => player.heroes.heroes.get(5)?.level.value,
    20,
  ],
  [
    protocol_id.MSG_LOGIC_NOTIFY_LEVEL_INFO,
    [[6, 3, 0, 1]],
    { levelData: { id: 6, star: 3 } },
    () => player.levels.currLevel,
    7,
  ],
  [protocol_id.GET_USER_MAIL_BONUS, [0, [[...THREE, 0]]], { showItems: { items: [{ id: 70, num: 3 }] } }],
  [protocol_id.NOTIFY_HAS_NEW_MAIL, [], {}, () => player.base.unreadMailAmount, 1],
  [protocol_id.PUSH_WORLD_TALK, [0, 7], { _groupID: 10, _uin: 7, _teamLevel: 1, _exParam: [0] }],
  [protocol_id.GET_ONLINE_BONUS, [31, ['a']], { _serverIndex: -(2 ** 31), _arrBonus: ['a'] }],
  [protocol_id.ITEM_BUY_COMMODITY, [4, ['a']], { _rewardIndex: 4, _rewardData: ['a'] }],
  [
    protocol_id.MSG_LOGIC_GET_MONTH_PASS_TASK_AWARD,
    [0, THREE],
    { _rewardData: THREE },
    () => open.mock.lastCall?.slice(0, 2),
    [UIID.AwardDialog, [THREE]],
  ],
  [
    protocol_id.MSG_LOGIC_NOTIFY_WORKSHOP_DATA,
    [{ 2: [1, 0, 8, 0] }],
    {},
    () => [...player.workshop.workshops.values()],
    [{ type: 2, level: 1, outputNum: 8 }],
  ],
  [protocol_id.UPGRADE_CARD_LEVEL, [5], { _heroID: 5, _heroLevel: 0 }],
];

// A row without read has undefined on both sides, which match. Two entries of THREE in one message
// add up, 3 + 3 = 6. The apprentice ids lie above 2 ** 53, where 9007199254740993 would round to
// 9007199254740992 as a plain number, so the row fails if an id is ever turned into one.
it.each(pushes)('%i changes the player, then is emitted', async (cmd, body, told, read, stored) => {
  expect(await push(cmd, body, read)).toMatchObject([told, stored]);
});

it('reads a map whose key is a 64-bit integer', async () => {
  // 0xd3 marks a signed 64-bit integer in MessagePack, and the eight bytes after it hold the value
  // 2, highest byte first. The key is written by hand because the encoder would turn the key of an
  // object into text.
  const key = [0xd3, 0, 0, 0, 0, 0, 0, 0, 2];
  // 0x91 opens an array of one, 0x81 a map of one and 0x94 an array of four, so the whole reads as
  // [{ 2: [1, 0, 9, 0] }].
  const body = Uint8Array.of(0x91, 0x81, ...key, 0x94, 1, 0, 9, 0);
  // The frame goes out through send, since answer would encode the finished bytes a second time.
  peer.send(encode([0, 0, 0, protocol_id.MSG_LOGIC_NOTIFY_WORKSHOP_DATA, 0, new Uint8Array(), body]));
  await soon(() => expect(player.workshop.getWorkshopByType(2)?.outputNum).toBe(9));
});

it('reads all responses to a command with one handler', async () => {
  const [first] = await push(protocol_id.MSG_LOGIC_FIGHT_LEVEL_UPGRADE, [1, 0, [[1, 0, 5]], []]);
  // This array is taken from the first result but compared after the second response. It then
  // holds 6 in place of 5, so the handler refills the same array, and code that keeps a reference
  // to it sees the values change.
  const { rewardsInCurrentLevel: rewards } = first as { rewardsInCurrentLevel: unknown[] };
  const [second] = await push(protocol_id.MSG_LOGIC_FIGHT_LEVEL_UPGRADE, [2, 0, [[1, 0, 6]], []]);
  expect(second).toBe(first);
  expect(rewards).toEqual([{ type: 1, id: 0, num: 6 }]);
});

it('is silent about a purchase that is not possible, and hands unknown responses to the registry', async () => {
  const heard = vi.fn();
  Core.message.on('Protocol_10304', heard);
  const research = new Promise((resolve) => {
    Protocol[protocol_id.MSG_LOGIC_USER_SKILL_RESEARCH] = resolve;
  });
  // The purchase reply goes first on the same socket. Once the second reply has reached the
  // registry, the first has been dealt with too, so the silence is real and not just early.
  peer.answer(protocol_id.CHECK_CAN_DEPOSIT, [4, false]);
  peer.answer(protocol_id.MSG_LOGIC_USER_SKILL_RESEARCH, [105, 2]);
  expect(await research).toEqual([105, 2]);
  expect(heard).not.toHaveBeenCalled();
});

it('redraws the equipment slot that a gem was removed from', async () => {
  // Neither the gem nor the slot has a position.
  new BackpackSystem().createModel(new SBackpackData().parsingData([50001]));
  const slot = new Node().addComponent(SingleEquipView);
  slot.node.addChild(new Node('Gemstone'));
  slot.ctrl.setViewType(ESlotView.Player);
  const redraw = vi.spyOn(slot, 'inlaySuccess');
  stage.root.addChild(slot.node);
  // Only 50001 was put into the backpack, so of the two removals just the second one redraws the
  // slot.
  for (const gem of [50002, 50001]) {
    // The response does not carry the gem. Building the request stores its id for the response
    // handler, so the call is needed although its result is dropped and nothing is sent.
    CSHeroEquipRemoveGem.f(1, 2, 3, gem);
    await push(protocol_id.MSG_LOGIC_HERO_UNEQUIP_JEWEL, [1, 2, 3]);
  }
  expect(redraw).toHaveBeenCalledOnce();
  slot.node.destroy();
});

it('sends each request as one body', async () => {
  // The frames of the earlier tests are still recorded. Emptying the array in place keeps the one
  // that the peer pushes to.
  peer.frames.length = 0;
  C2S.c2s(CSFightEnd.f(5, true, 80, 30));
  C2S.c2s(CSGemRework.f([7, 7, 9]));
  const removal = CSHeroEquipRemoveGem.f(1, 2, 3, 99);
  // The fourth argument stays on the client as a static field, and the body below has three
  // entries only. Building a second removal before the first is answered would overwrite it.
  expect(SCHeroEquipRemoveGem.removeGemstoneId).toBe(99);
  C2S.c2s(removal);
  await soon(() => expect(peer.frames).toHaveLength(3));
  // The nesting matters: the last two numbers of the fight end share an inner array, and the list
  // of gems is a single argument, hence the double brackets.
  expect(peer.frames.map(({ cmd, body }) => [cmd, body])).toEqual([
    [10015, [5, true, [80, 30]]],
    [11017, [[7, 7, 9]]],
    [10176, [1, 2, 3]],
  ]);
});
