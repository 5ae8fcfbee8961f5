/*
 * Registers the equipment and gem cell views by name when the module loads.
 */
import { EquipItemView2 } from '#game/equip/cells/EquipItemView2';
import { GemstoneIconView } from '#game/equip/gems/GemstoneIconView';
import { provide } from '#main/core/features';

provide('equipCell', EquipItemView2);
provide('gemCell', GemstoneIconView);
