/*
 * Names the elements of the hero card responses and leaves their use to whoever reads the handler
 * or gets the body in a callback. No class here has a `store`, so a success changes no player data
 * in this step. Handlers with an empty field list keep nothing from the body.
 */
import { protocol_id } from '#main/legacy/protocol/protocol_id';
import { or } from '#main/legacy/protocol/replies/fields';
import { answers, reply } from '#main/legacy/protocol/replies/reply';

@answers(protocol_id.ACTIVE_HERO_CARD_FATE)
export class SCActiveHeroCardFate extends reply({}) {}

@answers(protocol_id.TRAIN_HERO_CARD)
export class SCTrainHeroCard extends reply({ _heroID: 0, _trainType: 1, _trainNum: 2 }) {}

@answers(protocol_id.SAVE_TRAIN_HERO_CARD)
export class SCSaveTrainHeroCard extends reply({ _heroID: 0 }) {}

@answers(protocol_id.CANCEL_TRAIN_HERO_CARD)
export class SCCancelTrainHeroCard extends reply({}) {}

@answers(protocol_id.CHANGE_VARIABLE_SOUL)
export class SCChangeVariableSoul extends reply({ _heroID: 0, _num: 1 }) {}

@answers(protocol_id.RESTORE_HERO_CARD)
export class SCRestoreHeroCard extends reply({}) {}

/**
 * A missing element becomes 0 through `or`, so these fields don't turn undefined when a response
 * is short.
 */
@answers(protocol_id.UPGRADE_CARD_LEVEL)
export class SCUpgradeCardLevel extends reply({
  _heroID: or(0, 0),
  _expPropID: or(1, 0),
  _heroLevel: or(2, 0),
  _heroExp: or(3, 0),
  _expNum: or(4, 0),
}) {}

@answers(protocol_id.UPGRADE_CARD_COLOR)
export class SCUpgradeCardColor extends reply({ heroID: 0, heroColor: 1 }) {}

@answers(protocol_id.UPGRADE_CARD_COLOR_MATERIAL)
export class SCUpgradeCardColorMeterial extends reply({ _heroID: 0, _arrPos: 1, _arrProp: 2 }) {}

/**
 * The first four positions are common to both mystery replies. The restoring one adds positions 4
 * and 5, so an element inserted earlier would shift its lists too.
 */
const mystery = { _heroID: 0, _mysteryStatusBitmap: 1, _mysteryFinalType: 2, _mysteryFinalLevel: 3 };

@answers(protocol_id.UNLOCK_MYSTERY)
export class SCUnlockMystery extends reply(mystery) {}

@answers(protocol_id.RESTORE_MYSTERY)
export class SCRestoreMystery extends reply({ ...mystery, _rewardList: 4, _consumList: 5 }) {}
