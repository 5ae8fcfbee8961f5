/** The outfit that is worn, and the outfit skills in their three places. */
export class SFashionData {
  equipFashionId = 0;
  skillPos1 = 0;
  skillPos2 = 0;
  skillPos3 = 0;

  parsingData([equipFashionId = 0, skillPos1 = 0, skillPos2 = 0, skillPos3 = 0]: readonly number[]): void {
    Object.assign(this, { equipFashionId, skillPos1, skillPos2, skillPos3 });
  }
}

/** Further data of a role of the older protocol. */
export class SRoleExtendData {
  readonly fashionData = new SFashionData();

  parsingData(array: readonly unknown[]): void {
    this.fashionData.parsingData((array[6] ?? []) as number[]);
  }

  getFashionSkillData(): SFashionData {
    return this.fashionData;
  }
}
