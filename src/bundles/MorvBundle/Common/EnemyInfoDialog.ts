/*
 * Builds the popup that presents an enemy: a dark stage with glow and shadow, and a text below.
 */
import { bare } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';

/**
 * SpineIcon shares y -150 with the shadow, so a figure with its origin at the feet stands on it.
 */
export default bare((ui) =>
  popup(ui, {
    w: 860,
    title: '',
    titleLabel: { name: 'Title' },
    close: true,
    maskName: 'MaskBg',
    body: [
      ui.node(
        { w: 780, h: 420, picture: 'kit/panel/dark' },
        ui.sprite('kit/glow', { w: 560, h: 400, color: '#8a63e8', opacity: 200 }),
        ui.sprite('kit/shadow', { w: 280, h: 70, y: -150 }),
        ui.node({ name: 'SpineIcon', w: 520, h: 275, y: -150 }),
      ),
      ui.text('', { name: 'Content', fontSize: 38, lineHeight: 54 }),
    ],
  }),
);
