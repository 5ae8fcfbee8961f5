export default class ChatData {}
