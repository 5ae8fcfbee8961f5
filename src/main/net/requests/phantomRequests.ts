import { gameRequest, type Id, type RequestKind } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { player } from '#main/net/requestContext';
import type { PhantomPart, Reply } from '#main/player/records';

/** How far the player got against the phantom boss. */
export interface PhantomProgress {
  monsterId: string;
  uid: string;
  phatomData: { maxLevel: number; maxHarm: number; maxHp: number };
}

type Answer = Reply & { phatom?: PhantomPart; uid?: string };

/** Sends and remembers a copy: the battle goes on while the request waits. */
const asItStands = (kind: RequestKind<[PhantomProgress], Answer>): typeof kind => ({
  ...kind,
  f: ({ monsterId, uid, phatomData }, ...callbacks) =>
    kind.f({ monsterId, uid, phatomData: { ...phatomData } }, ...callbacks),
});

/** Only an answer that says so itself is taken for good. */
const isGood = ({ r }: Answer) => r === 0;

export const HttpCombatPhantomGetInfo = gameRequest<[], Answer>(ProtoCmd.Task_Phantom_Info, undefined, {
  update: 'none',
  read: (reply) => {
    if (isGood(reply)) player().hPhantom.parsersInitData(reply.phatom!);
  },
});

export const HttpCombatPhantomStart = gameRequest<[], Answer>(ProtoCmd.Task_Phantom_Start, undefined, {
  update: 'none',
  read: (reply) => {
    if (isGood(reply)) player().hPhantom.parsersCombatStartData(reply.phatom!);
  },
});

export const HttpCombatPhantomRecord = asItStands(
  gameRequest(ProtoCmd.Task_Phantom_Record, (progress) => ({ ...progress }), {
    update: 'none',
    read: (reply, { monsterId, phatomData }) => {
      if (!isGood(reply)) return;
      const { hPhantom } = player();
      hPhantom.updateProgress(monsterId, phatomData.maxLevel, phatomData.maxHarm, phatomData.maxHp);
      if (reply.uid) hPhantom.uid = reply.uid;
    },
  }),
);

export const HttpCombatPhantomOver = asItStands(
  gameRequest(ProtoCmd.Task_Phantom_Over, (progress) => ({ ...progress }), {
    update: 'none',
    read: (reply) => {
      if (isGood(reply) && reply.phatom) player().hPhantom.parsersInitData(reply.phatom);
    },
  }),
);

export const HttpCombatPhantomSweep = gameRequest<[{ monsterId: Id; maxLevel: number }], Answer>(
  ProtoCmd.Task_Phantom_Sweep,
  (wanted) => wanted,
  { update: 'none' },
);
