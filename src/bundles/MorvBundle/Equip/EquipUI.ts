import { bare } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { bagHalf } from '#bundles/screens/equip/bagHalf';
import { heroHalf, lineupHalf } from '#bundles/screens/equip/heroHalf';

/** The equipment page. */
export default bare((ui) => ui.node(WHOLE, heroHalf(ui), lineupHalf(ui), bagHalf(ui)));
