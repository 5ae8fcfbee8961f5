/*
 * Tests the research event on the server alone, by sending commands as a logged-in player and
 * reading replies, codes and item counts. The helper researcher starts a server on the static
 * tables, moves its clock into the first edition and passes levels until the event is open or, on
 * request, just short of that. It also returns the key of the event's record, which the commands
 * expect as typ. Refusals are read as codes from post, and the tests compare item counts
 * afterwards to see what was charged.
 */
import { describe, expect, it } from 'vitest';
import { staticData } from '#bundles/excel/staticData';
import wheelTable from '#bundles/excel/tables/draws/SkillResearchWheelReward';
import { scrollOf } from '#bundles/excel/things/scrolls';
import { dice } from '#bundles/scenes/backdrop';
import { DAY, HOUR } from '#main/core/time/seconds';
import { EVENT_OVER, type ResearchRecord } from '#main/net/contracts/calendar';
import { ProductType } from '#main/net/contracts/orders';
import type { WheelResult } from '#main/net/contracts/research';
import { Item } from '#main/player/items/Item';
import { nextRun } from '#server/events/schedule';
import { ReplyCode } from '#server/Refusal';
import { buyProduct } from '#tests/recharge/buy';
import { startServer, TestPlayer } from '#tests/server/play';

const SKILL = 101;
const DRAW = 'task_drawSkillResearchWheel';
const EDITION = 601001;

/** A player an hour into a run of the first edition. */
async function researcher(level = 17) {
  const roll = dice(1);
  // The server's chance is a whole number below count, so the roll is floored.
  const server = await startServer({ tables: staticData(), chance: (count) => Math.floor(roll(0, count)) });
  // The loop is done when the next run to come is the edition after the wanted one, which means
  // that the clock stands an hour inside the wanted one.
  do server.clock.set(nextRun('research', server).start + HOUR);
  while (nextRun('research', server).edition !== EDITION + 1);
  const ann = await TestPlayer.logIn(server);
  await ann.do('pve_quick_pass', { levelId: level });
  const records = (await ann.character()).tasks.CustomActivity;
  const typ = Object.keys(records).find((key) => key.startsWith('research'))!;
  return { server, ann, typ };
}

describe('the research wheel', () => {
  it('follows the displayed odds, keeps its guarantee, grants what it drew and stops at the limit', async () => {
    const { ann, typ } = await researcher();
    await ann.do('task_selectSkillResearch', { typ, skillId: SKILL });
    // One ticket more than the limit of 1000 draws, so the refusal at the end can't come from a
    // lack of tickets.
    await ann.give({ [Item.researchTickets]: 1001 });
    const scrolls = await ann.count(scrollOf(SKILL));
    const slots = wheelTable.rows.filter(({ templateId }) => templateId === EDITION);
    const grand = slots.at(-1)!._id;
    const drawn: string[] = [];
    let record!: ResearchRecord;
    for (let i = 0; i < 10; i++) {
      const reply = await ann.do(DRAW, { typ, count: 100 });
      drawn.push(...(reply.WheelList as WheelResult[]).map(({ id }) => id));
      record = reply.SkillResearch as ResearchRecord;
    }

    let misses = 0;
    // Walks the draws in order and counts those since the last grand prize. After nine misses the
    // tenth must be the grand prize, and such forced wins are left out, because they would distort
    // the comparison with the displayed odds.
    const byChance = drawn.filter((id) => {
      const isDue = misses === 9;
      if (isDue) expect(id).toBe(grand);
      misses = id === grand ? 0 : misses + 1;
      return !isDue;
    });
    expect(record).toMatchObject({ DrawCount: misses, DrawTotalCount: 1000 });
    for (const { _id, weight } of slots) {
      // Weights are parts of 10,000. A slot of weight 1000 over 900 chance draws would be expected
      // 90 times, and with a tolerance of five times the root of that, about 47, an honest
      // deviation hardly ever fails.
      const mean = (byChance.length * weight) / 10_000;
      const hits = byChance.filter((id) => id === _id).length;
      expect(Math.abs(hits - mean)).toBeLessThan(5 * Math.sqrt(mean));
    }
    const prizes = drawn.map((id) => slots.find(({ _id }) => _id === id)!.reward[0]);
    // Only prizes with a replace field are paid in scrolls of the chosen skill, so the others add
    // nothing to the expected count.
    const won = prizes.reduce((sum, prize) => sum + ('replace' in prize ? prize.count : 0), 0);
    expect(await ann.count(scrollOf(SKILL))).toBe(scrolls + won);
    expect((await ann.post(DRAW, { typ, count: 1 })).r).toBe(ReplyCode.UsedUp);
    expect(await ann.count(Item.researchTickets)).toBe(1);
  });

  it('refuses what the screen would not send, and charges nothing for it', async () => {
    const { ann, typ } = await researcher();
    await ann.give({ [Item.researchTickets]: 2 });
    const diamonds = await ann.count(Item.diamonds);
    // The data is spread after typ, so a case can send a different event key.
    const codeOf = async (command: string, data: object) => (await ann.post(command, { typ, ...data })).r;
    // Has to come before the skill is chosen, since the missing choice is the reason for this
    // refusal.
    expect(await codeOf(DRAW, { count: 1 })).toBe(ReplyCode.NotPossible);
    expect(await codeOf('task_selectSkillResearch', { skillId: 164 })).toBe(ReplyCode.NotPossible);
    await ann.do('task_selectSkillResearch', { typ, skillId: SKILL });
    // Two tickets don't cover a hundred draws, and the server must refuse instead of taking
    // diamonds for the rest. The last check confirms that both counts are unchanged.
    expect(await codeOf(DRAW, { count: 100 })).toBe(ReplyCode.NotEnough);
    expect(await codeOf(DRAW, { count: 1, typ: 'research_0' })).toBe(EVENT_OVER);
    expect(await codeOf('task_pickSkillResearchActivity', {})).toBe(ReplyCode.Locked);
    const tooHigh = { SkillResearchLvId: `${EDITION}08`, isFree: 1 };
    expect(await codeOf('task_pickSkillResearchLv', tooHigh)).toBe(ReplyCode.Locked);
    expect([await ann.count(Item.researchTickets), await ann.count(Item.diamonds)]).toEqual([2, diamonds]);
  });
});

describe('the research packs', () => {
  const FREE = { id: 601001, count: 1 };

  it('are limited in each run and not sold between runs', async () => {
    const { server, ann } = await researcher();
    const buy = async (player: TestPlayer, id = 601002) =>
      (await buyProduct(player, ProductType.SkillResearchShop, id)).r;
    await ann.do('global_shopNewExchange', FREE);
    expect((await ann.post('global_shopNewExchange', FREE)).r).toBe(ReplyCode.UsedUp);
    // The purchases run one after another, because each await finishes before the next element
    // starts. Three are allowed and the fourth meets the limit.
    expect([await buy(ann), await buy(ann), await buy(ann), await buy(ann)]).toEqual([
      0,
      0,
      0,
      ReplyCode.UsedUp,
    ]);
    expect(await buy(ann, 6021002)).toBe(ReplyCode.NotPossible);
    // The free pack gives 1 ticket and the three paid ones give 5 each.
    expect(await ann.count(Item.researchTickets)).toBe(16);

    // A week later the run is over and nothing is sold. After another week the next run is open,
    // and its limits start afresh, the free pack included. The player logs in again after each
    // jump.
    server.clock.advance(7 * DAY);
    expect(await buy(await TestPlayer.logIn(server), 601003)).toBe(EVENT_OVER);
    server.clock.advance(7 * DAY);
    const again = await TestPlayer.logIn(server);
    await again.do('global_shopNewExchange', FREE);
    expect(await buy(again)).toBe(0);
  });

  it('are closed below the unlock level', async () => {
    // Level 16 is one short of the 17 that the other tests use, which pins the boundary.
    const { ann } = await researcher(16);
    expect((await ann.post('global_shopNewExchange', FREE)).r).toBe(ReplyCode.Locked);
  });
});
