/*
 * Runs the glyph commands: unlocking and levelling glyphs for a price, placing them in the three
 * slots of a plan, and turning cores into a better one. The state is the character's lineup
 * record, in which `lineupList` holds the level of each glyph and `lineupPlan` refers to glyphs by
 * number. Commands reach it through `openLineup` or `openPlan`, which apply the level gate first,
 * then change it in place and mostly return the changed part.
 */
import { CORE_TYPE, CORES_PER_SYNTHESIS, lineupContracts } from '#main/net/contracts/lineup';
import { PLANS } from '#main/player/equipment/EquipConst';
import type { LineupPlan, LineupRecord } from '#main/player/records';
import { type Call, implement, type World } from '#server/commands/command';
import { family } from '#server/family';
import { demandLevel } from '#server/player/guards';
import { grant, pay } from '#server/player/items';
import { keyed } from '#server/player/keyed';
import { checkName } from '#server/player/names';
import { demandPlan } from '#server/player/plans';
import { demand, ReplyCode } from '#server/Refusal';
import { numberOf } from '#server/StaticTables';

/**
 * Slot ids count from 1, so a command looks up `SLOTS[slotId - 1]`; slot 3 is at index 2. The
 * lookup also gives the literal type that a plan's keys need.
 */
const SLOTS = [1, 2, 3] as const;

function openLineup(call: Call): LineupRecord {
  demandLevel(call, call.tables.setting('Lineup_open', 0));
  return call.player.character.lineup;
}

/**
 * Returns the plan itself and not a copy, so what a caller assigns to it lands in the player's
 * record.
 */
function openPlan(call: Call, planId: number): LineupPlan {
  demandPlan(call.player, call, planId);
  return openLineup(call).lineupPlan[planId];
}

/** Charges for a level of a glyph and sets it. */
function raise(call: Call, glyphId: string, level: number): Pick<LineupRecord, 'lineupList'> {
  const { lineupList } = openLineup(call);
  const glyph = call.tables.row('Lineup', glyphId);
  demand(glyph, ReplyCode.NotPossible, `There is no glyph ${glyphId}`);
  demand(call.player.character.skills.list[String(glyph.skillID)], ReplyCode.Locked, 'Its skill is locked');
  // The price column is named after the level to reach: going from 4 to 5 reads `consum5`. A glyph
  // without that column has no such level.
  const cost = call.tables.row('LineupLevel', glyphId)?.[`consum${level}`];
  demand(cost, ReplyCode.AtHighest, 'The glyph is at its highest level');
  // Payment comes before the new level is written, so if it throws, the glyph stays as it was.
  pay(call, [{ id: String(cost.id), count: numberOf(cost.count) }]);
  lineupList[glyphId] = { isUnLock: true, level };
  return { lineupList };
}

/** Returns the cores of the next quality. Five of one core give the same glyph's; a mix gives any. */
function synthesisResults({ tables }: World, coreIds: readonly string[]): string[] {
  const cores = tables.rows('Item').filter(({ type }) => numberOf(type) === CORE_TYPE);
  const ofQuality = (quality: number) =>
    cores.filter((core) => numberOf(core.quality) === quality).map(({ _id }) => String(_id));
  const quality = tables.number('Item', coreIds[0], 'quality');
  const peers = ofQuality(quality);
  // The first core sets the quality. The others must be in the same list, which also refuses ids
  // that are no cores at all.
  const isValid = coreIds.every((id) => peers.includes(id));
  demand(isValid, ReplyCode.NotPossible, 'Synthesis takes cores of one quality');

  const better = ofQuality(quality + 1);
  if (coreIds.length > 1) return better;
  // Turns each glyph's row of level costs into the list of item ids it asks for. Cells that aren't
  // costs become empty text.
  const coresOfGlyphs = tables
    .rows('LineupLevel')
    .map((costs) => Object.values(costs).map((cost) => (typeof cost === 'object' ? String(cost.id) : '')));
  // A core that no glyph asks for leaves this list empty, so there is no result and the caller
  // refuses.
  const own = coresOfGlyphs.find((ids) => ids.includes(coreIds[0])) ?? [];
  return better.filter((id) => own.includes(id));
}

export const lineupCommands = implement(lineupContracts, {
  lineup_unLock: ({ lineupId }, call) => {
    const isUnlocked = openLineup(call).lineupList[lineupId]?.isUnLock;
    demand(!isUnlocked, ReplyCode.NotPossible, `Glyph ${lineupId} is unlocked already`);
    return raise(call, lineupId, 1);
  },

  lineup_levelUp: ({ lineupId }, call) => {
    const glyph = openLineup(call).lineupList[lineupId];
    demand(glyph?.isUnLock, ReplyCode.NotOwned, `Glyph ${lineupId} is locked`);
    return raise(call, lineupId, glyph.level + 1);
  },

  lineup_useLineup: ({ planId, lineupId, slotId }, call) => {
    const { lineupList, lineupPlan } = openLineup(call);
    const plan = openPlan(call, planId);
    demand(lineupList[lineupId]?.isUnLock, ReplyCode.NotOwned, `Glyph ${lineupId} is locked`);
    // Plans store the glyph as a number while the request has text, hence the conversion. The
    // target slot is skipped: a glyph in slot 2 can be set there again, but not in slot 3.
    const isElsewhere = SLOTS.some((slot) => slot !== slotId && String(plan[slot]?.lineupId) === lineupId);
    demand(!isElsewhere, ReplyCode.InUse, `Glyph ${lineupId} is in another slot`);
    plan[SLOTS[slotId - 1]] = { lineupId: Number(lineupId) };
    return { lineupPlan };
  },

  // Slot 1 can be emptied too: clients replace a glyph by removing it first.
  lineup_removeLineup: ({ planId, slotId }, call) => {
    openPlan(call, planId)[SLOTS[slotId - 1]] = {};
    return { lineupPlan: call.player.character.lineup.lineupPlan };
  },

  lineup_selectPlan: ({ planId }, call) => {
    demandPlan(call.player, call, planId);
    openLineup(call).selectPlan = planId;
  },

  lineup_setPlanName: ({ planId, name }, call) => {
    checkName(name);
    openPlan(call, planId).name = name.trim();
    return { lineupPlan: call.player.character.lineup.lineupPlan };
  },

  lineup_coreSynthetic: ({ coreIds }, call) => {
    openLineup(call);
    const costs = Object.entries(coreIds).map(([id, count]) => ({ id, count }));
    // The request maps core ids to counts, so three of one core and two of another make five.
    const total = costs.reduce((sum, { count }) => sum + count, 0);
    demand(
      total === CORES_PER_SYNTHESIS,
      ReplyCode.NotPossible,
      `Synthesis takes ${CORES_PER_SYNTHESIS} cores`,
    );
    // Worked out before the payment, so a refusal for the highest quality costs no cores.
    const results = synthesisResults(call, Object.keys(coreIds));
    demand(results.length > 0, ReplyCode.AtHighest, 'These cores have the highest quality');
    pay(call, costs);
    grant(call, [{ id: results[call.chance(results.length)], count: 1 }]);
  },
});

export default family({
  commands: lineupCommands,
  blank: {
    character: {
      lineup: { lineupList: {}, lineupPlan: keyed(PLANS, () => ({ 1: {}, 2: {}, 3: {} })), selectPlan: 1 },
    },
  },
});
