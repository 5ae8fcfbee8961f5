import type { SpriteFrame } from '#engine/assets';

type LevelTap = [level: number, worldY: number, icon: SpriteFrame | null];

declare module '#engine/EventBus' {
  interface GameEvents {
    /** A rune's stars, a slot or a worn look changed. */
    CIRCLE_UPDATE: [];
    /** The circle gained a level, or its breakthrough popup closed. */
    CircleLevelUp: [];
    CircleUpdataRedPoint: [];
    /** The node of the current level was tapped. */
    CirclePanle1ShowInfo1: LevelTap;
    /** The node of any other level was tapped. */
    CirclePanle1ShowInfo2: LevelTap;
  }
}
