/** The audio switches as the settings screen shows them. */
export class SetModel {
  constructor(
    public musicFlag: boolean,
    public effectFlag: boolean,
  ) {}
}
