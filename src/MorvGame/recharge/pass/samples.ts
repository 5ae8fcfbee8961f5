/*
 * Supplies parameters for opening the recharge screens with sample data, among them one sample for
 * each offer page. The pass purchase samples also need a pass, so `lateInSeason` writes one into
 * `GameMgr` and hands its argument back.
 */
import { OfferPage } from '#game/recharge/pass/offerPages';
import { GameMgr } from '#game/social/GameMgr';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import { LayerType } from '#main/ui/layers/LayerType';
import type { ScreenSamples } from '#main/ui/ScreenSample';

/** A pass at level 12, late in its season, with the advanced track. */
function lateInSeason<T>(params: T): T {
  GameMgr.Instance.battlePass = {
    level: 12,
    exp: 570,
    endTime: GameTime.Now + 14.5 * DAY,
    resetCount: 0,
    isBuyMs1: true,
    isBuyMs2: false,
    isOffset: false,
    pickList: {},
  };
  return params;
}

/**
 * `params` are functions so that the pass is replaced when a sample is requested, not on import.
 */
export const samples: ScreenSamples = {
  monthCardPop: Object.values(OfferPage).map((page) => ({ params: () => page, layer: LayerType.UI })),
  password: { layer: LayerType.UI },
  passbuy: ['2', '1'].map((track) => ({ params: () => lateInSeason(track) })),
  passLevelbuy: { params: () => lateInSeason(null) },
  zltips: {},
};
