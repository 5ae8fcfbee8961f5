export {};

declare module '#main/core/events/MessageManager' {
  interface Messages {
    /** Closes every open panel. */
    CLOSEPREFAB: [];
    /** Also closes the panels on the UI layer. */
    PrepareToTeamraidBattle: [raid: { level: number }];
    OnUIMgrCmotCloseDrag: [];
    OnUIMgrCmotOpenGM: [];
    OnUIMgrCmotCloseGM: [];
    UIMgrCmptShow401: [];
    UIMgrCmptShow409: [];
    OnUIMgrCmptSetMaxPass: [result: { maxPass: boolean }];
    /** Adds these amounts to the wall of the running battle. */
    WallGSet: [change: { hp: number; shield: number }];
    PerformingFinished: [];
  }
}

declare module '#engine/EventBus' {
  interface GameEvents {
    /** Emitted after the new day's player record has been applied and the managers have read it. */
    newDay: [];
    hideLoading2: [];
  }
}
