import type { CastleTabName } from '#game/castle/castleContents';
import { FactoryMgr } from '#game/castle/workshop/FactoryMgr';
import { checkBookRedPoint, checkWallRedPoint } from '#game/city/common/castleBadges';
import { checkRedIsOpen, getLocalStorageRedData } from '#game/city/common/seenFlags';
import { getLookADCount } from '#game/city/common/waitingRewards';
import { RedPointName } from '#game/redpoint/RedPointConst';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import type { CodeTextKey } from '#main/lang/TextKey';
import { ADID } from '#main/player/progress/ADID';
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
      const hasResearch = getLocalStorageRedData(RedPointName.MiYan) && getLookADCount(ADID.MiYan) > 0;
      SPlayer.Inst.isShowMagicBookRed = checkBookRedPoint() || hasResearch;
      return SPlayer.Inst.isShowMagicBookRed;
    },
  },
  btn_wallNew: {
    title: 'castle_btn_name_2',
    isOpen: () => checkRedIsOpen(RedPointName.Wall) || DebugSwitch.isShowGM,
    hasBadge: () => getLocalStorageRedData(RedPointName.Wall) && checkWallRedPoint(),
  },
  btn_workshop: {
    title: 'castle_btn_name_3',
    isOpen: () => FactoryMgr.Instance.getMaxLevel() >= systemConfigs.AlchemyWorkshop_Unlock,
    hasBadge: () => FactoryMgr.Instance.showRED(),
  },
  btn_monsterGuide: {
    title: 'castle_btn_name_5',
    isOpen: () => checkRedIsOpen(RedPointName.MonsterGuide),
    hasBadge: () => getLocalStorageRedData(RedPointName.MonsterGuide),
  },
};
