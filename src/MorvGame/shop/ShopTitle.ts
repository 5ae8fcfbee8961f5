import { Component } from '#engine/Component';

/** Marks the title of a section, which its page scrolls to. */
export class ShopTitle extends Component {
  /** The section's number. */
  type = 0;
}
