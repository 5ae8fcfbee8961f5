/*
 * Registers the reward dialog, the item cell and the power banner as features, so that other code
 * reaches them by key.
 */
import { ItemView } from '#game/city/cells/ItemView';
import { openAwardDialog } from '#game/city/rewards/openAwardDialog';
import { showPowerChange } from '#game/city/rewards/powerEffect';
import { provide } from '#main/core/features';

provide('rewards', { show: (reply, onClose) => openAwardDialog(reply, { onClose }) });
provide('itemCell', ItemView);
provide('powerEffect', { show: showPowerChange });
