/** The guides that code starts or treats apart, by what they teach. */
export const GuideId = {
  firstPick: '1003',
  newSkill: '3010',
  upgradeSkill: '2004',
  workshop: '4001',
  goToGems: '40021',
  drawGem: '4002',
  setGem: '4003',
  wallSkill: '5001',
  goToRaids: '5003',
  enterRaid: '5004',
} as const;
