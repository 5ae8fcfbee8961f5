import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import { tabBar } from '#bundles/kit/tabBar';
import item from '#bundles/MorvBundle/chooseServer/chooseServerItem';
import { ChooseServerMainCmpt } from '#game/states/ChooseServerMainCmpt';

/** The server selection list. */
export default panel(
  ChooseServerMainCmpt,
  (ui) =>
    listPopup(ui, {
      title: 'login_servers',
      close: 'doClose',
      h: 1000,
      list: 'list',
      header: ui.use(
        tabBar(ui, {
          change: 'changePanel',
          tabs: [
            { text: 'login_all_servers', node: 'noPlayerNode', data: '0' },
            { text: 'login_my_servers', node: 'playerNode', data: '1' },
          ],
        }),
        { node: 'tabs' },
      ),
    }),
  () => ({ itemPrefab: item }),
);
