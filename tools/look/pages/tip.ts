import { bare } from '#bundles/kit/Layout';
import { tip } from '#bundles/kit/tip';

/** The tip template. */
export default bare((ui) =>
  tip(ui, {
    title: '提示',
    text: '花费 <color=#d93a4c>60</color> 钻石补满体力吗？',
    cancel: { text: '取消' },
    confirm: { text: '确定' },
    again: { text: '今日不再提示' },
    close: true,
  }),
);
