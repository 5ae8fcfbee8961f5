/** How many of one item or title the player has. */
export class ItemCountData {
  id = '';
  count = 0;
  hide = 0;
}
