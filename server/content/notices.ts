/** A notice is shown at the login while it ends later than it began. */
export interface Notice {
  id: number;
  title: string;
  text: string;
  /** Seconds. */
  time: number;
  expiredTime: number;
}

export const notices: readonly Notice[] = [];
