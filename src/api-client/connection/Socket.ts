import { HEARTBEAT_METHOD } from './wire.ts';

type SocketHandlers = {
  onFrame: (text: string) => void;
  /** Called once, and only if the socket had opened. */
  onClose: (reason: string) => void;
};

type SocketTimings = { openTimeoutMs: number; silenceMs: number; heartbeatMs: number };

/** The reason of a close because the heartbeat was not answered. */
export const FELL_SILENT = 'no_heartbeat';

const HEARTBEAT = JSON.stringify({ jsonrpc: '2.0', id: 0, method: HEARTBEAT_METHOD });

/** One WebSocket with a heartbeat: if the exchange doesn't answer it, the connection counts as closed. */
export class Socket {
  /** Resolves whether the socket has opened: false after a timeout, an error or a close. */
  readonly opened: Promise<boolean>;
  private webSocket: WebSocket | undefined;
  private readonly handlers: SocketHandlers;
  private readonly timings: SocketTimings;
  private settleOpened: (isOpen: boolean) => void = () => {};
  private openTimer: ReturnType<typeof setTimeout> | undefined;
  private heartbeatTimer: ReturnType<typeof setTimeout> | undefined;
  private hasReceived = false;

  constructor(url: string, handlers: SocketHandlers, timings: SocketTimings) {
    this.handlers = handlers;
    this.timings = timings;
    this.opened = new Promise((resolve) => {
      this.settleOpened = resolve;
    });
    try {
      this.webSocket = new WebSocket(url);
    } catch {
      this.settleOpened(false);
      return;
    }
    this.openTimer = setTimeout(() => this.close('not_opened'), timings.openTimeoutMs);
    this.webSocket.onopen = () => {
      clearTimeout(this.openTimer);
      this.listen();
      this.settleOpened(true);
    };
    this.webSocket.onmessage = ({ data }) => {
      this.hasReceived = true;
      this.handlers.onFrame(typeof data === 'string' ? data : '');
    };
    this.webSocket.onclose = ({ reason }) => this.close(reason || 'connection_lost');
    // A close event with more details always follows
    this.webSocket.onerror = () => {};
  }

  get isOpen(): boolean {
    return this.webSocket?.readyState === 1;
  }

  send(text: string): void {
    this.webSocket?.send(text);
  }

  /** Closes the socket at once, without waiting for the close event: on a dead connection it would not come. */
  close(reason: string): void {
    const { webSocket } = this;
    if (!webSocket) return;
    this.webSocket = undefined;
    const wasOpen = this.heartbeatTimer !== undefined;
    clearTimeout(this.openTimer);
    clearTimeout(this.heartbeatTimer);
    webSocket.onopen = null;
    webSocket.onmessage = null;
    webSocket.onclose = null;
    webSocket.close();
    if (wasOpen) this.handlers.onClose(reason);
    else this.settleOpened(false);
  }

  /** Sends a heartbeat now, for a device that was asleep. */
  checkNow(): void {
    if (this.isOpen) this.sendHeartbeat();
  }

  private listen(): void {
    this.expectFrame(this.timings.silenceMs, () => this.sendHeartbeat());
  }

  private sendHeartbeat(): void {
    this.send(HEARTBEAT);
    this.expectFrame(this.timings.heartbeatMs, () => this.close(FELL_SILENT));
  }

  private expectFrame(withinMs: number, onSilence: () => void): void {
    this.hasReceived = false;
    clearTimeout(this.heartbeatTimer);
    this.heartbeatTimer = setTimeout(() => (this.hasReceived ? this.listen() : onSilence()), withinMs);
  }
}
