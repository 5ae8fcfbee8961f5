export default class IBusyData {}
