/*
 * Routes a single quick-claim request to the function that does the claiming. The request's type
 * picks an entry from a fixed table, the player's title is checked against the privilege which
 * that entry names, and the entry's function then runs with the call and the level id. An unknown
 * type or too low a title is refused before anything is claimed.
 */
import { QuickClaim, quickClaimContracts } from '#main/net/contracts/quickClaims';
import { TitlePrivilege } from '#main/tables/hero/ExcelMPlayerTitleExcelData';
import { type Call, implement } from '#server/commands/command';
import { openLevelBoxes } from '#server/commands/pve';
import { family } from '#server/family';
import { collectAll } from '#server/player/studio';
import { demand, ReplyCode } from '#server/Refusal';
import { numberOf } from '#server/StaticTables';
import { claimDailyTasks } from '#server/tasks/regularTasks';

interface Claim {
  /** The `privilegeValue` of the title that grants it, if it needs one. */
  privilege?: number;
  claim(call: Call, levelId: number): void;
}

/** By the request's `type`. */
const claims: Readonly<Record<number, Claim>> = {
  [QuickClaim.LevelBoxes]: { claim: openLevelBoxes },
  [QuickClaim.DailyTasks]: { claim: claimDailyTasks },
  [QuickClaim.Workshops]: { privilege: 1, claim: collectAll },
};

const commands = implement(quickClaimContracts, {
  global_quickPicked: ({ type, levelId }, call) => {
    const kind = claims[type];
    demand(kind, ReplyCode.NotPossible, `There is no quick claim ${type}`);
    const title = call.tables
      .rows('PlayerTitle')
      .find(
        (row) =>
          numberOf(row.privilegeType) === TitlePrivilege.OneKeyPatrol &&
          numberOf(row.privilegeValue) === kind.privilege,
      );
    // Titles rank by id: if the row found has id 4, titles 4 and up pass and title 3 is refused.
    const isGranted = call.player.character.global.PlayerTitle >= numberOf(title?._id);
    demand(isGranted, ReplyCode.Locked, 'This claim needs a higher title');
    kind.claim(call, levelId);
  },
});

export default family({ commands });
