/*
 * Opens the legacy template's screens one at a time with sample texts. Each entry of `samples` is
 * keyed by its prefab's path and goes through the local `open`, which adds the prefab to the
 * dialog layer and hands back its node.
 */
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { textByKey } from '#main/lang/textByKey';
import type { PromptConfig } from '#main/legacy/template/ui/CommonPrompt';
import { LayerType } from '#main/ui/layers/LayerType';
import type { ScreenSamples } from '#main/ui/ScreenSample';

/**
 * A function, so that the texts are looked up at each opening and not once when the module loads.
 * `cancelWord` is given even without `needCancel`; the prompt then hides the whole button.
 */
const prompt = (): PromptConfig => ({
  title: lang.format('tip'),
  content: lang.format('error409'),
  okWord: lang.format('sure'),
  cancelWord: lang.format('cancel'),
});

function open(prefab: string, params?: object): Promise<Node> {
  const config = { layer: LayerType.Dialog, prefab, bundle: 'legacy' };
  // The promise's own resolve function serves as `onAdded`, so awaiting it gives the node once the
  // dialog has been added. If that callback does not come, the promise stays pending.
  return new Promise((onAdded) => Core.gui.dialog.add(config, params, { onAdded }));
}

export const samples: ScreenSamples = {
  'Template/CommonPrompt': [
    { open: () => open('Template/CommonPrompt', { ...prompt(), needCancel: true }) },
    { open: () => open('Template/CommonPrompt', prompt()) },
  ],
  'Template/ConectLayer': {
    async open() {
      // This calls the module's `open`, not the method around it, because a method's name is not
      // in scope in its own body.
      const layer = await open('Template/ConectLayer');
      // The text can be set only after the node exists. The path and the label must be in the
      // prefab, or this throws.
      layer.getChildByPath('bg/lab')!.getComponent(Label)!.string = textByKey('connectTips');
    },
  },
  'Template/LoadingIndicator': { open: () => open('Template/LoadingIndicator') },
};
