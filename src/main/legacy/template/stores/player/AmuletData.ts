export default class AmuletData {}
