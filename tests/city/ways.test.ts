// Wherever the game offers to lead the player, there is a place at the end of the way.

import { beforeAll, expect, it } from 'vitest';
import { Node } from '#engine/Node';
import { ItemSourceHelper } from '#game/city/items/ItemSourceHelper';
import { Core } from '#main/core/Core';
import { Morv } from '#main/player/Morv';
import {
  dailyTaskConfig,
  itemConfigs,
  sevenDaysTaskConfig,
  weeklyTasksConfig,
} from '#main/tables/initConfig';
import { EUIName } from '#main/ui/UIConst';
import { cityOf } from '#tests/city/helpers';
import { shown } from '#tests/engine/headless';
import { loadSamples, openSample, pathOf } from '#tests/ui/samples';
import { TappingPlayer } from '#tests/ui/TappingPlayer';
import { watchToasts } from '#tests/ui/toasts';

/**
 * One player in one city serves every test here, so what one test leaves open or selected is what
 * the next one starts from.
 */
let player: TappingPlayer;

beforeAll(async () => {
  player = new TappingPlayer(await cityOf(40));
});

const TABS = ['ToggleShop', 'ToggleEquip', 'ToggleFight', 'ToggleCastle', 'ToggleChallenge'];
const GEAR_TABS = ['equipBtn', 'gemstoneBtn', 'lineupBtn', 'bagBtn'];

/** The panels that are open, or else the page behind them, with its tab. */
function place(): string {
  // Layers are read in the order ui, popup, dialog, so several open panels join into one text such
  // as "a,b". MainUI and Background don't count as panels.
  const { ui, popup, dialog } = Core.gui;
  const panels = [ui, popup, dialog].flatMap((layer) => layer.children.filter(({ active }) => active));
  const names = panels.map(({ name }) => name).filter((name) => !['MainUI', 'Background'].includes(name));
  const page = TABS.find((tab) => shown(`${tab}/Checkmark`));
  // With no panel open, the result is the checked page and gear tab. An unchecked part joins as
  // nothing, so the shop page alone reads "ToggleShop/".
  return names.join() || [page, GEAR_TABS.find((tab) => shown(`${tab}/choose`))].join('/');
}

/** Returns where something leads from the castle and from the bag. Without a way, they stay open. */
async function endsOf(go: () => void): Promise<string[]> {
  const ends: string[] = [];
  // Two different starting pages tell a real way from a dead one. A way that works ends at the
  // same place both times, while one that does nothing leaves the player on two different pages.
  for (const page of [EUIName.Castle, EUIName.Equip]) {
    Morv.mainUICtrl.showCenterNode(page);
    await player.wait(0.5);
    if (page === EUIName.Equip) await player.tap(shown('bagBtn')!);
    go();
    await player.wait(1);
    ends.push(place());
    // Runs only after the place was recorded, so it can't change the result of this round.
    ItemSourceHelper.closeAndRun(() => {});
    await player.wait(0.5);
  }
  return ends;
}

it('every kind of daily, weekly and newcomer task leads to where it is done', async () => {
  const tasks = [dailyTaskConfig, weeklyTasksConfig, sevenDaysTaskConfig].flatMap((table) =>
    table.GetArrConfig().map(({ taskType }) => Number(taskType)),
  );
  // Without this check, tables that gave no tasks would let the loop below run zero times and
  // pass.
  expect(tasks).toContain(2);
  // Each kind is tried once, since one call of endsOf waits four seconds in total over its two
  // rounds.
  for (const kind of new Set(tasks)) {
    const [end, other] = await endsOf(() => Core.message.dispatchEvent('goToTaskMainCity', kind));
    expect(end, `Task type ${kind}`).toBe(other);
  }
});

it('every source of every item leads to a place, or says that its event is over', async () => {
  const sources = itemConfigs.GetArrConfig().flatMap(({ _id }) => ItemSourceHelper.getSources(_id));
  const toasts = watchToasts();
  // The map keeps one source for each type, the last one listed.
  for (const [type, source] of new Map(sources.map((each) => [each.type, each]))) {
    const [end, other] = await endsOf(() => ItemSourceHelper.tryNavigate(source));
    // Taking the toasts out of the list also empties it for the next type. The way is tried twice,
    // so a closed event gives two toasts and two differing ends.
    expect([end === other, toasts.splice(0).length], type).toEqual(
      type === 'activityNotOpen' ? [false, 2] : [true, 0],
    );
  }
});

it("the shop's sources open the section that has their goods", async () => {
  const { shopResource, highGemDraw, shopGold, shopDiamond } = ItemSourceHelper;
  const sections = new Map([
    [shopResource, 3],
    [highGemDraw, 1],
    [shopGold, 5],
    [shopDiamond, 6],
  ]);
  for (const [source, section] of sections) {
    source().go();
    // The four section numbers differ, so a checkmark left by the previous source can't satisfy
    // this wait.
    await player.game.eventually(() => shown(`shopTab${section}/Checkmark`));
  }
});

it.each([
  ['activityUI', 'diamonds', 0],
  ['guildmain', 'PropertyCell01', 3],
])('the diamond counter on the screen %s uncovers the shop', async (screen, counter, tab) => {
  const path = pathOf(screen);
  const samples = await loadSamples([path]);
  // Until the screen is shown, an empty node stands in for it, so the counter can't be found
  // anywhere else.
  const button = () => shown(counter, shown(screen) ?? new Node())?.getChildByName('SpriteSplash');
  openSample(path, samples.get(path)![tab]);
  await player.game.eventually(button);
  await player.tap(button()!);
  // No panel name may remain in the result, so the screen must be gone and not just have the shop
  // behind it.
  expect(place()).toBe('ToggleShop/');
});
