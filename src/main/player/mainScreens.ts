import type { Node } from '#engine/Node';

/** What everybody asks of the main screen. */
export interface MainScreen {
  showCenterNode(name: string): void;
  onBtnShopClick(): void;
  onBtnEquipClick(): void;
  onBtnFightClick(): void;
  onBtnCastleClick(): void;
  onBtnChallengeClick(): void;
  setGuideNode(node: Node, guideId: string): void;
  getGuideNode(guideId: string): Node | undefined;
  /** Shows the guide's node; `enable` starts its guide again. Tells whether there is one. */
  openGuideNode(guideId: string, enable?: boolean): boolean;
  doReadyToBattle(): void;
  hideWithFight(): void;
  showWithLeavingBattle(): void;
  doReadyToMain(): void;
  resetUI(): void;
}

/** The picture behind the main screen and behind every battle. */
export interface Backdrop {
  showMainUIBackground(): void;
  switchBackground2Main(): void;
  showFightBackground(levelId: number): void;
  showPhantomBackground(map: number | string): void;
}

/** The row of currencies at the top, which changes with the page. */
export interface PropertyView {
  changeAssetsShowContent(page: string): void;
}
