/*
 * Lays out a tall popup that can show its content either as scrolling text or as a web page.
 * CommonDescribeView gets both areas bound to its fields.
 */
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { WebView } from '#engine/widgets/WebView';
import { CommonDescribeView } from '#game/city/tips/CommonDescribeView';

/**
 * The web area and `contentText` start inactive, leaving the empty text scroll in view. The page
 * is inset by 12 on each side.
 */
export default panel(CommonDescribeView, (ui) =>
  popup(
    ui,
    {
      h: 1500,
      title: '',
      titleLabel: { as: 'titleLabel' },
      close: 'onCloseBtnClick',
      closeName: 'closeBtn',
      maskName: 'MaskBg',
      body: [
        ui.scroll({ as: 'textScrollView', flow: { gapY: 0 } }),
        ui.node(
          { node: 'webBackdrop', picture: 'kit/panel/inset', w: 880, grow: 1, active: false },
          ui.widget(WebView, { as: 'webView', edges: { left: 12, right: 12, top: 12, bottom: 12 } }),
        ),
      ],
    },
    ui.text('', {
      node: 'contentText',
      w: 860,
      fontSize: 32,
      lineHeight: 46,
      align: 'left',
      wrap: true,
      active: false,
    }),
  ),
);
