/*
 * Runs a Socket.IO server on the HTTP server of the network and turns events of the state into
 * messages. A socket is let in only with a known token, then joins the rooms of its member and
 * chats, and may ask for public rooms itself. Each state event is sent to the room it concerns,
 * mostly as guids, so that clients fetch the content themselves.
 */
import type { Server as HttpServer } from 'node:http';

import { Server, type DefaultEventsMap, type Socket } from 'socket.io';

import type { Activity, Comment, Guid } from './data/records';
import type { SandboxState } from './state';
import { parentPathOf } from './state/Comments';
import type { Tokens } from './tokens';

/**
 * Room names arrive from clients unchecked, hence `unknown`; `isPublic` narrows them.
 */
interface ClientEvents {
  join: (room: unknown) => void;
  leave: (room: unknown) => void;
  chat_refresh_rooms: () => void;
}

/** Many names hold a guid, so they can't be listed. */
type ServerEvents = Record<string, (...values: (string | string[])[]) => void>;

interface SocketData {
  member: Guid;
}

export type LiveServer = Server<ClientEvents, ServerEvents, DefaultEventsMap, SocketData>;
type LiveSocket = Socket<ClientEvents, ServerEvents, DefaultEventsMap, SocketData>;

/** The room that hears of one level of a thread. */
export function commentsRoom(entity: Guid, parentPath: string): string {
  return `comments:${entity}:${parentPath}`;
}

const metricsRoom = (guid: Guid) => `entity:metrics:${guid}`;
const chatRoom = (guid: Guid) => `chat:${guid}`;
const memberRoom = (guid: Guid) => `member:${guid}`;

/** Tells connected clients what happens where they listen. */
export function openSockets(http: HttpServer, state: SandboxState, tokens: Tokens): LiveServer {
  // Long polling is off, so a client has to start with a websocket.
  const server: LiveServer = new Server(http, {
    path: '/api/sockets/socket.io',
    transports: ['websocket'],
  });

  server.use((socket, next) => {
    // A missing token becomes the text "undefined" and is looked up like any other.
    const credential = String(socket.handshake.auth['accessToken']);
    const member = tokens.memberOf(credential) ?? tokens.memberOfWebSession(credential);
    if (!member) {
      next(new Error('Unauthorized'));
      return;
    }
    // Has to be set before `next()`, because `welcome` reads it on connection.
    socket.data.member = member;
    next();
  });
  server.on('connection', (socket) => welcome(socket, state));

  /** Something has happened to a comment: whoever reads it finds out what. */
  const announce = (comment: Comment, actor: Guid) => {
    const { entity_guid, _guid } = comment;
    server
      .to(commentsRoom(entity_guid, parentPathOf(comment)))
      .emit('comment', entity_guid, actor, _guid);
  };
  state.events.on('commentGone', announce);
  state.events.on('comment', (comment) => {
    const { entity_guid, owner_guid, parent_guid_l1, parent_guid_l2 } = comment;
    announce(comment, owner_guid);
    // A parent of '0' marks a comment at the top of the thread, which answers nobody.
    if (parent_guid_l1 === '0') return;
    // The message goes to the level where the parent itself is shown. With parents 500 and '0',
    // comment 500 is told in room `0:0:0`; with 500 and 600, comment 600 is told in `500:0:0`.
    const [parent, room] =
      parent_guid_l2 === '0'
        ? [parent_guid_l1, commentsRoom(entity_guid, '0:0:0')]
        : [parent_guid_l2, commentsRoom(entity_guid, `${parent_guid_l1}:0:0`)];
    server.to(room).emit('reply', parent);
  });

  state.events.on('vote', (entity, voter, direction, cast) => {
    if (isComment(entity)) {
      server
        .to(commentsRoom(entity.entity_guid, parentPathOf(entity)))
        .emit(cast ? 'vote' : 'vote:cancel', entity._guid, voter, direction);
      return;
    }
    // Votes of members and of the crowd add up: two members and a crowd of 40 give 42.
    const { up, down, crowd } = entity.votes;
    const metrics = JSON.stringify({
      'thumbs:up:count': up.length + crowd.up,
      'thumbs:down:count': down.length + crowd.down,
    });
    // The room's name is also the name of the event.
    const room = metricsRoom(entity.entity_guid || entity.guid);
    server.to(room).emit(room, metrics);
  });

  state.events.on('chat', (guid, type, senderGuid, messageGuid) => {
    const event = JSON.stringify({ type, metadata: { senderGuid, messageGuid } });
    server.to(chatRoom(guid)).emit(chatRoom(guid), event);
  });

  state.events.on('notification', ({ urn, to_guid }) => {
    server.to(memberRoom(to_guid)).emit('notification', urn);
  });

  return server;
}

function welcome(socket: LiveSocket, state: SandboxState): void {
  const { member } = socket.data;

  // Leaves all chat rooms and joins those the state lists now, so a chat the member is no longer
  // in falls silent after a refresh.
  const announceChats = () => {
    for (const room of socket.rooms) if (room.startsWith('chat:')) void socket.leave(room);
    const guids = state.chats.of(member).map(({ guid }) => guid);
    void socket.join(guids.map(chatRoom));
    socket.emit('chat_rooms', guids);
  };

  void socket.join(memberRoom(member));
  announceChats();
  socket.on('chat_refresh_rooms', announceChats);
  // The other rooms are private: the server alone decides who is in them.
  socket.on('join', (room) => {
    if (isPublic(room)) void socket.join(room);
  });
  socket.on('leave', (room) => {
    if (isPublic(room)) void socket.leave(room);
  });
}

/**
 * Names such as `chat:1` or `member:1` fail the test, and so does anything but a string.
 */
function isPublic(room: unknown): room is string {
  return typeof room === 'string' && /^(comments|entity:metrics):/.test(room);
}

function isComment(entity: Activity | Comment): entity is Comment {
  return '_guid' in entity;
}
