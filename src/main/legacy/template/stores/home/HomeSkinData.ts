export default class HomeSkinData {}
