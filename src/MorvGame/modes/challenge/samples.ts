/*
 * Opens the screens of the challenge and phantom modes as samples. Each sample triggers its screen
 * through a call or message, then waits until a node that belongs to the screen is live. The page
 * and the phantom picks also say how to leave them again.
 */
import { stage } from '#engine/Stage';
import { ScrollView } from '#engine/widgets/ScrollView';
import { leaveBattle, playUntil } from '#game/battle/sampleBattle';
import { openBossInfo } from '#game/modes/phantom/BossInfoView';
import { Core } from '#main/core/Core';
import { C2S } from '#main/net/C2S';
import { HttpCombatPhantomGetInfo } from '#main/net/requests/phantomRequests';
import { Morv } from '#main/player/Morv';
import { SPlayer } from '#main/player/SPlayer';
import type { ScreenSample, ScreenSamples } from '#main/ui/ScreenSample';
import { EUIName } from '#main/ui/UIConst';

/**
 * Returns a check, not a result, so that playUntil can look the node up afresh each time. A node
 * that doesn't exist yet gives undefined, which counts as not live.
 */
const isLive = (name: string) => () => stage.root.find(name)?.isLive;

/** Shows the boss with some rewards claimed, some waiting and some out of reach. */
async function bossInfo(): Promise<void> {
  // The request is awaited so that its reply can't arrive after the changes below and undo them.
  await new Promise((done) => C2S.c2h(HttpCombatPhantomGetInfo.f(done)));
  const { hPhantom } = SPlayer.Inst;
  hPhantom.updateProgress(hPhantom.monsterId, 9);
  hPhantom.pickList = { 1: true, 2: true };
  openBossInfo();
  await playUntil(isLive('BossContainer'));
}

/**
 * The callback chooses which part of the list is shown, so one page yields a sample of its top and
 * one of its bottom.
 */
const page = (scroll: (list: ScrollView) => void): ScreenSample => ({
  async open() {
    Morv.mainUICtrl.showCenterNode(EUIName.Challenge);
    await playUntil(isLive('AbyssChallenge'));
    stage.settle();
    scroll(stage.root.find('ScrollChallenge')!.getComponent(ScrollView)!);
  },
  close: () => Morv.mainUICtrl.showCenterNode(EUIName.MainCity),
});

const phantomPicks: ScreenSample = {
  async open() {
    Core.message.dispatchEvent('PrepareToPhantomBattle');
    await playUntil(isLive('CardItem01'));
  },

  close: leaveBattle,
};

export const samples: ScreenSamples = {
  'Challenge/ChallengeUI': [page((list) => list.scrollToTop()), page((list) => list.scrollToBottom())],
  PhantomBossInfo: { open: bossInfo },
  CombatPhantomCardSelect: phantomPicks,
};
