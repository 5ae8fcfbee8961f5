import type { Node } from '#engine/Node';
import type { Sprite } from '#engine/widgets/Sprite';
import { showIcon } from '#game/city/cells/cellParts';
import { SPlayer } from '#main/player/SPlayer';
import { playerHeadConfigs } from '#main/tables/initConfig';
import { UICmpt } from '#main/ui/UICmpt';

/** The frame id of a player who has chosen none. */
export const NO_FRAME = '0000';
/** The `listType` of an entry in a list of avatars or frames. */
export const IN_LIST = 1;

export const headPicture = (id: string | number): string =>
  playerHeadConfigs.GetConfig(id)?.icon || 'head_1000';

/** A player's avatar in its frame. The parameter is the avatar's id. */
export class PlayerHeadCmpt extends UICmpt {
  declare _params: string | number | undefined;
  spr_head: Sprite;
  headK: Sprite;
  /** The "in use" mark. */
  ycd: Node;
  select: Node;
  ycd_ts: Sprite;
  listType = 0;
  /** Only another player's avatar can be tapped. */
  isOther = false;

  override start(): void {
    this.show();
  }

  show(): void {
    const id = this._params ?? '';
    const { avatarId, frameId } = SPlayer.Inst;
    this.ycd.active = this.listType === IN_LIST && String(id) === avatarId.value;
    showIcon(this.spr_head, `headIcon/${id === '' ? 'default' : headPicture(Number(id) === 0 ? 1 : id)}`);
    if (!this.isOther && this.listType === 0) this.showHeadK(frameId.value);
  }

  showHeadK(frameId?: string | number): void {
    this.headK.node.active = true;
    showIcon(
      this.headK,
      `headBorder/${frameId && frameId !== NO_FRAME ? headPicture(frameId) : 'headIcon_2000'}`,
    );
  }

  onTap(): void {
    if (this.isOther) this.fun?.call(this.target);
  }
}
