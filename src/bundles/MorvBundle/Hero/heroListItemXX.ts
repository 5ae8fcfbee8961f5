import { bare } from '#bundles/kit/Layout';

/** One star of a hero's quality. */
export default bare((ui) =>
  ui.tappable({ name: 'star', picture: 'kit/star', w: 32, h: 32, transition: 'color' }),
);
