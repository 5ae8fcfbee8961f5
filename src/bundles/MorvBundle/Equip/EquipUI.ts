import { bare } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { bagHalf } from '#bundles/screens/equip/bagHalf';
import { glyphHalf, heroHalf } from '#bundles/screens/equip/heroHalf';

/** The equipment page. */
export default bare((ui) => ui.node(WHOLE, heroHalf(ui), glyphHalf(ui), bagHalf(ui)));
