import type { Label } from '#engine/widgets/Label';
import { Combat } from '#game/battle/Combat';
import { PvpEliteMgr } from '#game/modes/raid/PvpEliteMgr';
import { lang } from '#main/lang/Language';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const MOST_SHOWN = 99;

/** A button that floats over the screens while invitations wait. There is one, which hides and shows. */
export class PvpTipCmpt extends UICmpt {
  label: Label;

  override onLoad(): void {
    UIMgrCmpt.Instance.pvpTip = this.node;
  }

  override start(): void {
    this.schedule(this.show, 1);
    this.show();
  }

  /** Also drops the invitations that have lapsed. */
  show(): void {
    const store = PvpEliteMgr.Instance;
    store.applyList = store.openInvitations;
    this.label.string = `${lang.format('fbyq')} (${Math.min(store.applyList.length, MOST_SHOWN)})`;
    this.node.active = store.applyList.length > 0;
  }

  onTap(): void {
    if (Combat.combatSystem) this.doClose();
    else openPanel(UIe.Prefab.pvpEliteApply);
  }

  override doClose(): void {
    this.node.active = false;
  }
}
