import { expect, it, onTestFinished } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import { Item } from '#server/player/Item';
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

/** Answers the battle's screens with real touches until a node is on screen. */
async function playUntil(game: GamePage, wanted: string): Promise<void> {
  for (;;) {
    expect(game.faults).toEqual([]);
    const nodes = await game.nodes();
    if (nodes.some(({ name }) => name === wanted)) return;
    const [answer] = ANSWERS.flatMap((end) => nodes.filter(({ path }) => path.endsWith(`/${end}`)));
    if (answer) {
      const { x, y, width, height } = answer.box;
      await game.page.touchscreen.tap(x + width / 2, y + height / 2);
    }
    await game.page.waitForTimeout(500);
  }
}

it.skipIf(!findBrowser())(
  'a new player wins the first level in the built game, reloading the page on the way',
  { timeout: 600_000 },
  async () => {
    ensureBuilt();
    const browser = await openBrowser();
    onTestFinished(() => browser.close());
    const server = await startServer({ tables: staticData(), client: BUILT, developer: false });
    const record = () => server.realms.get(1)!.find('ann')!.character;
    const game = await GamePage.open(browser, 180);
    await game.page.goto(server.url);
    await game.logIn('ann');
    await game.tap('BtnStart');
    await playUntil(game, 'CardSelect');
    const stamina = record().items[Item.stamina].count;

    await game.page.reload();
    await game.tap('startGame');
    await game.see('CardSelect');
    expect(record().items[Item.stamina].count).toBeGreaterThanOrEqual(stamina);

    await playUntil(game, 'CombatVictoryUI');
    await playUntil(game, 'BtnSure');
    await game.page.waitForTimeout(2000);
    await game.tap('BtnSure');
    await game.reach('BtnStart');
    await game.see(/第2关/);
    expect(record()).toMatchObject({ pve: { 1: { passCount: 1 } }, global: { max_level: 1, fightLevel: 0 } });
    expect(game.faults).toEqual([]);
  },
);
