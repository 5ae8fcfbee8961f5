import { expect, it, onTestFinished } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { Item } from '#server/player/Item';
import type { ServerClock } from '#server/ServerClock';
import { startServer } from '#tests/server/play';
import { findBrowser, openBrowser } from '../../../tools/browser';
import { BUILT, ensureBuilt } from '../../../tools/ensureBuilt';
import { GamePage } from '../../../tools/GamePage';

/** What a player taps to keep a battle going: a card, a chest's button, the wheel's skip button, its backdrop. */
const ANSWERS = [
  'CardSelect/CardList/CardItem02',
  'CardBox/Layout/Btn',
  'CardBox/skip',
  'CombatWheelUI/BtnSure',
  'CloseNote',
];

/** Seconds of the game between two looks at the screen, and the most looks that a level may take. */
const STRIDE = 2;
const MOST_STRIDES = 400;

const STRONG_GEAR = 50;
const STRONG_WALL = 10;

/** Answers the battle's screens with real touches until a node is on screen. The server's clock keeps pace. */
async function playUntil(game: GamePage, clock: ServerClock, wanted: string): Promise<void> {
  for (let stride = 0; stride < MOST_STRIDES; stride++) {
    clock.advance(STRIDE);
    await game.fastForward(STRIDE);
    expect(game.faults).toEqual([]);
    const nodes = await game.nodes();
    if (nodes.some(({ name }) => name === wanted)) return;
    const [answer] = ANSWERS.flatMap((end) => nodes.filter(({ path }) => path.endsWith(`/${end}`)));
    if (!answer) continue;
    const { x, y, width, height } = answer.box;
    await game.page.touchscreen.tap(x + width / 2, y + height / 2);
  }
  throw new Error(`${wanted} never came`);
}

it.skipIf(!findBrowser())(
  'a new player wins the first level in the built game, reloading the page on the way',
  { timeout: 600_000 },
  async () => {
    ensureBuilt();
    const browser = await openBrowser();
    onTestFinished(() => browser.close());
    const server = await startServer({ tables: staticData(), client: BUILT, developer: false });
    const realm = server.realms.get(1)!;
    const record = () => realm.find('ann')!.character;
    const { clock } = server;
    const game = await GamePage.open(browser, 180);
    await game.controlFrames();
    await game.page.goto(server.url);
    await game.logIn('ann');
    await game.tap('BtnSkip');
    await game.tap('BtnChallenge');
    await game.see('CombatArea');
    await playUntil(game, clock, 'CardSelect');
    const stamina = record().items[Item.stamina].count;

    // The cards are drawn by chance here, so the player gets gear that wins with any of them.
    realm.transact(({ players }) => {
      const { equipment, wall } = players.get('ann')!.character;
      for (const slot of Object.values(equipment.typeList)) slot.level = STRONG_GEAR;
      wall.level = STRONG_WALL;
    });
    await game.page.reload();
    await game.tap('startGame');
    await game.see('CardSelect');
    expect(record().items[Item.stamina].count).toBeGreaterThanOrEqual(stamina);

    await playUntil(game, clock, 'CombatVictoryUI');
    await game.see('BtnSure');
    await game.fastForward(3);
    await game.tap('BtnSure');
    await game.see('LevelBox1');
    expect(record()).toMatchObject({ pve: { 1: { passCount: 1 } }, global: { max_level: 1, fightLevel: 0 } });
    expect(game.faults).toEqual([]);
  },
);
