/** A log on another machine. It only receives: no line leaves the device. */
class RemoteLog {
  socket: WebSocket | undefined;
  connected = false;
  readonly arr: string[] = [];

  readonly log = this.level('log');
  readonly info = this.level('info');
  readonly warn = this.level('warn');
  readonly error = this.level('error');

  /** A secure server is found by its path, others by their port. */
  connect(host: string, place: number | string, isSecure = false): void {
    const url = isSecure ? `wss://${host}/${place}` : `ws://${host}:${place}/LogWebServer/test/wp`;
    const socket = new WebSocket(url);
    this.socket = socket;
    this.connected = false;
    socket.binaryType = 'blob';
    socket.onopen = () => this.onConnected();
    socket.onclose = () => this.onDisconnect();
    socket.onerror = () => this.onDisconnect();
    socket.onmessage = (message) => this.onRecvData(message);
  }

  onConnected(): void {
    this.connected = true;
    for (const line of this.arr.splice(0)) this.send(line);
  }

  onDisconnect(): void {
    this.connected = false;
  }

  onRecvData({ data }: { data: unknown }): void {
    console.log(data);
  }

  send(_line: string): void {}

  private level(name: string) {
    return (...values: unknown[]): void => this.send(`${name}: ${values.join(',')}`);
  }
}

export const V = new RemoteLog();
