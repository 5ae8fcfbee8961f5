/*
 * Works over separate calls: without the detail panel it taps a gem that has an arrow, and once
 * the panel is open it picks the socket for that gem.
 */
import { GemstoneIconView } from '#game/equip/gems/GemstoneIconView';
import { judgeInlay, socketsOf } from '#game/equip/gems/inlayTests';
import { shown } from '../Person';
import type { Habit } from './Habit';

/** Takes up each gem with an arrow. In a full slot it replaces its own kind, or else the weakest. */
export const setGems: Habit = {
  async act(player) {
    const panel = shown('EquipMosaicDetail');
    if (!panel) {
      const gems = shown('gemstoneScroll')?.getComponentsInChildren(GemstoneIconView) ?? [];
      const better = gems.find(({ node }) => node.isLive && shown('arrow', node));
      return !!better && (await player.bringIntoView(better.node)) && player.tap(better.node);
    }
    const gem = shown('GemstoneItem', panel)?.getComponent(GemstoneIconView)?.ctrl.model;
    if (!gem || !shown('tips', panel)) return false;
    const { isReplace, slotIndex } = judgeInlay(gem.id, gem.uid, gem.equipPos);
    // Empty sockets and gems of equal or higher quality drop out. For a new gem of quality 5 and
    // sockets holding 3, 6 and 2, the socket with 2 is left in front.
    const [weakest] = socketsOf(gem.equipPos)
      .flatMap(({ index, gem: set }) =>
        set && set.quality < gem.quality ? { index, quality: set.quality } : [],
      )
      .sort((a, b) => a.quality - b.quality);
    const socket = shown(`cell${isReplace ? slotIndex : weakest?.index}`, panel);
    return !!socket && player.isWorthTrying(socket) && player.tryOut(socket);
  },
};
