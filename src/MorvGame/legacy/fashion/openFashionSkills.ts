/*
 * Opens the screen for outfit skills, giving the new view its controller as soon as the component
 * exists.
 */
import { FashionSkillCtrl } from '#game/legacy/fashion/FashionSkillCtrl';
import { FashionSkillUI } from '#game/legacy/fashion/FashionSkillUI';
import { openScreen } from '#game/legacy/openScreen';

export function openFashionSkills(): Promise<void> {
  return openScreen('Fashion/Skills', (node) =>
    new FashionSkillCtrl().setView(node.addComponent(FashionSkillUI)),
  );
}
