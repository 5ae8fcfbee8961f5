import { bare } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { moving } from '#bundles/scenes/Life';
import { nightWatch } from '#bundles/scenes/nightWatch';
import { dropsIn, TITLE_Y } from '#bundles/scenes/title';
import { LOGO_SIZE } from '#bundles/ui/logo';
import type { BundleContent } from '#engine/assets';
import { languageCode } from '#main/lang/languageCode';

const loading = bare((ui) =>
  ui.node(
    WHOLE,
    ui.blocker(),
    ui.node(
      { name: 'bg', ...WHOLE },
      nightWatch,
      ui.node(
        { y: TITLE_Y },
        ui.sprite(`ui/logo_${languageCode}`, { ...LOGO_SIZE, with: [moving(dropsIn)] }),
      ),
    ),
    ui.node(
      { name: 'notice', y: -560, w: 760, h: 330 },
      ui.label('health_title', { y: 120, w: 740, h: 60, fontSize: 38, look: 'light' }),
      ui.label('health_advice', { y: -30, w: 740, h: 230, fontSize: 34, lineHeight: 54, look: 'light' }),
    ),
    ui.bar(
      {
        name: 'ProgressBar',
        w: 860,
        h: 60,
        picture: 'kit/field',
        progress: 0,
        edges: { bottom: 244, centerX: 0 },
      },
      ui.sprite('kit/bar/track', { w: 844, h: 44 }),
      ui.sprite('kit/bar/gold', { name: 'Bar', x: -418, w: 836, h: 36, anchor: [0, 0.5] }),
      ui.text('', { name: 'Content', w: 600, h: 60, fontSize: 34, look: 'light' }),
    ),
  ),
);

const content: BundleContent = { prefabs: { Loading: loading } };

export default content;
