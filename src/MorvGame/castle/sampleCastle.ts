/*
 * Builds a screen sample that opens the castle page, chooses a tab and waits for that tab's
 * content. The steps are awaited in order, because each one reaches for nodes that the one before
 * brings to life.
 */
import { playUntil } from '#game/battle/sampleBattle';
import { CastleUI } from '#game/castle/CastleUI';
import { CastleUICtrl } from '#game/castle/CastleUICtrl';
import { type CastleTabName, castleContents } from '#game/castle/castleContents';
import { Morv } from '#main/player/Morv';
import type { ScreenSample } from '#main/ui/ScreenSample';
import { EUIName } from '#main/ui/UIConst';

/** A sample that shows a tab of the castle page, and then runs `then`. */
export function inCastle(tab: CastleTabName, then?: () => unknown): ScreenSample {
  return {
    async open() {
      const page = CastleUICtrl.Inst;
      // The content node goes by the last part of the tab's path: "a/b/Foo" is found as
      // "content/Foo".
      const name = castleContents[tab].path.split('/').at(-1)!;
      Morv.mainUICtrl!.showCenterNode(EUIName.Castle);
      await playUntil(() => page.node?.isLive);
      page.node!.getComponent(CastleUI)!.choose(tab);
      await playUntil(() => page.node!.getChildByPath(`content/${name}`)?.isLive);
      // Runs last, so that it can look up components inside the tab.
      await then?.();
    },
    close: () => Morv.mainUICtrl!.showCenterNode(EUIName.MainCity),
  };
}
