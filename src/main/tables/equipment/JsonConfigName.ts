/** Names from which the equipment and gem tables build the ids of their texts. */
export const JsonConfigName = {
  translate: 'translate',
  Equipment: 'Equipment',
  EquipmentName: 'EquipmentName',
  EquipAttribute: 'EquipAttribute',
  EquipUpgrade: 'EquipUpgrade',
  EquipmentDefault: 'EquipmentDefault',
  EquipAttributeDesc: 'EquipAttributeDesc',
  EquipSpecialAttribute: 'EquipSpecialAttribute',
  Gem: 'Gem',
} as const;
