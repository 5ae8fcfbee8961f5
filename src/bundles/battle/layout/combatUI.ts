/*
 * Lays out what is drawn over the battlefield as two pieces: a full-size tree of controls and
 * panels, and a separate veil. The helpers take the same `ui` and return their own branches, so
 * what is settled here is mainly their order. Later children lie over earlier ones.
 */
import { abyssCardSelect, affixCardShow } from '#bundles/battle/cards/abyssPanels';
import { abyssSkillList, affixStrip, enemyList, monsterNote } from '#bundles/battle/hud/enemyPanels';
import { bossTopBar, raidTopBar } from '#bundles/battle/hud/modeBars';
import { skillBar } from '#bundles/battle/hud/skillBar';
import { skinSkillButtons } from '#bundles/battle/hud/skinSkillButtons';
import { topBar } from '#bundles/battle/hud/topBar';
import { wallSkillButtons } from '#bundles/battle/layout/wall';
import { guideAnchor } from '#bundles/kit/guideAnchor';
import { WHOLE } from '#bundles/kit/places';
import { type BareUi, part } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { GUIDE_ANCHORS } from '#game/battle_ui/CombatUIView';

/** The controls and panels over the battlefield. */
export function combatUI(ui: BareUi): Piece {
  // `bgMask` splits the list: once active, it dims the bars and buttons before it and keeps
  // touches from them, while the enemy list and card panels after it stay on top.
  return ui.node(
    { name: 'CombatUI', ...WHOLE },
    skillBar(ui),
    wallSkillButtons(ui),
    skinSkillButtons(ui),
    monsterNote(ui),
    topBar(ui, 'CombatUITop'),
    ...['PhantomUITop', 'MorvUITop', 'GuildUITop'].map((name) => bossTopBar(ui, name)),
    raidTopBar(ui, 'TeamraidUITop'),
    ui.sprite('kit/dim', { name: 'bgMask', ...WHOLE, active: false, with: [part(TouchBlocker)] }),
    enemyList(ui),
    abyssSkillList(ui),
    affixCardShow(ui),
    abyssCardSelect(ui),
    affixStrip(ui),
    ...Object.entries(GUIDE_ANCHORS).map(([name, guideId]) =>
      ui.node({ name, active: false, with: [guideAnchor(guideId)] }),
    ),
    ui.node({ name: 'Guide5001Target' }),
  );
}

/** A light veil: the screen that opens over it dims the battle further. */
export function combatMask(ui: BareUi): Piece {
  // 90 of 255 is about a third of the picture's full strength.
  return ui.sprite('kit/dim', { name: 'CombatMask', ...WHOLE, opacity: 90, active: false });
}
