/*
 * Declares the requests of the phantom battle, from fetching its state through start, progress and
 * end to the sweep. Replies that count as good update the player's phantom record; others leave it
 * unchanged. Progress requests are wrapped so that they work on a snapshot.
 */
import { gameRequest, type Id, noData, type RequestKind } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { player } from '#main/player/player';
import type { Reply } from '#main/player/records';

/** The player's progress against the phantom boss. */
export interface PhantomProgress {
  monsterId: string;
  uid: string;
  phatomData: { maxLevel: number; maxHarm: number; maxHp: number };
}

/** Sends and stores a copy, because the battle continues while the request is queued. */
const asItStands = <R>(kind: RequestKind<[PhantomProgress], R>): typeof kind => ({
  ...kind,
  // `phatomData` is spread separately because a shallow copy of the progress would still share
  // that object with the battle.
  f: ({ monsterId, uid, phatomData }, ...callbacks) =>
    kind.f({ monsterId, uid, phatomData: { ...phatomData } }, ...callbacks),
});

/** Only an explicit `r` of 0 counts as success. */
const isGood = ({ r }: Reply) => r === 0;

export const HttpCombatPhantomGetInfo = gameRequest(ProtoCmd.Task_Phantom_Info, noData, {
  update: 'none',
  read: (reply) => {
    if (isGood(reply)) player().hPhantom.parsersInitData(reply.phatom);
  },
});

export const HttpCombatPhantomStart = gameRequest(ProtoCmd.Task_Phantom_Start, noData, {
  update: 'none',
  // Reads the same reply field as the info request but passes it to the parser for a started
  // battle.
  read: (reply) => {
    if (isGood(reply)) player().hPhantom.parsersCombatStartData(reply.phatom);
  },
});

export const HttpCombatPhantomRecord = asItStands(
  gameRequest(ProtoCmd.Task_Phantom_Record, (progress: PhantomProgress) => ({ ...progress }), {
    update: 'none',
    // The second argument is the snapshot made by `asItStands`, so the stored figures match those
    // sent, even if the battle has moved on.
    read: (reply, { monsterId, phatomData }) => {
      if (!isGood(reply)) return;
      const { hPhantom } = player();
      hPhantom.updateProgress(monsterId, phatomData.maxLevel, phatomData.maxHarm, phatomData.maxHp);
      // A reply without a uid keeps the current one.
      if (reply.uid) hPhantom.uid = reply.uid;
    },
  }),
);

export const HttpCombatPhantomOver = asItStands(
  gameRequest(ProtoCmd.Task_Phantom_Over, (progress: PhantomProgress) => ({ ...progress }), {
    update: 'none',
    read: (reply) => {
      // A good reply may lack `phatom`; the record then stays as it is.
      if (isGood(reply) && reply.phatom) player().hPhantom.parsersInitData(reply.phatom);
    },
  }),
);

export const HttpCombatPhantomSweep = gameRequest(
  ProtoCmd.Task_Phantom_Sweep,
  (wanted: { monsterId: Id; maxLevel: number }) => wanted,
);
