import { bare } from '#bundles/kit/Layout';
import { rewardDialog } from '#bundles/kit/rewardDialog';
import { ready } from '#main/lang/TextKey';
import { cells } from '../cells';

/** The reward dialog. */
export default bare((ui) =>
  rewardDialog(
    ui,
    { title: ready('恭喜获得'), hint: { text: ready('点击任意处关闭') } },
    ui.row({ y: -20, gapX: 16 }, ...cells(ui, 5, 150)),
  ),
);
