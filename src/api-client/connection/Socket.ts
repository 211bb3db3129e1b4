import { HEARTBEAT_METHOD } from './wire.ts';

type SocketHandlers = {
  onFrame: (text: string) => void;
  /** Comes once, and only for a socket that had opened. */
  onClose: (reason: string) => void;
};

type SocketTimings = { openTimeoutMs: number; heartbeatMs: number };

const HEARTBEAT = JSON.stringify({ jsonrpc: '2.0', id: 0, method: HEARTBEAT_METHOD });

/** One WebSocket from its opening to its end. A connection that stays silent although asked counts as closed. */
export class Socket {
  /** False when the address can't be reached in time, or the socket was closed meanwhile. */
  readonly opened: Promise<boolean>;
  private webSocket: WebSocket | undefined;
  private readonly handlers: SocketHandlers;
  private readonly heartbeatMs: number;
  private settleOpened: (isOpen: boolean) => void = () => {};
  private openTimer: ReturnType<typeof setTimeout> | undefined;
  private heartbeatTimer: ReturnType<typeof setInterval> | undefined;
  private hasHeard = false;
  private hasAsked = false;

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
      this.hasHeard = true;
      this.handlers.onFrame(typeof data === 'string' ? data : '');
    };
    this.webSocket.onclose = ({ reason }) => this.close(reason || 'connection_lost');
    // a close always follows and says more
    this.webSocket.onerror = () => {};
  }

  get isOpen(): boolean {
    return this.webSocket?.readyState === 1;
  }

  send(text: string): void {
    this.webSocket?.send(text);
  }

  /** Ends the socket at once, without waiting for the other side: a dead connection would never answer. */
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

  /** Asks now whether the connection still lives, for a device that was asleep. */
  checkNow(): void {
    if (!this.isOpen) return;
    this.startHeartbeat();
    this.ask();
  }

  private startHeartbeat(): void {
    clearInterval(this.heartbeatTimer);
    this.heartbeatTimer = setInterval(() => this.beat(), this.heartbeatMs);
  }

  private beat(): void {
    if (this.hasHeard) {
      this.hasHeard = false;
      this.hasAsked = false;
    } else if (this.hasAsked) this.close('no_heartbeat');
    else this.ask();
  }

  private ask(): void {
    this.hasHeard = false;
    this.hasAsked = true;
    this.send(HEARTBEAT);
  }
}
