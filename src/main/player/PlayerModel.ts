/*
 * Groups the account and fashion data that PlayerCtrl exposes through getters.
 */
import { AccountInfo } from '#main/player/older/AccountInfo';
import { FashionData } from '#main/player/older/FashionData';

export class PlayerModel {
  readonly accountInfo = new AccountInfo();
  readonly fashionData = new FashionData();
}
