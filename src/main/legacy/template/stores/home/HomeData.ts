export default class HomeData {}
