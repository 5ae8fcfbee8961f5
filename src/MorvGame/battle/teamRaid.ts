import { features } from '#main/core/features';
import { RaidRole } from '#main/net/contracts/raid';

/** The inviter of a raid and, unless it is entered alone, the partner. */
export interface RaidPlayers {
  readonly inviteName: string;
  readonly inviteAvatar: string | number;
  readonly inviteFrame: string | number;
  readonly beInviteName?: string;
  readonly beInviteAvatar?: string | number;
  readonly beInviteFrame?: string | number;
}

type BuffColumn = 1 | 2 | 3 | 4;

/** What a battle needs from the team raid. */
export interface TeamRaidLink {
  readonly isTeam: boolean;
  readonly identity: RaidRole | undefined;
  readonly buffId: string;
  /** Seconds between two team skills. */
  readonly teamraidSkillcd: number;
  /** Total damage by skill id. */
  readonly eliteDmg: Readonly<Record<number, number>>;
  readonly gmPass: boolean;
  readonly isPartnerAway: boolean;
  /** The room, while the player is in one. */
  readonly TeamRaidInfo?: RaidPlayers;
  getBuffType(buffId: number, index?: BuffColumn): number;
  /** Returns the health of the elites on the field, in the form that the partner expects. */
  getEliteMonsterHp(): unknown;
  killBoss(index: number): void;
  leaveForOtherBattle(): void;
  sendData(json: string): void;
  useSkill(): void;
}

declare module '#main/core/features' {
  interface Features {
    teamRaid: TeamRaidLink;
  }
}

/** Whether a partner fights on the wall too. */
export function isTeam(): boolean {
  return features.teamRaid.isTeam;
}

/** False only for the guest of a team raid. */
export function isHost(): boolean {
  return !isTeam() || features.teamRaid.identity === RaidRole.Owner;
}

/** Returns a value of the team's buff if the team has that buff, else 0. */
export function getBuffType(buffId: number, index: BuffColumn = 1): number {
  return features.teamRaid.getBuffType(buffId, index);
}
