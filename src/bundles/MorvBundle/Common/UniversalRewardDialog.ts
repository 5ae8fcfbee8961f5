/*
 * Builds an award screen with just a line of text added.
 */
import { bare } from '#bundles/kit/Layout';
import { awardScreen } from '#bundles/screens/rewards/awardScreen';

export default bare((ui) =>
  awardScreen(ui, 'Root', ui.label('点击空白处关闭', { look: 'light', fontSize: 36 })),
);
