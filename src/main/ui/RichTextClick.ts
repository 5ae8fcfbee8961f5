/*
 * Keeps two independent sets of callback, index and skill name. The owner fills each through its
 * setter, and the matching click handler passes the touch on with the stored values.
 */
import { Component } from '#engine/Component';
import type { Touch } from '#engine/Touch';

type Relay = (event: Touch, index: number, skillName: string) => void;

/** Forwards taps on two linked words in a rich text to the owner's callbacks. */
export class RichTextClick extends Component {
  private _callBack: Relay | undefined;
  private _index = -1;
  private _skillName = '';
  private _callBack1: Relay | undefined;
  private _index1 = -1;
  private _skillName1 = '';

  /**
   * Replaces the whole set: omitted arguments go back to -1 and "", so nothing remains from an
   * earlier call.
   */
  setCallBack(callback: Relay, index = -1, skillName = ''): void {
    this._callBack = callback;
    this._index = index;
    this._skillName = skillName;
  }

  setCallBack1(callback: Relay, index = -1, skillName = ''): void {
    this._callBack1 = callback;
    this._index1 = index;
    this._skillName1 = skillName;
  }

  onClicked(event: Touch): void {
    console.log('onClicked');
    // Before `setCallBack` has run, a tap is only logged.
    this._callBack?.(event, this._index, this._skillName);
  }

  onClicked1(event: Touch): void {
    console.log('onClicked1');
    this._callBack1?.(event, this._index1, this._skillName1);
  }
}
