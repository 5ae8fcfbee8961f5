export default class GuildData {}
