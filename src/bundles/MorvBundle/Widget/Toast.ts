/*
 * Lays out a toast: a movable pill inside a fixed box, with centred text up to 860 wide.
 */
import { bare } from '#bundles/kit/Layout';

export default bare((ui) =>
  ui.node(
    { w: 900, h: 76 },
    ui.node(
      { name: 'Flying', w: 900, h: 76, picture: 'kit/pill' },
      ui.rich('', { name: 'Content', maxWidth: 860, fontSize: 36, align: 'center', look: 'light' }),
    ),
  ),
);
