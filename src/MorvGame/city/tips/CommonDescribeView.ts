import { cloneNode } from '#engine/cloneNode';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { ScrollView } from '#engine/widgets/ScrollView';
import type { WebView } from '#engine/widgets/WebView';
import { Core } from '#main/core/Core';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { MBaseView } from '#main/ui/MBaseView';
import { UIID } from '#main/ui/UIID';

/** The `type` whose content is an address. */
export const WEB_PAGE = 1;
/** A label is one texture, so a long text is split after this many characters. */
const PARAGRAPH_LENGTH = 512;

/** Shows a long text or a web page. */
export class CommonDescribeView extends MBaseView {
  titleLabel: Label;
  /** The template of a paragraph. */
  contentText: Node;
  textScrollView: ScrollView;
  webView: WebView;
  webBackdrop: Node;

  private title = '';
  private content = '';
  private type = 0;

  /** Call this and `setType` before the screen loads, or follow them with `updateShow`. */
  showCommonDescribe(title: string, content: string): void {
    this.title = title;
    this.content = content;
  }

  setType(type: number): void {
    this.type = type;
  }

  override start(): void {
    this.updateShow();
    TweenUtil.commonLayerPop(this.node);
  }

  updateShow(): void {
    const isPage = this.type === WEB_PAGE;
    this.titleLabel.string = this.title;
    this.textScrollView.node.active = !isPage;
    this.webView.url = isPage ? this.content : '';
    this.webBackdrop.active = isPage;
    if (isPage) return;
    const list = this.textScrollView.content!;
    list.destroyAllChildren();
    for (const text of paragraphsOf(this.content)) {
      const paragraph = cloneNode(this.contentText);
      paragraph.active = true;
      list.addChild(paragraph);
      this.setLabelStr(paragraph, text);
    }
  }

  onCloseBtnClick(): void {
    Core.gui.remove(UIID.CommonDescribe);
  }
}

export function showCommonDescribe(title: string, content: string, type = 0): void {
  Core.gui.open(UIID.CommonDescribe, null, {
    onAdded(node) {
      const view = node.getComponent(CommonDescribeView)!;
      view.showCommonDescribe(title, content);
      view.setType(type);
    },
  });
}

/** Splits a text at line breaks into pieces of at least `PARAGRAPH_LENGTH` characters. */
export function paragraphsOf(text: string): string[] {
  const paragraphs: string[] = [];
  for (let from = 0; from < text.length; ) {
    const lineBreak = text.indexOf('\n', from + PARAGRAPH_LENGTH);
    const to = lineBreak < 0 ? text.length : lineBreak;
    paragraphs.push(text.slice(from, to));
    from = to + 1;
  }
  return paragraphs;
}
