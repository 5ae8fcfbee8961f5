import { bare } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import type { BundleContent } from '#engine/assets';
import { Cover } from '#engine/widgets/Cover';
import { languageCode } from '#main/lang/languageCode';

const loading = bare((ui) =>
  ui.node(
    { w: 1080, h: 2160, edges: 'all' },
    ui.blocker(),
    ui.node(
      { name: 'bg', w: 1080, h: 2160, edges: 'all' },
      ui.node({ w: 1080, h: 2160, picture: 'MorvBundle/Sprite/Background/login', with: [part(Cover)] }),
      ui.sprite(`ui/logo_${languageCode}`, { y: 390, w: 900, h: 260 }),
    ),
    ui.node(
      { name: 'notice', y: -560, w: 760, h: 330 },
      ui.label('health_title', { y: 120, w: 740, h: 60, fontSize: 38, look: 'light' }),
      ui.label('health_advice', { y: -30, w: 740, h: 230, fontSize: 34, lineHeight: 54, look: 'light' }),
    ),
    ui.bar(
      { name: 'ProgressBar', w: 860, h: 52, tone: 'gold', progress: 0, edges: { bottom: 200, centerX: 0 } },
      ui.text('', { name: 'Content', y: 62, w: 600, h: 60, fontSize: 38, look: 'light' }),
    ),
  ),
);

const content: BundleContent = { prefabs: { Loading: loading } };

export default content;
