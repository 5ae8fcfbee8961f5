import { panel } from '#bundles/kit/Layout';
import { Notify } from '#main/ui/notices/Notify';

/** A toast. It appears above the middle, where dialogs and offers have their buttons. */
export default panel(Notify, (ui) =>
  ui.node(
    { y: 280, w: 900, h: 76, picture: 'kit/pill' },
    ui.rich('', {
      name: 'lab_content',
      node: 'lab_content',
      fontSize: 36,
      align: 'center',
      look: 'light',
    }),
  ),
);
