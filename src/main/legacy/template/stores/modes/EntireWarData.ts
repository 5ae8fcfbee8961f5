export default class EntireWarData {}
