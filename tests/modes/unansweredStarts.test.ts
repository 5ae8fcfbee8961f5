/*
 * Checks what becomes of a battle start that the server has booked or never received while the
 * client got no answer. The tests lose chosen posts, begin again, and compare stamina or phantom
 * attempts in the server's record with a value read beforehand. A lost start that was charged must
 * pay for the next battle of its kind, and only a retreat, a closed page or a lost trace of it
 * makes the player pay again.
 */
import { describe, expect, it } from 'vitest';
import { Combat } from '#game/battle/Combat';
import { openBossInfo } from '#game/modes/phantom/BossInfoView';
import { Item } from '#main/player/items/Item';
import { ItemManager } from '#main/player/items/ItemManager';
import { SPlayer } from '#main/player/SPlayer';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import { clearCombatKeys } from '#main/ui/combatKeys';
import type { World } from '#server/commands/command';
import type { PlayerState } from '#server/player/PlayerState';
import { refreshPhantom } from '#server/player/phantom';
import { enterCity, type Fight, startFight } from '#tests/battle/fight';
import { press } from '#tests/battle/screens/controls';
import { tap } from '#tests/engine/headless';
import { countOf, losePosts, retreat } from '#tests/modes/modes';
import { hasBegun, type Mode, requestBattle } from '#tools/battle/staging';

const LEVEL = 3;
/** Costs more energy. */
const LATER_LEVEL = 40;

const staminaOf = ({ record }: Fight) => countOf(record, Item.stamina);
const costOf = (level: number) => ExcelMLevel.Inst.getDataById(level)!.psCost;
const attemptsOf = ({ record }: Fight) => record.character.tasks.phatom.count;

/** Sweeps need a tier that was reached today. */
function reachTiers(player: PlayerState, world: World): void {
  // The refresh comes first, so that the tier is set on the monster list it leaves behind.
  refreshPhantom(player, world);
  Object.values(player.character.tasks.phatom.monsterList)[0].maxLevel = 9;
}

async function begin(fight: Fight, mode: Mode = 'campaign', level = LEVEL): Promise<void> {
  requestBattle(mode, level);
  await fight.eventually(hasBegun);
}

/**
 * Leaves the running battle and reloads, so that the next `begin` starts from a newly loaded
 * client.
 */
async function giveUp(fight: Fight): Promise<void> {
  retreat();
  fight.run(3);
  await fight.reload();
}

/** The server has charged for the battle, but its answer is lost, and it can't be asked. */
async function startInVain(fight: Fight, mode: Mode = 'campaign', level = LEVEL): Promise<void> {
  // The city asks after the phantom, too.
  fight.run(1);
  const [start, question] =
    mode === 'campaign'
      ? ['pve_game_start', 'global_get_character']
      : ['task_phatom_start', 'task_phatom_info'];
  // A lost 'reply' means that the server has already handled the start. The question is lost as a
  // 'request', so it doesn't even arrive, and the client stays in doubt about the charge.
  losePosts(fight, start, 'reply');
  losePosts(fight, question, 'request');
  requestBattle(mode, level);
  await fight.eventually(() => fight.isInCity);
  fight.line.lose(question);
}

describe('a level that was paid for unheard', () => {
  async function payUnheard() {
    const fight = await enterCity({ player: 'advanced' });
    const before = staminaOf(fight);
    await startInVain(fight);
    // Makes sure that the lost start was really charged, or the tests below would prove nothing.
    expect(staminaOf(fight)).toBe(before - costOf(LEVEL));
    return { fight, before };
  }

  it.each([
    ['at once', 0],
    ['when the record has come', 15],
  ])('is fought at the next tap %s, and costs again after a retreat', async (_, seconds) => {
    const { fight, before } = await payUnheard();
    fight.run(seconds);
    // The first battle uses the payment of the lost start, so one cost is missing in all. The
    // retreat ends that claim, and the second battle is charged anew: two costs are missing.
    for (const paid of [1, 2]) {
      await begin(fight);
      expect(staminaOf(fight)).toBe(before - paid * costOf(LEVEL));
      await giveUp(fight);
    }
  });

  it('gives its energy back when the player fights another instead', async () => {
    const { fight, before } = await payUnheard();
    // With the question lost once more, the first request for the other level ends in the city,
    // and `begin` has to ask for it again.
    losePosts(fight, 'global_get_character', 'request');
    requestBattle('campaign', LATER_LEVEL);
    await fight.eventually(() => fight.isInCity);
    await begin(fight, 'campaign', LATER_LEVEL);
    // Only the cost of level 40 may be missing. If the cost of level 3 were missing as well, the
    // unheard payment would not have been returned.
    expect([Combat.model.level, staminaOf(fight)]).toEqual([LATER_LEVEL, before - costOf(LATER_LEVEL)]);
    expect(ItemManager.Instance.GetItemCount(Item.stamina)).toBe(staminaOf(fight));
  });

  it('is fought although it took the last energy', async () => {
    // The player owns exactly the price of one battle, so the lost start leaves 0 and a second
    // charge could not be paid.
    const fight = await enterCity({ items: { [Item.stamina]: costOf(LEVEL) } });
    await startInVain(fight);
    fight.run(10);
    tap('BtnStartGame');
    await fight.eventually(hasBegun);
    expect(staminaOf(fight)).toBe(0);
  });

  it('waits while the player fights in another mode', async () => {
    const { fight, before } = await payUnheard();
    await begin(fight, 'abyss');
    await giveUp(fight);
    await begin(fight);
    // Still one cost: neither the abyss battle nor the retreat from it uses up the paid level.
    expect(staminaOf(fight)).toBe(before - costOf(LEVEL));
  });
});

it('a level that was begun on another device costs again here', async () => {
  const fight = await startFight();
  const left = staminaOf(fight);
  // `left` already lacks the first battle's cost. Without the combat keys the reloaded client
  // can't claim that battle as its own, so a second full cost is due.
  clearCombatKeys();
  await fight.reload();
  await begin(fight);
  expect(staminaOf(fight)).toBe(left - costOf(LEVEL));
});

describe('an attempt at the phantom that was spent unheard', () => {
  it.each([
    ['tap', (fight: Fight) => fight.run(1)],
    ['login', (fight: Fight) => fight.reload()],
  ])('is fought at the next %s, and closing the page then loses it', async (_, goOn) => {
    const fight = await enterCity({ mode: 'phantom' });
    const before = attemptsOf(fight);
    await startInVain(fight, 'phantom');
    await goOn(fight);
    // With 5 attempts before, the lost start leaves 4 and the first battle keeps it at 4. The
    // reload gives that battle up without a retreat, so the second one leaves 3. The client's
    // count has to agree with the server's.
    for (const spent of [1, 2]) {
      await begin(fight, 'phantom');
      expect([attemptsOf(fight), SPlayer.Inst.hPhantom.count]).toEqual([before - spent, before - spent]);
      await fight.reload();
    }
  });

  it('is fought although it was the last', async () => {
    const fight = await enterCity({
      mode: 'phantom',
      // One attempt is left, so the lost start brings the count to 0 and the entry button has to
      // work with none remaining.
      build: ({ character }) => Object.assign(character.tasks.phatom, { count: 1 }),
    });
    await startInVain(fight, 'phantom');
    fight.run(1);
    openBossInfo();
    fight.run(1);
    press(fight, 'Bottom/Panel/BtnEntry');
    await fight.eventually(hasBegun);
    expect(attemptsOf(fight)).toBe(0);
  });

  it.each([
    ['at once', 0],
    ['after a sweep', 1],
  ])('is not taken for the one before, whose page was closed, %s', async (_, swept) => {
    const fight = await startFight({ mode: 'phantom', build: reachTiers });
    const left = attemptsOf(fight);
    await fight.reload();
    // Here the start is lost on its way out, so the server books nothing and `left` must stay as
    // it was.
    losePosts(fight, 'task_phatom_start', 'request');
    if (swept) losePosts(fight, 'task_phatom_info', 'request');
    requestBattle('phantom', LEVEL);
    // Waiting for either outcome lets a battle that wrongly begins fail the next expectation
    // instead of running out of time.
    await fight.eventually(() => fight.isInCity || hasBegun());
    expect([fight.isInCity, attemptsOf(fight)]).toEqual([true, left]);
    const { monsterId } = SPlayer.Inst.hPhantom;
    if (swept) fight.line.request('task_phatom_sweep', { monsterId });
    await begin(fight, 'phantom');
    // A sweep spends an attempt, too: from 5, the battle leaves 4 at once, or 3 after a sweep.
    expect(attemptsOf(fight)).toBe(left - swept - 1);
  });
});
