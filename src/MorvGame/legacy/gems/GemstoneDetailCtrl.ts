import { UnLockMgr } from '#game/city/gates/UnLockMgr';
import type { GemstoneCellCtrl } from '#game/equip/gems/GemstoneCellCtrl';
import type { GemstoneDetailView } from '#game/legacy/gems/GemstoneDetailView';
import { OlderGem } from '#game/legacy/gems/OlderGem';
import { RedPointName } from '#game/redpoint/RedPointConst';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { CSGemLock, CSHeroEquipInlayGem } from '#main/legacy/protocol/requests';
import { C2S } from '#main/net/C2S';
import type { GemstoneModel } from '#main/player/older/GemstoneModel';
import type { SHeroData } from '#main/player/older/records/SHeroData';
import { SPlayer } from '#main/player/SPlayer';

/** Locks a gem, and inlays it into the piece of its slot in the hero's current scheme. */
export class GemstoneDetailCtrl {
  private view: GemstoneDetailView;
  private gem: GemstoneModel;
  private cells: readonly GemstoneCellCtrl[] = [];

  /** Call this before the view loads. */
  setModel(gem: GemstoneModel): void {
    this.gem = gem;
  }

  viewOnLoad(view: GemstoneDetailView, cells: readonly GemstoneCellCtrl[]): void {
    const { gem } = this;
    this.view = view;
    this.cells = cells;
    view.showGem(new OlderGem(gem));
    for (const [i, id] of this.scheme.entries()) cells[i].setGemstone(gem.equipPos, OlderGem.byId(id), i + 1);
    gem.addLockListener(this.onLockChanged, this);
    this.onLockChanged();
  }

  viewOnDestroy(): void {
    this.gem.removeLockListener(this.onLockChanged, this);
  }

  toggleLock(): void {
    C2S.c2s(CSGemLock.f(this.gem.id, !this.gem.isLock));
  }

  /** Inlays the gem into the first free socket. If there is none, the player picks the gem to replace. */
  Inlay(): void {
    const free = this.scheme.findIndex((id) => id <= 0);
    if (!UnLockMgr.checkRedModelIsUnlocked(RedPointName.GemFourthSlot, this.gem.equipPos)) {
      Core.gui.toast(textByKey('equip_tips_19'));
    } else if (free >= 0) {
      this.inlayInto(free + 1);
    } else {
      Core.gui.toast(textByKey('equip_tips_15'));
      for (const cell of this.cells) cell.setCanSelect();
    }
  }

  /** Inlays the gem in place of the one that the player has picked, unless that has left its socket. */
  replace(id: number, socket: number): void {
    if (this.scheme[socket - 1] === id) this.inlayInto(socket);
    else console.error('没找到要替换的宝石!');
  }

  private inlayInto(socket: number): void {
    C2S.c2s(CSHeroEquipInlayGem.f(this.hero!.id, this.gem.id, socket));
  }

  private get hero(): SHeroData | undefined {
    return SPlayer.Inst.heroes.heroes.values().next().value;
  }

  /** The ids in the five sockets; 0 for an empty one. */
  private get scheme(): readonly number[] {
    const { hero } = this;
    return hero?.equips.get(this.gem.equipPos)?.inlaySchemes.get(hero.inlayScheme + 1) ?? [];
  }

  private onLockChanged(): void {
    this.view.showLock(this.gem.isLock);
  }
}
