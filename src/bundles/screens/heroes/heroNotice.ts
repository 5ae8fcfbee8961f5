import { type Layout, panel } from '#bundles/kit/Layout';
import type { LayoutText } from '#bundles/kit/options';
import { popup } from '#bundles/kit/popup';
import heroHead from '#bundles/MorvBundle/Hero/heroHead';
import type { HeroNoticeCmpt } from '#game/hero/heroes/HeroNoticeCmpt';

/** A small popup about one hero. */
export const heroNotice = (type: new () => HeroNoticeCmpt, title: LayoutText): Layout =>
  panel(type, (ui) =>
    popup(ui, {
      title,
      close: 'doClose',
      closeOutside: true,
      w: 820,
      body: [
        ui.use(heroHead, { as: 'head', scale: 1.5 }),
        ui.text('', { as: 'nameLabel', fontSize: 52 }),
        ui.text('', { as: 'desc', look: 'faint' }),
      ],
    }),
  );
