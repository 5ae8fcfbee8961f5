/*
 * Lists sample states of the guide's overlay by prefab path, for showing them without running a
 * guide. Samples made by `step` call a method of the live `GuideRootView` to open and stop the
 * guide to close, while those marked `alone` name just the prefab.
 */
import { widgetOf } from '#engine/layout';
import { stage } from '#engine/Stage';
import { GuideRootView } from '#game/guide/GuideRootView';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import type { ScreenSample, ScreenSamples } from '#main/ui/ScreenSample';

/**
 * Looked up on each call, since the overlay may not exist yet when this module loads.
 */
const overlay = () => widgetOf(Core.gui.guide, GuideRootView);

function step(show: (view: GuideRootView) => void): ScreenSample {
  return { open: () => show(overlay()), close: () => overlay().ctrl.stopGuide() };
}

/**
 * Puts hand, mask and text on one target, as a `points` step of the script does. The castle tab
 * must be on the stage, because the hand and the mask both take it as their target.
 */
function pointAtTab(view: GuideRootView): void {
  const tab = stage.root.find('ToggleCastle');
  view.showGesture(tab, true);
  view.showMask(tab);
  view.showTextPrompt(textByKey('guide_castle'), { x: 0, y: -402 });
}

/** The overlay keeps its parts once they are loaded, so the hand and the mask are also shown on their own. */
export const samples: ScreenSamples = {
  'guide/Gesture': { alone: true },
  'guide/MaskGuide': { alone: true },
  'prefab/UI/Effect/DianJiEffect': { alone: true },
  'guide/TextPrompt': step(pointAtTab),
  'guide/TextPrompt2': step((view) =>
    view.showTextPrompt2(textByKey('guide_dialog_3002_1'), { x: 0, y: -550 }),
  ),
  'guide/TextPrompt2x': step((view) => view.showTextPrompt2(textByKey('wallguide_1'), { x: 0, y: 0 }, 'x')),
  'guide/MonsterNote': step((view) => view.showMonsterNote(textByKey('guide_monster_note'))),
};
