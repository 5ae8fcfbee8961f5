export class ChatData {}
