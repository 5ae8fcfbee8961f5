import type { Node } from '#engine/Node';

declare module '#main/core/events/MessageManager' {
  interface Messages {
    HideTopPlayerNode: [isShown: boolean];
    /** Emitted when the city is asked to switch to this page. */
    update_attack_img: [page: string];
    MainUIHasBeenHidden: [];
    PlotClosed: [];
    TeamRaidOpen: [];
    /** A task's "go" button was tapped. */
    goToTaskMainCity: [taskType: number | string];
    /** Event screens close on this, to uncover the shop. */
    close_activity_layer: [];
    /** The developer tools have cleared a level. */
    HttpCombatOverResponse2: [];
    /** The main task leads to a level box. */
    checkBoxListCanGet: [];
    /** The main task leads to the level details. */
    Guide_5005: [];
  }
}

declare module '#engine/EventBus' {
  interface GameEvents {
    /** Emitted when a monthly card is purchased. */
    buyMetchard: [];
    /** The current level has been won, so the level list may need more pages. */
    OnLevelListPageAdd: [];
  }
}

/** An event's entry button in the city. */
export interface ActivityEntry {
  /** A key of `AvyBtnConfigs`. */
  avyType: string;
  sortIndex: number;
  /** In the top row instead of the left column. */
  onTop: boolean;
}

declare module '#main/core/features' {
  interface Features {
    /** The events' entry buttons. Each button's view decides its own visibility, icon, badge and tap. */
    activityEntries: { list(): readonly ActivityEntry[]; addView(button: Node, entry: ActivityEntry): void };
  }
}
