/*
 * Keeps the title and content of a rules dialog and writes them into the view when it starts.
 * `setData` draws nothing itself, so it has to run before then.
 */
import type { RuleTipsView } from '#game/city/tips/older/RuleTipsView';

export class RuleTipsCtrl {
  private view: RuleTipsView | undefined;
  private title = '';
  private content = '';

  setView(view: RuleTipsView): void {
    this.view = view;
    view.setCtrl(this);
  }

  setData(title: string, content: string): void {
    this.title = title;
    this.content = content;
  }

  viewOnStart(): void {
    this.view?.initTitle(this.title);
    this.view?.initContent(this.content);
  }

  viewOnDestroy(): void {
    this.view = undefined;
  }

  close(): void {
    this.view?.close();
  }
}
