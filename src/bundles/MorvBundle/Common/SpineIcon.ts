import { bare } from '#bundles/kit/Layout';

/** The frame of a monster icon; `SpineIconCtrl` picks its colour and adds the monster. */
export default bare((ui) => ui.sprite('', { w: 160, h: 160 }));
