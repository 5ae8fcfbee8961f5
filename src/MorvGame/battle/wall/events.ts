export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    /** Emitted for every blow against the wall, even one that does no damage. */
    OnEnemyWalkIntoWall: [];
    /** The wall has crumbled back to its next contact shape. */
    DamagedCityWalls: [];
  }
}
