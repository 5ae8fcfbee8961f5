/*
 * Sends a raid command over the socket and turns a refusal code into a toast before the caller
 * gets the reply. Codes are looked up under the command's name, because each command has its own
 * group of refusals. The callback gets refused replies as well, so a caller that needs success
 * must check r itself.
 */
import type { TextKey } from '#main/lang/TextKey';
import type { DataOf, ReplyOf, SocketCommandName } from '#main/net/contract';
import { RaidRefusal } from '#main/net/contracts/raid';
import { NetworkClient } from '#main/net/NetworkClient';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

const { create, join, permit, start } = RaidRefusal;

/** The toasts of refusals, by request and code. */
const TOASTS: Readonly<Partial<Record<SocketCommandName, Record<number, TextKey>>>> = {
  pvp_teamRaidCreateRoom: {
    [create.noSuchRaid]: 'teamraidnoexist',
    [create.locked]: 'teamraidcond',
    [create.noItems]: 'NoItem',
  },
  pvp_teamRaidJoinRoom: {
    [join.gone]: 'teamraidnoexist',
    [join.offline]: 'teamraidbzx',
    [join.noStamina]: 'NoPower',
    [join.locked]: 'teamraidcond',
    [join.full]: 'teamraidfull',
    [join.noTicket]: 'raid_noTicket',
  },
  pvp_teamRaidPermitInvite: {
    [permit.gone]: 'teamraidnone',
    [permit.expired]: 'yqgq',
    [permit.noStamina]: 'NoPower',
    [permit.locked]: 'teamraidnone',
    [permit.full]: 'teamraidfull',
    [permit.noTicket]: 'raid_noTicket',
  },
  pvp_teamRaidStart: {
    [start.gone]: 'teamraidnoexist2',
    [start.offline]: 'teamraidbzx',
    [start.closed]: 'morvtip06',
    [start.noItems]: 'NoItem',
    [start.partnerLacksItems]: 'raid_partnerLacksItems',
  },
};

/** Sends over the long connection. A refusal shows its toast, if it has one, and is passed on too. */
export function request<C extends SocketCommandName>(
  name: C,
  data: DataOf<C>,
  done: (reply: ReplyOf<C>) => void,
): void {
  const onReply = (reply: ReplyOf<C>) => {
    // A command without a table, or a code without an entry, gives undefined and no toast. A start
    // refused with start.closed shows 'morvtip06', and then done receives that same reply.
    const toast = TOASTS[name]?.[reply.r];
    if (toast) TipsMgr.show(toast);
    done(reply);
  };
  NetworkClient.DoRequest(name, data, onReply, false);
}
