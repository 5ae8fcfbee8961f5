import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import item from '#bundles/MorvBundle/chooseServer/chooseServerItem';
import { ChooseServerMainCmpt } from '#game/states/ChooseServerMainCmpt';

/** The servers to choose from. */
export default panel(
  ChooseServerMainCmpt,
  (ui) =>
    listPopup(
      ui,
      { title: 'login_servers', close: 'doClose', list: 'list', above: 210 },
      ui.toggleGroup(
        { y: 560, w: 860, h: 96 },
        ui.toggle('login_all_servers', {
          node: 'noPlayerNode',
          w: 380,
          tap: 'changePanel',
          data: '0',
          checked: true,
        }),
        ui.toggle('login_my_servers', { node: 'playerNode', w: 380, tap: 'changePanel', data: '1' }),
      ),
    ),
  () => ({ itemPrefab: item }),
);
