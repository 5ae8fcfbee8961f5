/*
 * Plays the older gem and outfit screens without a display, against the local server of the older
 * protocol. Each test opens a screen, taps its buttons, checks the request that arrives at the
 * server and then sends the reply that the screen waits for. The city and the connection are
 * shared by all tests, while the player's belongings and the list of toasts are set up anew before
 * each one. Requests are taken one at a time, so every received call has to follow the tap that
 * causes it.
 */
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { ScrollView } from '#engine/widgets/ScrollView';
import { GemstoneIconView } from '#game/equip/gems/GemstoneIconView';
import { openFashionSkills } from '#game/legacy/fashion/openFashionSkills';
import { openGemDetail, openGemWorkshop } from '#game/legacy/gems/openGems';
import { becomeOlderPlayer, gemOf } from '#game/legacy/samples';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { protocol_id as command } from '#main/legacy/protocol/protocol_id';
import { EquipType } from '#main/player/equipment/EquipConst';
import { EGameItem } from '#main/player/items/EGameItem';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import { eachShows, find, isShown, run, shows, tap, textOf } from '#tests/engine/headless';
import { playUntil } from '#tests/launch/game';
import { ProtocolPeer } from '#tests/legacy/protocolPeer';
import { openCity } from '#tests/ui/city';
import { watchToasts } from '#tests/ui/toasts';

const { Head, Wand } = EquipType;
/**
 * The client sends these by itself, so they may turn up between two taps. received skips them.
 */
const OWN: readonly number[] = [command.RECONNECT, command.HEART_BEAT_CMD];

let peer: ProtocolPeer;
let toasts: string[];

// The city is opened before the server starts. Loading it can take long, hence the limit of 90
// seconds.
beforeAll(async () => {
  await openCity();
  peer = await ProtocolPeer.start();
}, 90_000);
afterAll(() => peer.stop());

beforeEach(() => {
  becomeOlderPlayer();
  toasts = watchToasts();
});

/**
 * Never reset, so that the faked time keeps moving ahead of the real one from tap to tap, across
 * tests too.
 */
let untilNextTap = 0;

/** Taps, and waits for the animations and a new screen. A quick second tap on the same node would be ignored. */
async function press(target: Node | string): Promise<void> {
  // Each tap claims to happen at least 600 ms after the one before, although hardly any real time
  // passes.
  untilNextTap += 600;
  const now = Date.now() + untilNextTap;
  // The clock stands still during the tap and the frames after it, and is real again before the
  // wait below.
  const clock = vi.spyOn(Date, 'now').mockImplementation(() => now);
  tap(target);
  run(0.3);
  clock.mockRestore();
  // Gives pending promises, such as the loading of a new screen, a turn. The frames that follow
  // then play its opening.
  await new Promise((resolve) => setTimeout(resolve));
  run(0.3);
}

/** Waits for the next request at the older server. */
async function received(): Promise<[command: number, body: unknown]> {
  const next = () => peer.frames.find(({ cmd }) => !OWN.includes(cmd));
  await playUntil(next);
  const { cmd, body } = next()!;
  // Empties the record, so that the next call waits for a new request. Anything else that had
  // arrived by now is dropped with it.
  peer.frames.length = 0;
  return [cmd, body];
}

async function answer(id: number, body: unknown): Promise<void> {
  const heard = vi.fn();
  // Listens before the reply is sent and waits for the client's event, so that the handler has run
  // when this returns. The frames afterwards let the screen redraw.
  Core.message.on(`Protocol_${id}`, heard, null);
  peer.answer(id, body);
  await playUntil(() => heard.mock.calls.length);
  Core.message.off(`Protocol_${id}`, heard, null);
  run(0.5);
}

it('the gem workshop sends two to five gems of one slot and one quality', async () => {
  await openGemWorkshop();
  run(0.5);
  const bag = () =>
    find('ScrollJewel')
      .getComponentsInChildren(GemstoneIconView)
      .map(({ node }) => node);
  const counts = () =>
    bag()
      .filter(isShown)
      .map((cell) => textOf(find('count', cell)));
  // The five places of the workshop are counted from one.
  const places = [1, 2, 3, 4, 5].map((n) => `Jewels_${n}/JewelPosition/GemstoneItem`);
  const filled = () => eachShows(...places).filter(Boolean).length;
  const choose = (...gems: number[]) => {
    // Gems are chosen through the event rather than by tapping icons, so a test can offer gems
    // that the current tab does not show.
    for (const gem of gems) Core.message.dispatchEvent('event_begin_gemstone', String(gem));
    run(0.1);
  };
  const gem = gemOf(Wand, 2);

  await press('BtnAll');
  await press(`Btn_${Wand}`);
  expect(counts()).toEqual(['4', '3', '2', '1', '6', '5', '4']);
  // The sixth cell holds the five gems of quality 2 for the wand. Putting one into the workshop
  // lowers its count to 4.
  await press(bag()[5]);
  await press('AttributeTips/bg/sureBtn');
  expect([filled(), counts()[5], textOf('LabelNum')]).toEqual([1, '4', '']);
  await press('BtnHecheng');
  // The gem already placed sets the slot and the quality. The first two differ in quality and the
  // third in slot, so each gives the misfit toast. The toast before them comes from the button,
  // pressed with a single gem.
  choose(gemOf(Wand, 7), gemOf(Wand, 3), gemOf(Head, 2));
  const misfit = textByKey('castle_gemstone_tips_2');
  expect(toasts).toEqual([textByKey('castle_gemstone_tips_3'), misfit, misfit, misfit]);

  choose(gem, gem, gem, gem, gem);
  // Five more are offered but only four places are free, so the last is ignored. The bag has none
  // left, and its cell vanishes from the counts.
  expect([filled(), counts()]).toEqual([5, ['4', '3', '2', '1', '6', '4']]);
  await press(places[1]);
  // Tapping a filled place returns its gem to the bag, and the label follows the number of gems
  // that remain.
  expect([filled(), counts()[5], textOf('LabelNum')]).toEqual([4, '1', '60%']);

  await press('BtnHecheng');
  await press('sureBtn');
  // The four gems are one argument, a list inside the body.
  expect(await received()).toEqual([command.MSG_LOGIC_JEWEL_REWORK, [[gem, gem, gem, gem]]]);
  const changes = [
    [EGameItem.GemStoneItem, gem, -4],
    [EGameItem.GemStoneItem, gemOf(Wand, 3), 1],
  ];
  // The item changes come first, so the bag is already right when the reply clears the places.
  // Five gems less four leaves 1, and the next quality goes from 6 to 7.
  await answer(command.MSG_LOGIC_SYNC_ITEMS, [changes]);
  await answer(command.MSG_LOGIC_JEWEL_REWORK, [gemOf(Wand, 3)]);
  expect([filled(), counts()]).toEqual([0, ['4', '3', '2', '1', '7', '1', '4']]);
  await press('BtnClose');
});

it('the card of a gem locks it, and inlays it into the free or the chosen socket', async () => {
  const gem = gemOf(Wand, 7);
  const old = gemOf(Wand, 5);
  const inlay = (...gems: number[]) =>
    SPlayer.Inst.heroes.heroes.get(1)!.equips.get(Wand)!.inlaySchemes.set(1, gems);
  // With all five sockets taken, the card has to ask which gem to replace.
  inlay(old, old, old, old, old);
  const open = async () => {
    await openGemDetail(Morv.backpackSystem.getGemstoneById(gem)!);
    run(0.5);
  };
  await open();
  await press('topBg/BtnLock');
  expect(await received()).toEqual([command.MSG_LOGIC_JEWEL_LOCK, [gem, true]]);
  await answer(command.MSG_LOGIC_JEWEL_LOCK, [gem, true]);
  expect(eachShows('topBg/BtnLock/lockSp', 'topBg/BtnLock/unLockSp')).toEqual([true, false]);

  await press('BtnMosaic');
  await press('attrCell_4');
  expect(await received()).toEqual([command.UPGRADE_HERO_EQUIPMENT_JEWEL, [1, gem, 4]]);
  // The reply also names the gem that was pushed out of the socket. The card closes once it
  // arrives.
  await answer(command.UPGRADE_HERO_EQUIPMENT_JEWEL, [1, gem, 4, old]);
  expect(stage.root.find('BtnMosaic')).toBeNull();

  // Sockets three and five are free now. The card takes the first free one without asking, so the
  // request names 3: sockets are counted from one.
  inlay(gem, gem, 0, gem, 0);
  await open();
  const { hGlobal } = SPlayer.Inst;
  const title = hGlobal.PlayerTitle;
  // The title belongs to the shared player, so it is changed for a single press and then put back.
  hGlobal.PlayerTitle = 1;
  await press('BtnMosaic');
  expect(toasts).toEqual([textByKey('equip_tips_15'), textByKey('equip_tips_19')]);
  hGlobal.PlayerTitle = title;
  await press('BtnMosaic');
  expect(await received()).toEqual([command.UPGRADE_HERO_EQUIPMENT_JEWEL, [1, gem, 3]]);
  await press('closeBtn');
});

it('outfit skills are put into their slots and taken out', async () => {
  await openFashionSkills();
  run(0.5);
  const effects = [1, 2, 3].map((n) => textOf(`skillNode_${n}/SkillLabel_1`));
  // The first slot is left out. The last one is still locked and shows its progress, 32 of the 45
  // needed.
  expect(effects.slice(1)).toEqual([
    textByKey('fashion_tips_12'),
    `${textByKey('castle_book_tips_2', 45)}(32/45)`,
  ]);

  // Looked up on every call, because the list is filled anew for each slot.
  const rows = () => find('bottomBg/bg/scroll').getComponent(ScrollView)!.content!.children;
  await press('SkillIcon_2');
  expect(rows()).toHaveLength(3);
  await press(find('BtnEquip', rows()[1]));
  expect(await received()).toEqual([command.MSG_LOGIC_EQUIP_FASHION_SKILL, [2, 3]]);
  await answer(command.MSG_LOGIC_EQUIP_FASHION_SKILL, [2, 3]);
  // The reply alone is followed by a push with the outfit's new data, as the player's record has
  // to know the slot before the icon can show the skill.
  await answer(command.MSG_LOGIC_NOTIFY_FASHION_DATA, [[3, 1, 3, 0]]);
  expect(shows('SkillIcon_2/Skill')).toBe(true);

  await press(find('unEquipBtn', rows()[1]));
  // A zero as the skill empties slot 2.
  expect(await received()).toEqual([command.MSG_LOGIC_EQUIP_FASHION_SKILL, [2, 0]]);
  await press('SkillIcon_3');
  expect(rows()).toHaveLength(2);
  expect(shows('DressSkillContent')).toBe(false);
  // Choosing the locked slot has hidden the details. A tap on the list itself brings them back.
  tap(find('bottomBg/bg/scroll/view'));
  run(0.1);
  expect(shows('DressSkillContent')).toBe(true);
  await press('BtnBack');
});
