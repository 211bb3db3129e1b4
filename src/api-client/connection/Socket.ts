import { HEARTBEAT_METHOD } from './wire.ts';

type SocketHandlers = {
  onFrame: (text: string) => void;
  /** Called once, and only if the socket had opened. */
  onClose: (reason: string) => void;
};

type SocketTimings = { openTimeoutMs: number; heartbeatMs: number };

const HEARTBEAT = JSON.stringify({ jsonrpc: '2.0', id: 0, method: HEARTBEAT_METHOD });

/** One WebSocket with a heartbeat: if the exchange doesn't answer it, the connection counts as closed. */
export class Socket {
  /** Resolves whether the socket has opened: false after a timeout, an error or a close. */
  readonly opened: Promise<boolean>;
  private webSocket: WebSocket | undefined;
  private readonly handlers: SocketHandlers;
  private readonly heartbeatMs: number;
  private settleOpened: (isOpen: boolean) => void = () => {};
  private openTimer: ReturnType<typeof setTimeout> | undefined;
  private heartbeatTimer: ReturnType<typeof setInterval> | undefined;
  private hasReceived = false;
  private isAwaitingHeartbeat = false;

  constructor(url: string, handlers: SocketHandlers, { openTimeoutMs, heartbeatMs }: SocketTimings) {
    this.handlers = handlers;
    this.heartbeatMs = heartbeatMs;
    this.opened = new Promise((resolve) => {
      this.settleOpened = resolve;
    });
    try {
      this.webSocket = new WebSocket(url);
    } catch {
      this.settleOpened(false);
      return;
    }
    this.openTimer = setTimeout(() => this.close('not_opened'), openTimeoutMs);
    this.webSocket.onopen = () => {
      clearTimeout(this.openTimer);
      this.startHeartbeat();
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
    clearInterval(this.heartbeatTimer);
    webSocket.onopen = null;
    webSocket.onmessage = null;
    webSocket.onclose = null;
    webSocket.close();
    if (wasOpen) this.handlers.onClose(reason);
    else this.settleOpened(false);
  }

  /** Sends a heartbeat now, for a device that was asleep. */
  checkNow(): void {
    if (!this.isOpen) return;
    this.startHeartbeat();
    this.sendHeartbeat();
  }

  private startHeartbeat(): void {
    clearInterval(this.heartbeatTimer);
    this.heartbeatTimer = setInterval(() => this.checkHeartbeat(), this.heartbeatMs);
  }

  private checkHeartbeat(): void {
    if (this.hasReceived) {
      this.hasReceived = false;
      this.isAwaitingHeartbeat = false;
    } else if (this.isAwaitingHeartbeat) this.close('no_heartbeat');
    else this.sendHeartbeat();
  }

  private sendHeartbeat(): void {
    this.hasReceived = false;
    this.isAwaitingHeartbeat = true;
    this.send(HEARTBEAT);
  }
}
