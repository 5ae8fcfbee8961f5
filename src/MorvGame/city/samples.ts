/*
 * Maps screen names to sample openings of them with fixed data. An entry holds functions that open
 * the screen and sometimes close it, or just parameters, as for `fcmTips`. `StarRewardShow` holds
 * an array, one opening for box 1 and one for box 3.
 */
import { showNewSkill } from '#game/city/gates/UnlockCheck';
import { openLevelDetail } from '#game/city/levels/LevelDetailView';
import { openRewardShow } from '#game/city/levels/RewardShowView';
import { openPlot } from '#game/city/map/PlotView';
import { openSettings } from '#game/city/settings/openSettings';
import { Morv } from '#main/player/Morv';
import { ExcelMSkills } from '#main/tables/skills/ExcelMSkills';
import type { ScreenSamples } from '#main/ui/ScreenSample';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** Switching pages closes the map. */
function backToCity(): void {
  // Two different pages are clicked in turn, so at least one click is a real switch whichever page
  // was open.
  Morv.mainUICtrl.onBtnCastleClick();
  Morv.mainUICtrl.onBtnFightClick();
}

export const samples: ScreenSamples = {
  Loading2: { open: () => UIMgrCmpt.Instance.showLoading(2), close: () => UIMgrCmpt.Instance.hideLoading() },
  PlotUI: { open: openPlot },
  'Main/WorldMap': { open: () => Morv.mainUICtrl.showWorldMap(), close: backToCity, textMoves: true },
  LevelDetail: { open: () => openLevelDetail(30) },
  StarRewardShow: [1, 3].map((box) => ({ open: () => openRewardShow(box, 30) })),
  NewUnlockUI: { open: () => showNewSkill(ExcelMSkills.Inst.getSkillById(105)!) },
  SetUI: { open: openSettings },
  fcmTips: { params: () => ({ info: 'login_age' }) },
};
