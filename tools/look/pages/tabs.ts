import { claimRow } from '#bundles/kit/claimRow';
import { panel } from '#bundles/kit/Layout';
import { tabbedPage } from '#bundles/kit/tabbedPage';
import { Component } from '#engine/Component';
import { cells } from '../cells';

class TabsSample extends Component {
  changePage(): void {}
}

/** The tabbed page. */
export default panel(TabsSample, (ui) =>
  tabbedPage(ui, {
    change: 'changePage',
    tabs: ['任务', '签到', '排行'].map((text, i) => ({
      text,
      page: ui.column(
        { name: text, active: !i, gapY: 20 },
        ...[80, 200, 300].map((count) =>
          claimRow(ui, {
            title: { text: `击败 ${count} 只怪物` },
            cells: cells(ui, 3, 92),
            progress: { progress: Math.min(1, 186 / count), label: { string: `186/${count}` } },
            ...(count < 186 ? { claim: { text: '领取' } } : { go: { text: '前往' } }),
          }),
        ),
      ),
    })),
  }),
);
