/** The equipped outfit and its three skill slots. */
export class SFashionData {
  equipFashionId = 0;
  skillPos1 = 0;
  skillPos2 = 0;
  skillPos3 = 0;

  parsingData([equipFashionId = 0, skillPos1 = 0, skillPos2 = 0, skillPos3 = 0]: readonly number[]): void {
    Object.assign(this, { equipFashionId, skillPos1, skillPos2, skillPos3 });
  }
}

/** Extended role data in the legacy protocol. */
export class SRoleExtendData {
  readonly fashionData = new SFashionData();

  parsingData(array: readonly unknown[] = []): void {
    this.fashionData.parsingData((array[6] ?? []) as number[]);
  }

  getFashionSkillData(): SFashionData {
    return this.fashionData;
  }
}
