export default class BuyResource {}
