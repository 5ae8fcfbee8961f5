export const DRESS_TAB = 'fashionNode';

/** Which tabs of the fashion screen have been built. */
export class FashionMainModel {
  /** The tab last opened through the controller. */
  curNodeName = '';
  createFashionNode = false;
}
