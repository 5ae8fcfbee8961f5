import { bare } from '#bundles/kit/Layout';
import type { BundleContent } from '#engine/assets';

const ADVICE = [
  '抵制不良游戏，拒绝盗版游戏。',
  '注意自我保护，谨防受骗上当。',
  '适度游戏益脑，沉迷游戏伤身。',
  '合理安排时间，享受健康生活。',
].join('\n');

const loading = bare((ui) =>
  ui.node(
    { w: 1080, h: 2160, edges: 'all' },
    ui.blocker(),
    ui.node({ name: 'bg', w: 1080, h: 2160, edges: 'all', picture: 'MorvBundle/Sprite/Background/login' }),
    ui.text('守城', { name: 'logo', y: 380, w: 900, h: 240, fontSize: 190, look: 'gold', outlineWidth: 12 }),
    ui.node(
      { name: 'notice', y: -560, w: 760, h: 330 },
      ui.text('《健康游戏忠告》', { y: 120, w: 740, h: 60, fontSize: 38, look: 'light' }),
      ui.text(ADVICE, { y: -30, w: 740, h: 230, fontSize: 34, lineHeight: 54, look: 'light' }),
    ),
    ui.bar(
      { name: 'ProgressBar', w: 860, h: 52, tone: 'gold', progress: 0, edges: { bottom: 200, centerX: 0 } },
      ui.text('', { name: 'Content', y: 62, w: 600, h: 60, fontSize: 38, look: 'light' }),
    ),
  ),
);

const content: BundleContent = { prefabs: { Loading: loading } };

export default content;
