/*
 * Registers the guide's functions under the feature names `guide` and `wallGuide`, so that callers
 * can go through the registry instead of importing the guide.
 */
import { anchorOn, enableAnchor } from '#game/guide/anchors';
import { GuideRootView } from '#game/guide/GuideRootView';
import { startLesson } from '#game/guide/lessons';
import { remind, teachDrag } from '#game/guide/WallLesson';
import { provide } from '#main/core/features';
import { Morv } from '#main/player/Morv';

provide('guide', {
  create(layer) {
    layer.removeComponent(GuideRootView);
    return layer.addComponent(GuideRootView).ctrl;
  },
  open: (guideId) => Morv.mainUICtrl.openGuideNode(guideId, true),
  restart: enableAnchor,
  point(node, { guideId, stepId, text, delay = 0 }) {
    // The anchor comes back disabled. The fields set here replace the script's before the anchor
    // is enabled below.
    const anchor = Object.assign(anchorOn(node, guideId, stepId), {
      showGesture: true,
      showMask: true,
      delay,
    });
    if (text) Object.assign(anchor, { showTextPrompt: true, noteText01: text });
    anchor.enabled = true;
  },
  startLesson,
});

provide('wallGuide', { teachDrag, remind });
