import { bare } from '#bundles/kit/Layout';
import { tip } from '#bundles/kit/tip';
import { ready } from '#main/lang/TextKey';

/** The tip template. */
export default bare((ui) =>
  tip(ui, {
    title: ready('提示'),
    text: '花费 <color=#d93a4c>60</color> 钻石补满体力吗？',
    cancel: { text: ready('取消') },
    confirm: { text: ready('确定') },
    again: { text: ready('今日不再提示') },
    close: true,
  }),
);
