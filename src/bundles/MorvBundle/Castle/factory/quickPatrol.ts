/*
 * Builds its default export from the shared reward panel, passing it 'onTap'.
 */
import { rewardPanel } from '#bundles/screens/rewards/rewardPanel';

export default rewardPanel('onTap');
