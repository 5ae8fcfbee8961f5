import { type Layout, panel } from '#bundles/kit/Layout';
import type { LayoutText } from '#bundles/kit/options';
import { popup } from '#bundles/kit/popup';
import { turningRays } from '#bundles/kit/turningRays';
import heroHead from '#bundles/MorvBundle/Hero/heroHead';
import type { HeroNoticeCmpt } from '#game/hero/heroes/HeroNoticeCmpt';

/** A small popup about one hero, in turning rays. */
export const heroNotice = (type: new () => HeroNoticeCmpt, title: LayoutText): Layout =>
  panel(type, (ui) =>
    popup(ui, {
      title,
      close: 'doClose',
      picture: 'kit/panel/dark',
      body: [
        ui.node({ h: 360 }, turningRays(ui, 620), ui.use(heroHead, { as: 'head', scale: 1.8 })),
        ui.text('', { as: 'nameLabel', look: 'gold', fontSize: 56 }),
        ui.text('', { as: 'desc', look: 'light', fontSize: 38 }),
      ],
    }),
  );
