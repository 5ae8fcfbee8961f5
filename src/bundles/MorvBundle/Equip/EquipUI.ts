import { bare } from '#bundles/kit/Layout';
import { bagHalf } from '#bundles/screens/equip/bagHalf';
import { heroHalf, lineupHalf } from '#bundles/screens/equip/heroHalf';
import { wholeScreen } from '#bundles/screens/equip/pieces';

/** The equipment page. */
export default bare((ui) => ui.node(wholeScreen, heroHalf(ui), lineupHalf(ui), bagHalf(ui)));
