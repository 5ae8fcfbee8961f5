/*
 * Opens a timed banner for a monster, fills it from the monster table and closes it again.
 * `showBossBanner` hands over the id, `onLoad` writes the name and figure, and `start` sets the
 * timer that ends the banner and moves on to the card selection.
 */
import { Component } from '#engine/Component';
import { Combat } from '#game/battle/Combat';
import { writeBanner } from '#game/battle_ui/enemies/introductions';
import { showFigure } from '#game/battle_ui/enemies/showFigure';
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

export const BANNER_SECONDS = 3.3;
const FIGURE_SCALE = 2.4;

/** Announces a boss or an elite. A banner that is already running keeps its time. */
export function showBossBanner(monsterId?: string): void {
  if (Core.gui.has(UIID.BossAppears)) return;
  openScreen(UIID.BossAppears, BossAppearsView, (view) => {
    // `onLoad` reads the id, so it has to be set before the view loads.
    view.monsterId = monsterId;
  });
}

export class BossAppearsView extends Component {
  monsterId: string | undefined;

  override onLoad(): void {
    const { node } = this;
    const isEnglish = lang.currentLanguage === 'en';
    node.find('shouling_wenzi')!.active = !isEnglish;
    node.find('shouling_wenzi_en')!.active = isEnglish;
    const row = ExcelMMonster.Inst.getDataById(this.monsterId ?? '');
    // Without a row the name and figure are skipped, but `start` still closes the banner on time.
    if (!row) return;
    writeBanner(node, row);
    showFigure(node.find('Figure')!, row.image, FIGURE_SCALE);
  }

  override start(): void {
    this.scheduleOnce(() => {
      Core.gui.remove(UIID.BossAppears);
      Combat.uiRootCtrl?.showCardSelectUI2();
    }, BANNER_SECONDS);
  }
}
