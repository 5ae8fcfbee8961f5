export default class VipBagData {}
