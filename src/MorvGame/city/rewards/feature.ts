import { ItemView } from '#game/city/cells/ItemView';
import { openLevelBoxAward } from '#game/city/rewards/openLevelBoxAward';
import { showCEUpgradeEffect } from '#game/city/rewards/powerEffect';
import { provide } from '#main/core/features';

provide('rewards', { show: (reply, onClose) => openLevelBoxAward(reply, { onClose }) });
provide('itemCell', ItemView);
provide('powerEffect', { show: showCEUpgradeEffect });
