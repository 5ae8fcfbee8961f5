import { bare } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import { city } from '#bundles/scenes/city';
import { Cover } from '#engine/widgets/Cover';

/** The background. Code sets the picture, and shows the city on top of its sky. */
export default bare((ui) =>
  ui.sprite('', { w: 1080, h: 2160, with: [part(Cover)] }, ui.use(city, { active: false })),
);
