/** One hit on the defensive wall. */
export interface WallHit {
  damage: number;
  /** The attacker's unique id, if there is one. */
  enemy?: number;
  closeCombat: boolean;
}

declare module '#main/core/events/MessageManager' {
  interface Messages {
    AttackDefensiveWall: [hit: WallHit];
    /** Emitted only in the phantom and Morv modes. */
    EnemyHPUpdate: [hp: { curr: number; max: number }];
  }
}
