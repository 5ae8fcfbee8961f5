import { AccountInfo } from '#main/player/AccountInfo';
import { FashionData } from '#main/player/FashionData';

export class PlayerModel {
  readonly accountInfo = new AccountInfo();
  readonly fashionData = new FashionData();
}
