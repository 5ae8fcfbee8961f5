import { SpriteFrame } from '#engine/Asset';
import { assets } from '#engine/assets';
import type { Component } from '#engine/Component';
import { Label } from '#engine/widgets/Label';
import { RichText } from '#engine/widgets/RichText';
import { Sprite } from '#engine/widgets/Sprite';
import type { Language } from '#main/lang/Language';

/** A widget class whose load hook has been patched, with a reference to the original hook. */
interface Patched {
  onLoad(): void;
  onLoadClone?(): void;
}

/** Patches the widgets so that layout texts and images are localised on load. */
export function patchWidgets(lang: Language): void {
  extendLoad(Label, (label) => translate(lang, label));
  extendLoad(RichText, (text) => translate(lang, text));
  extendLoad(Sprite, (sprite) => showTwin(lang, sprite));
}

function extendLoad<T extends Component>(kind: new () => T, then: (widget: T) => void): void {
  const steps = kind.prototype as Patched;
  const before = steps.onLoad;
  steps.onLoadClone = before;
  steps.onLoad = function (this: T) {
    before.call(this);
    then(this);
  };
}

function translate(lang: Language, text: Label | RichText): void {
  lang.applyDefaultFontIfNeeded(text);
  if (lang.currentLanguage !== 'en' || !Object.hasOwn(lang.h, text.string)) return;
  text.string = lang.h[text.string] || text.string;
}

/** Replaces an image containing Chinese text with its English variant, if there is one. */
function showTwin(lang: Language, sprite: Sprite): void {
  const frame = sprite.frame;
  if (lang.currentLanguage !== 'en' || frame?.bundle !== 'ui' || !frame.name.includes('_cn')) return;
  sprite.frame = assets.take('ui', frame.path.replace('_cn', '_en'), SpriteFrame) ?? frame;
}
