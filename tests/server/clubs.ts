// A small family with a shared collection, for testing the command framework.
import { join } from 'node:path';
import Database from 'libsql';
import { contract, reply } from '#main/net/contract';
import { RequestNames } from '#main/net/RequestNames';
import { flag, id, optional, whole } from '#main/net/shape';
import { implement } from '#server/commands/command';
import { Families } from '#server/Families';
import { type Family, family } from '#server/family';
import { findFamilies } from '#server/findFamilies';
import { demand, ReplyCode } from '#server/Refusal';
import { collection } from '#server/store/collection';
import { STORE_FILE } from '#server/store/openRecords';

export const clubs = collection<{ id: string; funds: number }>('clubs', {
  scores: ({ funds }) => ({ funds }),
});

const refuse = optional(flag);

const contracts = {
  club_found: contract({ refuse }, reply<{ id: string }>()),
  club_donate: contract({ id, count: whole(1), refuse }),
  club_info: contract({ id }, reply<{ funds: number }>()),
  club_disband: contract({ id }),
};

/** With `refuse`, a command does all its work and then refuses. */
export const clubFamily = family({
  commands: implement(contracts, {
    club_found: ({ refuse }, call) => {
      const club = call.shared(clubs).add((id) => ({ id, funds: 0 }));
      demand(!refuse, ReplyCode.NotPossible, 'Refused');
      return { id: club.id };
    },

    /** Moves diamonds from the player to the club. */
    club_donate: ({ id, count, refuse }, call) => {
      const club = call.shared(clubs).get(id);
      demand(club, ReplyCode.NotPossible, 'There is no such club');
      call.player.character.items['10001'].count -= count;
      club.funds += count;
      call.push(RequestNames.SYNC_PERMIT_FRIEND, { status: club.funds });
      call.announcements.add({ playerName: call.player.account, source: 1, category: 1, quality: count });
      demand(!refuse, ReplyCode.NotPossible, 'Refused');
      return {};
    },

    club_info: ({ id }, call) => ({ funds: call.shared(clubs).look(id)?.funds ?? 0 }),

    club_disband: ({ id }, call) => {
      call.shared(clubs).remove(id);
      return {};
    },
  }),
});

/** The game's families plus the given ones. */
export const familiesWith = async (...more: Family[]): Promise<Families> =>
  new Families([...(await findFamilies()).all, ...more]);

/** Runs SQL on the records of a stopped server. */
export function tamper(dataFolder: string, sql: string): void {
  const db = new Database(join(dataFolder, STORE_FILE));
  db.exec(sql);
  db.close();
}
