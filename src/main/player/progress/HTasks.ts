import type { TasksPart } from '#main/player/records';

/** Task records kept outside the task manager. */
export class HTasks {
  /** The team raid whose room the player was in. */
  readonly TeamRaid: TasksPart['TeamRaid'] | undefined;

  constructor(part?: Partial<TasksPart>) {
    this.TeamRaid = part?.TeamRaid;
  }
}
