import { expect, it, onTestFinished } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import type { NodeInfo } from '#engine/inspect';
import { guide } from '#main/lang/codeTexts/guide';
import { Item } from '#main/player/items/Item';
import type { ServerClock } from '#server/ServerClock';
import { startServer } from '#tests/server/play';
import { findBrowser, openBrowser } from '#tools/browser';
import { BUILT, ensureBuilt } from '#tools/ensureBuilt';
import { GamePage } from '#tools/GamePage';

/** What a newcomer taps, the most pressing first: the guide's hand and words, then whatever a screen offers. */
const ANSWERS = [
  'Hands/Gesture',
  'TextPrompt2/panel',
  'TextPrompt2x/panel',
  'CardSelect/CardList/CardItem02',
  'CardBox/Layout/BtnRefresh',
  'CardBox/skip',
  'CombatWheelUI/BtnSure',
  'CloseNote',
  'BtnSure',
  'closeBtn',
];

/** Seconds of the game between two looks at the screen, and the most looks that a stretch of play may take. */
const STRIDE = 2;
const MOST_STRIDES = 400;

const STRONG_GEAR = 50;
const STRONG_WALL = 10;

const at = (nodes: NodeInfo[], end: string) => nodes.findLast(({ path }) => path.endsWith(`/${end}`));

/** Does only what the screen asks for, with real touches. */
class Newcomer {
  /** The texts of the guide, in the order of their first showing. */
  readonly told = new Set<string>();

  constructor(
    private readonly game: GamePage,
    private readonly clock: ServerClock,
  ) {}

  /** Plays until a node is on screen. The server's clock keeps pace. */
  async playUntil(wanted: string): Promise<void> {
    const { game } = this;
    for (let stride = 0; stride < MOST_STRIDES; stride++) {
      this.clock.advance(STRIDE);
      await game.fastForward(STRIDE);
      expect(game.faults).toEqual([]);
      const nodes = await game.nodes();
      for (const { path, text } of nodes) if (text && path.includes('/LayerGuide/')) this.told.add(text);
      if (at(nodes, wanted)) return;
      await this.answer(nodes);
    }
    throw new Error(`${wanted} never came; the guide last said "${[...this.told].at(-1)}"`);
  }

  private async answer(nodes: NodeInfo[]): Promise<void> {
    if (at(nodes, 'Gesture/Hold')) {
      // The hand can be there without the mask, whose hole lies over what it drags, and without its target.
      const [hole, target] = ['Hole', 'Guide5001Target'].map((end) => at(nodes, end));
      if (hole && target) await this.game.drag(hole, target);
      return;
    }
    const [answer] = ANSWERS.flatMap((end) => at(nodes, end) ?? []);
    if (answer) await this.game.tapOn(answer);
  }
}

it.skipIf(!findBrowser())(
  'the built game leads from an empty account to the second battle, with a reload on the way',
  { timeout: 900_000 },
  async () => {
    ensureBuilt();
    const browser = await openBrowser();
    onTestFinished(() => browser.close());
    const server = await startServer({ tables: staticData(), client: BUILT, developer: false });
    const realm = server.realms.get(1)!;
    const record = () => realm.find('ann')!.character;
    const game = await GamePage.open(browser, 180);
    const ann = new Newcomer(game, server.clock);
    await game.controlFrames();
    await game.page.goto(server.url);
    await game.logIn('ann');
    await game.tap('BtnSkip');
    await game.tap('BtnChallenge');
    await game.see('CombatArea');
    await ann.playUntil('CardSelect');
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

    await ann.playUntil('LevelBox1');
    await ann.playUntil('CombatArea');
    expect(record()).toMatchObject({
      pve: { 1: { passCount: 1, pickReward1: true } },
      global: { max_level: 1, fightLevel: 2 },
    });
    const lessons = [
      'guide_dialog_3003_1',
      'guide_monster_note',
      'wallguide_2',
      'guide_skill_card_note',
      'guide_level_box',
      'guide_next_level',
    ] as const;
    expect([...ann.told]).toEqual(expect.arrayContaining(lessons.map((key) => guide[key][0])));
    expect(game.faults).toEqual([]);
  },
);
