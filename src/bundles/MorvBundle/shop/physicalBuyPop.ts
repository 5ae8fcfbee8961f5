/*
 * Lays out the stamina popup of PhysicalBuyPopCmpt. Two offer cards, one paid by an ad and one by
 * diamonds, stand side by side above two links to the station and recovery screens. The local
 * helpers offer and link build each pair, so both halves keep the same geometry and differ only in
 * names, art and buttons.
 */
import { adSign } from '#bundles/kit/adSign';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import type { LayoutText } from '#bundles/kit/options';
import { FROM_LEFT, HIDDEN, square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { diamondPrice, passArt, shelf } from '#bundles/screens/pass/pieces';
import { tray, velvetPopup } from '#bundles/screens/recharge/pieces';
import { countdown } from '#bundles/screens/shop/pieces';
import type { Piece } from '#engine/layout';
import { PhysicalBuyPopCmpt } from '#game/recharge/stamina/PhysicalBuyPopCmpt';
import { ready } from '#main/lang/TextKey';

/**
 * Buttons and sold-out plates share this place in a card, so one can stand in for the other. The
 * adWait pill keeps the y but sets its own 260 by 90 after the spread, where the later values win.
 */
const ACTION = { w: 350, h: 120, y: -124 } as const;

export default panel(PhysicalBuyPopCmpt, (ui) => {
  // The kind is the prefix of the bound names: 'ad' yields adStamina, adUses and adSoldOut, 'buy'
  // yields buyStamina and so on. The component needs fields with exactly these names. The actions
  // are added after the hidden sold-out plate, at the same spot, so they must be hidden when the
  // plate is shown.
  const offer = (kind: 'ad' | 'buy', ...actions: Piece[]) =>
    ui.node(
      { w: 428, h: 430, picture: passArt(kind === 'ad' ? 'lane0' : 'lane1') },
      ui.sprite('kit/glow', { ...square(280), x: -80, y: 108 }),
      ui.sprite('PropIcon/item/item_20002', { ...square(170), x: -90, y: 108 }),
      ui.row(
        { h: 110, x: 84, y: 100 },
        ui.label(ready('+'), { look: 'title', fontSize: 70 }),
        ui.text('', { as: `${kind}Stamina`, look: 'title', fontSize: 84 }),
      ),
      ui.row(
        { h: 56, y: -18, gapX: 14 },
        ui.label('stamina_leftToday', { look: 'light', fontSize: 32 }),
        ui.text('', { name: `${kind}Uses`, as: `${kind}Uses`, look: 'gold', fontSize: 36 }),
      ),
      ui.node(
        { name: `${kind}SoldOut`, node: `${kind}SoldOut`, ...ACTION, picture: 'kit/button/grey', ...HIDDEN },
        ui.label('soldout', { ...oneLine(300, 44), y: 4 }),
      ),
      ...actions,
    );
  // The line argument serves as both node name and bound field, which is why its type admits just
  // two names. Texts are anchored at their left edge: from -270 with a width of 440 the line ends
  // at 170.
  const link = (icon: string, title: LayoutText, line: 'recoveryLine' | 'supplyLine', button: Piece) =>
    tray(
      ui,
      { w: 880, h: 160 },
      ui.sprite(passArt(`icon_${icon}`), { ...square(128), x: -356 }),
      ui.label(title, {
        ...oneLine(430, 42),
        look: 'gold',
        align: 'left',
        x: -270,
        y: 28,
        anchor: FROM_LEFT,
      }),
      ui.rich('', {
        name: line,
        as: line,
        look: 'light',
        fontSize: 34,
        w: 440,
        align: 'left',
        x: -270,
        y: -30,
        anchor: FROM_LEFT,
      }),
      button,
    );
  // Centred at 310 and 210 wide, the button starts at 205, leaving 35 after the text line.
  const go = { w: 210, h: 100, x: 310 } as const;
  // Two cards of 428 and a gap of 24 make 880, the width of the link trays below. The handler
  // numbers run against the screen order: the upper link calls onGoTo2, the lower onGoTo1.
  return velvetPopup(ui, 'teal', {
    title: 'stamina_title',
    close: 'doClose',
    header: [shelf(ui, 'potions'), ui.rich('', { as: 'hint', look: 'light', fontSize: 36 })],
    body: [
      ui.row(
        { gapX: 24 },
        offer(
          'ad',
          ui.button(
            'free',
            { as: 'adButton', tap: 'onUseAd', tone: 'green', ...ACTION, caption: { x: 36, w: 200 } },
            adSign(ui, { ...square(72), x: -84, y: 4 }),
          ),
          ui.node(
            { name: 'adWait', node: 'adWait', ...ACTION, w: 260, h: 90, picture: 'kit/pill', ...HIDDEN },
            ...countdown(ui, 260, { as: 'adCountdown' }),
          ),
        ),
        offer('buy', diamondPrice(ui, { as: 'buyButton', tap: 'onUseItem', ...ACTION }, { as: 'price' })),
      ),
      link(
        'station',
        'stamina_station',
        'supplyLine',
        ui.button(
          'stamina_go',
          { tap: 'onGoTo2', tone: 'blue', ...go },
          redPoint(ui, { node: 'supplyRed', x: 94, y: 42 }),
        ),
      ),
      link(
        'missed',
        'stamina_recovery',
        'recoveryLine',
        ui.button('stamina_go', { tap: 'onGoTo1', tone: 'blue', ...go }),
      ),
    ],
  });
});
