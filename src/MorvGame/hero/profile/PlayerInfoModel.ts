import { experience } from '#game/hero/profile/profileViews';
import { SPlayer } from '#main/player/SPlayer';

/** The player's identity at the moment the card opens. */
export class PlayerInfoModel {
  readonly level = SPlayer.Inst.level.value;
  readonly uid = SPlayer.Inst.id;
  readonly curExp: number;
  readonly totalExp: number;
  nickName: string;
  headIcon: string;
  headFrame: string;

  constructor() {
    [this.curExp, this.totalExp] = experience();
    this.readCharacter();
  }

  /** Reads what the player can change while the card is open. */
  readCharacter(): void {
    const { name, avatarId, frameId } = SPlayer.Inst;
    this.nickName = name.value;
    this.headIcon = avatarId.value;
    this.headFrame = frameId.value;
  }
}
