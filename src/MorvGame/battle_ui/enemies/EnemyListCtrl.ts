/*
 * Fills a container with monster icons, shows the list and clears it again. The view and its
 * content node must be registered before any other call. `_enemies` keeps the icon controllers, so
 * that each can be released when the list is hidden.
 */
import type { Node } from '#engine/Node';
import type { SpineIconCtrl } from '#game/battle/enemies/icon/SpineIconCtrl';
import type { EnemyListView } from '#game/battle_ui/enemies/EnemyListView';
import { showMonsterIcon } from '#game/battle_ui/enemies/showMonsterIcon';

/** The monsters of the coming abyss layer. */
export class EnemyListCtrl {
  private _view: EnemyListView;
  private _content: Node;
  private _enemies: SpineIconCtrl[] = [];
  private _showing = false;

  setView(view: EnemyListView): void {
    this._view = view;
  }

  setContent(content: Node): void {
    this._content = content;
  }

  viewOnLoad(): void {
    this._view.node.active = false;
  }

  /** Adds to the icons already shown. */
  setEnemies(enemies: readonly { readonly image: string; readonly monsterId: string }[]): void {
    for (const { monsterId, image } of enemies) {
      // The same monster listed twice gets two icons, since nothing is merged here.
      this._enemies.push(showMonsterIcon(this._content, monsterId, image));
    }
    this._view.node.active = true;
    this._showing = true;
  }

  /** Pass false to keep the list for the next layer. */
  hideUI(destroyView = true): void {
    // While the list is hidden a call returns at once, whatever the flag.
    if (!this._showing) return;
    this._showing = false;
    this._view.node.active = false;
    // This destroys the view, so a list that is to be filled again by `setEnemies` has to be
    // hidden with false.
    if (destroyView) this._view.hide();
    // The icons release what they hold while their nodes still exist; the container is emptied
    // last.
    for (const icon of this._enemies) icon.doDestroy();
    this._enemies = [];
    this._content.destroyAllChildren();
  }

  // Nothing calls the members below

  getView(): EnemyListView {
    return this._view;
  }

  getContent(): Node {
    return this._content;
  }

  getEnemies(): readonly SpineIconCtrl[] {
    return this._enemies;
  }
}
