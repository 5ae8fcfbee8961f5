/*
 * Decides for each castle tab whether it is open and whether it carries a badge. Both answers are
 * functions, so they are worked out from the player's current state at each call and nothing is
 * cached here, apart from the book's flag on `SPlayer`.
 */
import type { CastleTabName } from '#game/castle/castleContents';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { bookWaits, wallWaits } from '#game/city/common/castleBadges';
import { isUnseen } from '#game/city/common/seenFlags';
import { researchVideosLeft } from '#game/city/common/waitingRewards';
import { isFeatureOpen } from '#game/city/gates/isFeatureOpen';
import { RedPointName } from '#game/redpoint/RedPointConst';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import type { CodeTextKey } from '#main/lang/TextKey';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/settings/SystemConfigs';

export interface CastleTab {
  readonly title: CodeTextKey;
  isOpen(): boolean;
  hasBadge(): boolean;
}

/** The tabs of the castle page, from left to right. */
export const castleTabs: Readonly<Record<CastleTabName, CastleTab>> = {
  btn_magic: {
    title: 'castle_btn_name_1',
    isOpen: () => true,
    hasBadge() {
      const hasResearch = isUnseen(RedPointName.MiYan) && researchVideosLeft() > 0;
      // Asking for the badge also stores the answer on `SPlayer`, so the flag is as fresh as the
      // last call. With no book waiting, an unseen research and one video left still give a badge.
      SPlayer.Inst.isShowMagicBookRed = bookWaits() || hasResearch;
      return SPlayer.Inst.isShowMagicBookRed;
    },
  },
  btn_wallNew: {
    title: 'castle_btn_name_2',
    isOpen: () => isFeatureOpen(RedPointName.Wall) || DebugSwitch.isShowGM,
    // Both must hold: once the wall has been seen, its badge stays off even if something waits
    // there.
    hasBadge: () => isUnseen(RedPointName.Wall) && wallWaits(),
  },
  btn_workshop: {
    title: 'castle_btn_name_3',
    isOpen: () => hasPassed(systemConfigs.AlchemyWorkshop_Unlock),
    hasBadge: () => FactoryMgr.Instance.showRED(),
  },
  btn_monsterGuide: {
    title: 'castle_btn_name_5',
    isOpen: () => isFeatureOpen(RedPointName.MonsterGuide),
    hasBadge: () => isUnseen(RedPointName.MonsterGuide),
  },
};
