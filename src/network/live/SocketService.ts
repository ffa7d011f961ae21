import { action, makeObservable, observableRef, reaction } from 'mobx';
import { io, type Socket } from 'socket.io-client';

import { APP_HOST, SOCKET_URI } from '@/foundation/config/constants';
import type { LogService } from '@/foundation/log/LogService';
import type { ConnectivityService } from '../connectivity/ConnectivityService';
import type { SessionService } from '../sessions/SessionService';
import { GlobalChatSocketService } from './GlobalChatSocketService';

/** Takes the values that the server sends with an event. */
export type EventHandler = Parameters<Socket['on']>[1];
/** The same for all events, each by its name. */
export type AnyEventHandler = Parameters<Socket['onAny']>[0];

/**
 * The live connection of the account that uses the app. Each sign-in gives a new one, without the rooms
 * and handlers of the last: whoever needs them asks again from `onSession` of the session service.
 */
export class SocketService {
  /** The events of the member's chat rooms; missing until somebody has signed in. Observable. */
  chat?: GlobalChatSocketService = undefined;
  socket?: Socket;

  /** One entry for each join, since several views may watch the same room. */
  private rooms: string[] = [];

  constructor(
    private readonly session: SessionService,
    private readonly log: LogService,
    private readonly connectivity: ConnectivityService,
  ) {
    makeObservable(this, { chat: observableRef, setUp: action });
  }

  /** Follows the sign-ins from now on. To be called before those who join rooms at a sign-in. */
  init(): void {
    this.session.onSession((token) => {
      if (token) this.setUp();
      else if (this.socket) this.disconnect().socket = undefined;
    });
    reaction(
      () => this.session.token,
      // The client gives up once the server has refused a token, as it does after a night's sleep.
      (token) => token && this.socket?.active === false && this.reconnect(),
    );
    reaction(
      () => this.connectivity.connectionInfo.type,
      (_type, before) => {
        // Nothing comes over the network that the phone has left, but an iPhone takes a minute to say so.
        if (before !== 'unknown' && this.socket?.active) this.disconnect().reconnect();
      },
    );
  }

  setUp(): this {
    this.socket?.close();
    this.log.info(`[ws]::connecting to ${APP_HOST}`);
    let sentToken: string | null = null;
    this.socket = io(SOCKET_URI, {
      path: '/api/sockets/socket.io',
      transports: ['websocket'],
      timeout: 30_000,
      autoConnect: false,
      // Asked for at each attempt, since tokens are renewed while the connection lasts.
      auth: (send) => {
        sentToken = this.session.token;
        send({ accessToken: sentToken });
      },
    });
    this.chat = new GlobalChatSocketService(this, this.log);
    this.rooms = [];
    this.socket.on('connect', () => {
      this.log.info(`[ws]::connected to ${APP_HOST}`);
      this.rooms.forEach((room) => this.emit('join', room));
    });
    this.socket.on('disconnect', () => this.log.info(`[ws]::disconnected from ${APP_HOST}`));
    this.socket.on('connect_error', (failure) => {
      this.log.info('[ws]::error', failure);
      // The token may have been renewed while the server looked at the old one.
      if (this.socket?.active === false && sentToken !== this.session.token) this.reconnect();
    });
    return this.reconnect();
  }

  reconnect(): this {
    this.log.info('[ws]::reconnect');
    this.socket?.connect();
    return this;
  }

  disconnect(): this {
    this.log.info('[ws]::disconnect');
    this.socket?.close();
    return this;
  }

  emit(event: string, ...values: unknown[]): this {
    this.socket?.emit(event, ...values);
    return this;
  }

  subscribe(event: string, handler: EventHandler): this {
    this.socket?.on(event, handler);
    return this;
  }

  unsubscribe(event: string, handler: EventHandler): this {
    this.socket?.off(event, handler);
    return this;
  }

  subscribeAny(handler: AnyEventHandler): this {
    this.socket?.onAny(handler);
    return this;
  }

  unsubscribeAny(handler: AnyEventHandler): this {
    this.socket?.offAny(handler);
    return this;
  }

  /** Enters a room, now or once connected, and again after each lost connection. */
  join(room: string): this {
    if (!room) return this;
    this.rooms.push(room);
    if (!this.socket?.connected) return this;
    this.log.info('[ws]:joining room', room);
    return this.emit('join', room);
  }

  /** Takes one join back; the server hears of it when nobody watches the room any more. */
  leave(room: string): this {
    if (!room) return this;
    const index = this.rooms.indexOf(room);
    if (index >= 0) this.rooms.splice(index, 1);
    if (this.rooms.includes(room)) return this;
    this.log.info('[ws]:leaving room', room);
    return this.emit('leave', room);
  }
}
